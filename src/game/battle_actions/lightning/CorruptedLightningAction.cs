/*
 * Corrupts one target or several in repeated strikes, as many as the face's value. The public
 * casts only queue a routine, which strikes through CorruptAction and pauses after each strike.
 * Subclasses can hook in after the first strike on a single target.
 */
using System.Collections;

namespace Ondrel.BattleActions;

public class CorruptedLightningAction : LightningAction
{
    /// <summary>One strike.</summary>
    public CorruptAction CorruptAction { get; init; } = null!;

    public override bool IsPurifying => false;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        CastTargetAmountWithCorruptionPurifyModifierEnum(target, amount, source, CorruptionPurifyModifierEnum.NONE);

    /// <summary>
    /// The strength is worked out when the routine is queued, so a later change of the modifier
    /// does not reach it. With base 1, modifier 2 and amount 4, it strikes four times for 3.
    /// </summary>
    public void CastTargetAmountWithCorruptionPurifyModifierEnum(
        SceneObject target,
        int amount,
        SceneObject? source,
        CorruptionPurifyModifierEnum corruptionPurifyModifierEnum
    ) => Queue.EnqueueAction(SingleTargetCast(target, amount, CorruptPurifyAmountWithModifier, source, corruptionPurifyModifierEnum));

    public void CastTargetAmountEnqueueBeforeMainActionAction(SceneObject target, int amount, SceneObject? source) =>
        Queue.EnqueueBeforeMainActionAction(
            SingleTargetCast(target, amount, CorruptPurifyAmountWithModifier, source, CorruptionPurifyModifierEnum.NONE)
        );

    /// <summary>For callers that say how hard it strikes.</summary>
    public void SingleTargetCastDefault(SceneObject target, int timesAmount, int corruptAmount, SceneObject? source)
    {
        // Switched on before the routine is queued; SingleTargetCast switches it off after its
        // last strike.
        ActivateSafeCriticalOmen(source);
        Queue.EnqueueAction(SingleTargetCast(target, timesAmount, corruptAmount, source, CorruptionPurifyModifierEnum.NONE));
    }

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int actionAmount, SceneObject? source) =>
        Queue.EnqueueAction(MultipleTargetCast(targets, actionAmount, source));

    public IEnumerator SingleTargetCast(
        SceneObject target,
        int timesAmount,
        int corruptAmount,
        SceneObject? source,
        CorruptionPurifyModifierEnum modifier
    )
    {
        yield return Wait.EndOfStep;
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        // Checked before every strike, so an enemy's storm can stop midway. An amount of zero
        // strikes nothing, yet the code after the loop still runs.
        for (var i = 0; i < timesAmount && !IsStormOver(source); i++)
        {
            CorruptAction.CastTargetAmountXTime(target, corruptAmount, source, modifier);
            if (i == 0)
                SingleTargetCastAfterFirstCorruption(source);
            yield return Pause;
        }
        DeactivateSafeCriticalOmen();
    }

    /// <summary>
    /// Runs once, right after the first strike and before its pause; not at all when no strike
    /// lands.
    /// </summary>
    protected virtual void SingleTargetCastAfterFirstCorruption(SceneObject? source) { }

    private IEnumerator MultipleTargetCast(IReadOnlyList<SceneObject> targets, int timesAmount, SceneObject? source)
    {
        yield return Wait.EndOfStep;
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        for (var i = 0; i < timesAmount && !IsStormOver(source); i++)
        {
            // Unlike the single-target cast, this reads the strength anew at each strike, and
            // hands over a fresh copy of the targets.
            CorruptAction.AreaCastTargetAmountXTime([.. targets], CorruptPurifyAmountWithModifier, source);
            yield return Pause;
        }
    }
}
