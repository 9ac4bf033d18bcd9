/*
 * Turns the raw state of keys and pads into actions: an action counts as held, pressed or released
 * when one of its keys, or one of its buttons on whichever pad, is. Two default tables become two
 * arrays indexed by the action's number, one for the action itself and one for the opposite way of
 * a move. Questions about a single action read only the first array, while the axis, the search
 * for a release and the search for the pad in use read both. Nothing is remembered between steps,
 * so each answer holds only for the devices' present state.
 */
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel;

/// <summary>Which keys and which buttons of a pad stand for what the player can mean.</summary>
public sealed class InputMap
{
    /// <summary>Dice lie above the virtues, as on the screen.</summary>
    private static readonly (InputAction Action, Key[] Keys, PadButton[] Buttons)[] Defaults =
    [
        (InputAction.MoveHorizontal, [Key.RightArrow, Key.D], [PadButton.Right]),
        (InputAction.MoveVertical, [Key.UpArrow, Key.W], [PadButton.Up]),
        (InputAction.Select, [Key.Return, Key.KeypadEnter, Key.Space], [PadButton.South]),
        (InputAction.Cancel, [Key.Backspace], [PadButton.East]),
        (InputAction.Play, [Key.F], [PadButton.North]),
        (InputAction.Inspect, [Key.Tab], [PadButton.West]),
        (InputAction.LeftShoulder, [Key.PageUp], [PadButton.LeftShoulder]),
        (InputAction.RightShoulder, [Key.PageDown], [PadButton.RightShoulder]),
        (InputAction.Start, [Key.Escape], [PadButton.Start]),
        (InputAction.DicePool, [Key.P], [PadButton.Select]),
        (InputAction.DrawPool, [Key.Q], [PadButton.LeftTrigger]),
        (InputAction.Discard, [Key.E], [PadButton.RightTrigger]),
        (InputAction.EndTurn, [Key.Space], []),
        (InputAction.CorruptionMeter, [Key.C], [PadButton.LeftStick]),
        (InputAction.Sentinels, [Key.V], [PadButton.RightStick]),
        (InputAction.Map, [Key.M], []),
        (InputAction.SettingsBack, [Key.Escape], []),
        (InputAction.Dice1, [Key.Alpha1, Key.Keypad1], []),
        (InputAction.Dice2, [Key.Alpha2, Key.Keypad2], []),
        (InputAction.Dice3, [Key.Alpha3, Key.Keypad3], []),
        (InputAction.Dice4, [Key.Alpha4, Key.Keypad4], []),
        (InputAction.Dice5, [Key.Alpha5, Key.Keypad5], []),
        (InputAction.Dice6, [Key.Alpha6, Key.Keypad6], []),
        (InputAction.Dice7, [Key.Alpha7, Key.Keypad7], []),
        (InputAction.Dice8, [Key.Alpha8, Key.Keypad8], []),
        (InputAction.Virtue1, [Key.F1], []),
        (InputAction.Virtue2, [Key.F2], []),
        (InputAction.Virtue3, [Key.F3], []),
        (InputAction.Virtue4, [Key.F4], []),
        (InputAction.Virtue5, [Key.F5], []),
        (InputAction.Virtue6, [Key.F6], []),
        (InputAction.Virtue7, [Key.F7], []),
    ];

    /// <summary>
    /// Left and down have no action of their own. Asking whether MoveHorizontal was released
    /// therefore hears D but not A; only GetAxis, WasAnyReleased and FindController look here.
    /// </summary>
    private static readonly (InputAction Action, Key[] Keys, PadButton[] Buttons)[] DefaultsBack =
    [
        (InputAction.MoveHorizontal, [Key.LeftArrow, Key.A], [PadButton.Left]),
        (InputAction.MoveVertical, [Key.DownArrow, Key.S], [PadButton.Down]),
    ];

    private static readonly Func<Pad, PadButton, bool> IsReleased = static (pad, button) => pad.WasReleased(button);

    /// <summary>
    /// Both arrays have the same length, so one action number fits either. Actions without a way
    /// back hold an empty binding there.
    /// </summary>
    private readonly Binding[] forth = Bind(Defaults),
        back = Bind(DefaultsBack);

    private static Devices Devices => World.Current.Devices;

    public bool IsHeld(InputAction action) =>
        forth[(int)action].Any(static key => Devices.IsHeld(key), static (pad, button) => pad.IsHeld(button));

    public bool WasPressed(InputAction action) =>
        forth[(int)action].Any(static key => Devices.WasPressed(key), static (pad, button) => pad.WasPressed(button));

    public bool WasReleased(InputAction action) => WasReleased(forth[(int)action]);

    /// <summary>The key and the button that prompts show for an action.</summary>
    public (Key? Key, PadButton? Button) FirstBinding(InputAction action)
    {
        // Taken from the forward table, so a move shows its right or up key. EndTurn gives Space
        // and null, having no pad button.
        var (keys, buttons) = forth[(int)action];
        return (keys is [var key, ..] ? key : null, buttons is [var button, ..] ? button : null);
    }

    /// <summary>1 or -1 when a move begins and again and again while it is held, else 0.</summary>
    public int GetAxis(InputAction action) =>
        Repeats(forth[(int)action]) ? 1
        : Repeats(back[(int)action]) ? -1
        : 0;

    /// <summary>Some action was released, other than those named.</summary>
    public bool WasAnyReleased(params ReadOnlySpan<InputAction> but)
    {
        if (Devices.AreKeysAndPadsAtRest)
            return false;
        // Exclusion goes by action, not by key. Escape belongs to both Start and SettingsBack, so
        // naming only one of them still lets its release count through the other.
        for (var action = 0; action < forth.Length; action++)
            if ((WasReleased(forth[action]) || WasReleased(back[action])) && !but.Contains((InputAction)action))
                return true;
        return false;
    }

    /// <summary>The name of the pad on which something was released, empty for the keyboard, null if nothing was.</summary>
    public string? FindController()
    {
        // Once this is passed something was released, so if no pad claims it below, it was a key.
        if (!WasAnyReleased())
            return null;
        // A pad is preferred to a key released in the same step, and among several pads the first
        // in the list wins.
        for (var i = 0; i < Devices.Pads.Count; i++)
        for (var action = 0; action < forth.Length; action++)
            if (forth[action].Any(Devices.Pads[i], IsReleased) || back[action].Any(Devices.Pads[i], IsReleased))
                return Devices.Pads[i].Name;
        return "";
    }

    private static bool WasReleased(Binding binding) => binding.Any(static key => Devices.WasReleased(key), IsReleased);

    private static bool Repeats(Binding binding) =>
        binding.Any(static key => Devices.Repeats(key), static (pad, button) => pad.Repeats(button));

    private static Binding[] Bind((InputAction Action, Key[] Keys, PadButton[] Buttons)[] defaults)
    {
        // Virtue7 must keep the highest number: an action numbered above it would fall outside the
        // array.
        var bindings = new Binding[(int)InputAction.Virtue7 + 1];
        // A default Binding would hold null arrays, and looping over them would throw. Empty ones
        // simply answer no.
        Array.Fill(bindings, new([], []));
        // A second row for the same action would replace the first, not add to it.
        foreach (var (action, keys, buttons) in defaults)
            bindings[(int)action] = new(keys, buttons);
        return bindings;
    }

    private readonly record struct Binding(Key[] Keys, PadButton[] Buttons)
    {
        public bool Any(Func<Key, bool> holdsKey, Func<Pad, PadButton, bool> holdsButton)
        {
            // This also guards questions about releases, so the devices must not count as at rest
            // in the step in which a key is let go.
            if (Devices.AreKeysAndPadsAtRest)
                return false;
            foreach (var key in Keys)
                if (holdsKey(key))
                    return true;
            for (var i = 0; i < Devices.Pads.Count; i++)
                if (Any(Devices.Pads[i], holdsButton))
                    return true;
            return false;
        }

        /// <summary>
        /// Asks one pad alone and ignores keys, which lets FindController tell whose button it was.
        /// </summary>
        public bool Any(Pad pad, Func<Pad, PadButton, bool> holds)
        {
            foreach (var button in Buttons)
                if (holds(pad, button))
                    return true;
            return false;
        }
    }
}
