namespace Ondrel;

/// <summary>
/// Draws from the world's two generators: the seeded one, for what must come out the same for the same run, and the free
/// one. Whoever needs a repeatable result seeds just before drawing.
/// </summary>
public static class RandomUtilities
{
    public static void SetEngineRandomSeed(int seed) => World.Current.Random.Seeded.Seed(seed);

    /// <summary>For decisions that only have to feel like luck. Nobody seeds it.</summary>
    public static RandomStream RNGSingleton => World.Current.Random.Free;

    public static bool RandomChance(int percent) => RandomChance(RNGSingleton, percent);

    public static bool RandomChance(RandomStream rng, int percent) => rng.Int(0, 100) < percent;

    /// <summary>Draws from 101 values: only 101 percent are certain.</summary>
    public static bool RandomChanceWithSeed(int percent) => RandomIntWithSeed(101) < percent;

    public static int RandomInt(int maximumInt) => RandomInt(0, maximumInt);

    /// <summary>From the minimum to one below the maximum.</summary>
    public static int RandomInt(int minimumInt, int maximumInt) => RandomInt(RNGSingleton, minimumInt, maximumInt);

    public static int RandomInt(RandomStream rng, int minimumInt, int maximumInt)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(minimumInt, maximumInt);
        return rng.Int(minimumInt, maximumInt);
    }

    public static int RandomIntWithSeed(int maximumInt) => RandomIntWithSeed(0, maximumInt);

    public static int RandomIntWithSeed(int minimumInt, int maximumInt) => World.Current.Random.Seeded.Int(minimumInt, maximumInt);

    public static float RandomFloatWithSeed(float minimumFloat, float maximumFloat) =>
        World.Current.Random.Seeded.Float(minimumFloat, maximumFloat);
}
