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
        var world = World.Current;
        var scenes = world.Scenes;
        scenes.Building.AddTo(this, "Build Scene");
        scenes.Activating.AddTo(this, "Activate Objects");
        scenes.Instantiating.AddTo(this, "Instantiate");
        scenes.Waking.AddTo(this, "Wake Instances");
        Add("Memory", "Total Used Memory", CounterUnit.Bytes, static () => GC.GetTotalMemory(forceFullCollection: false));
        Add("Memory", "Total Reserved Memory", CounterUnit.Bytes, static () => GC.GetGCMemoryInfo().TotalCommittedBytes);
        Add("Memory", "System Used Memory", CounterUnit.Bytes, static () => Environment.WorkingSet);
        Add("Memory", "Scene Object Count", CounterUnit.Count, () => Count(scenes.Active.Objects) + Count(scenes.Kept.Objects));
        Add("Memory", "Animation Clip Count", CounterUnit.Count, () => world.Assets.All<Clip>().Count);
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

/// <summary>How long one kind of work has taken for the last picture. Work within work of the same kind counts once.</summary>
internal sealed class WorkTime(Clock clock)
{
    private long picture,
        sum,
        last,
        began;

    private int depth;

    public void AddTo(Profiler profiler, string name) => profiler.Add("Time", name, CounterUnit.TimeNanoseconds, () =>
        {
            TurnPage();
            return (long)Stopwatch.GetElapsedTime(0, last).TotalNanoseconds;
        });

    /// <summary>Counts until the returned scope is disposed.</summary>
    public Scope Measure()
    {
        TurnPage();
        if (depth == 0)
            began = Stopwatch.GetTimestamp();
        depth++;
        return new(this);
    }

    private void End()
    {
        depth--;
        if (depth == 0)
            sum += Stopwatch.GetTimestamp() - began;
    }

    private void TurnPage()
    {
        if (picture == clock.Picture)
            return;
        last = picture + 1 == clock.Picture ? sum : 0;
        picture = clock.Picture;
        sum = 0;
    }

    public readonly struct Scope(WorkTime work) : IDisposable
    {
        public void Dispose() => work.End();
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
