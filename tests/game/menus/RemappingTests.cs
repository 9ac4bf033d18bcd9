/*
 * Rebinds keys and pad buttons on the controls page of the settings and compares what the page
 * shows with what the input maps hold. TitleTest brings the world and the clicks and presses, and
 * the constructor opens the page. A binding goes through the window that opens from a field: Bind
 * clicks the field, chooses to replace and presses the key, and a question may follow if the key
 * is taken. KeyOf then reads the keyboard map that goes with the mouse, and WordOf the label on
 * the page. Other tests set the controls choice to 1 or lead by keys alone, to reach the bindings
 * that steer the menus.
 */
using InputAction = Ondrel.InputConsts.Action;
using InputCategory = Ondrel.InputConsts.Category;

namespace Ondrel.Tests;

/// <summary>The controls page as a player has it.</summary>
public sealed class RemappingTests : TitleTest
{
    public RemappingTests() => Click("Settings", "Controls");

    private static InputMap Map => World.Current.Get<InputMap>();

    private ControlMapper Mapper => world.Scenes.FindFirst<ControlMapper>()!;

    [Theory, InlineData("Done"), InlineData("Accessibility", "WatchIntro"), InlineData("Accessibility", "EraseSave", "EraseSaveYes")]
    public void A_key_bound_anew_is_shown_works_at_once_and_is_kept_whichever_way_leads_out(params string[] wayOut)
    {
        // K is free, so no question follows and the binding holds once Bind has waited.
        Bind(InputAction.Map, Key.K);
        Assert.Equal(("K", Key.K), (WordOf(InputAction.Map), KeyOf(InputAction.Map)));
        Click("Undo");
        Assert.Equal(("M", Key.M), (WordOf(InputAction.Map), KeyOf(InputAction.Map)));
        Bind(InputAction.Map, Key.K);
        Click(wayOut);
        // The map in memory is set back to its defaults first, so K can only return from the data
        // store.
        Map.Player.LoadDefaultMap(Map.Mapper.Keyboard, (int)InputCategory.MouseWithKeyboard, layoutId: 0);
        Map.Mapper.DataStore!.Load();
        Assert.Equal(Key.K, KeyOf(InputAction.Map));
    }

    /// <summary>
    /// Map has M and the dice pool has P, and P is then asked for Map. Cancel leaves M and P,
    /// replacing gives P to Map and nothing to the pool, and swapping gives P and M.
    /// </summary>
    [Theory]
    [InlineData("RemapCancel", Key.M, Key.P)]
    [InlineData("RemapReplace", Key.P, null)]
    [InlineData("RemapSwap", Key.P, Key.M)]
    public void A_key_that_is_taken_is_asked_about(string answer, Key map, Key? dice)
    {
        Bind(InputAction.Map, Key.P);
        Click(answer);
        Assert.Equal((map, dice), (KeyOf(InputAction.Map), KeyOf(InputAction.DicePool)));
    }

    [Fact]
    public void Nobody_is_left_without_a_key_or_button_for_the_menus()
    {
        var pad = new Pad("Pad");
        world.Devices.Connect(pad);
        world.Scenes.FindFirst<CanvasControls>()!.ControlsDropdown.Value = 1;
        world.Step();
        Click(FieldOf(InputAction.Select, ControllerType.Joystick).Object);
        // Select has only this button on the pad, so the window must not offer to remove it.
        Assert.Null(Find("RemapRemove"));
        Click("RemapCancel");
        Click(FieldOf(InputAction.Play, ControllerType.Joystick).Object);
        Click("RemapReplace");
        // South belongs to Select. Taking it for Play without giving one back would leave Select
        // with none, so replacing isn't offered and only a swap is left: Select gets Play's North.
        pad.Press(PadButton.South);
        world.Step(2);
        pad.Release(PadButton.South);
        world.Step(2);
        Assert.Null(Find("RemapReplace"));
        Click("RemapSwap");
        Assert.Equal(
            ((int)PadButton.North, (int)PadButton.South),
            (
                Map.FirstElement(InputAction.Select, "Pad")!.ElementIdentifierId,
                Map.FirstElement(InputAction.Play, "Pad")!.ElementIdentifierId
            )
        );
    }

    /// <summary>Enter and Space select, and so does the Enter of the number pad, which many keyboards lack.</summary>
    [Fact]
    public void A_key_of_the_number_pad_is_no_way_out()
    {
        world.Scenes.FindFirst<CanvasControls>()!.ControlsDropdown.Value = 1;
        world.Step();
        Click(FieldOf(InputAction.Select).Object);
        Click("RemapRemove");
        // One key has been removed, and the next can't be, although the Enter of the number pad
        // still selects: that key doesn't count as a way to keep the menus in reach.
        Click(FieldOf(InputAction.Select).Object);
        Assert.Null(Find("RemapRemove"));
    }

    [Fact]
    public void Default_controls_bring_back_only_the_keys_that_are_shown()
    {
        world.Devices.Connect(new("Pad"));
        var buttons = Map.Player.GetMap(Map.Player.Joysticks[0], (int)InputCategory.Default, layoutId: 0);
        var leading = Map.Player.GetMap(Map.Mapper.Keyboard, (int)InputCategory.Default, layoutId: 0)!;
        // The last element is the one for Sentinels, and the check below relies on that. Its
        // absence after the reset shows that this map wasn't filled up again.
        leading.DeleteElementMap(leading.ElementMaps[^1].Id);
        Bind(InputAction.Map, Key.K);
        Click("RemapRestoreDefaultsButtonLabel", "RemapYes");
        Assert.Equal(Key.M, KeyOf(InputAction.Map));
        Assert.DoesNotContain(leading.ElementMaps, static element => element.ActionId == (int)InputAction.Sentinels);
        // The same objects must still be in place. A map reloaded with defaults would be a new
        // one, even where its content is equal.
        Assert.Same(leading, Map.Player.GetMap(Map.Mapper.Keyboard, (int)InputCategory.Default, layoutId: 0));
        Assert.Same(buttons, Map.Player.GetMap(Map.Player.Joysticks[0], (int)InputCategory.Default, layoutId: 0));
    }

    /// <summary>The lead goes from the settings to the grid, to its window, and back again.</summary>
    [Fact]
    public void Keys_alone_reach_every_binding_and_change_it()
    {
        // The first key only takes the lead from the mouse, so the way to the grid starts with the
        // next one.
        Press(Key.DownArrow);
        Assert.True(InputManager.Instance.IsJoystickBeingUsed);
        Press(Key.DownArrow, Key.DownArrow, Key.RightArrow);
        Assert.Equal((InputAction.MoveVertical, Pole.Negative, 1), Focus());
        Press(Key.Return);
        Press(Key.RightArrow, Key.RightArrow, Key.RightArrow, Key.Return);
        Press(Key.J);
        Assert.Equal("Settings", ScreenStack.Current.Top!.Object.Name);
        // Up leaves the row and J, just bound to the downward direction, leads back to it. The new
        // key thus works in the grid at once.
        Press(Key.UpArrow, Key.J);
        Assert.Equal((InputAction.MoveVertical, Pole.Negative, 1), Focus());
        Assert.Equal("Leave the list", BackPrompt());
        // The first Backspace leaves only the grid, so the settings lead again and the prompt
        // changes. The second one closes them.
        Press(Key.Backspace);
        Assert.Equal("Back", BackPrompt());
        Assert.False(InputManager.Instance.Navigation<ControlMapperManagerJoystickInput>().Enabled);
        Assert.True(ScreenStack.Current.Top is { LendsFocus: false, Object.Name: "Settings" });
        Press(Key.Backspace);
        Assert.Equal("Entries", ScreenStack.Current.Top!.Object.Name);

        string BackPrompt() => world.Scenes.FindFirst<SettingsMenuPlatformSpecific>()!.BackPrompt.Object.Get<Label>()!.Text;

        (InputAction, Pole, int) Focus()
        {
            var shown = InputManager
                .Instance.Navigation<ControlMapperManagerJoystickInput>()
                .GetCurrentZoomableInstance()!
                .Object.Get<InputGridFieldButtonControlMapperManager>()!;
            // A field led to by keys must also count as hovered, so that it looks the same as
            // under the mouse.
            Assert.True(shown.ZoomableInstance.MouseOver);
            return ((InputAction)shown.ActionId, shown.Pole, shown.Index);
        }
    }

    [Fact]
    public void A_direction_without_a_key_has_its_usual_ones_and_moves_once()
    {
        var leading = Map.Player.GetMap(Map.Mapper.Keyboard, (int)InputCategory.Default, layoutId: 0)!;
        // Copied to an array first, because deleting changes the list that is being walked.
        foreach (var element in leading.ElementMaps.Where(static own => own.ActionId == (int)InputAction.MoveVertical).ToArray())
            leading.DeleteElementMap(element.Id);
        Click("Game");
        Press(Key.DownArrow);
        var first = world.Focus.Current;
        // Two steps down and two up end where they began. A key that counted twice, once as bound
        // and once as usual, would miss the first entry.
        Press(Key.DownArrow, Key.DownArrow, Key.W);
        Press(Key.W);
        Assert.Same(first, world.Focus.Current);
    }

    /// <summary>The focus can't stay in the column that is gone with its pad.</summary>
    [Fact]
    public void A_pad_that_is_unplugged_gives_the_lead_back_to_the_settings()
    {
        var pad = new Pad("Pad");
        world.Devices.Connect(pad);
        // The second step to the right goes from the keys into the pad's column, which exists only
        // while the pad is connected.
        Press(Key.DownArrow, Key.DownArrow, Key.RightArrow, Key.RightArrow);
        Assert.True(InputManager.Instance.Navigation<ControlMapperManagerJoystickInput>().Enabled);
        world.Devices.Disconnect(pad);
        world.Step(2);
        Assert.False(InputManager.Instance.Navigation<ControlMapperManagerJoystickInput>().Enabled);
        Assert.False(ScreenStack.Current.Top!.LendsFocus);
    }

    /// <summary>The last game may have ended with keys in the lead, and a run locks the choice.</summary>
    [Fact]
    public void A_new_game_shows_the_keys_beside_the_mouse()
    {
        SaveSystem.Instance.Controls.Save(1);
        // Leaving the page and coming back shows it anew. It must read 0 there in spite of the
        // stored 1.
        Click("Game", "Controls");
        Assert.Equal(0, world.Scenes.FindFirst<CanvasControls>()!.ControlsDropdown.Value);
    }

    [Fact]
    public void The_window_says_when_it_has_waited_in_vain()
    {
        Click(FieldOf(InputAction.Map).Object);
        Click("RemapReplace");
        Assert.Equal("RemappingWindow", ScreenStack.Current.Top!.Object.Name);
        // No key comes for ten seconds, so the window gives up and offers only a confirmation. M
        // stays bound.
        world.Step(10 * Clock.StepsPerSecond);
        Click("RemapOkay");
        Assert.Equal("Settings", ScreenStack.Current.Top!.Object.Name);
        Assert.Equal(Key.M, KeyOf(InputAction.Map));
    }

    /// <summary>
    /// Gives the first key bound to the action in the map used beside the mouse, or null if it has
    /// none. A second key for the same action goes unseen.
    /// </summary>
    private static Key? KeyOf(InputAction action) =>
        Map
            .Player.GetMap(Map.Mapper.Keyboard, (int)InputCategory.MouseWithKeyboard, layoutId: 0)!
            .ElementMaps.FirstOrDefault(element => element.ActionId == (int)action)
            ?.KeyCode;

    /// <summary>
    /// Returns with the question still open if the key belongs to another action. The caller then
    /// has to answer it.
    /// </summary>
    private void Bind(InputAction action, Key key)
    {
        Click(FieldOf(action).Object);
        Click("RemapReplace");
        Press(key);
        world.Step(60);
    }

    private string WordOf(InputAction action) => FieldOf(action).Object.AllBelow<Label>()[^1].Text;

    private InputGridFieldButtonControlMapperManager FieldOf(InputAction action, ControllerType controller = ControllerType.Keyboard)
    {
        var found = Mapper.ShownFields.First(shown => shown.ActionId == (int)action && shown.ControllerType == controller);
        // The list is scrolled until the field can be seen, since a click has to land on it, and
        // the step lets it settle there.
        Mapper.ScrollView.Reveal(found.Button.Rect);
        world.Step();
        return found;
    }
}
