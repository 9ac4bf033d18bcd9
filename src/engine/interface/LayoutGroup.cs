using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Places the children of its rectangle. Those switched off or ignored take no part.</summary>
public abstract class LayoutGroup : LayoutPart, ILayoutSized
{
    private readonly List<RectTransform> items = [];

    public Edges Padding
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Where the children stand in room they don't fill: (0, 1) is the upper left, (.5, .5) the middle.</summary>
    public Vector2 ChildAlignment
    {
        get;
        set => Set(ref field, value);
    } = new(0, 1);

    /// <summary>The children that are laid out now.</summary>
    protected List<RectTransform> Items
    {
        get
        {
            items.Clear();
            foreach (var child in Object.ChildList)
                if (
                    child is { IsActive: true, Transform: RectTransform rect }
                    && child.Get<LayoutElement>() is not { Enabled: true, IsIgnored: true }
                )
                    items.Add(rect);
            return items;
        }
    }

    public abstract LayoutSize SizeAlong(Axis axis);

    protected internal abstract void Place(Axis axis);

    /// <summary>The padding before the first and after the last child; lines start at the left and at the top.</summary>
    protected (float Before, float After) PaddingAlong(Axis axis) =>
        axis == Axis.Horizontal ? (Padding.Left, Padding.Right) : (Padding.Top, Padding.Bottom);

    /// <summary>How much of the free room lies before the children.</summary>
    protected float AlignmentAlong(Axis axis) => axis == Axis.Horizontal ? ChildAlignment.X : 1 - ChildAlignment.Y;

    /// <summary>Puts a child that far from the left or from the top, with a new size if there is one.</summary>
    protected void SetChild(RectTransform child, Axis axis, float from, float? size = null, float scale = 1)
    {
        if (size is { } wanted)
        {
            var whole = child.Size;
            whole[(int)axis] = wanted;
            child.SetSize(whole);
        }
        var place = child.LocalPosition;
        var length = child.Size[(int)axis] * scale;
        if (axis == Axis.Horizontal)
            place.X = Rect.Rect.X + from + length * child.Pivot.X;
        else
            place.Y = Rect.Rect.YMax - from - length * (1 - child.Pivot.Y);
        child.LocalPosition = place;
    }
}
