/*
 * Lays out small trees of rectangles and compares the places and sizes that come out. NewRect and
 * Add build the tree, a layout component goes on the parent, and Along, Left and Top measure from
 * the parent's left and upper edges. Layout is done within a step, so tests call Step before they
 * measure; the test of the self-fitting column asks for it at once with RebuildNow instead.
 */
namespace Ondrel.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>Children as min/preferred/flexible in a row with 10 around and between them; answered as start+width.</summary>
    [Theory]
    [InlineData(200, "20/50/0 20/50/0", "upper left", "10+50 70+50")]
    [InlineData(200, "20/50/0 20/50/0", "middle", "45+50 105+50")]
    [InlineData(200, "20/50/0 20/50/1", "upper left", "10+50 70+120")]
    [InlineData(200, "20/50/1 20/50/3", "middle", "10+67.5 87.5+102.5")]
    [InlineData(100, "20/50/0 20/50/0", "middle", "10+35 55+35")]
    [InlineData(50, "20/50/0 20/50/1", "upper left", "10+20 40+20")]
    public void A_row_gives_each_child_what_it_asks_for(float width, string children, string alignment, string expected)
    {
        var row = NewRect("Row", null, width, 60);
        foreach (var child in children.Split(' '))
            Add(row, [.. child.Split('/').Select(float.Parse)]);
        row.Object.Add<HorizontalLayout>(it =>
        {
            it.Padding = new(10);
            it.Spacing = 10;
            it.ChildControlWidth = true;
            it.ChildAlignment = alignment == "middle" ? new(.5f) : new(0, 1);
        });
        world.Step();
        // Of 200, 170 are left after padding and spacing, and two children of 50 leave 70 over.
        // That stays on the right, is halved so that the middle starts at 45, or goes to flexible
        // children, 17.5 and 52.5 for 1 to 3. At 100 wide, 70 lies between the minimum of 40 and
        // the preferred 100, so both get 35. At 50 the minimum of 20 is kept and the row runs over
        // its edge.
        Assert.Equal(expected, string.Join(' ', row.Object.Children.Select(child => Along((RectTransform)child.Transform, row))));
    }

    [Theory]
    [InlineData(3, 350, "0,0 110,0 220,0 0,60")]
    [InlineData(0, 230, "0,0 110,0 0,60 110,60")]
    public void A_grid_fills_rows_from_the_top(int columns, float width, string expected)
    {
        var grid = NewRect("Grid", null, width, 200);
        for (var i = 0; i < 4; i++)
            Add(grid, 1, 1, 0);
        grid.Object.Add<GridLayout>(it =>
        {
            // With 0 the width decides: 230 holds two cells of 100 with 10 between, as a third
            // would need 320.
            it.Columns = columns;
            it.CellSize = new(100, 50);
            it.Spacing = new(10);
        });
        world.Step();
        Assert.Equal(
            expected,
            string.Join(
                ' ',
                grid.Object.Children.Select(child =>
                    $"{Left((RectTransform)child.Transform, grid)},{Top((RectTransform)child.Transform, grid)}"
                )
            )
        );
    }

    /// <summary>A tooltip moves blocks away until it fits, so it needs final heights within one call.</summary>
    [Fact]
    public void A_column_that_fits_itself_is_final_at_once_however_deep_its_content_is()
    {
        var panel = NewRect("Panel", null, 400, 10);
        panel.Object.Add<VerticalLayout>(it =>
        {
            it.Padding = new(20);
            it.Spacing = 5;
            it.ChildControlWidth = true;
            it.ChildControlHeight = true;
        });
        var fitter = panel.Object.Add<SizeFitter>(it => it.FitsHeight = true);
        var inner = NewRect("Inner", panel, 1, 1);
        inner.Object.Add<VerticalLayout>(it => it.ChildControlWidth = it.ChildControlHeight = true);
        // The panel is 400 wide less 20 on both sides, so the text gets 360 and needs 36000 / 360
        // = 100 in height. That comes out only if widths are settled down to the text before
        // heights are asked for.
        inner.Object.NewChild("Text").Add<Wrapping>(it => it.Area = 36000);
        Add(panel, 0, 30, 0);
        world.Layout.RebuildNow(panel);
        Assert.Equal(20 + 100 + 5 + 30 + 20, panel.Size.Y);

        fitter.MaxHeight = 90;
        world.Layout.RebuildNow(panel);
        Assert.Equal(90, panel.Size.Y);
    }

    [Fact]
    public void Children_that_leave_or_come_back_move_the_others_at_the_end_of_the_step()
    {
        var row = NewRect("Row", null, 500, 60);
        // The row is not told to control widths, so the 100 comes from the rectangle made in Add.
        var children = Enumerable.Range(0, 4).Select(_ => Add(row, 0, 100, 0)).ToArray();
        row.Object.Add<HorizontalLayout>();
        world.Step();
        Assert.Equal(300, Left(children[3], row));

        children[0].Object.SetActive(false);
        children[1].Object.Destroy();
        children[2].Object.Get<LayoutElement>()!.IsIgnored = true;
        world.Step(2);
        Assert.Equal(0, Left(children[3], row));

        children[0].Object.SetActive(true);
        // The ignored child still takes no room, so this one lands right behind the last, at 100.
        children[0].Object.SiblingIndex = 3;
        world.Step();
        Assert.Equal((0, 100), (Left(children[3], row), Left(children[0], row)));
    }

    [Fact]
    public void Nothing_is_allocated_while_nothing_changes()
    {
        var row = NewRect("Row", null, 500, 60);
        for (var i = 0; i < 10; i++)
            Add(row, 0, 30, 0);
        row.Object.Add<HorizontalLayout>();
        // The first steps may allocate while the layout settles; counting starts after them.
        world.Step(3);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            row.AnchoredPosition = new(i, 0);
            world.Step();
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>Like a text: the narrower, the higher.</summary>
    private sealed class Wrapping : Component, ILayoutSized
    {
        public float Area { get; set; }

        public LayoutSize SizeAlong(Axis axis)
        {
            // Uses the width as it is now, so the width has to be set before the vertical size is
            // asked for.
            var height = Area / ((RectTransform)Transform).Size.X;
            return axis == Axis.Horizontal ? new(0, 1000) : new(height, height);
        }
    }

    [Fact]
    public void A_grid_of_lines_shares_each_row_by_itself_and_makes_it_as_high_as_its_highest_child()
    {
        var grid = NewRect("Grid", null, 210, 300);
        foreach (var size in (float[])[40, 80, 30])
            Add(grid, 20, size, 0);
        var layout = grid.Object.Add<GridLayoutGroupEx>(it =>
        {
            it.ConstraintCount = 2;
            it.Spacing = new(10, 5);
            it.ChildForceExpandHeight = false;
        });
        world.Step();
        var children = grid.Object.Children.Select(child => (RectTransform)child.Transform).ToArray();
        // The first row has 200 after spacing; 40 and 80 leave 80, shared evenly, so they become
        // 80 and 120. The third child is alone in its row and takes all 210. Its top is 80 + 5,
        // below the higher child above.
        Assert.Equal(["0+80", "90+120", "0+210"], children.Select(child => Along(child, grid)));
        Assert.Equal([0, 0, 85], children.Select(child => Top(child, grid)));
        // The widest row gives the width, 40 + 10 + 80; the heights of the rows add up, 80 + 5 +
        // 30.
        Assert.Equal((130, 115), (layout.SizeAlong(Axis.Horizontal).Preferred, layout.SizeAlong(Axis.Vertical).Preferred));
    }

    private static RectTransform NewRect(string name, RectTransform? parent, float width, float height)
    {
        var rect = (RectTransform)SceneObject.NewRect(name, parent?.Object).Transform;
        rect.SizeDelta = new(width, height);
        return rect;
    }

    /// <summary>
    /// Takes minimum, preferred and flexible width in this order; fewer than three numbers throw.
    /// The preferred width serves as the preferred height too.
    /// </summary>
    private static RectTransform Add(RectTransform parent, params float[] size)
    {
        var child = NewRect("Child", parent, 100, 20);
        child.Object.Add<LayoutElement>(it =>
        {
            it.MinWidth = size[0];
            it.PreferredWidth = size[1];
            it.FlexibleWidth = size[2];
            it.PreferredHeight = size[1];
        });
        return child;
    }

    /// <summary>
    /// Invariant, so that 67.5 does not become 67,5 under another culture.
    /// </summary>
    private static string Along(RectTransform child, RectTransform parent) =>
        FormattableString.Invariant($"{Left(child, parent):0.##}+{child.Size.X:0.##}");

    /// <summary>
    /// The local position is that of the pivot, and Rect.X leads from there to the left edge.
    /// </summary>
    private static float Left(RectTransform child, RectTransform parent) => child.LocalPosition.X + child.Rect.X - parent.Rect.X;

    /// <summary>
    /// Y grows upwards, so the child's upper edge is taken from the parent's.
    /// </summary>
    private static float Top(RectTransform child, RectTransform parent) => parent.Rect.YMax - child.LocalPosition.Y - child.Rect.YMax;
}
