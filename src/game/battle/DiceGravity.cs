namespace Ondrel;

/// <summary>Dice fall away from the viewer, and harder once a throw has shown off for a moment.</summary>
public static class DiceGravity
{
    /// <summary>To be stopped when the throw ends before its time.</summary>
    public static Routine IncreaseLater(Func<bool>? unless = null) =>
        RoutineHost.Instance.Invoke(DiceTable.Instance.TimeToIncreaseGravity.Value, () =>
        {
            if (unless?.Invoke() != true)
                Set(new(0, 0, DiceTable.Instance.ZGravity.Value));
        });

    public static void Reset() => Set(DiceTable.RestGravity);

    private static void Set(Vector3 gravity) => World.Current.Physics.Gravity = gravity;
}
