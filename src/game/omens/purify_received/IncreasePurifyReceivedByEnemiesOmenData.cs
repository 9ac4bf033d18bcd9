/*
 * Holds the flat purify bonus against enemies and two blessings built on it. The base class hooks
 * ModifyPurify into the enemies' modifiers once, in Initialize. StaffCapacitorOmenData overrides
 * ModifyPurify to make the bonus conditional, while ObsidianShacklesOmenData keeps it and adds a
 * second hook for its price.
 */
namespace Ondrel;

/// <summary>Adds to every purify that an enemy receives, whoever deals it.</summary>
public class IncreasePurifyReceivedByEnemiesOmenData : OmenData
{
    public int AdditionalPurifyAmount { get; init; }

    protected string BonusDescription => GetIncreasePurifyReceivedByEnemiesLocalizedString(AdditionalPurifyAmount);

    public static string GetIncreasePurifyReceivedByEnemiesLocalizedString(int amount) =>
        Texts.Format("IncreasePurifyReceiveByEnemies", amount);

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        // ModifyPurify is virtual, so this one subscription reaches a subclass's override;
        // subscribing again there would add the bonus twice.
        Subscribe(PurifyOmensHandler.Instance.OnEnemiesReceivePurifyModifiers, ModifyPurify);
    }

    protected virtual int ModifyPurify(int amount) => amount + AdditionalPurifyAmount;
}

/// <summary>Works only while no sentinel stands.</summary>
public sealed class StaffCapacitorOmenData : IncreasePurifyReceivedByEnemiesOmenData
{
    public override string OmenConvertedDescription() => Join(GetOmenRawLocalizedDescription(), BonusDescription.LowercaseFirst());

    /// <summary>
    /// With a companion active the amount goes back unchanged and the icon stays still; otherwise
    /// the base adds the bonus.
    /// </summary>
    protected override int ModifyPurify(int amount)
    {
        if (CurrentCompanions.Instance.ActiveCompanions.Count > 0)
            return amount;
        Icon?.ActivateOmenFeedback();
        return base.ModifyPurify(amount);
    }
}

/// <summary>In exchange, the player's purifies do less for the player's own side.</summary>
public sealed class ObsidianShacklesOmenData : IncreasePurifyReceivedByEnemiesOmenData
{
    public int FewerPurifyAmount { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        // The target's kind of corruption stats tells the sides apart. Enemies keep the full
        // amount; for others, 5 with FewerPurifyAmount 2 becomes 3.
        Subscribe(PurifyOmensHandler.Instance.OnPlayerDealPurifyOnTargetModifier, (amount, target) =>
            target.Corruption is CorruptedAnimalCorruptionStats ? amount : amount - FewerPurifyAmount
        );
    }

    public override string OmenConvertedDescription() => Lines(BonusDescription, SmartText.Format(GetBaseDescription(), FewerPurifyAmount));
}
