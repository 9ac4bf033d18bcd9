/*
 * Asks in each step which key went down, and either tells listeners to open a screen or changes
 * the saved profile. Each change goes through Change, which loads the title again afterwards. The
 * key tests and Flip come from DeveloperKeys, and the work on the progression is done by the
 * extension methods in ProfileAids.
 */
namespace Ondrel;

/// <summary>The developers' keys on the title.</summary>
public sealed class MainMenuDebugHandler : DeveloperKeys
{
    /// <summary>
    /// Flipped by the key alone; if a listener closes the console in another way, this doesn't
    /// follow.
    /// </summary>
    private bool debugConsoleOpened;

    public BoolEvent OnToggleDebugConsole { get; } = new();

    /// <summary>Sets the modifiers of the next run.</summary>
    public Response OnShowRunModifiers { get; } = new();

    public Response OnShowSoundBoard { get; } = new();

    public Response OnShowEffectsAndActions { get; } = new();

    private static SaveSystem Saves => SaveSystem.Instance;

    private static PlayerProgressionData Progression => PlayerProgressionData.Instance;

    protected override void Step()
    {
        // The base class handles F12, which would do nothing on the title without this call.
        base.Step();
        if (WasPressed(Key.F1))
            OnShowRunModifiers.Invoke();
        // Needs Control only, so it answers with or without Shift.
        if (WasPressedWithControl(Key.F2))
            Flip(ref debugConsoleOpened, OnToggleDebugConsole);
        if (WasPressed(Key.F3))
            Change(static () => Saves.PlayedTutorial.Delete());
        if (WasPressed(Key.F4))
            Change(static () => Saves.PlayedTutorial.Save(value: true));
        if (WasPressed(Key.F5))
            Change(static () => Saves.DeleteFile());
        if (WasPressed(Key.F6))
            OnShowSoundBoard.Invoke();
        if (WasPressed(Key.F7))
            Change(Progression.EraseStatistics);
        if (WasPressed(Key.F8))
            Change(Progression.UnlockAllProgression);
        if (WasPressed(Key.F9))
            Change(Progression.EraseAllProgression);
        if (WasPressed(Key.F10))
            OnShowEffectsAndActions.Invoke();
    }

    /// <summary>The title begins anew, since its entries go by what the player has reached.</summary>
    private static void Change(Action profile)
    {
        // Must come before the title is loaded, or the title would be built from the old profile.
        profile();
        GameController.Instance.GoToMainMenu();
    }
}
