namespace Ondrel.BattleActions;

/// <summary>Gives an effect while its orb is in the star.</summary>
public class StarRequirementEffectAction : DefaultEffectAction
{
    public StarRequirementAction StarRequirementAction { get; init; } = null!;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        base.CheckConditionToBeCasted(actionValue, playerHand, diceOwnerEnum)
        && StarRequirementAction.CheckConditionToBeCasted(actionValue, playerHand, diceOwnerEnum);
}
