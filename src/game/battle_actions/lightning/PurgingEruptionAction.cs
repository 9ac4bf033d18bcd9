/*
 * Applies an effect to the target, then has PurifiedLightningAction strike it as many times as its
 * affliction says, each time with purifyAmount. With visual effects on, the strikes are ordered
 * from a queued routine after VfxDelay; without them they are ordered at once.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Afflicts its target, then strikes it once for each point of affliction.</summary>
public sealed class PurgingEruptionAction : AimedCountedLightningAction
{
    public DefaultEffectAction EffectAction { get; init; } = null!;

    public int EffectAmount { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new PurgingEruptionCustomDescription();

    public override void CastTargetAmount(SceneObject target, int purifyAmount, SceneObject? source)
    {
        // Has to come before the strikes, because their number is read from the target's
        // affliction after this call.
        EffectAction.CastTargetAmount(target, EffectAmount, source);
        if (IsVFXEnabled())
            Queue.EnqueueAction(VFXDelay(target, purifyAmount, source));
        else
            PurifiedLightningAction.SingleTargetCastDefault(target, target.Effects.IsAfflictionActiveGetAmount(), purifyAmount, source);
    }

    private IEnumerator VFXDelay(SceneObject target, int purifyAmount, SceneObject? source)
    {
        HoldSound();
        var eruption = GetVFX(GetVFXOwnerPosition(target), 0).StartEmitting();
        yield return Wait.Seconds(VfxDelay);
        // This call only enqueues the strikes, so this routine ends before they do. The held sound
        // and the eruption are therefore let go in the last callback, which runs even for zero
        // strikes.
        PurifiedLightningAction.SingleTargetCastDefault(
            target,
            target.Effects.IsAfflictionActiveGetAmount(),
            purifyAmount,
            source,
            onEachPurifyAction: () =>
            {
                PlaySFX();
                SpawnSecondVFXOn(target);
            },
            afterAllLightningsAction: () =>
            {
                ReleaseSound();
                eruption.StopEmittingAndStore();
            }
        );
    }
}
