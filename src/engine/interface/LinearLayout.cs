/*
 * Along its own axis a line leaves the sharing of room among the children to inherited code.
 * Across it, Place sizes and aligns each child by itself between the paddings.
 */
using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>Children in one line.</summary>
public abstract class LinearLayout(Axis along) : SharingLayout(stretchesChildren: false)
{
    public float Spacing
    {
        get;
        set => Set(ref field, value);
    }

    public override LayoutSize SizeAlong(Axis axis)
    {
        var items = CollectionsMarshal.AsSpan(Items);
        return Padded(Measure(items, axis, areInLine: axis == along), axis, axis == along ? items.Length : 1, Spacing);
    }

    protected internal override void Place(Axis axis)
    {
        if (axis == along)
        {
            PlaceInLine(CollectionsMarshal.AsSpan(Items), axis, Spacing);
            return;
        }
        var (before, after) = PaddingAlong(axis);
        var inside = Rect.Size[(int)axis] - before - after;
        foreach (var child in Items)
        {
            var wanted = Measure(child, axis);
            // Clamp throws if its upper bound is below the lower, hence the inner Max. With 100
            // inside, a child of minimum 20 and preferred 60 gets 60, or all 100 if flexible; one
            // of minimum 120 gets 120 and sticks out.
            var slot = Math.Clamp(inside, wanted.Min, Math.Max(wanted.Min, wanted.Flexible > 0 ? inside : wanted.Preferred));
            PlaceInSlot(child, axis, before + (inside - slot) * AlignmentAlong(axis), slot);
        }
    }
}

public sealed class HorizontalLayout() : LinearLayout(Axis.Horizontal);

public sealed class VerticalLayout() : LinearLayout(Axis.Vertical);
