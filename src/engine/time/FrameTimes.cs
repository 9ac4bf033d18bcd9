/*
 * Measures the time from one call of Next to the following one, splits it by the waits that others
 * have set, and lets a profiler read the results through callbacks.
 */
using System.Diagnostics;

namespace Ondrel.Engine;

/// <summary>Where the time of the last picture has gone.</summary>
internal sealed class FrameTimes
{
    private long began = Stopwatch.GetTimestamp();
    private TimeSpan collected = GC.GetTotalPauseDuration();

    public TimeSpan Frame { get; private set; }

    /// <summary>What is left of the frame without the two waits.</summary>
    public TimeSpan MainThread { get; private set; }

    public TimeSpan Collecting { get; private set; }

    public TimeSpan Waiting { get; set; }

    public TimeSpan Drawing { get; set; }

    public TimeSpan Presenting { get; set; }

    public void AddTo(Profiler profiler)
    {
        // The callbacks read the properties whenever they are called, so registering once is
        // enough.
        Add("Frame", () => Frame);
        Add("Main Thread", () => MainThread);
        Add("Garbage Collection", () => Collecting);
        Add("Wait For Frame Rate", () => Waiting);
        Add("Draw Picture", () => Drawing);
        Add("Present Picture", () => Presenting);

        void Add(string name, Func<TimeSpan> read) =>
            profiler.Add("Time", name, CounterUnit.TimeNanoseconds, () => (long)read().TotalNanoseconds);
    }

    public void Next()
    {
        var now = Stopwatch.GetTimestamp();
        Frame = Stopwatch.GetElapsedTime(began, now);
        // Waiting and Presenting must already hold the ending frame's values; they aren't reset
        // here.
        MainThread = Frame - Waiting - Presenting;
        began = now;
        var total = GC.GetTotalPauseDuration();
        // The runtime's pause time only grows, so the difference to the last call is this frame's
        // share.
        Collecting = total - collected;
        collected = total;
    }
}
