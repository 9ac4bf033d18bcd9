namespace Ondrel.BattleActions;

/// <summary>Can only be cast while a certain orb is in the star. It does nothing by itself, and other actions ask it.</summary>
public class StarRequirementAction : BattleAction
{
    public StarAbility StarAbilityToUse { get; init; } = null!;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        Constellation.Own.IsInStar(StarAbilityToUse);
}
