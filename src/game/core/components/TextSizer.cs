/*
 * Compares the text and the rectangle in every step with what it left behind last time, and
 * measures the label only when one of them differs or Refresh has asked for it. The result is
 * clamped, padded, written to the rectangle and remembered for the next comparison.
 */
namespace Tallbrook;

/// <summary>Makes its rectangle as large as a text needs, within limits.</summary>
public class TextSizer : Component
{
    /// <summary>
    /// Held against a squared distance, so the size may drift by about 0.00001 before it counts as
    /// changed.
    /// </summary>
    private const float SmallestChange = 1e-10f;

    private string? lastText;
    private Vector2 lastSize;
    private bool forceRefresh;

    [Flags]
    public enum Mode
    {
        None = 0,
        Horizontal = 1,
        Vertical = 2,
        Both = 3,
    }

    public Label? Text { get; set; }

    public Vector2 Padding { get; set; }

    public Vector2 MaxSize { get; set; } = new(1000, float.PositiveInfinity);

    public Vector2 MinSize { get; set; }

    /// <summary>The sides that follow the text. The others limit it.</summary>
    public Mode ControlAxes { get; set; } = Mode.Both;

    /// <summary>
    /// The limits leave out the padding: a MaxSize.X of 1000 with a Padding.X of 20 lets the
    /// rectangle grow to 1020. A side that does not follow the text gives its present inner width
    /// as both limits, so the text is measured against that.
    /// </summary>
    protected virtual float MinX => ControlAxes.HasFlag(Mode.Horizontal) ? MinSize.X : Rect.Size.X - Padding.X;

    protected virtual float MinY => ControlAxes.HasFlag(Mode.Vertical) ? MinSize.Y : Rect.Size.Y - Padding.Y;

    protected virtual float MaxX => ControlAxes.HasFlag(Mode.Horizontal) ? MaxSize.X : Rect.Size.X - Padding.X;

    protected virtual float MaxY => ControlAxes.HasFlag(Mode.Vertical) ? MaxSize.Y : Rect.Size.Y - Padding.Y;

    private RectTransform Rect => (RectTransform)Transform;

    /// <summary>Measures again in the next step, whatever has changed.</summary>
    public void Refresh() => forceRefresh = true;

    protected override void Step()
    {
        if (Text is null)
            return;
        // A change of padding, limits or axes alone goes unnoticed here and needs a call to
        // Refresh.
        var isSized = Text.Text == lastText && Vector2.DistanceSquared(Rect.Size, lastSize) < SmallestChange;
        if (isSized && !forceRefresh)
            return;
        lastText = Text.Text;
        var preferred = Text.PreferredSize(MaxX, MaxY);
        var size = Rect.Size;
        if (ControlAxes.HasFlag(Mode.Horizontal))
            size.X = Math.Clamp(preferred.X, MinX, MaxX) + Padding.X;
        if (ControlAxes.HasFlag(Mode.Vertical))
            size.Y = Math.Clamp(preferred.Y, MinY, MaxY) + Padding.Y;
        Rect.SetSize(size);
        lastSize = Rect.Size;
        forceRefresh = false;
    }
}
