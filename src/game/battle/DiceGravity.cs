namespace Ondrel;

/// <summary>Dice fall away from the viewer, and harder once a throw has shown off for a moment.</summary>
public static class DiceGravity
{
    private const float Rest = 9.81f, Thrown = 40, SecondsUntilThrown = .35f;

    /// <summary>To be stopped when the throw ends before its time.</summary>
    public static Routine IncreaseLater() =>
        InvokeAlternatives.Invoke(RoutineHost.Instance, SecondsUntilThrown, static () => Set(Thrown));

    public static void Reset() => Set(Rest);

    private static void Set(float z) => World.Current.Physics.Gravity = new(0, 0, z);
}
