namespace Ondrel;

/// <summary>
/// Keys that only those who work on the game have: in a development build, and in a player's build that was started with
/// --dev.
/// </summary>
public abstract class DeveloperKeys : Component
{
    private bool performanceOverlayOpened;

    public static bool AreKept => Debug.IsDebugBuild || GameController.Instance.IsReleaseBuildWithDebug;

    public BoolEvent OnTogglePerformanceOverlay { get; } = new();

    protected override void Step()
    {
        if (WasPressed(Key.F12))
            Flip(ref performanceOverlayOpened, OnTogglePerformanceOverlay);
    }

    /// <summary>The key has gone down while the left Control and Shift keys are held.</summary>
    protected bool WasPressed(Key key) => World.Devices.IsHeld(Key.LeftShift) && WasPressedWithControl(key);

    protected bool WasPressedWithControl(Key key) => World.Devices.IsHeld(Key.LeftControl) && World.Devices.WasPressed(key);

    protected static void Flip(ref bool isOpened, BoolEvent channel)
    {
        isOpened = !isOpened;
        channel.Raise(isOpened);
    }
}
