namespace Ondrel.BattleActions;

/// <summary>A precision for a soul as hot as its face says. A colder one chooses no die, and grows warmer instead.</summary>
public sealed class PrecisionMantraAction : PaidPrecisionAction
{
    public MinimumVariableSoulHeatCastAction PrecisionMantraLogicAction { get; init; } = null!;

    /// <summary>Too cold, the die is aimed like the action that this one casts.</summary>
    public MinimumVariableSoulHeatCastAction VoidMantraLogicAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new PrecisionMantraActionCustomDescription();

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        IsTooCold(actionValue) || PrecisionAction.CheckConditionToBeCasted(actionValue, playerHand, diceOwnerEnum);

    public override DiceActionLogic? GetDiceActionLogic(int actionValue) =>
        IsTooCold(actionValue) ? VoidMantraLogicAction.BattleAction!.GetDiceActionLogic(actionValue) : DiceActionLogic;

    public override void CastAmount(int amount, SceneObject? source)
    {
        PrecisionMantraLogicAction.CastMultipleSoulHeatTierFirstActionSoulHeatVariableAction(Turn, null, null, amount, source);

        void Turn()
        {
            HandOverDie();
            PrecisionAction.Cast(source);
        }
    }

    private bool IsTooCold(int actionValue) => PrecisionMantraLogicAction.GetSoulHeatAmountToUse() < actionValue;
}
