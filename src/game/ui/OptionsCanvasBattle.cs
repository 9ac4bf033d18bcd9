namespace Ondrel;

/// <summary>
/// The pause of a battle. Escape opens it unless something else is open that Escape closes: whatever opens over the battle
/// says so here. A closed panel still counts until the end of the step, so one press never does both.
/// </summary>
public sealed class OptionsCanvasBattle : OptionsCanvas
{
    private bool isAnyOtherPanelOpened,
        isAnyConfirmPanelOpened,
        isMapOpened;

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
        var isEscapeTaken =
            isAnyOtherPanelOpened || isAnyConfirmPanelOpened || isMapOpened || input.HasPutBack || ScreenStack.Current.CanGoBack;
        if (input.IsJoystickBeingUsed || isEscapeTaken || IsOpen || PlayerLoseVictoryPanel.IsEndingShown)
            return;
        World.Sounds.Play(SettingsButtonClick);
        OpenSettings();
    }

    /// <summary>A pad has a button for nothing else.</summary>
    public void OnStartButtonPressed()
    {
        if (IsOpen || PlayerLoseVictoryPanel.IsEndingShown)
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

    /// <summary>A preview, a pool of dice, the sentinels or the modifiers are shown.</summary>
    public void OpenPanel() => isAnyOtherPanelOpened = true;

    public void ClosePanel() => AfterThisStep(() => isAnyOtherPanelOpened = false);

    public void OnDisablePauseMenuByEscapeKey() => isAnyOtherPanelOpened = true;

    public void OnEnablePauseMenuByEscapeKey() => isAnyOtherPanelOpened = false;

    /// <summary>The player is asked whether to destroy or to duplicate the die.</summary>
    public void OnDiceChosen() => isAnyConfirmPanelOpened = true;

    public void OnDiceFaceToForgeChosen() => isAnyConfirmPanelOpened = true;

    public void OnCancelDestroyAndDuplicateButtonPressed() => AfterThisStep(() => isAnyConfirmPanelOpened = false);

    public void OnCancelForge() => AfterThisStep(() => isAnyConfirmPanelOpened = false);

    /// <summary>The pool from which a die was to be destroyed, duplicated or forged closes, together with its question.</summary>
    public void CloseChoicePanel()
    {
        ClosePanel();
        isAnyConfirmPanelOpened = false;
    }

    public void OnToggleMap(bool value)
    {
        if (value)
            isMapOpened = true;
        else
            AfterThisStep(() => isMapOpened = false);
    }

    private static void AfterThisStep(Action clear) => InvokeAlternatives.InvokeAfterFrame(RoutineHost.Instance, clear);
}
