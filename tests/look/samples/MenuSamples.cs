/*
 * Opens the pause menu, the settings and the questions that they ask, by pressing the same buttons
 * as a player would. In battle the samples start from Pause; in the main menu most go through
 * OpenEntry, which shows the title first, and OpenTab, which adds a tab of the settings. Press
 * does the clicking and is used by other sample classes too. It finds screens and buttons by name,
 * so renaming an object in a scene breaks the samples that press it.
 */
using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>The pause, the settings and the questions.</summary>
internal static class MenuSamples
{
    [Sample(In = "BattleScene", After = 9)]
    public static void Pause() => World.Current.Scenes.FindFirst<OptionsCanvasBattle>()!.OpenSettings();

    [Sample(In = "BattleScene", After = 9)]
    public static void PauseSettings()
    {
        Pause();
        Press("Pause", "Settings");
        Press("Settings", "Accessibility");
    }

    [Sample(In = "BattleScene", After = 9)]
    public static void LeaveBattleQuestion()
    {
        Pause();
        Press("Pause", "LeaveBattle");
    }

    [Sample(In = "BattleScene", After = 9)]
    public static void LeaveShopQuestion()
    {
        // Registers an empty action for leaving the last shop node, before the question opens, so
        // that it is asked in the situation of a shop.
        MapHandler.Instance.AddOnLastShopNodeExit(static () => { });
        LeaveBattleQuestion();
    }

    [Sample(In = "BattleScene", After = 9)]
    public static void LeaveVictoryQuestion()
    {
        // The battle has to be over before the pause opens, as the same button then leads to the
        // question for a victory.
        GameStateManager.Instance.TryEnterEndOfBattleStateFirstTimeOnly();
        LeaveBattleQuestion();
    }

    [Sample(In = "BattleScene", After = 9)]
    public static void QuitRunQuestion()
    {
        Pause();
        Press("Pause", "Quit");
    }

    [Sample(In = "MainMenu")]
    public static void QuitQuestion() => OpenEntry("Quit");

    [Sample(In = "MainMenu")]
    public static void Settings() => OpenEntry("Settings");

    [Sample(In = "MainMenu")]
    public static void SettingsGraphics() => OpenTab("Picture");

    [Sample(In = "MainMenu")]
    public static void SettingsGameplay() => OpenTab("Game");

    [Sample(In = "MainMenu")]
    public static void SettingsControls() => OpenTab("Controls");

    [Sample(In = "MainMenu")]
    public static void SettingsPadControls()
    {
        // The pad is connected before the settings open, so it is already there when the controls
        // tab is shown and the dropdown is set to its second choice.
        World.Current.Devices.Connect(new("Xbox Wireless Controller"));
        SettingsControls();
        World.Current.Scenes.FindFirst<CanvasControls>()!.ControlsDropdown.Value = 1;
    }

    /// <summary>The player has pressed a key that is taken.</summary>
    [Sample(In = "MainMenu")]
    public static void TakenKey()
    {
        SettingsControls();
        var mapper = World.Current.Scenes.FindFirst<ControlMapper>()!;
        mapper.ShownFields.First().Button.Click();
        Press("RemappingWindow", "RemapReplace");
        // The key follows three frames after the replace button, which leaves the window time to
        // begin listening. AwaitedKey goes the same way but stops before this step.
        InvokeAlternatives.InvokeAfterMultipleFrames(RoutineHost.Instance, framesAmount: 3, () => Tap(Key.M));
    }

    [Sample(In = "MainMenu")]
    public static void AwaitedKey()
    {
        SettingsControls();
        World.Current.Scenes.FindFirst<ControlMapper>()!.ShownFields.First().Button.Click();
        Press("RemappingWindow", "RemapReplace");
    }

    [Sample(In = "MainMenu")]
    public static void SettingsGeneral() => OpenTab("Accessibility");

    [Sample(In = "MainMenu")]
    public static void EraseSaveQuestion()
    {
        SettingsGeneral();
        Press("Settings", "EraseSave");
    }

    /// <summary>
    /// Adds the panel itself instead of going through the title and the settings.
    /// </summary>
    [Sample(In = "MainMenu")]
    public static void Agreement() => Questions.AddAgreement().OnEnterAnalyticsAgreementPanel();

    [Sample(In = "MainMenu")]
    public static void Credits()
    {
        SettingsGeneral();
        Press("Settings", "Credits");
    }

    [Sample(In = "MainMenu")]
    public static void PatchNotes()
    {
        Settings();
        Press("Settings", "PatchNotes");
    }

    /// <summary>
    /// Presses and releases within one call, so no frame passes between the two.
    /// </summary>
    private static void Tap(Key key)
    {
        World.Current.Devices.Press(key);
        World.Current.Devices.Release(key);
    }

    private static void OpenEntry(string entry)
    {
        TitleSamples.Title();
        Press("Entries", entry);
    }

    private static void OpenTab(string tab)
    {
        Settings();
        Press("Settings", tab);
    }

    /// <summary>
    /// Single throws when no root object of the active scene has the name, and also when two have
    /// it, so the screen must already be open and be the only one so named. First throws if the
    /// button is missing, but takes the first of several with the same name.
    /// </summary>
    public static void Press(string screen, string button) =>
        World
            .Current.Scenes.Active.Objects.Single(top => top.Name == screen)
            .AllBelow<Button>()
            .First(found => found.Object.Name == button)
            .Click();
}
