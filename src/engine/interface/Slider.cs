/*
 * Turns pointer drags and the left and right arrows into a number between Min and Max. Both write
 * Value, whose setter in the base class limits it and, if it changed, calls ShowValue to move the
 * anchors.
 */
namespace Ondrel.Engine;

/// <summary>A value along a horizontal track.</summary>
public sealed class Slider : ValueControl<float>, IPointerDrag
{
    private const float KeySteps = 20;

    public bool DragsAtOnce => true;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    /// <summary>Grows from the left end.</summary>
    public RectTransform? Fill { get; set; }

    public RectTransform? Handle { get; set; }

    /// <summary>
    /// An empty range counts as 0 instead of dividing by zero.
    /// </summary>
    private float Part => Max > Min ? (Value - Min) / (Max - Min) : 0;

    public void OnBeginDrag(PointerEvent pointer) => OnDrag(pointer);

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsUsable || Rect.PointSeenAt(pointer.Place) is not { } point)
            return;
        Value = Min + (Max - Min) * Math.Clamp((point.X - Rect.Rect.X) / Rect.Size.X, 0, 1);
    }

    protected internal override bool Steer(Arrow arrow)
    {
        if (arrow is Arrow.Up or Arrow.Down || !IsUsable)
            return false;
        // A twentieth of the range at a time: .05 from 0 to 1.
        Value += (Max - Min) / KeySteps * (arrow == Arrow.Right ? 1 : -1);
        return true;
    }

    /// <summary>
    /// Math.Clamp throws if the upper bound is below the lower, so Max counts as at least Min.
    /// </summary>
    protected override float Limit(float value) => Math.Clamp(value, Min, Math.Max(Min, Max));

    protected override void ShowValue()
    {
        if (Fill is not null)
            Fill.AnchorMax = Fill.AnchorMax with { X = Part };
        if (Handle is not null)
        {
            Handle.AnchorMin = Handle.AnchorMin with { X = Part };
            Handle.AnchorMax = Handle.AnchorMax with { X = Part };
        }
    }
}
