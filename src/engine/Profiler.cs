using System.Diagnostics;

namespace Ondrel.Engine;

public enum CounterUnit
{
    TimeNanoseconds,
    Bytes,
    Count,
}

/// <summary>One number about how the game runs, read when somebody wants to know it.</summary>
public sealed record Counter(string Category, string Name, CounterUnit Unit, Func<long> Read);

/// <summary>What a running world can tell about its speed and its memory. A window adds what only it knows.</summary>
public sealed class Profiler
{
    private readonly List<Counter> counters = [];

    public Profiler()
    {
        var scenes = World.Current.Scenes;
        Add("Memory", "Total Used Memory", CounterUnit.Bytes, static () => GC.GetTotalMemory(forceFullCollection: false));
        Add("Memory", "Total Reserved Memory", CounterUnit.Bytes, static () => GC.GetGCMemoryInfo().TotalCommittedBytes);
        Add("Memory", "System Used Memory", CounterUnit.Bytes, static () => Environment.WorkingSet);
        Add("Memory", "Scene Object Count", CounterUnit.Count, () => Count(scenes.Active.Objects) + Count(scenes.Kept.Objects));
    }

    public IReadOnlyList<Counter> Counters => counters;

    public void Add(string category, string name, CounterUnit unit, Func<long> read) => counters.Add(new(category, name, unit, read));

    private static long Count(IReadOnlyList<SceneObject> things)
    {
        long count = things.Count;
        foreach (var thing in things)
            count += Count(thing.Children);
        return count;
    }
}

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
        MainThread = Frame - Waiting - Presenting;
        began = now;
        var total = GC.GetTotalPauseDuration();
        Collecting = total - collected;
        collected = total;
    }
}
