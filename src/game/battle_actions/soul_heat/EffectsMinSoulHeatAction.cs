/*
 * Casts another action on a target, and before it uses up a distortion hieroglyph if the soul is
 * colder than the minimum. Both casts share this path; the heat itself is checked in the base
 * class before casting, not again here.
 */
namespace Ondrel.BattleActions;

/// <summary>Gives an effect behind such a gate.</summary>
public sealed class EffectsMinSoulHeatAction : MinimumSoulHeatAction
{
    private const int FramesBeforeReset = 7;

    public BattleAction EffectBattleAction { get; init; } = null!;

    public override void CastTarget(SceneObject target, SceneObject? source) =>
        PassGate(() => EffectBattleAction.CastTarget(target, source));

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        PassGate(() => EffectBattleAction.CastTargetAmount(target, amount, source));

    private void PassGate(Action cast)
    {
        IsDistortionHieroglyphActiveDecreaseEffect(MinSoulHeatToUse);
        cast();
        // Spending waits some frames, so the heat is still there while the inner action is being
        // cast.
        if (ResetSoulHeatAfterUse)
            RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeReset, SoulHeat.Spend);
    }
}
