namespace Ondrel.BattleActions;

/// <summary>Can't be picked up before the soul is hot enough.</summary>
public abstract class MinimumSoulHeatAction : MinimumSoulHeatBasedAction
{
    [Range(1)]
    public int MinSoulHeatToUse { get; init; } = 1;

    protected override CustomBattleActionDescription DefaultDescription => new MinimumSoulHeatCustomDescription();

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        GetSoulHeatAmountToUse() >= MinSoulHeatToUse;
}
