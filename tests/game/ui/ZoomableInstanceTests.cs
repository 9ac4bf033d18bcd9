/*
 * Follows a hover from the first touch to the tooltip and back, step by step. Item stands in for a
 * real zoomable thing and reports when its tooltip is filled, and the constructor collects that
 * and both hover events in the list seen, in the order they come. The tests begin and end hovers,
 * step the world between them, and compare seen, the scale and the panel.
 */
namespace Ondrel.Tests;

public sealed class ZoomableInstanceTests : GameTest
{
    private readonly Item item;
    private readonly List<string> seen = [];

    public ZoomableInstanceTests()
    {
        var thing = new SceneObject("Item");
        // The resting scale is 2, and with a ZoomScale of 1.5 a full zoom ends at 2 * 1.5 = 3.
        thing.Transform.LocalScale = new(2);
        item = thing.Add<Item>(it =>
        {
            it.EnableActionDescriptionPanel = true;
            it.ZoomScale = 1.5f;
        });
        item.Filled = () => seen.Add("filled");
        item.OnHoverEvent.Add(() => seen.Add("in"));
        item.OnHoverExitEvent.Add(() => seen.Add("out"));
        World.Step(2);
    }

    private float Scale => item.Transform.LocalScale.X;

    [Theory]
    [InlineData(1f)]
    [InlineData(0f)]
    public void A_hover_zooms_and_then_opens_a_tooltip_even_in_a_pause(float timeScale)
    {
        // At a time scale of 0 the same numbers of steps must suffice, so neither the zoom nor the
        // wait for the tooltip may depend on scaled time.
        World.Clock.TimeScale = timeScale;
        item.BeginHover();
        // A second begin must not count twice: "in" is expected only once below.
        item.BeginHover();
        Assert.Empty(seen);
        World.Step(10);
        Assert.Equal((3, true), (Scale, item.MouseOver));
        Assert.Equal(["in"], seen);
        World.Step(14);
        Assert.Equal(["in", "filled"], seen);
        // Kept in a variable because the item lets go of its panel when the hover ends.
        var panel = item.ActionDescriptionPanel!.Object;
        Assert.True(panel.IsActive);
        item.EndHover();
        World.Step(20);
        Assert.Equal((2, false, null), (Scale, panel.IsActive, item.ActionDescriptionPanel));
        Assert.Equal(["in", "filled", "out"], seen);
    }

    [Fact]
    public void A_hover_that_ends_early_leaves_no_trace()
    {
        item.BeginHover();
        // No step lies between begin and end, so not even "in" and "out" may be reported.
        item.EndHover();
        World.Step(40);
        Assert.Equal((2, 0), (Scale, seen.Count));

        item.BeginHover();
        World.Step(10);
        item.EndHover();
        World.Step(40);
        Assert.Equal(["in", "out"], seen);
        // The hover ended after 10 steps, before the tooltip was due, so no panel may have been
        // pooled.
        Assert.Empty(Pool.Pools);

        item.BeginHoverWithoutTooltip();
        // 40 steps are more than the 24 after which a tooltip opened above, so the missing
        // "filled" is no matter of waiting.
        World.Step(40);
        Assert.Equal(["in", "out", "in"], seen);
        item.Lock(locked: true);
        item.EndHover();
        World.Step(10);
        Assert.Equal((3, true), (Scale, item.MouseOver));
    }

    [Fact]
    public void Quick_changes_go_on_from_the_scale_that_is_seen()
    {
        item.Zoom(zoomingIn: true);
        World.Step(2);
        var halfway = Scale;
        // Proves that the zoom is still under way. At 2 or 3 the turn back would start from an end
        // and show nothing.
        Assert.InRange(halfway, 2.1f, 2.95f);
        item.Zoom(zoomingIn: false);
        Assert.InRange(Scale, 2, halfway);
        item.Object.SetActive(false);
        var last = Scale;
        // While the item is inactive a zoom has to be ignored, and it must not be made up for
        // later: once active again, the item is back at 2.
        item.Zoom(zoomingIn: true);
        World.Step(10);
        Assert.Equal(last, Scale);
        item.Object.SetActive(true);
        World.Step(2);
        Assert.Equal(2, Scale);
    }

    /// <summary>A card put away in the very moment at which the pointer came must answer when it is dealt again.</summary>
    [Fact]
    public void Leaving_the_scene_while_a_hover_begins_does_not_stop_the_next_one()
    {
        item.BeginHover();
        // Put away and brought back without a step between, so the first hover never gets to
        // report itself. The single "in" belongs to the second.
        item.Object.SetActive(false);
        item.Object.SetActive(true);
        item.BeginHover();
        World.Step(3);
        Assert.Equal(["in"], seen);
    }

    [Fact]
    public void What_is_put_away_under_the_pointer_takes_its_tooltip_along()
    {
        item.BeginHover();
        World.Step(40);
        var panel = item.ActionDescriptionPanel!.Object;
        // EndHover is never called here, so putting the item away has to end the hover by itself.
        item.Object.SetActive(false);
        World.Step(40);
        Assert.Equal((false, false), (item.MouseOver, panel.IsActive));
    }

    private sealed class Item : ZoomableInstance
    {
        public Action? Filled { get; set; }

        public void Lock(bool locked) => LockMouseOver = locked;

        /// <summary>
        /// Filled is null until the constructor has set it, after the item was added, hence the
        /// null check.
        /// </summary>
        protected override void InitializeActionDescriptionPanel() => Filled?.Invoke();
    }
}
