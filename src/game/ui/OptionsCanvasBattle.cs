namespace Ondrel;

/// <summary>The pause of a battle. Escape opens it when nothing else is open that Escape would close.</summary>
public sealed class OptionsCanvasBattle : OptionsCanvas
{
    private bool isAnyOtherPanelOpened;

    public FadeCanvasGroup PauseMenuFadeCanvasGroup { get; set; } = null!;

    public SoundEvent? SettingsButtonClick { get; set; }

    public override void OnOptionsButtonPressed() => OpenSettings();

    public void OpenSettings()
    {
        InputManager.Instance.OptionsButtonPressed();
        ToggleOptionsPanel(true);
        PauseMenuFadeCanvasGroup.Fade(true);
    }

    public void ResumeButtonPressed()
    {
        InputManager.Instance.OnResumeButtonPressed();
        PauseMenuFadeCanvasGroup.Fade(false);
        ToggleOptionsPanel(false);
    }

    public void OnEscapePressListener()
    {
        if (isAnyOtherPanelOpened || FadeCanvasGroup.Object.IsActive) return;
        World.Sounds.Play(SettingsButtonClick);
        OpenSettings();
    }

    public void OpenPanel() => isAnyOtherPanelOpened = true;

    /// <summary>A little later, so that the press that closed a panel does not open the pause as well.</summary>
    public void ClosePanel() => InvokeAlternatives.InvokeAfterFrame(RoutineHost.Instance, () => isAnyOtherPanelOpened = false);
}
