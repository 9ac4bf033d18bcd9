namespace Ondrel.Engine;

/// <summary>A generator's whole state, to be copied and put back.</summary>
public readonly record struct RandomState(uint A, uint B, uint C, uint D);

/// <summary>
/// Our own small generator (xoshiro128**), since a run's seed must mean the same map for ever and on every machine.
/// Each number takes exactly one draw.
/// </summary>
public sealed class RandomStream
{
    private uint a,
        b,
        c,
        d;

    public RandomStream(int seed) => Seed(seed);

    public RandomState State
    {
        get => new(a, b, c, d);
        set => (a, b, c, d) = value;
    }

    public void Seed(int seed)
    {
        var mix = (ulong)(uint)seed;
        a = Next32(ref mix);
        b = Next32(ref mix);
        c = Next32(ref mix);
        d = Next32(ref mix);
    }

    /// <summary>An integer from min to max - 1; min when both are equal.</summary>
    public int Int(int min, int max) => (int)(min + (long)((ulong)Next() * (uint)Math.Max(0L, (long)max - min) >> 32));

    /// <summary>A number from min to max, both included.</summary>
    public float Float(float min, float max) => min + (max - min) * ((Next() >> 8) / 16777215f);

    private uint Next()
    {
        var result = uint.RotateLeft(b * 5, 7) * 9;
        var t = b << 9;
        c ^= a;
        d ^= b;
        b ^= c;
        a ^= d;
        c ^= t;
        d = uint.RotateLeft(d, 11);
        return result;
    }

    private static uint Next32(ref ulong state)
    {
        state += 0x9E3779B97F4A7C15;
        var z = state;
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return (uint)(z ^ z >> 31);
    }
}

/// <summary>A world's three sources of chance, all started from its one seed.</summary>
public sealed class RandomStreams(int seed)
{
    /// <summary>What must come out the same for the same run. Seeded again just before such draws.</summary>
    public RandomStream Seeded { get; } = new(seed);

    /// <summary>What only has to feel like luck.</summary>
    public RandomStream Free { get; } = new(unchecked(seed * 31 + 7));

    /// <summary>Shakes, sparks and drifts, which must never move a run.</summary>
    public RandomStream Looks { get; } = new(unchecked(seed * 131 + 13));
}
