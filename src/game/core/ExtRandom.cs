namespace Ondrel;

/// <summary>More ways to draw, all from the seeded generator.</summary>
public static class ExtRandom
{
    private static RandomStream Stream => World.Current.Random.Seeded;

    public static bool SplitChance() => Stream.Int(0, 2) == 0;

    /// <summary>So many times out of so many.</summary>
    public static bool Chance(int nProbabilityFactor, int nProbabilitySpace) => Stream.Int(0, nProbabilitySpace) < nProbabilityFactor;

    public static T Choice<T>(IReadOnlyList<T> list) => list.PickRandom(seeded: true);

    /// <summary>An element is drawn as often as its weight says. Without any weight it is the first.</summary>
    public static T WeightedChoice<T>(IReadOnlyList<T> list, IReadOnlyList<int> nWeights)
    {
        var rest = Stream.Int(0, nWeights.Take(list.Count).Sum());
        for (var i = 0; i < list.Count; i++)
        {
            rest -= nWeights[i];
            if (rest < 0)
                return list[i];
        }
        return list[0];
    }

    /// <inheritdoc cref="WeightedChoice{T}(IReadOnlyList{T}, IReadOnlyList{int})"/>
    public static T WeightedChoice<T>(IReadOnlyList<T> list, IReadOnlyList<float> weights)
    {
        var drawn = Stream.Float(0, weights.Take(list.Count).Sum());
        var sum = 0f;
        for (var i = 0; i < list.Count; i++)
        {
            sum += weights[i];
            if (drawn <= sum)
                return list[i];
        }
        return list[0];
    }

    /// <summary>A new array; the old one stays as it was.</summary>
    public static T[] Shuffle<T>(T[] array)
    {
        List<T> rest = [.. array];
        return [.. rest.PopRandom(array.Length, seeded: true)];
    }

    /// <summary>Seeds the generator from the clock, so that nobody can foresee its draws.</summary>
    public static void RandomizeSeed()
    {
        var now = DateTime.Now;
        var seconds = World.Current.Clock.RealSeconds;
        var date = now.Day - (int)now.DayOfWeek * now.DayOfYear;
        var fromTime = (now.Ticks & int.MaxValue) - (int)(seconds + 2000);
        Stream.Seed(date == 0 ? 0 : (int)Math.Abs(fromTime / date));
        var mixed = Stream.Float(0, 1) * DateTime.Now.Ticks * Stream.Int(0, 2) + Stream.Float(0, 1) * seconds * Stream.Float(1, 3);
        Stream.Seed((int)((long)mixed + 1 & int.MaxValue));
    }
}
