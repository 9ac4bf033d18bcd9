using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel;

/// <summary>Which keys stand for what the player can mean.</summary>
public sealed class InputMap
{
    /// <summary>The keys of each action; a move has others that lead back. Dice lie above the virtues, as on the screen.</summary>
    private static readonly (InputAction Action, Key[] Keys, Key[] Back)[] Defaults =
    [
        (InputAction.MoveHorizontal, [Key.RightArrow, Key.D], [Key.LeftArrow, Key.A]),
        (InputAction.MoveVertical, [Key.UpArrow, Key.W], [Key.DownArrow, Key.S]),
        (InputAction.Select, [Key.Return, Key.KeypadEnter, Key.Space], []),
        (InputAction.Cancel, [Key.Backspace], []),
        (InputAction.Play, [Key.F], []),
        (InputAction.Inspect, [Key.Tab], []),
        (InputAction.LeftShoulder, [Key.PageUp], []),
        (InputAction.RightShoulder, [Key.PageDown], []),
        (InputAction.Start, [Key.F10], []),
        (InputAction.DicePool, [Key.P], []),
        (InputAction.DrawPool, [Key.Q], []),
        (InputAction.Discard, [Key.E], []),
        (InputAction.EndTurn, [Key.Space], []),
        (InputAction.CorruptionMeter, [Key.C], []),
        (InputAction.Sentinels, [Key.V], []),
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

    private readonly (Key[] Keys, Key[] Back)[] keys = new (Key[], Key[])[(int)InputAction.Virtue7 + 1];

    public InputMap()
    {
        Array.Fill(keys, ([], []));
        foreach (var (action, forth, back) in Defaults) keys[(int)action] = (forth, back);
    }

    private static Devices Devices => World.Current.Devices;

    public bool IsHeld(InputAction action) => Any(keys[(int)action].Keys, static key => Devices.IsHeld(key));

    public bool WasPressed(InputAction action) => Any(keys[(int)action].Keys, static key => Devices.WasPressed(key));

    public bool WasReleased(InputAction action) => Any(keys[(int)action].Keys, static key => Devices.WasReleased(key));

    /// <summary>1 or -1 when a move begins and again and again while its key is held, else 0.</summary>
    public int GetAxis(InputAction action) =>
        Any(keys[(int)action].Keys, static key => Devices.Repeats(key)) ? 1 : Any(keys[(int)action].Back, static key => Devices.Repeats(key)) ? -1 : 0;

    /// <summary>Some action was released, other than those named.</summary>
    public bool WasAnyReleased(params ReadOnlySpan<InputAction> but)
    {
        for (var action = 0; action < keys.Length; action++)
            if ((WasReleased((InputAction)action) || Any(keys[action].Back, static key => Devices.WasReleased(key))) && !but.Contains((InputAction)action)) return true;
        return false;
    }

    private static bool Any(Key[] keys, Func<Key, bool> holds)
    {
        foreach (var key in keys)
            if (holds(key)) return true;
        return false;
    }
}
