namespace Ondrel.Engine;

/// <summary>From the smallest to the largest value, both included.</summary>
public readonly record struct RangedFloat(float MinValue, float MaxValue)
{
    /// <summary>From the seeded stream, as everything that decides a run.</summary>
    public float Random() => Random(World.Current.Random.Seeded);

    public float Random(RandomStream from) => from.Float(MinValue, MaxValue);
}

/// <inheritdoc cref="RangedFloat"/>
public readonly record struct RangedInt(int MinValue, int MaxValue)
{
    /// <inheritdoc cref="RangedFloat.Random()"/>
    public int Random() => Random(World.Current.Random.Seeded);

    public int Random(RandomStream from) => from.Int(MinValue, MaxValue + 1);
}
