/*
 * Starts one shared motion effect on every target in list order, and reports the beginning and end
 * of the whole run. Play and PlayReverse differ only in the direction of the effect, the two
 * delays and the pair of callbacks; both hand these to PlayAll, which runs as a routine. An effect
 * and at least one target must be set beforehand, or the call does nothing and no callback is
 * heard.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Plays a motion effect on its targets, one after another or all together.</summary>
public abstract class BaseFXPlayer<T, TVFX> : Component, IPlayableComponent
    where T : class
    where TVFX : AbstractReversibleMotionFX<T>
{
    private readonly List<T> targets = [];

    public TVFX? MotionEffect { get; set; }

    public float DelayBeforePlayingForward { get; set; }

    public float DelayBetweenTargetsForward { get; set; }

    public float DelayBeforePlayingReverse { get; set; }

    public float DelayBetweenTargetsReverse { get; set; }

    public Response BeforePlayCallback { get; } = new();

    /// <summary>When the last target has arrived.</summary>
    public Response AfterPlayCallback { get; } = new();

    public Response BeforePlayReverseCallback { get; } = new();

    public Response AfterPlayReverseCallback { get; } = new();

    public void Play()
    {
        if (!IsReady())
            return;
        BeforePlayCallback.Invoke();
        Run(PlayAll(MotionEffect!.Play, DelayBeforePlayingForward, DelayBetweenTargetsForward, AfterPlayCallback));
    }

    public void PlayReverse()
    {
        if (!IsReady())
            return;
        BeforePlayReverseCallback.Invoke();
        Run(PlayAll(MotionEffect!.PlayReverse, DelayBeforePlayingReverse, DelayBetweenTargetsReverse, AfterPlayReverseCallback));
    }

    public bool IsReady() => MotionEffect is not null && targets.Count > 0;

    public void AddTarget(T target) => targets.Add(target);

    public void ClearTargets() => targets.Clear();

    public void RemoveDuplicateTargets()
    {
        // Distinct reads the list only as it is walked, so the result is copied to an array before
        // the list is cleared. The first of each target stays, and with it the order of play.
        T[] once = [.. targets.Distinct()];
        targets.Clear();
        targets.AddRange(once);
    }

    /// <summary>Targets may join while it runs.</summary>
    private IEnumerator PlayAll(Func<T, Response?, IEnumerator> play, float delayBefore, float delayBetween, Response after)
    {
        if (delayBefore > 0)
            yield return Wait.Seconds(delayBefore);
        // The count is read anew on each round, so a target added during a pause still gets its
        // turn.
        for (var i = 0; i < targets.Count; i++)
        {
            // Whichever target is last as it starts carries the callback, so of three only the
            // third reports.
            Run(play(targets[i], i == targets.Count - 1 ? after : null));
            if (delayBetween > 0)
                yield return Wait.Seconds(delayBetween);
        }
    }
}
