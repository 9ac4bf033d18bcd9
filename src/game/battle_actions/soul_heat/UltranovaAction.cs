/*
 * Hands an area cast straight to its purify action, with targets, value and source unchanged.
 */
namespace Ondrel.BattleActions;

/// <summary>Purifies a whole group.</summary>
public sealed class UltranovaAction : BattleAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source) =>
        PurifyAction.AreaCastTargetAmount(targets, amount, source);
}
