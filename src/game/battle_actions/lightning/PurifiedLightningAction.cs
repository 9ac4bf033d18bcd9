/*
 * Strikes with PurifyAction a given number of times, on one target or on a list of them. The
 * public methods only enqueue a routine; the waiting, the shows and the blows happen when the
 * queue runs it. The usual casts activate the safe critical omen before they enqueue, and the
 * routine deactivates it as its last step. On a single target, SequenceVFX and VfxDelay decide how
 * shows and blows are spaced.
 */
using System.Collections;

namespace Ondrel.BattleActions;

public sealed class PurifiedLightningAction : LightningAction
{
    /// <summary>One strike.</summary>
    public PurifyAction PurifyAction { get; init; } = null!;

    /// <summary>Seconds from the sight of a strike to its blow, when the player sees any.</summary>
    public float VfxDelay { get; init; }

    /// <summary>What is seen has a pace of its own; only the first blow waits for it.</summary>
    public bool SequenceVFX { get; init; }

    public override bool IsPurifying => true;

    /// <summary>
    /// The strength is read here, before the cast is queued. The area cast reads it again for each
    /// round.
    /// </summary>
    public override void CastTargetAmount(SceneObject target, int timesAmount, SceneObject? source) =>
        SingleTargetCastDefault(target, timesAmount, CorruptPurifyAmountWithModifier, source);

    /// <summary>For callers that say how hard it strikes, and do something before, between and after.</summary>
    public void SingleTargetCastDefault(
        SceneObject target,
        int timesAmount,
        int purifyAmount,
        SceneObject? source,
        Action? onEachPurifyAction = null,
        Action? startAction = null,
        Action? afterAllLightningsAction = null
    )
    {
        ActivateSafeCriticalOmen(source);
        Queue.EnqueueAction(
            SingleTargetCast(target, timesAmount, purifyAmount, source, onEachPurifyAction, startAction, afterAllLightningsAction)
        );
    }

    /// <summary>Strikes ahead of the other actions. The blessing of safe dice doesn't cover these strikes.</summary>
    public void SingleTargetCastDefaultBeforeMainActionRoutine(
        SceneObject target,
        int timesAmount,
        int purifyAmount,
        SceneObject? source,
        Action? onEachPurifyAction = null,
        Action? startAction = null
    )
    {
        Queue.EnqueueBeforeMainActionAction(StrikeIfStillThere());

        // Defeats are played first, so the target may have left by the time that the queue gets here.
        IEnumerator StrikeIfStillThere()
        {
            if (target.IsActive && !target.Corruption.IsDefeated())
                yield return SingleTargetCast(
                    target,
                    timesAmount,
                    purifyAmount,
                    source,
                    onEachPurifyAction,
                    startAction,
                    afterAllLightningsAction: null
                );
        }
    }

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int timesAmount, SceneObject? source)
    {
        ActivateSafeCriticalOmen(source);
        Queue.EnqueueAction(MultipleTargetCast(targets, timesAmount, source));
    }

    private IEnumerator SingleTargetCast(
        SceneObject target,
        int timesAmount,
        int purifyAmount,
        SceneObject? source,
        Action? onEachPurifyAction,
        Action? startAction,
        Action? afterAllLightningsAction
    )
    {
        startAction?.Invoke();
        yield return startAction is null ? Wait.EndOfStep : Pause;
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        var secondsToBlow = IsVFXEnabled() ? VfxDelay : 0;
        // The shows run beside the blows in a routine of their own. With three strikes and a
        // VfxDelay of 0.5, the first blow comes half a second after the first show, then both go
        // on by one Pause each, so a blow trails its show by roughly the delay.
        if (SequenceVFX && IsVFXEnabled())
        {
            RoutineHost.Instance.Run(VFXRoutine(timesAmount, target));
            yield return Wait.Seconds(secondsToBlow);
        }
        for (var i = 0; i < timesAmount; i++)
        {
            // Without SequenceVFX each strike has its own show and its own wait: four strikes with
            // a VfxDelay of 0.3 wait 1.2 seconds in all.
            if (!SequenceVFX)
            {
                ShowOn(target);
                if (secondsToBlow > 0)
                    yield return Wait.Seconds(secondsToBlow);
            }
            PurifyAction.CastTargetAmountXTime(target, purifyAmount, source);
            onEachPurifyAction?.Invoke();
            // The wait before the blow already spaces the strikes. Pause is needed only where the
            // loop had no such wait, in a sequenced cast or with a delay of zero.
            if (SequenceVFX || secondsToBlow == 0)
                yield return Pause;
        }
        // Reached with a timesAmount of zero too, so a caller can release here what it took before
        // the cast.
        afterAllLightningsAction?.Invoke();
        DeactivateSafeCriticalOmen();
    }

    private IEnumerator MultipleTargetCast(IReadOnlyList<SceneObject> targets, int timesAmount, SceneObject? source)
    {
        yield return Wait.EndOfStep;
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        for (var i = 0; i < timesAmount; i++)
        {
            ShowOn(targets);
            // Each round gets a fresh copy, so nothing done to that copy reaches the caller's
            // list. The list itself is read as the round strikes, not when the cast was queued.
            PurifyAction.AreaCastTargetAmountXTime([.. targets], CorruptPurifyAmountWithModifier, source);
            yield return Pause;
        }
        DeactivateSafeCriticalOmen();
    }

    private IEnumerator VFXRoutine(int timesAmount, SceneObject target)
    {
        for (var i = 0; i < timesAmount; i++)
        {
            ShowOn(target);
            yield return Pause;
        }
    }
}
