using Hollowlantern.Core;

namespace Ondrel;

/// <summary>Frames what a pad or the keys have reached outside of menus, such as a die, and follows it wherever it moves.</summary>
public sealed class HighlightCursorCanvas : ReferenceSingleton<HighlightCursorCanvas>
{
    /// <summary>Up to this size in canvas pixels a thing has a finer frame.</summary>
    private const float TinyObject = 70,
        TinyFrame = 1.4f;

    private Routine? pending;
    public Image HighlightCursorImage { get; private set; } = null!;

    public ZoomableInstance? Highlighted { get; private set; }

    /// <summary>One that wants no frame leaves it where it was.</summary>
    public void MoveToNextZoomableInstance(ZoomableInstance item)
    {
        pending?.Stop();
        // The focus of the menus has a frame of its own.
        if (item.IgnoreHighlight || World.Focus.Shown is not null)
            return;
        var delay =
            item.DelayHighlight > 0 ? item.DelayHighlight
            : item is { UseActionDescriptionDelay: true, EnableActionDescriptionPanel: true } ? item.TooltipDelayReference.Value
            : 0;
        if (delay > 0)
            pending = this.InvokeRealtime(delay, () => HighlightZoomableInstance(item));
        else
            HighlightZoomableInstance(item);
    }

    public void FadeHighlight()
    {
        pending?.Stop();
        Highlighted = null;
        HighlightCursorImage.Object.SetActive(false);
    }

    protected override void Wake()
    {
        base.Wake();
        HighlightCursorImage = Object.NewPicture("interface/focus");
        HighlightCursorImage.Object.SetActive(false);
    }

    protected override void LateStep()
    {
        if (Highlighted is null)
            return;
        if (Highlighted.OrNull() is { Object.IsActive: true } item)
            Place(item);
        else
            FadeHighlight();
    }

    private void HighlightZoomableInstance(ZoomableInstance item)
    {
        Highlighted = item;
        HighlightCursorImage.Object.SetActive(true);
        Place(item);
    }

    private void Place(ZoomableInstance item)
    {
        var frame = HighlightCursorImage;
        var outline = item.Object.GetLabelledOutline();
        var isTiny = !item.IgnoreChangeIconTinyObject && Math.Min(SizeOf(outline).X, SizeOf(outline).Y) <= TinyObject;
        if (isTiny || item.IsFramedWithNumber)
            outline = outline.Union(item.Object.GetNumberedOutline());
        var size = SizeOf(outline);
        var middle = item.CustomHighlightSceneObject?.GetOutline().Center ?? outline.Center;
        frame.SetAlpha(FocusFrame.AlphaRound(item.Object));
        frame.PixelsPerUnitMultiplier = item.CustomPixelsPerUnitMultiplier * (isTiny ? TinyFrame : 1);
        frame.Rect.Position = new Vector3(middle, 0) + item.OffsetHighlightPosition;
        frame.Rect.AnchoredPosition += new Vector2(World.Focus.Shake, 0);
        frame.Rect.SetSize(size + new Vector2(36 / frame.PixelsPerUnitMultiplier));

        Vector2 SizeOf(Rect rect) => item.CustomHighlightSize ?? rect.Size / Transform.WorldScale.X;
    }
}
