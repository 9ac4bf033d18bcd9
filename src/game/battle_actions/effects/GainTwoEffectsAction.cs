namespace Ondrel.BattleActions;

/// <summary>Two actions on the same unit, each with the value of the cast or with one of its own.</summary>
public class GainTwoEffectsAction : BattleAction
{
    public BattleAction FirstEffectAction { get; init; } = null!;

    public int? FirstEffectAmountToOverride { get; init; }

    public BattleAction SecondEffectAction { get; init; } = null!;

    public int? SecondEffectAmountToOverride { get; init; }

    /// <summary>The action whose star this one needs too.</summary>
    public StarRequirementAction? StarRequirementAction { get; init; }

    /// <summary>The second sentence is what the second effect says of itself.</summary>
    public bool UseEffectDescription { get; init; }

    public bool PutFirstAndSecondDescriptionInTheSameLine { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new GainTwoEffectsCustomDescription();

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        StarRequirementAction?.CheckConditionToBeCasted(actionValue, playerHand, diceOwnerEnum) != false;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        FirstEffectAction.CastTargetAmount(target, FirstEffectAmountToOverride ?? amount, source);
        SecondEffectAction.CastTargetAmount(target, SecondEffectAmountToOverride ?? amount, source);
    }
}
