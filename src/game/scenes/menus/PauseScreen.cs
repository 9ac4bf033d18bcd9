/*
 * Builds the battle's pause from separate screens: a veil, the pause panel, the settings and the
 * two questions. OptionsCanvasBattle sits on the veil and shows or hides the veil and the panel
 * together, while the settings and questions take the panel's place in front of the veil. Escape
 * comes in from the input manager, the pad's start button through PauseMenuPlatformSpecific.
 * Changed settings go on to the game's handlers by way of FollowSettings.
 */
namespace Ondrel.Scenes;

/// <summary>Stops the battle. From here the player goes on, changes the settings or leaves.</summary>
public static class PauseScreen
{
    public static OptionsCanvasBattle Add(InputManager input)
    {
        // The veil is a screen apart from the panel, so it can stay while the settings or a
        // question replace the panel.
        var veil = Screen.Over("Options", Layers.Pause).Veil();
        var pause = Screen.Over("Pause", Layers.Pause);
        var (settings, settingsPanel) = SettingsScreen.Add();
        // Both questions get the pause screen as the one they replace, so it has to be made before
        // them.
        var leave = Questions.AddMainMenu(replaces: pause);
        var quit = Questions.AddQuit(replaces: pause);
        var options = veil.Object.Add<OptionsCanvasBattle>(options =>
        {
            options.FadeCanvasGroup = veil.Fade;
            options.PauseMenuFadeCanvasGroup = pause.Fade;
            options.ShowPause = veil.Object.Add<BatchToggleActive>();
            // Lists both contents, so that one switch brings up the veil and the panel.
            options.ShowPause.ObjectsToEnable.AddRange([veil.Content, pause.Content]);
            options.SettingsPanel = settingsPanel;
            options.SettingsButtonClick = AssetsReference.Asset<SoundEvent>("ButtonClick");
        });

        var entries = pause.Panel(width: 480);
        entries.Head("Pause");
        // Resume also serves as the screen's Back, so going back continues the battle.
        pause.Back = entries.Button("Resume", options.ResumeButtonPressed, isPrimary: true);
        pause.IsQuestion = true;
        entries.Button("Settings", () => pause.GoTo(settings));
        entries.Button("LeaveBattle", leave.OnEnterMainMenuPanel);
        var leaveGame = entries.Button("Quit", quit.OnEnterQuitPanel);
        var pad = pause.Object.Add<PauseMenuPlatformSpecific>(pad =>
        {
            // The buttons are gathered at this moment, so an entry added further down would be
            // missing from the list. On a phone, Quit is named as the one to remove.
            pad.Options = entries.Object.AllBelow<Button>(withInactive: true);
            pad.RemoveOptions = Platform.Instance.IsPhone ? [leaveGame] : [];
            pad.OpenPause = options.OnStartButtonPressed;
        });
        // Both handlers hang on the settings' object and tell the pad when the settings come and
        // when they begin to go.
        settings.Object.When(settings.Fade.OnFadeInStarted, pad.OnEnterSettingsButtonPressed);
        settings.Object.When(settings.Fade.OnFadeOutStarted, pad.OnExitSettingsButtonPressed);
        pause.Prompts((InputConsts.Action.Select, "Select"), (InputConsts.Action.Start, "Resume"));

        options.Object.When(input.OnEscapePress, options.OnEscapePressListener);
        // The flag is static and outlives the scene, so without this it would still be set when
        // the next battle builds its settings.
        options.Object.When(GameController.Instance.OnLeaveBattleScene, static () => SettingsPanel.AlreadyInitialized = false);
        FollowSettings(options.Object, settingsPanel);
        return options;
    }

    /// <summary>
    /// Each handler is looked up when its event comes, so none has to exist yet when the pause is
    /// built.
    /// </summary>
    private static void FollowSettings(SceneObject listener, SettingsPanel settings) =>
        listener
            .When(settings.CanvasGameplay.OnBattleSpeedChanged, static index => GameplayHandler.Instance.OnBattleSpeedChanged(index))
            .When(settings.CanvasGameplay.OnNoDiceRollingToggle, static value => GameplayHandler.Instance.OnNoDiceRollingToggle(value))
            .When(settings.CanvasGameplay.OnDisableRewardAnimationsToggle, static value =>
                GameplayHandler.Instance.OnDisableRewardAnimationsToggle(value)
            )
            .When(settings.CanvasAccessibility.OnScreenShakeToggle, static value => CameraHandler.Instance.OnScreenShakeToggle(value))
            .When(settings.CanvasAccessibility.OnDisableVFXToggle, static value => VFXHandler.Instance.SetVFXDisabled(value));
}
