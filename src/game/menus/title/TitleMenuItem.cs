namespace Tallbrook;

/// <summary>An entry of the title: a planet on the ring, with its name below.</summary>
public sealed class TitleMenuItem : ZoomableInstance, IPointerHover
{
    private const float FadeSeconds = 1,
        TweenDuration = .25f;

    /// <summary>On the planet's rim.</summary>
    private static readonly Vector2 PadlockPlace = new(34, -30);

    private Tween? colorTween;
    private bool showLabel;

    public Label LabelText { get; set; } = null!;

    public Image Planet { get; set; } = null!;

    /// <summary>What the pointer can hit. It is there only while the label is shown.</summary>
    public IReadOnlyList<SceneObject> RaycastsImage { get; set; } = [];

    public bool DontShowLabelOnFirstTimePlayer { get; set; }

    public bool ShowQuestionMarkBeforeDefeatingOndrel { get; set; }

    /// <summary>The label's alpha is left to its fade.</summary>
    public Color DefaultColor
    {
        get;
        set
        {
            field = value;
            LabelText.Color = value.WithAlpha(LabelText.Color.A);
        }
    }

    public Color HighlightColor { get; set; } = Colors.Boon;

    /// <summary>What the tooltip says. Without it there is none.</summary>
    public ButtonDescriptionData? Hint
    {
        get;
        private set
        {
            field = value;
            EnableActionDescriptionPanel = value is not null;
        }
    }

    public bool HearsRestingMouse => Hint is null;

    /// <summary>It stays on the ring, and its tooltip tells how to come by it.</summary>
    public void Lock(ButtonDescriptionData hint)
    {
        Hint = hint;
        DefaultColor = Colors.Disabled;
        Planet.Object.NewPicture("controls/lock", PadlockPlace.X, PadlockPlace.Y);
    }

    public bool IsDontShowLabel() => DontShowLabelOnFirstTimePlayer && PlayerProgressionData.Instance.IsFirstTimePlayer();

    public void SetLabelVisible(bool isVisible)
    {
        if (IsDontShowLabel())
            return;
        showLabel = isVisible;
        LabelText.TweenAlpha(showLabel ? 1 : 0, FadeSeconds);
        foreach (var area in RaycastsImage)
            area.SetActive(showLabel);
    }

    public void SetHighlight(bool isHighlighted) => TweenColor(isHighlighted ? HighlightColor : DefaultColor);

    /// <summary>The label's alpha is left to its fade.</summary>
    public void TweenColor(Color color)
    {
        if (IsDontShowLabel())
            return;
        colorTween?.Kill();
        if (LabelText.Color.WithAlpha(color.A) == color)
            return;
        colorTween = World.Tweens.To(
            LabelText,
            () => LabelText.Color,
            now => LabelText.Color = now.WithAlpha(LabelText.Color.A),
            color,
            TweenDuration
        );
    }

    /// <summary>Writes the entry's name, or question marks in its place.</summary>
    public void CheckShowQuestionMarkBeforeDefeatingOndrel(string localizedText)
    {
        if (!ShowQuestionMarkBeforeDefeatingOndrel || SaveSystem.Instance.IsOndrelLevelTwoUnlockedOnVevuvu())
            LabelText.Text = localizedText;
        else
            this.InvokeAfterFrame(() => LabelText.Text = LocalizationManager.Instance.GetLocalizedQuestionMarkSixTimes());
    }

    public void OnPointerEnter(PointerEvent pointer) => BeginHover();

    public void OnPointerExit(PointerEvent pointer) => EndHover();

    protected override void InitializeActionDescriptionPanel() => ActionDescriptionPanel!.InitializeButtonDescription(Hint!);
}
