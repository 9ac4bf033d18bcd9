/*
 * Checks where an action's tooltip is placed, by comparing rectangles in world units. The
 * constructor loads assets and texts, which Open needs, and takes one panel from the pool. Open
 * then fills the panel for a given place, and Columns measures what is visible of it.
 */
using Ondrel.BattleActions;

namespace Ondrel.Tests;

public sealed class TooltipTests : GameTest
{
    private readonly ActionDescriptionPanel panel;

    public TooltipTests()
    {
        World.Assets.Load(GameContent.Assets);
        Managers.Add<LocalizationManager>();
        World.Step(3);
        panel = Pool.GetObject(TooltipTemplates.Panel).Get<ActionDescriptionPanel>()!;
    }

    /// <summary>Small icons and whole panels, everywhere: the tooltip is whole, and what it is about can still be seen.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(3, true)]
    [InlineData(3, false)]
    [InlineData(9, true)]
    public void It_stays_on_the_screen_at_every_edge(int words, bool upwards)
    {
        // The things reach over the edge: at x = -9.4 one of size 1.2 begins at -10, while the
        // screen ends at -9.6. The tooltip must stay inside even then.
        foreach (var size in (ReadOnlySpan<float>)[.4f, 1.2f])
            for (var x = -9.4f; x <= 9.4f; x += 1.88f)
            for (var y = -5.2f; y <= 5.2f; y += 1.04f)
            {
                var about = new Rect(x - size / 2, y - size / 2, size, size);
                Open(about, words, upwards);
                foreach (var column in Columns())
                {
                    Assert.True(column is { X: >= -9.6f, XMax: <= 9.6f, Y: >= -5.4f, YMax: <= 5.4f }, $"{column} for {about}");
                    // Two rectangles overlap only if they do so on both axes. Touching edges are
                    // allowed.
                    Assert.False(
                        column.X < about.XMax && column.XMax > about.X && column.Y < about.YMax && column.YMax > about.Y,
                        $"{column} hides {about}"
                    );
                }
            }
    }

    /// <summary>
    /// The tooltip opens above where it can and below when the thing is near the top. With nine
    /// tags it stands beside the thing, with a second column to the right, or to the left at x = 8,
    /// where the right edge is near.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 1, 0)]
    [InlineData(0, 5, 0, -1, 0)]
    [InlineData(0, 0, 9, 0, 1)]
    [InlineData(8, 0, 9, 0, -1)]
    public void It_opens_above_or_below_or_beside_and_a_second_column_stands_where_there_is_room(
        float x,
        float y,
        int words,
        int up,
        int right
    )
    {
        Open(new(x - .5f, y - .5f, 1, 1), words);
        Rect[] columns = [.. Columns()];
        // The column counts as above or below only if it lies wholly on one side of the thing's
        // middle. 0 means that it stands beside it.
        Assert.Equal(
            up,
            columns[0].Y > y ? 1
                : columns[0].YMax < y ? -1
                : 0
        );
        Assert.Equal(right, columns.Length == 1 ? 0 : Math.Sign(columns[1].X - columns[0].X));
    }

    private void Open(Rect about, int words, bool upwards = true)
    {
        // The same tag is repeated, as only the amount of text matters: it makes the panel taller
        // until a second column is needed.
        var tag = World.Assets.Find<Tag>("ConvertTag")!;
        var action = new ConvertAction
        {
            BaseBattleActionData = new() { ActionID = "Convert", Tags = [.. Enumerable.Repeat(tag, words)] },
        };
        panel.About = about;
        panel.Initialize(new ActionFace("", 2, action), "", null, upwards);
        panel.Fade(fadeIn: true, null, 0);
        // The fade takes no time, but the columns need some steps to come to rest before they are
        // measured.
        World.Step(14);
    }

    private IEnumerable<Rect> Columns()
    {
        // The main column comes first, which the test of directions relies on. The extra one is
        // left out while it is inactive.
        foreach (var column in new[] { panel.Column, panel.ExtraColumn })
        {
            if (!column.Object.IsActive)
                continue;
            // The column's rectangle is in its own coordinates, so two opposite corners are
            // converted and the size is taken from their distance.
            var low = column.PointToWorld(new(column.Rect.Position, 0));
            var high = column.PointToWorld(new(column.Rect.Position + column.Rect.Size, 0));
            yield return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }
}
