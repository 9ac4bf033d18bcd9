namespace Ondrel.BattleActions;

/// <summary>Makes enemies skip their dice, while its orb is in the star.</summary>
public sealed class FreezeEnemyAction : StarRequirementAction
{
    public DefaultEffectAction FreezeDefaultEffectAction { get; init; } = null!;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        FreezeDefaultEffectAction.CastTargetAmount(target, amount, source);

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source) =>
        FreezeDefaultEffectAction.AreaCastTargetAmount(targets, amount, source);
}
