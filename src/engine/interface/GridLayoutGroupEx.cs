/*
 * Cuts the children into lines of ConstraintCount and lays them out one axis at a time. Along
 * StartAxis each line is placed for itself. Across it the lines are stacked, each as thick as its
 * thickest child. Measuring follows the same split: the longest line counts along the axis, the
 * sum of the lines across it.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>Lines of so many children each. Unlike the cells of a <see cref="GridLayout"/>, every child has the size it asks for.</summary>
public sealed class GridLayoutGroupEx() : SharingLayout(stretchesChildren: true)
{
    /// <summary>Horizontal makes the lines rows, vertical makes them columns.</summary>
    public Axis StartAxis
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Set to 0, all children stand in one line.</summary>
    public int ConstraintCount
    {
        // Zero or less yields the number of children, which is itself 0 when there are none.
        get => field > 0 ? field : Items.Count;
        set => Set(ref field, value);
    }

    public Vector2 Spacing
    {
        get;
        set => Set(ref field, value);
    }

    public override LayoutSize SizeAlong(Axis axis)
    {
        var spacing = Spacing[(int)axis];
        // Across the lines, the gaps between them enter here once. Along them, each line brings
        // its own gaps in the loop.
        var total = Padded(default, axis, axis == StartAxis ? 1 : LineCount, spacing);
        for (var i = 0; i < LineCount; i++)
        {
            var line = Line(i);
            var size = Measure(line, axis, areInLine: axis == StartAxis);
            total = axis == StartAxis ? Largest(total, Padded(size, axis, line.Length, spacing)) : Sum(total, size);
        }
        // Keeps the preferred size from falling below the minimum.
        return total with { Preferred = Math.Max(total.Min, total.Preferred) };
    }

    protected internal override void Place(Axis axis)
    {
        if (axis != StartAxis)
        {
            StackLines(axis);
            return;
        }
        for (var i = 0; i < LineCount; i++)
            PlaceInLine(Line(i), axis, Spacing[(int)axis]);
    }

    /// <summary>
    /// The pattern avoids dividing by zero when there are no children. Otherwise it rounds up: 7
    /// children at 3 a line make 3 lines.
    /// </summary>
    private int LineCount => ConstraintCount is > 0 and var length ? (Items.Count + length - 1) / length : 0;

    /// <summary>
    /// The last line may be shorter. The span looks straight into the list, so no child may be
    /// added or removed while it is in use.
    /// </summary>
    private ReadOnlySpan<RectTransform> Line(int index)
    {
        var length = ConstraintCount;
        var rest = CollectionsMarshal.AsSpan(Items)[(index * length)..];
        return rest[..Math.Min(length, rest.Length)];
    }

    private void StackLines(Axis axis)
    {
        var shares = Share(SizeAlong(axis), axis);
        var position = shares.Start;
        for (var i = 0; i < LineCount; i++)
        {
            var line = Line(i);
            // The first child is measured alone and the others together, and the larger share sets
            // the band. LineCount counts no empty line, so line[0] exists.
            var band = Math.Max(shares.For(Measure(line[0], axis)), shares.For(Measure(line[1..], axis, areInLine: false)));
            foreach (var child in line)
            {
                var slot = shares.For(Measure(child, axis));
                // A child thinner than its band is shifted by the alignment: in a band of 50, a
                // slot of 30 at alignment .5 moves by 10.
                PlaceInSlot(child, axis, position + (band - slot) * AlignmentAlong(axis), slot);
            }
            position += band + Spacing[(int)axis];
        }
    }
}
