namespace Tallbrook;

/// <summary>The first press on the title: the logo makes room, and the entries appear.</summary>
public sealed class StartButton : Component
{
    private const float Seconds = 1;

    public TitleMenuCursor? Cursor { get; set; }

    public Transform? TitleLogoImage { get; set; }

    public Label? PressStartText { get; set; }

    /// <summary>Where the logo comes to rest.</summary>
    public Vector3 TweenToPosition { get; set; }

    public Vector3 TweenToScale { get; set; } = new(.17f, .17f, 1);

    public void ShowLabels()
    {
        Cursor?.SetItemLabelsVisible(isVisible: true);
        TitleLogoImage?.TweenScale(TweenToScale, Seconds);
        TitleLogoImage?.TweenPosition(TweenToPosition, Seconds);
        PressStartText?.TweenAlpha(0, Seconds).OnComplete(() => PressStartText.Enabled = false);
        Object.SetActive(false);
    }
}
