namespace Ondrel.Engine;

/// <summary>Gives each child the room it asks for and a share of the rest.</summary>
/// <param name="stretchesChildren">Whether children are controlled and expanded until the group is told otherwise.</param>
public abstract class SharingLayout(bool stretchesChildren) : LayoutGroup
{
    /// <summary>Sets the children's width; else they keep their own.</summary>
    public bool ChildControlWidth
    {
        get;
        set => Set(ref field, value);
    } = stretchesChildren;

    public bool ChildControlHeight
    {
        get;
        set => Set(ref field, value);
    } = stretchesChildren;

    /// <summary>Every child takes a share of the room that is left over.</summary>
    public bool ChildForceExpandWidth
    {
        get;
        set => Set(ref field, value);
    } = stretchesChildren;

    public bool ChildForceExpandHeight
    {
        get;
        set => Set(ref field, value);
    } = stretchesChildren;

    /// <summary>Counts children as large as their scale makes them.</summary>
    public bool ChildScaleWidth
    {
        get;
        set => Set(ref field, value);
    }

    public bool ChildScaleHeight
    {
        get;
        set => Set(ref field, value);
    }

    protected static LayoutSize Sum(LayoutSize a, LayoutSize b) => new(a.Min + b.Min, a.Preferred + b.Preferred, a.Flexible + b.Flexible);

    protected static LayoutSize Largest(LayoutSize a, LayoutSize b) =>
        new(Math.Max(a.Min, b.Min), Math.Max(a.Preferred, b.Preferred), Math.Max(a.Flexible, b.Flexible));

    /// <summary>What children ask for one behind the other, or side by side, without any room between them.</summary>
    protected LayoutSize Measure(ReadOnlySpan<RectTransform> children, Axis axis, bool areInLine)
    {
        var total = default(LayoutSize);
        foreach (var child in children)
            total = areInLine ? Sum(total, Measure(child, axis)) : Largest(total, Measure(child, axis));
        return total;
    }

    protected LayoutSize Measure(RectTransform child, Axis axis)
    {
        var own = IsControlled(axis) ? 0 : OwnSize(child, axis);
        var size = IsControlled(axis) ? World.Layout.MeasureChild(child, axis) : new(own, own);
        if (axis == Axis.Horizontal ? ChildForceExpandWidth : ChildForceExpandHeight)
            size = size with { Flexible = Math.Max(1, size.Flexible) };
        var scale = ScaleOf(child, axis);
        return new(size.Min * scale, size.Preferred * scale, size.Flexible * scale);
    }

    /// <summary>With the padding, and with the spacing between so many things in a line.</summary>
    protected LayoutSize Padded(LayoutSize size, Axis axis, int count = 1, float spacing = 0)
    {
        var (before, after) = PaddingAlong(axis);
        var extra = before + after + spacing * Math.Max(0, count - 1);
        return size with { Min = size.Min + extra, Preferred = size.Preferred + extra };
    }

    /// <summary>How the group's own room is shared among those who ask for so much in all.</summary>
    protected Shares Share(LayoutSize total, Axis axis)
    {
        var room = Rect.Size[(int)axis];
        var (min, preferred, flexible) = total;
        return new(
            Start: PaddingAlong(axis).Before + (flexible > 0 ? 0 : Math.Max(0, room - preferred) * AlignmentAlong(axis)),
            Fullness: preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 0,
            PerFlexible: room > preferred && flexible > 0 ? (room - preferred) / flexible : 0
        );
    }

    protected void PlaceInLine(ReadOnlySpan<RectTransform> children, Axis axis, float spacing)
    {
        var shares = Share(Padded(Measure(children, axis, areInLine: true), axis, children.Length, spacing), axis);
        var position = shares.Start;
        foreach (var child in children)
        {
            var slot = shares.For(Measure(child, axis));
            PlaceInSlot(child, axis, position, slot);
            position += slot + spacing;
        }
    }

    /// <summary>A child that keeps its own size stands in the slot as the alignment says.</summary>
    protected void PlaceInSlot(RectTransform child, Axis axis, float from, float slot)
    {
        var scale = ScaleOf(child, axis);
        if (IsControlled(axis))
            SetChild(child, axis, from, scale == 0 ? 0 : slot / scale, scale);
        else
            SetChild(child, axis, from + (slot - OwnSize(child, axis) * scale) * AlignmentAlong(axis), null, scale);
    }

    /// <summary>A child that fits itself to its content may not have done so yet.</summary>
    private static float OwnSize(RectTransform child, Axis axis) =>
        child.Object.Get<SizeFitter>() is { Enabled: true } fitter && fitter.SizeAlong(axis) is { } fitted ? fitted : child.Size[(int)axis];

    private bool IsControlled(Axis axis) => axis == Axis.Horizontal ? ChildControlWidth : ChildControlHeight;

    private float ScaleOf(RectTransform child, Axis axis) =>
        (axis == Axis.Horizontal ? ChildScaleWidth : ChildScaleHeight) ? child.LocalScale[(int)axis] : 1;

    /// <param name="Fullness">How far everybody gets from the least to the preferred size.</param>
    protected readonly record struct Shares(float Start, float Fullness, float PerFlexible)
    {
        public float For(LayoutSize wanted) => wanted.Min + (wanted.Preferred - wanted.Min) * Fullness + wanted.Flexible * PerFlexible;
    }
}
