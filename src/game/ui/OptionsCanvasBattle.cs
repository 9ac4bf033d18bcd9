namespace Ondrel;

/// <summary>The pause of a battle. Escape opens it; with another panel open it closes that instead, and is not heard here.</summary>
public sealed class OptionsCanvasBattle : OptionsCanvas
{
    public FadeCanvasGroup PauseMenuFadeCanvasGroup { get; set; } = null!;

    public SoundEvent? SettingsButtonClick { get; set; }

    public override void OnOptionsButtonPressed() => OpenSettings();

    public void OpenSettings()
    {
        InputManager.Instance.OptionsButtonPressed();
        ToggleOptionsPanel(true);
        PauseMenuFadeCanvasGroup.Fade(toggle: true);
    }

    public void ResumeButtonPressed()
    {
        InputManager.Instance.OnResumeButtonPressed();
        PauseMenuFadeCanvasGroup.Fade(toggle: false);
        ToggleOptionsPanel(false);
    }

    public void OnEscapePressListener()
    {
        if (FadeCanvasGroup.Object.IsActive || GameStateManager.Instance.RunEnded)
            return;
        World.Sounds.Play(SettingsButtonClick);
        OpenSettings();
    }
}
