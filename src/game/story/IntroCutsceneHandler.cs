namespace Ondrel;

/// <summary>Steps through the captions of the intro as the player asks for them. The scene says what follows each.</summary>
public sealed class IntroCutsceneHandler : Component, IPointerClick
{
    private Routine? pendingCaption;
    private bool canExecuteTextFade;

    /// <summary>One for each caption.</summary>
    public IReadOnlyList<Action> AfterTextAnimationAction { get; set; } = [];

    /// <summary>A caption's key is this and its number.</summary>
    public string CutsceneTextID { get; set; } = "";

    public LocalizedLabel CutsceneText { get; set; } = null!;

    public Timeline CutsceneTextTween { get; set; } = null!;

    public Timeline FadeOutCutsceneTextTweenAnimation { get; set; } = null!;

    public SceneObject MouseVersionTextSceneObject { get; set; } = null!;

    public SceneObject JoystickVersionTextSceneObject { get; set; } = null!;

    /// <summary>The player has gone on, and so needs only to be told of the device in use.</summary>
    public Action OnGoneOn { get; set; } = null!;

    public IReadOnlyList<Image> SettingsButtonImages { get; set; } = [];

    public SkipButtonJoystickKeyboardGlyph SkipButtonJoystickKeyboardGlyph { get; set; } = null!;

    /// <summary>Seconds before the next caption.</summary>
    public float Delay { get; set; }

    /// <summary>The number of the caption that is shown, 0 before the first.</summary>
    public int Counter { get; private set; }

    /// <summary>Behind the curtain a pause would stop its lifting, or be carried into the title.</summary>
    public static bool CanPause => !TransitionCanvas.Instance.FadeCanvasGroup.CanvasGroup.BlocksPointer;

    public bool IsWaitingForPlayer => canExecuteTextFade && pendingCaption is null;

    private static InputManager Input => InputManager.Instance;

    public void SetCanExecuteTextFade() => canExecuteTextFade = true;

    public void NextCutsceneText() => pendingCaption = this.Invoke(Delay, () =>
        {
            Counter++;
            CutsceneText.Key = CutsceneTextID + Counter;
            CutsceneTextTween.Play();
            pendingCaption = null;
        });

    public void InvokeAfterTextAnimationAction(float delay) => this.Invoke(delay, () => AfterTextAnimationAction[Counter - 1]());

    public void OnExitSettingsButtonPressed() =>
        this.InvokeAfterFrame(() =>
        {
            Input.SetPauseGame(false);
            BackgroundMusic.InstanceOrNull?.GameResume();
            World.Clock.TimeScale = 1;
        });

    /// <param name="value">The mouse plays from now on.</param>
    public void OnInputChangedToMouseToggleObjects(bool value)
    {
        MouseVersionTextSceneObject.SetActive(value);
        JoystickVersionTextSceneObject.SetActive(!value);
        foreach (var image in SettingsButtonImages)
            image.Enabled = value;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!Input.IsJoystickBeingUsed && !Input.IsPaused && IsWaitingForPlayer)
            Next();
    }

    protected override void Wake() => Object.When(Input.OnInputChangedToMouseToggleObjects, OnInputChangedToMouseToggleObjects);

    protected override void Start() => OnInputChangedToMouseToggleObjects(!Input.IsJoystickBeingUsed);

    protected override void Step()
    {
        if (Input.IsPaused)
            return;
        // The first press of a key goes on too, though it only then takes over from the mouse.
        if (IsWaitingForPlayer && Input.GetSelectButtonUp())
            Next();
        if (!Input.IsJoystickBeingUsed)
            return;
        if (Input.GetStartButtonUp() && CanPause)
        {
            Input.OptionsButtonPressed();
            Input.OnEscapePress.Raise();
        }
        SkipButtonJoystickKeyboardGlyph.FollowCancel();
        if (!SkipButtonJoystickKeyboardGlyph.IsSkipConfirmed())
            return;
        SkipButtonJoystickKeyboardGlyph.Reset();
        GameController.Instance.GoToMainMenu();
    }

    private void Next()
    {
        OnGoneOn();
        FadeOutCutsceneTextTweenAnimation.Play();
        canExecuteTextFade = false;
    }
}
