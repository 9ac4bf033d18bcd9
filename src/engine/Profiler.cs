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
        Add("Memory", "System Used Memory", CounterUnit.Bytes, OnceASecond(static () => Environment.WorkingSet));
        Add(
            "Memory",
            "Scene Object Count",
            CounterUnit.Count,
            OnceASecond(() => Count(scenes.Active.Objects) + Count(scenes.Kept.Objects))
        );
        Add("Memory", "Animation Clip Count", CounterUnit.Count, () => world.Assets.All<Clip>().Count);
    }

    public IReadOnlyList<Counter> Counters => counters;

    public void Add(string category, string name, CounterUnit unit, Func<long> read) => counters.Add(new(category, name, unit, read));

    /// <summary>For what takes so long to find out that it would be seen in the times beside it.</summary>
    private static Func<long> OnceASecond(Func<long> read)
    {
        var clock = World.Current.Clock;
        long value = 0;
        double? readAt = null;
        return () =>
        {
            if (readAt is null || clock.RealSeconds - readAt >= 1)
            {
                value = read();
                readAt = clock.RealSeconds;
            }
            return value;
        };
    }

    private static long Count(IReadOnlyList<SceneObject> things)
    {
        long count = things.Count;
        foreach (var thing in things)
            count += Count(thing.Children);
        return count;
    }
}
