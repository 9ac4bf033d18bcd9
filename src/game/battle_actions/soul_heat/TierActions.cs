namespace Ondrel.BattleActions;

/// <summary>From its second tier on, it can be cast only when its third action could.</summary>
public sealed class DuneSurfingAction : MultipleSoulHeatTierAction
{
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        GetSoulHeatAmountToUse() < SecondActionSoulHeatAmountToUse
        || ThirdBattleAction!.CheckConditionToBeCasted(ThirdActionValue, playerHand, diceOwnerEnum);
}

/// <summary>Casts an action without a target or value, from the heat that its face says.</summary>
public sealed class MinimumVariableSoulHeatCastAction : MultipleSoulHeatTierAction
{
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        GetSoulHeatAmountToUse() < actionValue || BattleAction!.CheckConditionToBeCasted(ActionValue, playerHand, DiceOwnerEnum.PLAYER);

    public override void CastAmount(int amount, SceneObject? source) =>
        CastMultipleSoulHeatTierFirstActionSoulHeatVariableAction(() => BattleAction!.Cast(source), null, null, amount, source);
}

/// <summary>Casts an action without a value on a unit, from the heat that its face says.</summary>
public sealed class SoulIntensifierAction : MultipleSoulHeatTierAction
{
    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        CastOnUnitByValue(() => BattleAction!.CastTarget(target, source), target, amount, source);
}
