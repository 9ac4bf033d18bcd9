namespace Ondrel;

/// <summary>Fires once as each battle begins. With a counter, it counts battles.</summary>
public class OnStartOfBattleOmenData : OmenData
{
    /// <summary>The blessing acts before the savior pendant, whenever it was gained.</summary>
    public bool ActiveOmenBeforeSaviorPendant { get; init; }

    /// <summary>The description adds that hollow skin doesn't keep the effect off.</summary>
    public bool BrightfulStone { get; init; }

    public static string GetStartOfBattleLocalizedDescription() => Texts.GetLocalizedString("StartBatChant");

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        AddToStartOfBattleOmenActions();
    }

    public override string OmenConvertedDescription() => GetStartOfBattleFormatedDescription();

    public string GetStartOfBattleFormatedDescription()
    {
        var description = Join(GetStartOfBattleLocalizedDescription(), GetBaseDescription());
        return BrightfulStone ? Lines(description, Texts.GetLocalizedString("IgnoresHollowSkin")) : description;
    }

    protected virtual void AddToStartOfBattleOmenActions() =>
        Subscribe(
            ActiveOmenBeforeSaviorPendant ? StartEndHub.StartOfBattleBeforeSaviorPendantOmenActions : StartEndHub.StartOfBattleOmenActions,
            StartOfBattleOmenAction
        );

    /// <summary>The blessing's step in the start of a battle.</summary>
    protected virtual void StartOfBattleOmenAction() => ShowThenFire();
}
