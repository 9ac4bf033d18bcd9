/*
 * Draws one random unit for each point of the face's value and relieves them one after another by
 * a fixed amount. The cast queues a coroutine that draws the units, starts a second coroutine for
 * the visuals, and then relieves at the same pace.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>As many flares as its face says fall on random units, and each relieves.</summary>
public sealed class SunnyFlaresAction : BattleAction
{
    public ReliefDefaultEffectAction ReliefDefaultEffectAction { get; init; } = null!;

    [Range(1)]
    public int FixedRelief { get; init; } = 1;

    public float DelayBetweenRelief { get; init; } = .3f;

    public float VfxDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new SunnyFlaresCustomDescription();

    public override void CastAmount(int timesAmount, SceneObject? source) => Queue.EnqueueAction(DefaultCast(timesAmount, source));

    private IEnumerator DefaultCast(int timesAmount, SceneObject? source)
    {
        var units = CurrentActiveUnits.Instance.GetCurrentActiveUnits();
        // Drawn up front, so that the visuals and the relief go through the same units in the same
        // order. A value of zero gives an empty list and no relief.
        List<SceneObject> flares = [.. Enumerable.Range(0, timesAmount).Select(_ => units.PickRandom(seeded: true))];
        yield return Wait.EndOfStep;
        if (IsVFXEnabled())
        {
            // Runs alongside this routine instead of being awaited. Both pause equally between
            // units, so each relief trails its flare by about VfxDelay.
            RoutineHost.Instance.Run(VFXRoutine(flares));
            yield return Wait.Seconds(VfxDelay);
        }

        foreach (var unit in flares)
        {
            ReliefDefaultEffectAction.CastTargetAmount(unit, FixedRelief, source);
            yield return Wait.Seconds(DelayBetweenRelief);
        }
    }

    private IEnumerator VFXRoutine(List<SceneObject> flares)
    {
        PlaySFX();
        foreach (var unit in flares)
        {
            SpawnVFXOn(unit);
            yield return Wait.Seconds(DelayBetweenRelief);
        }
    }
}
