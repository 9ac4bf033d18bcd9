namespace Ondrel;

/// <summary>The name above a unit that is pointed at.</summary>
public sealed class TooltipNameInstance : Component
{
    private const float AboveHead = 24;

    private Routine? fade,
        delayedShow;
    private double awayUntil;
    private bool isWanted;
    private string? remark;

    public CanvasGroup CanvasGroup { get; set; } = null!;

    public Label NameTooltipText { get; set; } = null!;

    /// <summary>The body over which the name stands.</summary>
    public SpriteControl? SpriteControl { get; set; }

    public float FadeDuration { get; } = .15f;

    /// <summary>Asked whenever the name is shown: the language may be another one by then.</summary>
    public Func<string> UnitName { get; set; } = static () => "";

    public void Fade(bool value, bool withDelay)
    {
        isWanted = value && IsActive;
        Show(withDelay);
    }

    /// <summary>Something that is read for so long is about to rise through the name's place.</summary>
    public void MakeWay(float seconds)
    {
        awayUntil = Math.Max(awayUntil, World.Clock.Seconds + seconds);
        CanvasGroup.Alpha = 0;
        Show(withDelay: false);
    }

    /// <summary>A remark stands at once in the name's place, until it is taken back.</summary>
    /// <param name="text">Its key.</param>
    public void Remark(string? text)
    {
        if (text == remark)
            return;
        remark = text;
        Show(withDelay: false);
    }

    /// <summary>The unit may come back from the pool as another, at which nobody points yet.</summary>
    protected override void OnDeactivated()
    {
        CanvasGroup.Alpha = 0;
        isWanted = false;
        remark = null;
    }

    /// <summary>A long name over the outermost enemy, or one over a giant, moves into the picture.</summary>
    private void StandOver(SpriteControl body)
    {
        var place = (RectTransform)Transform;
        place.AnchoredPosition = new(0, body.Top + AboveHead);
        var size = NameTooltipText.PreferredSize() * UnitTemplates.PixelSize;
        var outline = new Rect(place.Position.X - size.X / 2, place.Position.Y - size.Y / 2, size.X, size.Y);
        place.AnchoredPosition += outline.WayIntoPicture() / UnitTemplates.PixelSize;
    }

    private void Show(bool withDelay)
    {
        if (!IsActive)
            return;
        delayedShow?.Stop();
        fade?.Stop();
        var isShown = isWanted || remark is not null;
        var delay = Math.Max(withDelay ? HoverFeel.Current.TooltipDelay.Value : 0, (float)(awayUntil - World.Clock.Seconds));
        if (isShown && delay > 0)
            delayedShow = this.Invoke(delay, () => FadeTo(1));
        else
            FadeTo(isShown ? 1 : 0);
    }

    private void FadeTo(float alpha)
    {
        if (alpha > 0)
            NameTooltipText.Text = remark is null ? UnitName() : LocalizationManager.Instance.GetLocalizedString(remark);
        if (alpha > 0 && SpriteControl is { } body)
            StandOver(body);
        fade = Run(CanvasGroup.FadeCanvasGroupRoutine(FadeDuration, alpha, linearCurve: false));
    }
}
