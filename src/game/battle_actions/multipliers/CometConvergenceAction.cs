namespace Ondrel.BattleActions;

/// <summary>Under its star, gives cosmic dust and counts how often the cosmic orb has acted in this battle.</summary>
public sealed class CometConvergenceAction : PurifyCounterBasedAction
{
    public DefaultEffectAction CosmicDustAction { get; init; } = null!;

    public int CosmicDustAmount { get; init; } = 1;

    /// <summary>Who gains the dust.</summary>
    public OmenLogic OmenLogic { get; init; } = null!;

    public StarAbility StarAbilityToUse { get; init; } = null!;

    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) => Holder.CosmicOrbCastedAmount;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        Constellation.Own.IsInStar(StarAbilityToUse);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        OmenLogic.ActivateOmen(CosmicDustAction, CosmicDustAmount);
        if (PurifyCounter(checkConditionToBeCastedOrPreview: false) > 0)
            base.CastTargetAmount(target, amount, source);
    }
}
