using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// Mouse, keyboard and pads as they stand in this step. The window reports what the player does through the same calls
/// by which a test or a script stands in for the player.
/// </summary>
public sealed class Devices
{
    private readonly Buttons keys = new((int)Key.Menu + 1),
        mouseButtons = new(3);
    private readonly Queue<(MouseButton Button, bool IsDown, Vector2 Place)> clicks = new();
    private readonly List<Pad> pads = [];
    private Vector2 movedTo;
    private float scrolled;
    private string typed = "";

    public event Action<Pad>? PadConnected;

    /// <summary>The pad is still among the others.</summary>
    public event Action<Pad>? PadLeaving;

    /// <summary>False until the mouse has been somewhere, and once it has left.</summary>
    public bool HasMouse { get; private set; }

    /// <summary>Off while something else shows where the player points.</summary>
    public bool IsMouseShown { get; set; } = true;

    /// <summary>In canvas pixels, 1920 by 1080, from the lower left of the picture.</summary>
    public Vector2 MousePosition { get; private set; }

    /// <summary>The same place in the scene, among dice and interface.</summary>
    public Vector3 MousePoint => new((MousePosition - new Vector2(960, 540)) / 100, 0);

    /// <summary>Notches turned in this step, up being positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>What was typed in this step.</summary>
    public string Text { get; private set; } = "";

    public IReadOnlyList<Pad> Pads => pads;

    /// <summary>What stands on the keys that are called otherwise on the player's keyboard than on an English one.</summary>
    public IReadOnlyDictionary<Key, string> PrintedKeys { get; set; } = new Dictionary<Key, string>();

    /// <summary>Where the picture stands in the window between the black bars, in window pixels.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1920, 1080);

    /// <summary>No key and no button of a pad is down or has just come up, as in most steps.</summary>
    public bool AreKeysAndPadsAtRest => keys.IsAtRest && pads.TrueForAll(static pad => pad.IsAtRest);

    /// <summary>The same for the buttons of the mouse.</summary>
    public bool IsMouseAtRest => mouseButtons.IsAtRest;

    /// <summary>A button of the mouse has gone down or come up in this step.</summary>
    internal bool HasClicked { get; private set; }

    public ButtonState StateOf(Key key) => keys[(int)key];

    public ButtonState StateOf(MouseButton button) => mouseButtons[(int)button];

    public bool IsHeld(Key key) => StateOf(key).IsHeld;

    public bool WasPressed(Key key) => StateOf(key).WasPressed;

    public bool WasReleased(Key key) => StateOf(key).WasReleased;

    public bool IsHeld(MouseButton button) => StateOf(button).IsHeld;

    public bool WasPressed(MouseButton button) => StateOf(button).WasPressed;

    public bool WasReleased(MouseButton button) => StateOf(button).WasReleased;

    public void Press(Key key) => keys.Set((int)key, down: true);

    public void Release(Key key) => keys.Set((int)key, down: false);

    /// <summary>Presses it where the mouse is now, however far it gets before the next step.</summary>
    public void Press(MouseButton button) => clicks.Enqueue((button, true, movedTo));

    public void Release(MouseButton button) => clicks.Enqueue((button, false, movedTo));

    /// <summary>Moves the mouse, in canvas pixels.</summary>
    public void MoveTo(float x, float y)
    {
        movedTo = new(x, y);
        HasMouse = true;
    }

    /// <summary>Nothing is pointed at until the mouse comes back.</summary>
    public void TakeMouseAway() => HasMouse = false;

    /// <summary>Moves the mouse, in window pixels, which count from the upper left.</summary>
    public void MoveInWindow(Vector2 place)
    {
        var part = (place - Viewport.Position) / Viewport.Size;
        MoveTo(part.X * 1920, (1 - part.Y) * 1080);
    }

    public void Scroll(float notches) => scrolled += notches;

    public void Type(string text) => typed += text;

    public void Connect(Pad pad)
    {
        pads.Add(pad);
        PadConnected?.Invoke(pad);
    }

    public void Disconnect(Pad pad)
    {
        PadLeaving?.Invoke(pad);
        pads.Remove(pad);
    }

    internal void Step()
    {
        keys.Step();
        foreach (var pad in pads)
            pad.Step();
        MousePosition = movedTo;
        HasClicked = clicks.Count > 0;
        if (clicks.TryDequeue(out var click))
        {
            mouseButtons.Set((int)click.Button, click.IsDown);
            MousePosition = click.Place;
        }
        mouseButtons.Step();
        Wheel = scrolled;
        scrolled = 0;
        Text = typed;
        typed = "";
    }
}
