/*
 * Exists on the PS5 only, since Wake destroys the object elsewhere. Step reads held buttons, not
 * presses, and hands the chosen activity to the scene's GameInitializer; in a scene without one,
 * nothing happens.
 */
namespace Ondrel;

/// <summary>Launches an activity as its console would: with inspect and a shoulder button held.</summary>
public sealed class PS5ActivityTester : Component
{
    protected override void Wake()
    {
        if (!Platform.Instance.Is(PlatformFlags.PS5))
            Object.Destroy();
    }

    protected override void Step()
    {
        if (InputManager.InstanceOrNull is not { } input || !input.GetInspectButtonHeld())
            return;
        // With both shoulder buttons held, the left one wins.
        if (input.GetLeftShoulderButtonHeld())
            Launch(ConsoleActivities.MAIN_ACTIVITY_NAME);
        else if (input.GetRightShoulderButtonHeld())
            Launch(ConsoleActivities.DAILYRUN_ACTIVITY_NAME);
    }

    private void Launch(string activity) => World.Scenes.FindFirst<GameInitializer>()?.TestLaunchActivity(activity);
}
