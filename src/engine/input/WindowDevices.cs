/*
 * Polls the window library and passes mouse, key and pad input on to the shared Devices object.
 * Read runs one pass: click events first, then a fresh poll, mouse, keys, the pad places and
 * finally the cursor. What was last reported is kept in fields, and Move, Turn and ReadKeys
 * compare against it to find what has changed. Clicks reach Move and Turn by way of a callback, so
 * they share that memory with the polled mouse.
 */
using System.Numerics;
using Raylib_cs;

namespace Ondrel.Engine;

/// <summary>
/// Reports what happens at the window's mouse, keyboard and pads. To be read once for each picture. Only changes are
/// reported, so a script can play beside it.
/// </summary>
public sealed class WindowDevices
{
    private const int PadPlaces = 4;

    /// <summary>
    /// Row pairs runs of keys by counting up from both starts at once, so each run must have the
    /// same order and no gaps in both enums. The index of an entry is also its index in keysDown.
    /// </summary>
    private static readonly (KeyboardKey From, Key To)[] KeyMap =
    [
        .. Row(KeyboardKey.A, Key.A, 26),
        .. Row(KeyboardKey.Zero, Key.Alpha0, 10),
        .. Row(KeyboardKey.F1, Key.F1, 12),
        .. Row(KeyboardKey.Kp0, Key.Keypad0, 17),
        (KeyboardKey.Backspace, Key.Backspace),
        (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.Enter, Key.Return),
        (KeyboardKey.Pause, Key.Pause),
        (KeyboardKey.Escape, Key.Escape),
        (KeyboardKey.Space, Key.Space),
        (KeyboardKey.Apostrophe, Key.Quote),
        (KeyboardKey.Comma, Key.Comma),
        (KeyboardKey.Minus, Key.Minus),
        (KeyboardKey.Period, Key.Period),
        (KeyboardKey.Slash, Key.Slash),
        (KeyboardKey.Semicolon, Key.Semicolon),
        (KeyboardKey.Equal, Key.Equals),
        (KeyboardKey.LeftBracket, Key.LeftBracket),
        (KeyboardKey.Backslash, Key.Backslash),
        (KeyboardKey.RightBracket, Key.RightBracket),
        (KeyboardKey.Grave, Key.BackQuote),
        (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Up, Key.UpArrow),
        (KeyboardKey.Down, Key.DownArrow),
        (KeyboardKey.Right, Key.RightArrow),
        (KeyboardKey.Left, Key.LeftArrow),
        (KeyboardKey.Insert, Key.Insert),
        (KeyboardKey.Home, Key.Home),
        (KeyboardKey.End, Key.End),
        (KeyboardKey.PageUp, Key.PageUp),
        (KeyboardKey.PageDown, Key.PageDown),
        (KeyboardKey.NumLock, Key.Numlock),
        (KeyboardKey.CapsLock, Key.CapsLock),
        (KeyboardKey.ScrollLock, Key.ScrollLock),
        (KeyboardKey.RightShift, Key.RightShift),
        (KeyboardKey.LeftShift, Key.LeftShift),
        (KeyboardKey.RightControl, Key.RightControl),
        (KeyboardKey.LeftControl, Key.LeftControl),
        (KeyboardKey.RightAlt, Key.RightAlt),
        (KeyboardKey.LeftAlt, Key.LeftAlt),
        (KeyboardKey.LeftSuper, Key.LeftWindows),
        (KeyboardKey.RightSuper, Key.RightWindows),
        (KeyboardKey.PrintScreen, Key.Print),
        (KeyboardKey.KeyboardMenu, Key.Menu),
    ];

    private readonly Devices devices;
    private readonly Log log;
    private readonly ClickEvents clicks;
    private readonly Pad?[] pads = new Pad?[PadPlaces];
    private readonly bool[] keysDown = new bool[KeyMap.Length],
        buttonsDown = new bool[3];
    private Vector2 lastMouse;
    /// <summary>
    /// Stays at its default until Move reports for the first time. Until then a change of the
    /// viewport alone doesn't count as one.
    /// </summary>
    private Rect lastViewport;

    public WindowDevices(Devices devices, Log log)
    {
        this.devices = devices;
        this.log = log;
        // The move comes first, so that the button turns where the click happened and not where
        // the mouse was last seen.
        clicks = new(
            (place, button, isDown) =>
            {
                Move(place);
                Turn(button, isDown);
            }
        );
    }

    public void Read()
    {
        // Once this has run, buttonsDown already holds the outcome of the clicks, so ReadMouse
        // doesn't report the same state again.
        clicks.Read();
        Raylib.PollInputEvents();
        ReadMouse();
        ReadKeys();
        for (var place = 0; place < PadPlaces; place++)
            ReadPad(place);
        // Only now: the window library forgets a move that it hasn't told before.
        if (devices.IsMouseShown && Raylib.IsCursorHidden())
            Raylib.ShowCursor();
        else if (!devices.IsMouseShown && !Raylib.IsCursorHidden())
            Raylib.HideCursor();
    }

    private void ReadMouse()
    {
        Move(Raylib.GetMousePosition());
        // The number of a button serves both as the library's button and as index into
        // buttonsDown, so the three must stay numbered 0 to 2 as the library has them.
        for (var button = MouseButton.Left; button <= MouseButton.Middle; button++)
            Turn(button, Raylib.IsMouseButtonDown((Raylib_cs.MouseButton)button));
        devices.Scroll(Raylib.GetMouseWheelMove());
    }

    /// <summary>A resting mouse points at something else once the window has another size, as it has soon after it opens.</summary>
    private void Move(Vector2 mouse)
    {
        var hasPictureMoved = lastViewport != default && lastViewport != devices.Viewport;
        if (mouse == lastMouse && !hasPictureMoved)
            return;
        lastMouse = mouse;
        lastViewport = devices.Viewport;
        devices.MoveInWindow(mouse);
    }

    private void Turn(MouseButton button, bool isDown)
    {
        if (isDown == buttonsDown[(int)button])
            return;
        buttonsDown[(int)button] = isDown;
        if (isDown)
            devices.Press(button);
        else
            devices.Release(button);
    }

    private void ReadKeys()
    {
        // The library queues the keys pressed and gives 0 once the queue is empty. A key tapped
        // and let go between two reads is still pressed here, then released by the loop below.
        for (var code = Raylib.GetKeyPressed(); code != 0; code = Raylib.GetKeyPressed())
        {
            var i = Find(code);
            if (i < 0)
                continue;
            keysDown[i] = true;
            devices.Press(KeyMap[i].To);
        }
        for (var i = 0; i < KeyMap.Length; i++)
        {
            // The window library holds these two down for as long as their light is on.
            var isLock = KeyMap[i].To is Key.CapsLock or Key.Numlock;
            // A lock key is therefore released in the same read that pressed it: Caps Lock counts
            // as a tap, however long it is held.
            if (!keysDown[i] || (!isLock && Raylib.IsKeyDown(KeyMap[i].From)))
                continue;
            keysDown[i] = false;
            devices.Release(KeyMap[i].To);
        }
        // Characters have a queue of their own, apart from the keys. One beyond U+FFFF becomes a
        // string of two chars.
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            devices.Type(char.ConvertFromUtf32(letter));
    }

    private void ReadPad(int place)
    {
        if (!Raylib.IsGamepadAvailable(place))
        {
            if (pads[place] is not { } gone)
                return;
            // Devices is given the very object that it got on connecting. A pad that returns to
            // this place gets a new one.
            devices.Disconnect(gone);
            pads[place] = null;
            return;
        }
        if (pads[place] is not { } pad)
        {
            pad = pads[place] = new(Raylib.GetGamepadName_(place));
            devices.Connect(pad);
            log.Write($"Pad {place + 1}: {pad.Name}");
        }
        pad.Push(Stick(GamepadAxis.LeftX, GamepadAxis.LeftY), Stick(GamepadAxis.RightX, GamepadAxis.RightY));
        for (var button = PadButton.Up; button <= PadButton.RightStick; button++)
        {
            // The library's zero stands for an unknown button, hence the shift by one. PadButton
            // must keep the library's order from Up to RightStick.
            if (Raylib.IsGamepadButtonDown(place, (GamepadButton)((int)button + 1)))
                pad.Press(button);
            else
                pad.Release(button);
        }

        // The library counts a stick pushed down as positive. The sign is turned so that up is:
        // -0.5 becomes 0.5.
        Vector2 Stick(GamepadAxis x, GamepadAxis y) =>
            new(Raylib.GetGamepadAxisMovement(place, x), -Raylib.GetGamepadAxisMovement(place, y));
    }

    /// <summary>
    /// Gives -1 for a key that the table doesn't have, which ReadKeys then skips.
    /// </summary>
    private static int Find(int code) => Array.FindIndex(KeyMap, entry => (int)entry.From == code);

    private static IEnumerable<(KeyboardKey, Key)> Row(KeyboardKey from, Key to, int count) =>
        Enumerable.Range(0, count).Select(i => (from + i, to + i));
}
