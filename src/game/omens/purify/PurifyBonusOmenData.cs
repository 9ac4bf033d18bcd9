namespace Ondrel;

/// <summary>Adds to the purification that the player deals, before any effect multiplies it.</summary>
public abstract class PurifyBonusOmenData : OmenData
{
    protected static PurifyOmensHandler PurifyHub => PurifyOmensHandler.Instance;

    public static string GetDealAdditionalPurifyLocalizedDescription(int additionalPurifyAmount) =>
        Texts.Format("DealAdditionalPurify", additionalPurifyAmount);

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(PurifyHub.OnPlayerDealPurifyStartModifiers, amount => amount + TakeBonus());
    }

    /// <summary>Asked once for each purify; the blessing shows itself if it adds something.</summary>
    protected abstract int TakeBonus();

    protected int TakeBonusIf(bool isEarned)
    {
        if (!isEarned)
            return 0;
        PopUp();
        return ActionValue;
    }
}

/// <summary>Always.</summary>
public sealed class RisingStarOmenData : PurifyBonusOmenData
{
    public override string OmenConvertedDescription() => GetDealAdditionalPurifyLocalizedDescription(ActionValue).UppercaseFirst();

    protected override int TakeBonus() => ActionValue;
}
