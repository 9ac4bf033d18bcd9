/*
 * Checks where the frame around the focused thing stands, how large it is and when it is seen.
 * NewThing puts a square target on the x axis, a test hands it to MoveToNextZoomableInstance,
 * steps the world and reads Frame. Every change to a target is followed by a step before the frame
 * is read. The constructor runs anew for each test, so no test inherits a highlight from another.
 */
namespace Ondrel.Tests;

public sealed class HighlightTests : GameTest
{
    private readonly HighlightCursorCanvas highlight;

    public HighlightTests() => highlight = Widgets.NewScreen("Highlight", Layers.Highlight).Add<HighlightCursorCanvas>();

    private Image Frame => highlight.HighlightCursorImage;

    [Fact]
    public void The_frame_follows_the_focus_and_what_has_it()
    {
        var die = NewThing(1, 2);
        var icon = NewThing(4, .5f);
        var plain = NewThing(-3, 1);
        highlight.MoveToNextZoomableInstance(die);
        // The die moves only after it was highlighted, so the frame has to read its position anew
        // and not keep x = 1.
        die.Transform.Position = new(2, 0, 0);
        World.Step();
        Assert.Equal((2, 236, 1), (Frame.Transform.Position.X, Frame.Rect.Size.X, Frame.PixelsPerUnitMultiplier));

        icon.DelayHighlight = .2f;
        highlight.MoveToNextZoomableInstance(icon);
        World.Step(6);
        Assert.Equal(2, Frame.Transform.Position.X);
        plain.IgnoreHighlight = true;
        // This has to drop the wait for the icon: 6 + 12 steps are more than the 14 that suffice
        // below, yet the frame neither reaches 4 nor goes to -3.
        highlight.MoveToNextZoomableInstance(plain);
        World.Step(12);
        Assert.Equal(2, Frame.Transform.Position.X);

        highlight.MoveToNextZoomableInstance(icon);
        World.Step(14);
        Assert.Equal((4, 1.4f), (Frame.Transform.Position.X, Frame.PixelsPerUnitMultiplier));
        icon.Object.SetActive(false);
        World.Step();
        Assert.False(Frame.Object.IsActive);
    }

    [Fact]
    public void It_goes_round_the_price_as_well()
    {
        var ware = NewThing(0, 2);
        var price = SceneObject.NewRect("Price");
        price.SetParent(ware.Object, keepPlace: false);
        price.Transform.LocalPosition = new(0, -1, 0);
        ((RectTransform)price.Transform).SizeDelta = new(1, .6f);
        price.Add<Plain>();
        price.Add<TooltipObstacle>();
        highlight.MoveToNextZoomableInstance(ware);
        World.Step();
        // The ware spans -1 to 1 and the price -1.3 to -0.7, together -1.3 to 1, which has its
        // centre at -0.15. The height grows from 2 to 2.3 units, and so from 236 to 266.
        Assert.Equal(-.15f, Frame.Transform.Position.Y, .01f);
        Assert.Equal(266, Frame.Rect.Size.Y, .1f);
    }

    /// <summary>A panel has its focus before it has faded in, and its pictures may take a while.</summary>
    [Fact]
    public void Nothing_frames_what_is_not_seen_yet()
    {
        var button = NewThing(0, 2);
        var panel = new SceneObject("Panel").Add<CanvasGroup>(static group => group.Alpha = 0);
        button.Object.SetParent(panel.Object, keepPlace: false);
        highlight.MoveToNextZoomableInstance(button);
        World.Step();
        Assert.Equal(0, Frame.Color.A);
        panel.Alpha = .5f;
        World.Step();
        Assert.Equal(1, Frame.Color.A);
    }

    private static ZoomableInstance NewThing(float x, float size)
    {
        var thing = new SceneObject("Thing");
        thing.Transform.Position = new(x, 0, 0);
        thing.Add<HitArea>(area => area.Rect = new(-size / 2, -size / 2, size, size));
        return thing.Add<ZoomableInstance>();
    }
}
