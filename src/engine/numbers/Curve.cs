namespace Ondrel.Engine;

/// <summary>A point of a curve with the slopes on both sides of it.</summary>
public readonly record struct CurveKey(float Time, float Value, float In, float Out);

/// <summary>Values over time through keys: cubic between two of them, level outside.</summary>
public sealed class Curve
{
    private readonly CurveKey[] keys;

    public Curve(params CurveKey[] keys) => this.keys = keys;

    /// <summary>Keys without slopes get the smooth ones: through the neighbours, and along the chord at both ends.</summary>
    public static Curve Smooth(params (float Time, float Value)[] points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var before = points[Math.Max(0, i - 1)];
            var after = points[Math.Min(points.Length - 1, i + 1)];
            var slope = after.Time > before.Time ? (after.Value - before.Value) / (after.Time - before.Time) : 0;
            keys[i] = new(points[i].Time, points[i].Value, slope, slope);
        }
        return new(keys);
    }

    public IReadOnlyList<CurveKey> Keys => keys;

    public float Evaluate(float time)
    {
        if (keys.Length == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            if (time > keys[i].Time)
                continue;
            var left = keys[i - 1];
            var right = keys[i];
            var span = right.Time - left.Time;
            if (span <= 0)
                return right.Value;
            var t = (time - left.Time) / span;
            float t2 = t * t,
                t3 = t2 * t;
            return (2 * t3 - 3 * t2 + 1) * left.Value
                + (t3 - 2 * t2 + t) * span * left.Out
                + (3 * t2 - 2 * t3) * right.Value
                + (t3 - t2) * span * right.In;
        }
        return keys[^1].Value;
    }
}
