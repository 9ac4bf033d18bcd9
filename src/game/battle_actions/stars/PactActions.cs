namespace Ondrel.BattleActions;

/// <summary>What it does under the devotion orb takes no value.</summary>
public sealed class DeitysPactAction : MultiStarAction
{
    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        if (CurrentStarAbility == OneOrbGoodActionStarAbility)
            CastTarget(target, source);
        else
            CastAndMove(action => action.CastTargetAmount(target, amount, source));
    }
}

/// <summary>What it does under the knowledge orb takes no value and no target.</summary>
public sealed class InfusionPactAction : MultiStarAction
{
    public override void CastAmount(int amount, SceneObject? source)
    {
        if (CurrentStarAbility == OneOrbGoodActionStarAbility)
            Cast(source);
    }
}
