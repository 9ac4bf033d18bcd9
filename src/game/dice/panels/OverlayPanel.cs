namespace Ondrel;

/// <summary>
/// A panel that the player opens over whatever is going on, below the upper bar. Whoever makes one says what its back
/// button does.
/// </summary>
public abstract class OverlayPanel : Component
{
    protected const float ButtonY = -462;

    private const float FadeSeconds = .2f;

    private static readonly Color Veil = Colors.Night.WithAlpha(.95f);

    public bool IsOpened { get; protected set; }

    /// <summary>The back button was pressed, or Escape in its place.</summary>
    public Response OnBack { get; } = new();

    public Button BackButton { get; private set; } = null!;

    /// <summary>All that fades with the panel.</summary>
    protected SceneObject Content { get; private set; } = null!;

    protected FadeCanvasGroup FadeCanvasGroup { get; private set; } = null!;

    protected Label Title { get; private set; } = null!;

    public virtual void OnEscapePress() => PressIfShown(BackButton);

    public void ShortcutButtonPressedClosePanel() => OnEscapePress();

    protected override void Wake()
    {
        Content = Object.NewRect("Content", 0, 0, 1920, 1080).Object;
        Content.Add<Canvas>();
        FadeCanvasGroup = Content.Add<FadeCanvasGroup>(static fade =>
        {
            fade.OverrideFadeDefaultDuration = true;
            fade.FadeDefaultDurationOverride = FadeSeconds;
            fade.DisableInteractionDuringFadeOut = true;
        });
        Content.Add<HitArea>(static area => area.Rect = new(-960, -540, 1920, 1080));
        Content.NewRect("Veil", 0, -40, 1920, 1012).Object.Add<Plain>(static veil => veil.Color = Veil);
        Title = Content.NewLabel("", 0, 404, 1400, 72, TextSizes.Title);
        Title.Style = FontStyle.Bold;
        Title.Color = Colors.GoldLight;
        BackButton = AddButton("Close", OnBack.Invoke);
        Object.When(InputManager.Instance.OnEscapePress, () =>
        {
            if (ScreenStack.Current.HearsBack(this))
                OnEscapePress();
        });
    }

    protected Button AddButton(string key, Action pressed)
    {
        var button = Content.NewButton(key, 0, ButtonY, 320);
        button.Object.Localize();
        button.OnClick.Add(pressed);
        return button;
    }

    protected void PressIfShown(Button button)
    {
        if (IsOpened && button.Object.IsActive)
            button.Click();
    }

    /// <summary>While the panel is seen, no key does anything in the battle behind it, and shortcuts only close it.</summary>
    protected void Fade(bool fadeIn, Action? afterFade = null)
    {
        ScreenStack.Current.Set(this, isOpen: fadeIn);
        FadeCanvasGroup.Fade(fadeIn, afterFade);
        World.Sounds.Play(AssetsReference.Asset<SoundEvent>(fadeIn ? "PanelOpen" : "PanelClose"));
        InputManager.Instance.OpenedUICloseItAction = fadeIn ? OnEscapePress : null;
        GameStateManager.InstanceOrNull?.DisableCurrentStateInput = fadeIn;
    }
}
