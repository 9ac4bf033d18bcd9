using System.Numerics;
using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>
/// Every press of a mouse button since the last picture, and where it was. The window library only knows how the buttons
/// stand, so a click shorter than a slow machine's picture would be lost. Only X lets us look; elsewhere nothing is told.
/// </summary>
internal sealed partial class ClickEvents
{
    private const int Pressed = 4,
        Released = 5;

    private readonly Look look;

    public ClickEvents(Action<Vector2, MouseButton, bool> tell) =>
        look = (_, in happened, _) =>
        {
            if (happened.Type is Pressed or Released && ButtonOf(happened.Button) is { } button)
                tell(new(happened.X, happened.Y), button, happened.Type == Pressed);
            return 0;
        };

    /// <summary>Says whether an event is taken out of the queue. None is: they are the window library's.</summary>
    private delegate int Look(nint display, in Event happened, nint argument);

    public void Read()
    {
        if (XDisplay.Current is { } display)
            XCheckIfEvent(display, out _, look, 0);
    }

    private static MouseButton? ButtonOf(uint number) =>
        number switch
        {
            1 => MouseButton.Left,
            2 => MouseButton.Middle,
            3 => MouseButton.Right,
            _ => null,
        };

    [LibraryImport("libX11.so.6")]
    private static partial int XCheckIfEvent(nint display, out Event taken, Look look, nint argument);

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Event
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(64)]
        public int X;

        [FieldOffset(68)]
        public int Y;

        [FieldOffset(84)]
        public uint Button;
    }
}
