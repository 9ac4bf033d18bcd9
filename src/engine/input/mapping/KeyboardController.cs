/*
 * Presents the keyboard as a controller with one element for each key except None, numbered by the
 * key's value. Names are settled during construction: the text the devices report as printed on
 * the key comes first, and NameOf fills in where there is none. Key states and modifiers are read
 * from the devices at each call.
 */
namespace Ondrel.Engine;

public sealed class KeyboardController(Devices devices)
    : Controller(new(ControllerType.Keyboard, default, "Keyboard", default), 0, "Keyboard", KeysOf(devices))
{
    /// <summary>
    /// Worked out anew at each reading, so it follows the keys without any update step.
    /// </summary>
    public ModifierKeyFlags HeldModifiers => ModifierKeys.HeldOn(devices);

    /// <summary>
    /// The element number must be a Key value, as KeysOf hands them out. The range plays no part,
    /// since a key has no direction.
    /// </summary>
    public override ButtonState StateOf(int element, AxisRange range) => devices.StateOf((Key)element);

    /// <summary>Each is called as it is printed.</summary>
    private static ControllerElement[] KeysOf(Devices devices) =>
        [
            .. Enum.GetValues<Key>()
                .Where(static key => key != Key.None)
                .Select(key => new ControllerElement((int)key, devices.PrintedKeys.GetValueOrDefault(key) ?? NameOf(key))),
        ];

    /// <summary>
    /// The digit cases count from the first key of their range, so they need the ten digits
    /// numbered in sequence: Alpha7 becomes "7" and Keypad7 "Num 7". Keys without a case go by
    /// their enumeration name.
    /// </summary>
    private static string NameOf(Key key) =>
        key switch
        {
            Key.Return => "Enter",
            Key.Escape => "Esc",
            Key.PageUp => "PgUp",
            Key.PageDown => "PgDn",
            Key.Delete => "Del",
            Key.Insert => "Ins",
            Key.Quote => "'",
            Key.Comma => ",",
            Key.Minus => "-",
            Key.Period => ".",
            Key.Slash => "/",
            Key.Semicolon => ";",
            Key.Equals => "=",
            Key.LeftBracket => "[",
            Key.Backslash => "\\",
            Key.RightBracket => "]",
            Key.BackQuote => "`",
            Key.UpArrow => "Up",
            Key.DownArrow => "Down",
            Key.RightArrow => "Right",
            Key.LeftArrow => "Left",
            Key.KeypadPeriod => "Num .",
            Key.KeypadDivide => "Num /",
            Key.KeypadMultiply => "Num *",
            Key.KeypadMinus => "Num -",
            Key.KeypadPlus => "Num +",
            Key.KeypadEnter => "Num Enter",
            Key.KeypadEquals => "Num =",
            Key.Numlock => "Num Lock",
            Key.CapsLock => "Caps Lock",
            Key.ScrollLock => "Scroll Lock",
            Key.RightShift => "Right Shift",
            Key.LeftShift => "Left Shift",
            Key.RightControl => "Right Ctrl",
            Key.LeftControl => "Left Ctrl",
            Key.RightAlt => "Right Alt",
            Key.LeftAlt => "Left Alt",
            Key.RightWindows => "Right Win",
            Key.LeftWindows => "Left Win",
            >= Key.Alpha0 and <= Key.Alpha9 => $"{key - Key.Alpha0}",
            >= Key.Keypad0 and <= Key.Keypad9 => $"Num {key - Key.Keypad0}",
            _ => $"{key}",
        };
}
