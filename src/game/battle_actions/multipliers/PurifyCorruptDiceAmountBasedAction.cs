namespace Ondrel.BattleActions;

/// <summary>Counts the player's dice of one tier, or of one name.</summary>
public class PurifyCorruptDiceAmountBasedAction : PurifyCorruptWithMultiplierActions
{
    public DiceTier DiceTier { get; init; } = null!;

    /// <summary>Dice with this in their name are counted, whatever their tier.</summary>
    public string? DiceName { get; init; }

    /// <summary>Only the whole name counts.</summary>
    public bool ExactName { get; init; }

    /// <summary>What the description calls the dice of the exact name.</summary>
    [TextKey]
    public string? ExactNameID { get; init; }

    /// <summary>For a count by tier.</summary>
    public bool GetDiceAmountOnlyFromHand { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new PurifyCorruptDiceAmountBasedCustomDescription();

    protected override bool CountsBeforeWaiting => true;

    private static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview)
    {
        if (DiceName is { } name)
            return Holder.GetDiceByNameAmount(name, ExactName);
        var count = Holder.GetDiceByTypeAmount(GetDiceAmountOnlyFromHand).GetValueOrDefault(DiceTier.Name);
        return GetDiceAmountOnlyFromHand && CountsItself() ? count - 1 : count;
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(!ExactName || ExactNameID is not null, $"{nameof(ExactNameID)} is missing");
    }

    /// <summary>The die still lies in the hand, but it is used up with this cast.</summary>
    private bool CountsItself()
    {
        var battle = BattleHandler.InstanceOrNull;
        var die = battle?.PreviewedDie ?? battle?.CastDie?.Dice;
        return die?.DiceTier == DiceTier && Holder.HandDicePreview.Contains(die);
    }
}
