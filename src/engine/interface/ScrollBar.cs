/*
 * Turns a value into the handle's place on the track and a drag back into a value. ShowValue sets
 * the handle's anchors from the value and the size; OnDrag does the reverse, less the grip that
 * OnBeginDrag has stored.
 */
namespace Ondrel.Engine;

/// <summary>Shows and sets how far something is scrolled: 1 is the top, 0 the bottom.</summary>
public sealed class ScrollBar : ValueControl<float>, IPointerDrag
{
    private float size = .2f,
        grip;

    public ScrollBar()
    {
        IsFocusable = false;
        Value = 1;
    }

    public bool DragsAtOnce => true;

    public RectTransform? Handle { get; set; }

    /// <summary>The part of the track that the handle covers.</summary>
    public float Size
    {
        get => size;
        set
        {
            size = Math.Clamp(value, 0, 1);
            ShowValue();
        }
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        var place = PlaceOf(pointer);
        var bottom = Value * (1 - size);
        // Pressed on the handle, it keeps the grabbed point under the mouse; elsewhere on the
        // track, its middle jumps there.
        grip = place >= bottom && place <= bottom + size ? place - bottom : size / 2;
        OnDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        // With a size of .2, a grip of .1 and the mouse at .7, the value is .6 / .8 = .75. A
        // full-size handle would divide by zero.
        if (IsUsable && size < 1)
            Value = (PlaceOf(pointer) - grip) / (1 - size);
    }

    /// <summary>
    /// Clamp lets NaN through, so it is caught first and becomes the top.
    /// </summary>
    protected override float Limit(float value) => float.IsNaN(value) ? 1 : Math.Clamp(value, 0, 1);

    protected override void ShowValue()
    {
        if (Handle is null)
            return;
        var bottom = Value * (1 - size);
        Handle.AnchorMin = Handle.AnchorMin with { Y = bottom };
        Handle.AnchorMax = Handle.AnchorMax with { Y = bottom + size };
    }

    private float PlaceOf(PointerEvent pointer) => Rect.PointSeenAt(pointer.Place) is { } point ? (point.Y - Rect.Rect.Y) / Rect.Size.Y : 0;
}
