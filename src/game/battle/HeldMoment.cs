namespace Ondrel;

/// <summary>
/// The instant for which figures and effects stand still when a great blow lands. The battle goes on below it and waits for
/// nothing; the faster it runs, the shorter the instant.
/// </summary>
public static class HeldMoment
{
    private const int GreatAmount = 8;

    private const float Seconds = .06f,
        SecondsForFreed = .09f;

    /// <summary>By then whoever is hit leans back, and shines.</summary>
    private const float SecondsToImpact = .07f;

    public static void OnHit(int amount)
    {
        if (amount is >= GreatAmount or EffectsValues.INFINITY_PURIFY)
            Hold(Seconds);
    }

    /// <summary>The number of the blow is still to come.</summary>
    public static void OnCritical() =>
        RoutineHost.Instance.InvokeAfterMultipleFrames(BattleHandler.FramesToWaitToUpdateCorruption, static () => Hold(Seconds));

    public static void OnFreed() => Hold(SecondsForFreed);

    private static void Hold(float seconds)
    {
        if (VFXHandler.AreEffectsOn)
            RoutineHost.Instance.Invoke(SecondsToImpact, () =>
                World.Current.Clock.HoldPicture(seconds * GameplayHandler.Instance.GetBattleSpeedFactor())
            );
    }
}
