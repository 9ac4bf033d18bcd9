/*
 * Builds a pause menu over the battle, with its settings and two questions on one layer. The layer
 * fades as a whole under OptionsCanvasBattle, while the panels on it take turns: Change fades the
 * pause panel out and another in, and the callbacks given to the settings and the questions bring
 * the pause panel back. Escape reaches the canvas through the input manager, and changed settings
 * are passed on to their handlers.
 */
namespace Ondrel.Scenes;

/// <summary>What lies over a battle when the player wants something else than to play.</summary>
public static class PauseMenu
{
    /// <summary>Escape stops the battle; from here he goes on, changes the settings or leaves.</summary>
    public static OptionsCanvasBattle Add(InputManager input)
    {
        var screen = Widgets.NewScreen("Options", SortingLayer.Preview, 100);
        var layer = screen.NewRect("Layer", 0, 0, 1920, 1080).Object;
        layer.Add<CanvasGroup>();
        layer.NewRect("Veil", 0, 0, 2200, 1300).Object.Add<Plain>(veil => veil.Color = Colors.Night.WithAlpha(.72f));
        // Only the layer starts switched off. The canvas and its subscriptions sit on the screen
        // above it, so they don't go inactive with the layer.
        layer.SetActive(false);

        var menu = layer.NewPanel("Pause", 0, 0, 480, 528, "Pause").Localize();
        var pause = menu.MakeFading();
        // The pause panel has to exist before these three, as their way back fades it in again.
        var (settings, settingsFade) = layer.AddSettings(() => pause.Fade(toggle: true));
        var title = layer.AddQuestion("LeaveBattleQuestion", "Stay", () => pause.Fade(toggle: true), "LeaveBattle", GoToTitle);
        var quit = layer.AddQuestion("QuitQuestion", "Stay", () => pause.Fade(toggle: true), "Quit", menu.World.AskToClose);
        var options = screen.Add<OptionsCanvasBattle>(options =>
        {
            options.SettingsPanel = settings;
            options.PauseMenuFadeCanvasGroup = pause;
            options.SettingsButtonClick = menu.World.Assets.Find<SoundEvent>("ButtonClick");
            // Sets both flags: the layer takes no input while it fades out, and is switched off
            // afterwards.
            options.FadeCanvasGroup = layer.Add<FadeCanvasGroup>(fade =>
                fade.DisableSceneObjectAfterFadeOut = fade.DisableInteractionDuringFadeOut = true
            );
        });

        AddEntry("Resume", options.ResumeButtonPressed).Object.Add<EscButtonListener>();
        AddEntry("Settings", () => Change(settingsFade));
        AddEntry("LeaveBattle", () => Change(title));
        AddEntry("Quit", () => Change(quit));
        // The handlers look up their Instance when a setting changes and not when the menu is
        // built.
        screen
            .When(input.OnEscapePress, options.OnEscapePressListener)
            .When(settings.CanvasGameplay.OnBattleSpeedChanged, static index => GameplayHandler.Instance.OnBattleSpeedChanged(index))
            .When(settings.CanvasGameplay.OnNoDiceRollingToggle, static value => GameplayHandler.Instance.OnNoDiceRollingToggle(value))
            .When(settings.CanvasGameplay.OnDisableRewardAnimationsToggle, static value =>
                GameplayHandler.Instance.OnDisableRewardAnimationsToggle(value)
            )
            .When(settings.CanvasAccessibility.OnScreenShakeToggle, static value => CameraHandler.Instance.OnScreenShakeToggle(value))
            .When(settings.CanvasAccessibility.OnDisableVFXToggle, static value => VFXHandler.Instance.SetVFXDisabled(value));
        return options;

        Button AddEntry(string text, Action act)
        {
            // The place follows from the buttons already in the menu, hidden ones included. The
            // four entries come to 96, 8, -80 and -168, and the first is the primary one. Another
            // button put in the panel before them would move them down and take that rank away.
            var entries = menu.AllBelow<Button>(withInactive: true).Count;
            var entry = menu.NewButton(text, 0, 96 - entries * 88, 360, isPrimary: entries == 0);
            entry.Object.Localize();
            entry.OnClick.Add(act);
            return entry;
        }

        static void GoToTitle()
        {
            BackgroundMusic.InstanceOrNull?.GameResume();
            Curtain.Instance.GoTo("MainMenu");
        }

        // Only for leaving the pause panel. Calling it for a panel that is already shown would not
        // bring the pause panel back.
        void Change(FadeCanvasGroup to)
        {
            pause.Fade(toggle: false);
            to.Fade(toggle: true);
        }
    }
}
