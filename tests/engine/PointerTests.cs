/*
 * Drives a World with a simulated mouse and checks what lies under the pointer, in which order,
 * and what buttons, scroll views and triggers make of it. Each test builds a small scene with
 * NewCanvas and NewImage, then moves the mouse through HitsAt, Press or Release, which each run
 * one step so that the world takes notice. The list seen collects clicks, scroll positions and
 * enter and exit events. The world's log writes to the same list, so an unexpected log line also
 * breaks the exact comparisons.
 */
using System.Numerics;

namespace Ondrel.Tests;

/// <summary>Everything lies in the middle of the picture, as large as the hand that points at it.</summary>
public sealed class PointerTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> seen = [];

    public PointerTests() => world.Log.Sink = seen.Add;

    public void Dispose() => world.Dispose();

    [Fact]
    public void Interface_dice_and_units_are_hit_in_the_order_in_which_they_are_drawn()
    {
        NewImage("Button", NewCanvas("Screen", SortingLayer.Interface));
        var below = NewCanvas("Hand", SortingLayer.Table);
        new SceneObject("Back die", below).Add<HitArea>();
        // Order lifts this die above Front die, although that one is a later sibling and would
        // otherwise lie on top.
        new SceneObject("Held die", below).Add<HitArea>(it => it.Order = 5);
        new SceneObject("Front die", below).Add<HitArea>();
        new SceneObject("Unit").Add<HitArea>();
        NewImage("Tooltip", NewCanvas("Tip", SortingLayer.Tooltips));
        Assert.Equal("Tooltip, Button, Held die, Front die, Back die, Unit", HitsAt(960, 540));
    }

    [Theory]
    [InlineData("canvas off", "Behind")]
    [InlineData("canvas off for good", "Behind")]
    [InlineData("group lets through", "Behind")]
    [InlineData("group does not react", "Front, Behind")]
    [InlineData("group ignores the one around", "Front, Behind")]
    [InlineData("no target", "Behind")]
    [InlineData("switched off", "Behind")]
    [InlineData("invisible", "Front, Behind")]
    public void What_is_switched_off_lets_the_pointer_through(string what, string expected)
    {
        // Front lies in Inner, Inner in Panel, and Panel is created after Behind, so without any
        // switch Front is hit first. Each case changes one thing about Front or what is around it.
        NewImage("Behind", NewCanvas("Back", SortingLayer.Interface));
        var canvas = NewCanvas("Panel", SortingLayer.Interface);
        var inner = canvas.NewChild("Inner");
        var front = NewImage("Front", inner);
        var group = canvas.Add<CanvasGroup>();
        // Here a second canvas between Panel and Front is off, while in the next case it is
        // Panel's own.
        if (what == "canvas off")
            inner.Add<Canvas>().Enabled = false;
        if (what == "canvas off for good")
            canvas.Get<Canvas>()!.Enabled = false;
        // Both cases make the outer group let the pointer through; the second then adds an inner
        // group that does not listen to it, so Front is hit again.
        if (what.StartsWith("group lets") || what.StartsWith("group ignores"))
            group.BlocksPointer = false;
        if (what.StartsWith("group ignores"))
            inner.Add<CanvasGroup>(it => it.IgnoresParents = true);
        if (what == "group does not react")
            group.Interactable = false;
        if (what == "no target")
            front.IsPointerTarget = false;
        if (what == "switched off")
            front.Enabled = false;
        // Only the look changes: an image at zero alpha still catches the pointer.
        if (what == "invisible")
            group.Alpha = 0;
        Assert.Equal(expected, HitsAt(960, 540));
    }

    [Fact]
    public void A_branch_without_targets_is_hit_once_it_has_one()
    {
        var late = new SceneObject("First").NewChild("Late").Add<HitArea>(static it => it.IsPointerTarget = false);
        var home = new SceneObject("Second").NewChild("Home");
        // This first look finds nothing in either branch. If the search remembers that, it has to
        // forget it when a target is switched on or moved in, as happens next.
        Assert.Equal("", HitsAt(960, 540));
        late.IsPointerTarget = true;
        new SceneObject("Moved").Add<HitArea>().Object.SetParent(home);
        // Second was created after First, so what lies in it is in front.
        Assert.Equal("Moved, Late", HitsAt(960, 540));
    }

    /// <summary>The image is 100 wide, around x = 960.</summary>
    [Theory]
    [InlineData(0, 1005, "Image")]
    [InlineData(0, 1015, "")]
    [InlineData(-28, 1035, "Image")]
    [InlineData(10, 1005, "")]
    public void Padding_moves_the_edge_that_is_hit(float padding, float x, string expected)
    {
        // The third number moves the right edge, which lies at 1010 without padding. Positive
        // values draw it in and negative ones push it out: 10 gives 1000, so 1005 misses, and -28
        // gives 1038, so 1035 hits.
        NewImage("Image", NewCanvas("Screen", SortingLayer.Interface)).HitPadding = new(0, 0, padding, 0);
        Assert.Equal(expected, HitsAt(x, 540));
    }

    [Fact]
    public void A_mirrored_thing_is_hit_where_it_is_seen()
    {
        var unit = new SceneObject("Unit");
        unit.Transform.Position = new(3, 1, 80);
        // A scene unit is 100 pixels here. The negative width makes the area reach from x = 3 to
        // the left as far as x = 1, and from y = 1 up to y = 3. The first two points lie just
        // inside opposite corners, the third 20 pixels to the right of the area.
        unit.Transform.LocalScale = new(-2, 2, 1);
        unit.Add<HitArea>(it => it.Rect = new(0, 0, 1, 1));
        Assert.Equal("Unit", HitsAt(960 + 300 - 20, 540 + 100 + 20));
        Assert.Equal("Unit", HitsAt(960 + 300 - 180, 540 + 100 + 180));
        Assert.Equal("", HitsAt(960 + 300 + 20, 540 + 100 + 20));
    }

    [Fact]
    public void A_click_is_pressed_and_released_over_the_same_thing()
    {
        var canvas = NewCanvas("Screen", SortingLayer.Interface);
        var button = NewImage("Button", canvas).Object.Add<Button>();
        button.OnClick.Add(() => seen.Add("click"));
        // The icon lies on the button and catches the pointer first, so the click has to find its
        // way up to the button.
        NewImage("Icon", button.Object);

        Press(960, 540);
        Release(970, 540);
        Assert.Equal(["click"], seen);
        // 1500 is far off the button. A press that is released elsewhere does not count, nor does
        // one that began elsewhere.
        Press(960, 540);
        Release(1500, 540);
        Press(1500, 540);
        Release(960, 540);
        button.Interactable = false;
        Press(960, 540);
        Release(960, 540);
        button.Interactable = true;
        // The button itself reacts again by now, so only the group around it can hold back the
        // next click.
        canvas.Add<CanvasGroup>(it => it.Interactable = false);
        Press(960, 540);
        Release(960, 540);
        Assert.Equal(["click"], seen);
        // A call from code works even though the group does not react to the pointer.
        button.Click();
        Assert.Equal(2, seen.Count);
    }

    [Fact]
    public void Dragging_scrolls_and_clicks_nothing()
    {
        var view = NewImage("View", NewCanvas("Screen", SortingLayer.Interface)).Object;
        var content = (RectTransform)view.NewChild("Content").Transform;
        // Anchored to the upper edge of the view, the content is 500 high in a view of 100, which
        // leaves 400 to scroll. Position 1 is the top and 0 the bottom.
        content.AnchorMin = new(0, 1);
        content.AnchorMax = new(1, 1);
        content.Pivot = new(.5f, 1);
        content.SizeDelta = new(0, 500);
        NewImage("Row", content.Object).Object.Add<Button>(it => it.OnClick.Add(() => seen.Add("click")));
        view.Add<Mask>();
        var scroll = view.Add<ScrollView>(it => it.Content = content);
        scroll.OnValueChanged.Add(position => seen.Add(position.ToString("0.00")));

        world.Step();
        Press(960, 500);
        // Dragging up by 80 of those 400 takes .2 off the position, hence 0.80. The button in Row,
        // where the press began, must not add a click on release.
        world.Devices.MoveTo(960, 580);
        world.Step();
        Release(960, 580);
        Assert.Equal(["0.80"], seen);
        scroll.Position = 0;
        Assert.Equal(400, content.AnchoredPosition.Y);
        // Scrolling back from the bottom has to end at exactly 1, within 60 steps.
        world.Devices.Scroll(20);
        world.Step(60);
        Assert.Equal(1, scroll.Position);
    }

    /// <summary>An icon with its own text on a button: both are pointed at.</summary>
    [Fact]
    public void The_pointer_is_inside_a_thing_while_it_is_over_any_part_of_it()
    {
        var card = Watched(NewImage("Card", NewCanvas("Screen", SortingLayer.Interface)));
        var icon = Watched(NewImage("Icon", card));
        ((RectTransform)icon.Transform).SizeDelta = new(20);
        // At 930 the pointer is on the card only, since the icon is 20 wide and covers 950 to 970.
        // Going on to the icon must not leave the card, which is its parent.
        HitsAt(930, 540);
        HitsAt(960, 540);
        HitsAt(930, 540);
        // The icon has been left already, so switching it off adds no second exit.
        icon.SetActive(false);
        HitsAt(0, 0);
        Assert.Equal(["Card in", "Icon in", "Icon out", "Card out"], seen);
    }

    /// <summary>A page opens where the mouse has clicked last.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void What_comes_under_a_resting_mouse_lights_up_but_is_not_pointed_at_until_the_mouse_is_used(bool clicks)
    {
        // The mouse comes to rest here before the page exists.
        HitsAt(960, 540);
        var thing = Watched(NewImage("Page", NewCanvas("Screen", SortingLayer.Interface)));
        var button = thing.Add<Button>();
        world.Step(3);
        // The button looks hovered, yet there is no enter event and FindPointed finds nothing.
        Assert.Equal((ControlState.Hovered, 0, null), (button.State, seen.Count, world.Pointer.FindPointed<Button>(null)));
        // Either a press on the same spot or a move by a single pixel counts as using the mouse.
        if (clicks)
            Press(960, 540);
        else
            HitsAt(961, 540);
        Assert.Equal(button, world.Pointer.FindPointed<Button>(null));
        world.Step(3);
        Assert.Equal(["Page in"], seen);
        Assert.Equal(button, world.Pointer.FindPointed(button));
    }

    private SceneObject Watched(Graphic graphic)
    {
        graphic.Object.Add<PointerTriggers>(it =>
        {
            it.Add(PointerAct.Enter, () => seen.Add($"{graphic.Object} in"));
            it.Add(PointerAct.Exit, () => seen.Add($"{graphic.Object} out"));
        });
        return graphic.Object;
    }

    private static SceneObject NewCanvas(string name, SortingLayer layer)
    {
        var canvas = SceneObject.NewRect(name);
        // With 100 pixels to a scene unit, .01 makes one unit of the canvas one pixel. On the
        // table layer the scale goes back to one.
        canvas.Transform.LocalScale = new(.01f);
        canvas.Add<Canvas>(it => it.SortingLayer = layer);
        if (layer == SortingLayer.Table)
            canvas.Transform.LocalScale = Vector3.One;
        return canvas;
    }

    private static Image NewImage(string name, SceneObject parent) => parent.NewChild(name).Add<Image>();

    private string HitsAt(float x, float y)
    {
        // Hits is brought up to date by the step, so reading it right after the move would give
        // the old list. The names come out front to back.
        world.Devices.MoveTo(x, y);
        world.Step();
        return string.Join(", ", world.Pointer.Hits);
    }

    private void Press(float x, float y)
    {
        // The button stays down until Release is called, so the two go in pairs.
        world.Devices.MoveTo(x, y);
        world.Devices.Press(MouseButton.Left);
        world.Step();
    }

    private void Release(float x, float y)
    {
        world.Devices.MoveTo(x, y);
        world.Devices.Release(MouseButton.Left);
        world.Step();
    }
}
