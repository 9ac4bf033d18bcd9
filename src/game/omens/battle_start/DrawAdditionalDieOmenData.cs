namespace Ondrel;

/// <summary>Changes how many dice the player draws each turn, and evens that out as each battle begins.</summary>
public class DrawAdditionalDieOmenData : OnStartOfBattleOmenData
{
    /// <summary>Less than zero for fewer dice.</summary>
    public int AdditionalDieAmount { get; init; } = 1;

    public override bool DrawAdditionalDieOmen => AdditionalDieAmount > 0;

    public static string GetDrawAdditionalDieDescription(int amount) =>
        Texts.Format(amount > 0 ? "AddDie" : "SubtractDie", Math.Abs(amount));

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(StartEndHub.DrawAdditionalDieOmenActions, AdditionalDieAmount);
        PlayerDiceHolder.Instance.ShowDrawAmount();
        WhenLost(PlayerDiceHolder.Instance.ShowDrawAmount);
    }

    /// <summary>The good news comes first.</summary>
    public override string OmenConvertedDescription()
    {
        var dice = GetDrawAdditionalDieDescription(AdditionalDieAmount);
        return AdditionalDieAmount > 0
            ? Lines(dice, GetStartOfBattleFormatedDescription())
            : Lines(GetStartOfBattleFormatedDescription(), dice);
    }
}
