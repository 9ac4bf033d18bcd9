namespace Ondrel.Engine;

/// <summary>From the smallest to the largest value, both included.</summary>
public readonly record struct RangedFloat(float MinValue, float MaxValue)
{
    public float Random(RandomStream from) => from.Float(MinValue, MaxValue);
}

/// <inheritdoc cref="RangedFloat"/>
public readonly record struct RangedInt(int MinValue, int MaxValue)
{
    public int Random(RandomStream from) => from.Int(MinValue, MaxValue + 1);
}
