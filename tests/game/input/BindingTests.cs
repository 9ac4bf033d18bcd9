/*
 * Changes bindings while the game runs and asks InputManager what a press then does. Tests either
 * swap an element in one of the player's maps or put an empty map in its place, then press, step,
 * release and step on made-up devices. The ButtonUp getters are asked after the step that follows
 * the release, because they answer for the moment a button comes up.
 */
using InputAction = Ondrel.InputConsts.Action;
using InputCategory = Ondrel.InputConsts.Category;

namespace Ondrel.Tests;

/// <summary>Keys and buttons do what they are bound to, from the step on in which that changes.</summary>
public sealed class BindingTests : GameTest
{
    private readonly InputManager input;
    private readonly InputMap map;

    public BindingTests()
    {
        input = Managers.Add<InputManager>();
        map = World.Get<InputMap>();
        World.Step();
    }

    private InputPlayer Player => map.Player;

    [Fact]
    public void A_key_bound_anew_works_at_once_and_the_old_one_no_longer()
    {
        // In a battle no key takes over from the mouse.
        Managers.Add<GameStateManager>();
        Rebind(InputAction.DrawPool, InputCategory.MouseWithKeyboard, Key.X);
        Assert.Equal((true, false), (Tap(Key.X, input.GetDrawPoolButtonUp), Tap(Key.Q, input.GetDrawPoolButtonUp)));
        Assert.Equal("X", map.FirstElement(InputAction.DrawPool, "")?.Element?.Name);
    }

    /// <summary>Each way of playing has keys of its own for the piles.</summary>
    [Fact]
    public void Keys_beside_the_mouse_leave_those_for_playing_without_it_alone()
    {
        Rebind(InputAction.DrawPool, InputCategory.MouseWithKeyboard, Key.X);
        input.ChangeToKeyboardOrJoystick();
        // Q is still the pool's key in the map for playing without the mouse, which
        // ChangeToKeyboardOrJoystick puts to use.
        Assert.Equal((false, true), (Tap(Key.X, input.GetDrawPoolButtonUp), Tap(Key.Q, input.GetDrawPoolButtonUp)));
    }

    [Fact]
    public void What_leads_back_to_the_settings_keeps_a_key_whatever_was_stored()
    {
        // An empty map stands for a player who has unbound everything in it. Select still answers
        // to Return, while Play is not given F back.
        Player.AddMap(map.Mapper.Keyboard, new(ControllerType.Keyboard, (int)InputCategory.Default, layoutId: 0));
        Assert.Equal((true, false), (Tap(Key.Return, input.GetSelectButtonUp), Tap(Key.F, input.GetPlayButtonUp)));
    }

    [Fact]
    public void A_direction_that_has_lost_its_keys_goes_on_faster_while_it_is_held()
    {
        Player.AddMap(map.Mapper.Keyboard, new(ControllerType.Keyboard, (int)InputCategory.Default, layoutId: 0));
        World.Devices.Press(Key.D);
        var steps = new List<int>();
        for (var step = 0; step < 25; step++)
        {
            World.Step();
            if (input.GetHorizontalAxisRight())
                steps.Add(step);
        }
        // D moves at once, again 18 steps later and then at intervals of 3: 18 + 3 = 21, 21 + 3 =
        // 24.
        Assert.Equal([0, 18, 21, 24], steps);
    }

    [Fact]
    public void Two_pads_of_a_model_have_bindings_of_their_own()
    {
        var pads = new[] { new Pad("Pad"), new Pad("Pad") };
        foreach (var pad in pads)
            World.Devices.Connect(pad);
        var own = Player.GetMap(map.Mapper.Joysticks[1], categoryId: 0, layoutId: 0)!;
        var play = own.ElementMaps.First(static element => element.ActionId == (int)InputAction.Play);
        own.ReplaceElementMap(play.Id, new((int)InputAction.Play, (int)PadButton.Home));
        // Only the second pad's own map was changed, so Home plays on it and not on its twin.
        Assert.Equal([false, true], pads.Select(pad => Tap(pad, PadButton.Home)));

        bool Tap(Pad pad, PadButton button)
        {
            pad.Press(button);
            World.Step();
            pad.Release(button);
            World.Step();
            return input.GetPlayButtonUp();
        }
    }

    private void Rebind(InputAction action, InputCategory category, Key key)
    {
        var bound = Player.GetMap(map.Mapper.Keyboard, (int)category, layoutId: 0)!;
        var old = bound.ElementMaps.First(element => element.ActionId == (int)action);
        bound.ReplaceElementMap(old.Id, new((int)action, (int)key));
    }

    /// <summary>
    /// One step sees the key down and the next sees it up; isSeen has to be asked right then,
    /// before another step passes.
    /// </summary>
    private bool Tap(Key key, Func<bool> isSeen)
    {
        World.Devices.Press(key);
        World.Step();
        World.Devices.Release(key);
        World.Step();
        return isSeen();
    }
}
