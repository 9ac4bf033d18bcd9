/*
 * Lands a purify on one target and then makes the player lose a heart, in that order on both
 * paths. With a delay for the visual effects, the whole sequence runs as a queued routine;
 * otherwise the blow lands within the call and the heart follows outside the queue.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>A huge blow that costs the player a heart.</summary>
public sealed class AbyssalShatterAction : BattleAction
{
    private const int FramesToHeart = 3;
    private const float SecondsToHeart = .1f;

    public PurifyAction PurifyAction { get; init; } = null!;

    public LoseHeartAction LoseHeartAction { get; init; } = null!;

    /// <summary>Seconds from the sight of the cast to its blow. With zero nothing is shown.</summary>
    [Range(0)]
    public float VfxDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new AbyssalShatterCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        if (IsDelayedByVFX(VfxDelay))
        {
            Queue.EnqueueAction(CastTargetAmountVFXDelay(target, amount, source));
            return;
        }
        Land(target, amount, source);
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesToHeart, () => LoseHeartAction.Cast(source));
    }

    private IEnumerator CastTargetAmountVFXDelay(SceneObject target, int amount, SceneObject? source)
    {
        ShowOn(target);
        SpawnSecondVFXOnPlayerPosition();
        yield return Wait.Seconds(VfxDelay);
        Land(target, amount, source);
        // Counted from the blow: with a VfxDelay of 0.5 the heart goes about 0.6 seconds after the
        // effects are shown.
        yield return Wait.Seconds(SecondsToHeart);
        LoseHeartAction.Cast(source);
    }

    private void Land(SceneObject target, int amount, SceneObject? source)
    {
        PurifyAction.CastTargetAmount(target, amount, source);
        // Both paths come through here, so this check follows the purify and precedes the heart.
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
    }
}
