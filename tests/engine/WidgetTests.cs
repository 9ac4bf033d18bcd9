/*
 * Works widgets as a player would, through a simulated pointer, mouse button and focus. A test
 * changes the devices, lets the world step so that the widgets notice, and then compares their
 * state and the list of what was seen. Screen point (960, 540) is the middle of the canvas, from
 * which New places things, with y growing upwards. One unit of the canvas is one unit of the
 * pointer.
 */
namespace Ondrel.Tests;

public sealed class WidgetTests : IDisposable
{
    private readonly World world = new();
    private readonly SceneObject canvas;
    /// <summary>
    /// Takes both log lines and what the tests' handlers add. An unexpected message therefore
    /// breaks the exact comparisons.
    /// </summary>
    private readonly List<string> seen = [];

    public WidgetTests()
    {
        world.Log.Sink = seen.Add;
        canvas = SceneObject.NewRect("Screen");
        canvas.Transform.LocalScale = new(.01f);
        canvas.Add<Canvas>();
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The slider is 200 wide with a maximum of 10, so its middle gives 5 and 50 further right
    /// gives 7.5. The pointer may leave it while the button is held: a height of 700 changes
    /// nothing, and 2000 stops at 10. The silent 3 and the move after the release add no entry.
    /// </summary>
    [Fact]
    public void A_slider_follows_the_pointer_and_tells_only_changes_by_the_player()
    {
        var slider = New("Slider", 0, 0, 200, 20).Add<Slider>(it => it.Max = 10);
        slider.OnValueChanged.Add(value => seen.Add(value.ToString("0.#")));
        slider.SetValueWithoutNotify(3);
        MoveTo(960, 540);
        world.Devices.Press(MouseButton.Left);
        world.Step();
        MoveTo(1010, 700);
        MoveTo(2000, 540);
        world.Devices.Release(MouseButton.Left);
        MoveTo(960, 540);
        Assert.Equal(["5", "7.5", "10"], seen);
    }

    /// <summary>
    /// A size of .5 makes the handle 100 long and leaves 100 to travel. Taking it at 560, off its
    /// centre, must not move it, and going down 50 gives .5.
    /// </summary>
    [Fact]
    public void A_scroll_bar_is_held_where_it_was_taken()
    {
        var bar = New("Bar", 0, 0, 20, 200).Add<ScrollBar>(it => it.Size = .5f);
        MoveTo(960, 560);
        world.Devices.Press(MouseButton.Left);
        world.Step();
        Assert.Equal(1, bar.Value);
        MoveTo(960, 510);
        Assert.Equal(.5f, bar.Value, .001f);
        // NaN passes ordinary range comparisons unnoticed, so it needs its own rule: the bar goes
        // back to 1.
        bar.Value = float.NaN;
        Assert.Equal(1, bar.Value);
    }

    [Fact]
    public void A_drop_down_opens_over_everything_and_closes_with_a_choice_or_a_click_beside_it()
    {
        var under = New("Under", 0, -60, 200, 40).Add<Button>(it => it.OnClick.Add(() => seen.Add("under")));
        var dropDown = NewDropDown("Owl", "Snail", "Mantis");
        dropDown.OnValueChanged.Add(value => seen.Add($"chose {value}"));

        Click(960, 540);
        Assert.True(dropDown.IsExpanded);
        // The list begins 40 below the middle with rows 40 high, so the row centres lie at -60 and
        // -100. This click hits the second row, which is index 1.
        Click(960, 540 - 60 - 40);
        Assert.Equal((false, "Snail"), (dropDown.IsExpanded, dropDown.Caption!.Text));
        Click(960, 540);
        // Far from the list, yet inside its huge hit area. It closes the list and chooses nothing.
        Click(100, 100);
        Assert.False(dropDown.IsExpanded);
        Assert.Equal(["chose 1"], seen);
        // The same place was covered by the first row while the list was open. Now the click has
        // to reach the button.
        Click(960, 540 - 60);
        Assert.Equal("under", seen[^1]);

        dropDown.SetOptions(["Hamster"]);
        // The old value 1 is out of range for one option and becomes 0. The count stays at 2, so
        // this change is not told to the handlers.
        Assert.Equal((0, "Hamster", 2), (dropDown.Value, dropDown.Caption!.Text, seen.Count));
        Assert.True(under.IsUsable);
    }

    [Fact]
    public void The_focus_walks_to_the_nearest_control_and_stays_in_an_open_list()
    {
        Button("Left", -200, 200);
        Button("Right", 200, 210);
        var dropDown = NewDropDown("One", "Two");
        // Nothing has the focus yet. Going down then starts at the topmost control, which is
        // "Right" at 210.
        world.Focus.Move(Arrow.Down);
        Assert.Equal("Right", world.Focus.Current!.Object.Name);
        world.Focus.Move(Arrow.Left);
        world.Focus.Submit();
        Assert.Equal(["Left"], seen);
        world.Focus.Move(Arrow.Down);
        world.Focus.Submit();
        Assert.True(dropDown.IsExpanded);
        // Three moves in a list of two must end on the last row and not leave the list.
        for (var i = 0; i < 3; i++)
            world.Focus.Move(Arrow.Down);
        world.Focus.Submit();
        Assert.Equal((1, false, "Choice"), (dropDown.Value, dropDown.IsExpanded, world.Focus.Current!.Object.Name));

        void Button(string name, float x, float y) => New(name, x, y, 100, 40).Add<Button>(it => it.OnClick.Add(() => seen.Add(name)));
    }

    [Fact]
    public void A_look_follows_the_state_within_a_tenth_of_a_second()
    {
        var button = New("Button", 0, 0, 100, 50).Add<Button>();
        var face = button.Object.NewChild("Face").Add<Image>();
        face.Object.Add<StateLook>(it =>
        {
            it.Normal = new(Color.Black);
            it.Pressed = new(Color.White, Shift: new(0, -3));
            it.Disabled = new(Color.Clear);
        });
        MoveTo(960, 540);
        Assert.Equal(Color.Black, face.Color);
        world.Devices.Press(MouseButton.Left);
        // A tenth of a second is six steps, so the change of look must be complete by then.
        world.Step(5);
        Assert.Equal((Color.White, -3), (face.Color, face.Rect.AnchoredPosition.Y));
        button.Interactable = false;
        world.Step(6);
        Assert.Equal((Color.Clear, 0), (face.Color, face.Rect.AnchoredPosition.Y));
    }

    private DropDown NewDropDown(params string[] options)
    {
        var thing = New("Choice", 0, 0, 200, 40);
        var list = thing.NewChild("List");
        ((RectTransform)list.Transform).AnchoredPosition = new(0, -80);
        list.SetActive(false);
        list.Add<Canvas>(it => it.SortingLayer = SortingLayer.Overlay);
        // Reaches 4000 to each side, so a click anywhere beside the list lands on it and can close
        // it.
        list.Add<HitArea>(it => it.Rect = new(-4000, -4000, 8000, 8000));
        list.Add<FocusGroup>();
        list.Add<VerticalLayout>(it => it.ChildAlignment = new(.5f, 1));
        ((RectTransform)list.Transform).SizeDelta = new(200, 80);
        return thing.Add<DropDown>(it =>
        {
            it.List = list;
            it.Caption = thing.NewChild("Caption").Add<Label>();
            it.Row = new("Row", row =>
            {
                ((RectTransform)row.Transform).SizeDelta = new(200, 40);
                row.Add<Image>();
                row.Add<Toggle>();
            }) { IsRect = true };
            // Comes last, when the list, the caption and the row have been assigned.
            it.SetOptions(options);
        });
    }

    private SceneObject New(string name, float x, float y, float width, float height)
    {
        var thing = canvas.NewChild(name);
        var rect = (RectTransform)thing.Transform;
        rect.AnchoredPosition = new(x, y);
        rect.SizeDelta = new(width, height);
        thing.Add<Image>();
        return thing;
    }

    private void MoveTo(float x, float y)
    {
        world.Devices.MoveTo(x, y);
        world.Step();
    }

    /// <summary>
    /// Press and release both happen before the world steps, so a click shorter than a step must
    /// not be lost.
    /// </summary>
    private void Click(float x, float y)
    {
        world.Devices.MoveTo(x, y);
        world.Devices.Press(MouseButton.Left);
        world.Devices.Release(MouseButton.Left);
        world.Step(3);
    }
}
