/*
 * Arranges children in cells of one size, filling each row before the next. SizeAlong reports the
 * room needed and Place sets the children, one axis at a time. Both count rows through ColumnsNow,
 * which without a fixed column count depends on the current width, so the width must be settled
 * before the vertical axis is measured or placed.
 */
using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Children in equal cells, row by row from the top.</summary>
public sealed class GridLayout : LayoutGroup
{
    private Vector2 cellSize = new(100),
        spacing;
    private int columns;

    public Vector2 CellSize
    {
        get => cellSize;
        set => Set(ref cellSize, value);
    }

    public Vector2 Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Zero for as many as fit into the width.</summary>
    public int Columns
    {
        get => columns;
        set => Set(ref columns, value);
    }

    /// <summary>
    /// With free columns the least width is one cell, and the preferred one makes the grid roughly
    /// square: 10 children ask for 4 columns.
    /// </summary>
    public override LayoutSize SizeAlong(Axis axis)
    {
        var count = Items.Count;
        if (axis == Axis.Vertical)
        {
            var height = Extent(Axis.Vertical, Rows(count));
            return new(height, height);
        }
        return columns > 0
            ? new(Extent(axis, columns), Extent(axis, columns))
            : new(Extent(axis, Math.Min(1, count)), Extent(axis, (int)MathF.Ceiling(MathF.Sqrt(count))));
    }

    protected internal override void Place(Axis axis)
    {
        var items = Items;
        var inRow = ColumnsNow;
        var used = Extent(axis, axis == Axis.Horizontal ? Math.Min(inRow, items.Count) : Rows(items.Count));
        // The block of cells is aligned as a whole, so a short last row still begins at the first
        // column.
        var start = PaddingAlong(axis).Before + (Rect.Size[(int)axis] - used) * AlignmentAlong(axis);
        for (var i = 0; i < items.Count; i++)
        {
            // With 3 columns, child 4 stands in column 1 of row 1, both counted from 0.
            var cell = axis == Axis.Horizontal ? i % inRow : i / inRow;
            SetChild(items[i], axis, start + cell * (cellSize[(int)axis] + spacing[(int)axis]), cellSize[(int)axis]);
        }
    }

    /// <summary>
    /// One spacing is added because n cells have only n - 1 gaps: a width of 320 with cells of 100
    /// and gaps of 10 gives 330 / 110 = 3. The small addition absorbs rounding, and the minimum of
    /// 1 keeps the divisions by this count valid.
    /// </summary>
    private int ColumnsNow =>
        columns > 0
            ? columns
            : Math.Max(
                1,
                (int)((Rect.Size.X - Padding.Left - Padding.Right + spacing.X + .001f) / Math.Max(.001f, cellSize.X + spacing.X))
            );

    /// <summary>
    /// Rounds up: 7 children in 3 columns make 3 rows.
    /// </summary>
    private int Rows(int count) => (count + ColumnsNow - 1) / ColumnsNow;

    /// <summary>
    /// The last cell has no gap after it. For no cells the maximum keeps that subtraction from
    /// going below zero.
    /// </summary>
    private float Extent(Axis axis, int cells) =>
        PaddingAlong(axis).Before
        + PaddingAlong(axis).After
        + Math.Max(0, cells * (cellSize[(int)axis] + spacing[(int)axis]) - spacing[(int)axis]);
}
