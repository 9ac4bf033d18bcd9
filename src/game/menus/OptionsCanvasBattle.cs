namespace Ondrel;

/// <summary>The pause of a battle. Escape opens it unless something else is open that Escape closes.</summary>
public sealed class OptionsCanvasBattle : OptionsCanvas
{
    public FadeCanvasGroup PauseMenuFadeCanvasGroup { get; set; } = null!;

    /// <summary>What is there only while the game is paused.</summary>
    public BatchToggleActive ShowPause { get; set; } = null!;

    public SoundEvent? SettingsButtonClick { get; set; }

    /// <summary>The veil stays while the settings, the credits or a question stand in the pause menu's place.</summary>
    private bool IsOpen => FadeCanvasGroup.Object.IsActive;

    public override void OnOptionsButtonPressed() => OpenSettings();

    public override void OnEscapePressListener()
    {
        var input = InputManager.Instance;
        var isEscapeTaken = input.HasPutBack || ScreenStack.Current.TakesEscape;
        if (input.IsJoystickBeingUsed || isEscapeTaken || IsOpen || GameStateManager.Instance.IsEndingShown)
            return;
        World.Sounds.Play(SettingsButtonClick);
        OpenSettings();
    }

    /// <summary>A pad has a button for nothing else.</summary>
    public void OnStartButtonPressed()
    {
        if (IsOpen || GameStateManager.Instance.IsEndingShown)
            return;
        World.Sounds.Play(SettingsButtonClick);
        OpenSettings();
    }

    public void OpenSettings()
    {
        InputManager.Instance.OptionsButtonPressed();
        ShowPause.Play();
        ToggleOptionsPanel(toggle: true);
        PauseMenuFadeCanvasGroup.Fade(toggle: true);
    }

    public void ResumeButtonPressed()
    {
        InputManager.Instance.OnResumeButtonPressed();
        PauseMenuFadeCanvasGroup.Fade(toggle: false);
        ToggleOptionsPanel(toggle: false);
    }
}
