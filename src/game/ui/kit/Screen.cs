namespace Ondrel;

/// <summary>
/// Something that opens over a scene and closes again: a panel, a page, a choice of rewards. The topmost screen has the
/// focus and hears when the player wants back. The screen's own object stays active, so channels are wired to that.
/// </summary>
public sealed class Screen : Component
{
    private const float StartScale = .96f;

    private readonly ScreenStack stack = ScreenStack.Current;
    private Control? lastFocus;

    public DrawLayer Layer { get; private set; }

    /// <summary>Holds all that is seen, and is active only while the screen is seen.</summary>
    public SceneObject Content { get; private set; } = null!;

    /// <summary>Fading this in or out is the same as <see cref="Open"/> and <see cref="Close"/>.</summary>
    public FadeCanvasGroup Fade { get; private set; } = null!;

    /// <summary>Where keys and pads begin. Without one they begin at the first control that was added.</summary>
    public Control? FirstFocus { get; set; }

    /// <summary>Pressed by Escape, and by a pad's cancel and start buttons. Without one, the player can't back out.</summary>
    public Button? Back { get; set; }

    /// <summary>Called in place of pressing <see cref="Back"/>, for a screen that decides itself whether it gives way.</summary>
    public Action? BackAction { get; set; }

    /// <summary>
    /// The screen asks something: a pad's cancel button only leads to <see cref="Back"/>, and leaves the answer to the player.
    /// </summary>
    public bool IsQuestion { get; set; }

    /// <summary>Escape doesn't answer the question either.</summary>
    public bool MustBeAnswered { get; set; }

    /// <summary>While this is on top, Escape doesn't pause the game, even if there is no button for it to press.</summary>
    public bool TakesEscape { get; set; }

    /// <summary>Something plays on it, and there is nothing to press yet.</summary>
    public Func<bool> IsOnlyWatched { get; set; } = static () => false;

    /// <summary>Somebody else leads keys and pads through the screen meanwhile, and knows the way back.</summary>
    public bool LendsFocus { get; set; }

    /// <summary>Nothing can be opened while a scene is still being built: this opens the screen once the scene starts.</summary>
    public bool OpensWithScene { get; set; }

    public bool IsOpen => stack.Contains(this);

    public bool IsOnTop => stack.Top == this;

    /// <summary>In this step, a press that wants back is meant for this screen.</summary>
    public bool HearsBack => stack.HearsBack(this);

    /// <summary>An empty screen, through which the scene is seen and can be clicked.</summary>
    public static Screen Over(string name, DrawLayer layer, SceneObject? parent = null)
    {
        var root = Widgets.NewScreen(name, layer, parent);
        var content = root.NewRect("Content", 0, 0, 1920, 1080).Object;
        content.SetActive(false);
        content.Add<FocusGroup>();
        content.Add<CanvasGroup>();
        return root.Add<Screen>(screen =>
        {
            screen.Layer = layer;
            screen.Content = content;
            screen.Fade = content.Add<FadeCanvasGroup>(screen.SetUp);
        });
    }

    /// <summary>A screen in the menus' common frame: the night sky, and a header at the upper left.</summary>
    public static Screen Page(string name, DrawLayer layer, string header) => Over(name, layer).Sky().Header(header);

    public void Open() => Fade.Fade(toggle: true);

    public void Close()
    {
        if (IsOpen)
            Fade.Fade(toggle: false);
    }

    /// <summary>At once and without a word, for a screen that comes out of the object pool as it was left.</summary>
    public void Hide()
    {
        stack.Set(this, isOpen: false);
        Fade.CanvasGroup.Alpha = 0;
        Content.SetActive(false);
    }

    /// <summary>Makes room for another screen, and comes back with the focus where it was once that one closes.</summary>
    public void GoTo(Screen other)
    {
        var focus = World.Focus.Current;
        Close();
        other.Open();
        other.Fade.OnFadeOutStarted.Add(ComeBack);

        void ComeBack()
        {
            other.Fade.OnFadeOutStarted.Remove(ComeBack);
            Open();
            lastFocus = focus;
        }
    }

    /// <summary>An area of the picture, measured from its upper left corner.</summary>
    public Box At(float x, float y, float width, float height) => new Box(Content).At(x, y, width, height);

    /// <summary>An area round a point of the picture, measured from its upper left corner.</summary>
    public Box Around(float x, float y, float width, float height) => At(x - width / 2, y - height / 2, width, height);

    /// <summary>A panel in the middle of the picture, as high as its column needs.</summary>
    public Box Panel(float width, float gap = Gaps.Buttons)
    {
        var panel = Around(960, 540, width, 0).Panel(gap);
        panel.Object.Add<SizeFitter>(static fitter => fitter.FitsHeight = true);
        Fade.OnFadeInStarted.Add(() => Grow(panel.Object.Transform));
        return panel;
    }

    protected override void Wake() => Object.When(InputManager.Instance.OnEscapePress, OnEscapePress);

    protected override void Start()
    {
        if (OpensWithScene)
            Open();
    }

    protected override void Step()
    {
        if (!IsOnTop || LendsFocus || InputManager.InstanceOrNull is not { DoKeysLeadMenus: true } input)
            return;
        // As the pause ends, the panel below has its own lead again.
        if (input.IsPaused && Layers.Pause.IsAbove(Layer))
            return;
        KeepFocus();
        if (!HearsBack)
            return;
        if (input.GetCancelButtonUp() && IsQuestion)
            World.Focus.Select(Back);
        else if (input.GetCancelButtonUp() || input.GetStartButtonUp())
            GoBack();
    }

    private void SetUp(FadeCanvasGroup fade)
    {
        fade.FadeDefaultDurationOverride = Motions.Panel;
        fade.WaitsForPictures = true;
        fade.DisableSceneObjectAfterFadeOut = true;
        fade.DisableInteractionDuringFadeOut = true;
        fade.OnFadeInStarted.Add(ComeToFront);
        fade.OnFadeOutStarted.Add(() => stack.Set(this, isOpen: false));
    }

    private void ComeToFront()
    {
        stack.Set(this, isOpen: true);
        lastFocus = null;
        // What had the focus at the last visit would keep it.
        World.Focus.Select(null);
    }

    private void Grow(Transform panel)
    {
        World.Tweens.Kill(panel);
        panel.LocalScale = new(StartScale);
        panel.TweenScale(Vector3.One, Motions.Panel).Eased(Ease.OutBack).Realtime();
    }

    /// <summary>The focus returns when a screen above has closed, when the mouse had it, and when its control has gone.</summary>
    private void KeepFocus()
    {
        if (World.Focus.Current is { IsUsable: true } current && current.Object.GetAbove<Screen>() == this)
        {
            lastFocus = current;
            return;
        }
        var next = Reachable(lastFocus)
            ?? Reachable(FirstFocus)
            ?? Content.AllBelow<Control>().Find(static control => Reachable(control) is not null);
        World.Focus.Select(next);

        static Control? Reachable(Control? control) => control.OrNull() is { IsFocusable: true, IsUsable: true } ? control : null;
    }

    private void OnEscapePress()
    {
        if (!MustBeAnswered)
            GoBack();
    }

    private void GoBack()
    {
        if (HearsBack && Back is { IsUsable: true } back)
            this.InvokeAfterFrame(BackAction ?? back.Click);
    }
}
