using System.Collections;

namespace Ondrel;

/// <summary>
/// Calls something later, as a routine of the component that is named: once that one's object has left the scene, the
/// call is never made. What must happen anyway runs on the <see cref="RoutineHost"/>.
/// </summary>
public static class InvokeAlternatives
{
    public enum InvokeType
    {
        Invoke,
        InvokeRepeating,
        All,
    }

    /// <summary>Delayed calls still to come.</summary>
    public static IReadOnlyList<Routine> InvokeRoutine => World.Current.Get<Handles>().Once;

    /// <summary>Repeated calls still going on.</summary>
    public static IReadOnlyList<Routine> InvokeRepeatingRoutine => World.Current.Get<Handles>().Repeating;

    public static Routine Invoke(this Component starterScript, float delay, Action? action) =>
        Record(World.Current.Get<Handles>().Once, starterScript.Run(After(Wait.Seconds(delay), action)));

    /// <summary>On the routine host. Without a delay it happens at once, and not a step later.</summary>
    public static void InvokeNowOrLater(float delay, Action action)
    {
        if (delay > 0)
            Invoke(RoutineHost.Instance, delay, action);
        else
            action();
    }

    /// <summary>In real time, which no pause holds.</summary>
    public static Routine InvokeRealtime(this Component starterScript, float delay, Action? action) =>
        Record(World.Current.Get<Handles>().Once, starterScript.Run(After(Wait.RealSeconds(delay), action)));

    public static Routine InvokeRepeating(this Component starterScript, float startDelay, float repeatDelay, Action? action) =>
        Record(World.Current.Get<Handles>().Repeating, starterScript.Run(Repeat(startDelay, Wait.Seconds(repeatDelay), action)));

    public static Routine InvokeAfterFrame(this Component starterScript, Action? action) =>
        starterScript.Run(After(Wait.EndOfStep, action));

    public static Routine InvokeAfterMultipleFrames(this Component starterScript, int framesAmount, Action? action) =>
        starterScript.Run(After(Wait.Frames(framesAmount), action));

    /// <summary>Stops the delayed or repeated calls of one component.</summary>
    public static void StopInvoke(this Component stopperScript, InvokeType type)
    {
        if (type != InvokeType.InvokeRepeating)
            StopAll(InvokeRoutine);
        if (type != InvokeType.Invoke)
            StopAll(InvokeRepeatingRoutine);

        void StopAll(IReadOnlyList<Routine> handles)
        {
            for (var i = 0; i < handles.Count; i++)
                if (handles[i].Owner == stopperScript)
                    handles[i].Stop();
        }
    }

    private static IEnumerator After(Wait wait, Action? action)
    {
        yield return wait;
        action?.Invoke();
    }

    private static IEnumerator Repeat(float startDelay, Wait pause, Action? action)
    {
        yield return Wait.Seconds(startDelay);
        while (true)
        {
            action?.Invoke();
            yield return pause;
        }
    }

    private static Routine Record(List<Routine> handles, Routine started)
    {
        handles.RemoveAll(static routine => routine.HasEnded);
        handles.Add(started);
        return started;
    }

    private sealed class Handles
    {
        public List<Routine> Once { get; } = [];

        public List<Routine> Repeating { get; } = [];
    }
}
