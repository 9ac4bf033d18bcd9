/*
 * Plays keys, pads and mouse on made-up devices and checks what InputManager makes of them: which
 * device leads, which prompts are shown, how held moves repeat and when shortcuts and Escape are
 * heard. The constructor adds the manager and lets one step pass before a test begins. Without a
 * GameStateManager the leading device changes with use; once one has been added it stays as it
 * was. Events are counted or listed by handlers that Managers.When attaches, so only what comes
 * after that line is seen.
 */
namespace Ondrel.Tests;

/// <summary>What the player means by keys, pad and mouse, in menus and beside a battle.</summary>
public sealed class InputTests : GameTest
{
    private readonly InputManager input;

    public InputTests()
    {
        input = Managers.Add<InputManager>();
        World.Step();
    }

    /// <summary>
    /// In menus whoever uses keys or a pad gets the focus, and whoever clicks gets the mouse back. The menu's own keys do neither.
    /// </summary>
    [Fact]
    public void The_device_used_last_leads_through_menus()
    {
        var pad = new Pad("Pad");
        var changes = new List<bool>();
        World.Devices.Connect(pad);
        Managers.When(input.OnInputChangedToMouseToggleObjects, changes.Add);
        Tap(Key.Escape);
        Tap(pad, PadButton.Start);
        Assert.False(input.IsJoystickBeingUsed);
        Tap(Key.Tab);
        Assert.Equal((true, 1), (input.IsJoystickBeingUsed, SaveSystem.Instance.Controls.Load()));
        World.Devices.Press(MouseButton.Right);
        World.Step(2);
        World.Devices.Release(MouseButton.Right);
        World.Step(2);
        Assert.Equal((false, 0), (input.IsJoystickBeingUsed, SaveSystem.Instance.Controls.Load()));
        Tap(pad, PadButton.South);
        // The event carries true when the mouse takes over: Tab gives false, the right click true
        // and South false. Escape and Start add nothing.
        Assert.Equal([false, true, false], changes);
    }

    [Theory, InlineData(true), InlineData(false), InlineData(false, Key.UpArrow)]
    public void In_a_run_only_the_device_plays_that_has_entered_it_and_whoever_tries_another_is_told_once(bool byKeys, Key? arrow = null)
    {
        var pad = new Pad("Pad");
        var notices = World.Get<Notices>();
        World.Devices.Connect(pad);
        // The device is chosen before GameStateManager is added, because from then on it no longer
        // changes.
        input.SetIsJoysickBeingUsed(byKeys);
        Managers.Add<GameStateManager>();
        var map = World.Get<InputMap>();
        var shortcuts = map.Player.GetMap(map.Mapper.Keyboard, (int)InputConsts.Category.MouseWithKeyboard, layoutId: 0)!;
        // Down now has a shortcut of its own, so pressing it draws no notice; Up has none and,
        // while the mouse leads, counts as trying another device.
        shortcuts.CreateElementMap(new((int)InputConsts.Action.Map, (int)Key.DownArrow));
        foreach (var key in (ReadOnlySpan<Key>)[Key.Tab, Key.W, Key.DownArrow])
            Tap(key);
        Assert.Null(notices.Current);
        TryOther();
        Assert.Equal("NoticeOtherDevice", notices.Current?.Key);
        notices.Dismiss();
        TryOther();
        Assert.Equal((byKeys, null), (input.IsJoystickBeingUsed, notices.Current));

        void TryOther()
        {
            if (arrow is { } key)
                Tap(key);
            else if (!byKeys)
                Tap(pad, PadButton.South);
            else
            {
                World.Devices.Press(MouseButton.Left);
                World.Step(2);
                World.Devices.Release(MouseButton.Left);
                World.Step(2);
            }
        }
    }

    [Fact]
    public void Prompts_change_their_signs_with_the_controller()
    {
        var first = new Pad("First");
        var second = new Pad("Second");
        var updates = 0;
        World.Devices.Connect(first);
        World.Devices.Connect(second);
        input.ChangeToKeyboardOrJoystick();
        Managers.When(input.OnUpdateGlyphs, () => updates++);
        Assert.Equal("First", input.CurrentController);
        foreach (var pad in (ReadOnlySpan<Pad>)[first, second, second])
            Tap(pad, PadButton.Left);
        // The first pad already leads, so only the change to the second counts, and its second tap
        // adds nothing.
        Assert.Equal(("Second", 1), (input.CurrentController, updates));
        Tap(Key.LeftArrow);
        Assert.Equal(("", 2), (input.CurrentController, updates));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void A_held_move_steps_once_and_then_again_and_again_also_in_a_pause(float timeScale)
    {
        World.Clock.TimeScale = timeScale;
        World.Devices.Press(Key.D);
        var steps = new List<int>();
        for (var step = 0; step < 32; step++)
        {
            World.Step();
            if (input.GetHorizontalAxisRight())
                steps.Add(step);
        }
        // The first move comes at once, the next after 18 steps and the others every 6: 18 + 6 =
        // 24, 24 + 6 = 30. With a time scale of 0 the steps are the same, so the wait doesn't hang
        // on game time.
        Assert.Equal([0, 18, 24, 30], steps);
        Assert.False(input.GetHorizontalAxisLeft());
    }

    [Fact]
    public void A_stick_barely_pushed_is_one_whole_step_in_the_way_it_leans_most()
    {
        var pad = new Pad("Pad");
        World.Devices.Connect(pad);
        pad.Push(new(.2f, .05f), default);
        World.Step();
        // The .2 sideways outweighs the .05 upwards, so the push is a move to the right and
        // nothing else. The stick stays where it is, yet one step later there is no new move.
        Assert.Equal((true, false), (input.GetHorizontalAxisRight(), input.GetVerticalAxisUp()));
        World.Step();
        Assert.False(input.GetAxisInput());
    }

    [Fact]
    public void Beside_the_mouse_keys_press_no_button_and_beside_a_pad_escape_is_silent()
    {
        var heard = new List<string>();
        var button = SceneObject.NewRect("Button").Add<Button>();
        button.OnClick.Add(() => heard.Add("click"));
        Managers.When(input.OnEscapePress, () => heard.Add("escape"));
        World.Focus.Select(button);
        Tap(Key.Space);
        // The first Space only hands the lead to the keys and empties the focus, which is why the
        // button has to be selected again before Space can click it.
        Assert.Equal((true, null), (input.IsJoystickBeingUsed, World.Focus.Current));
        Tap(Key.Escape);
        Assert.Empty(heard);
        World.Focus.Select(button);
        Tap(Key.Space);
        Assert.Equal(["click"], heard);
    }

    [Theory]
    [InlineData(PadButton.East, 1)]
    [InlineData(PadButton.South, 0)]
    public void Swapped_buttons_hold_in_menus_too(PadButton pressed, int expected)
    {
        var pad = new Pad("Pad");
        var clicks = 0;
        var button = SceneObject.NewRect("Button").Add<Button>();
        button.OnClick.Add(() => clicks++);
        World.Devices.Connect(pad);
        input.ConfirmAndCancelReversed = true;
        // Without this the tap would only change the leading device. It comes before Select
        // because the change can empty the focus.
        input.ChangeToKeyboardOrJoystick();
        World.Focus.Select(button);
        Tap(pad, pressed);
        Assert.Equal(expected, clicks);
    }

    /// <summary>The key that was pressed last while keys were chosen is still on its way up when the window closes.</summary>
    [Fact]
    public void Escape_is_silent_while_keys_are_chosen_and_a_moment_longer()
    {
        var presses = 0;
        Managers.When(input.OnEscapePress, () => presses++);
        input.OnOpenWindowControlMapperManager();
        Tap(Key.Escape);
        input.OnCloseWindowControlMapperManager();
        World.Step(60);
        input.OnOpenWindowControlMapperManager();
        World.Step(60);
        // This Escape comes 120 steps after the first closing, longer than the 92 that suffice at
        // the end, so the open window itself has to keep it silent.
        Tap(Key.Escape);
        input.OnCloseWindowControlMapperManager();
        World.Step(92);
        Assert.Equal(0, presses);
        Tap(Key.Escape);
        Assert.Equal(1, presses);
    }

    [Fact]
    public void A_shortcut_first_closes_what_is_open()
    {
        var done = "";
        input.OpenedUICloseItAction = () => done += "closed ";
        // The false call does nothing, the first true one spends the closing action, and only the
        // second reaches the action it was given.
        foreach (var isPressed in (ReadOnlySpan<bool>)[false, true, true])
            input.GetUIShortcutInput(isPressed, () => done += "opened");
        Assert.Equal("closed opened", done);
    }

    [Fact]
    public void The_battle_listens_again_after_a_moment_even_while_time_stands_still()
    {
        input.DisableInteractionJoystick();
        World.Clock.TimeScale = 0;
        input.EnableInteractionJoystick(useDelay: true);
        World.Step(13);
        // The wait ends somewhere after step 13 and by step 17.
        Assert.False(input.IsBattleInputEnabled);
        World.Step(4);
        Assert.Equal((true, true), (input.IsBattleInputEnabled, input.IsJoystickInteractionEnabled));
    }

    private void Tap(Key key)
    {
        World.Devices.Press(key);
        World.Step();
        World.Devices.Release(key);
        World.Step(2);
    }

    private void Tap(Pad pad, PadButton button)
    {
        pad.Press(button);
        World.Step();
        pad.Release(button);
        World.Step(2);
    }
}
