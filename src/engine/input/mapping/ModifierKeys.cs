/*
 * Maps left and right modifier keys to shared flags and gathers the flags of those held at the
 * moment.
 */
namespace Ondrel.Engine;

/// <summary>Keys that must be held beside another one.</summary>
[Flags]
public enum ModifierKeyFlags
{
    /// <summary>
    /// Each flag has a bit of its own, so they combine: Control with Shift is 5.
    /// </summary>
    None = 0,
    Control = 1,
    Alt = 2,
    Shift = 4,
    Command = 8,
}

public static class ModifierKeys
{
    /// <summary>What a key is worth beside another one.</summary>
    public static ModifierKeyFlags FlagOf(Key key) =>
        key switch
        {
            Key.LeftControl or Key.RightControl => ModifierKeyFlags.Control,
            Key.LeftAlt or Key.RightAlt => ModifierKeyFlags.Alt,
            Key.LeftShift or Key.RightShift => ModifierKeyFlags.Shift,
            Key.LeftWindows or Key.RightWindows => ModifierKeyFlags.Command,
            _ => ModifierKeyFlags.None,
        };

    /// <summary>
    /// Walks the key numbers from RightShift to RightWindows, so every modifier must be numbered
    /// within that range. Both Shift keys together still give 4.
    /// </summary>
    public static ModifierKeyFlags HeldOn(Devices devices)
    {
        var held = ModifierKeyFlags.None;
        for (var key = Key.RightShift; key <= Key.RightWindows; key++)
            if (devices.IsHeld(key))
                held |= FlagOf(key);
        return held;
    }
}
