using System.Numerics;

namespace Ondrel.Engine;

/// <summary>One game pad.</summary>
public sealed class Pad(string name)
{
    /// <summary>How far a stick must leave its rest before it counts.</summary>
    public const float DeadZone = .18f;

    private readonly Buttons buttons = new(Enum.GetValues<PadButton>().Length);

    /// <summary>The left stick leads like the cross above it, in the one direction in which it leans most.</summary>
    private readonly Buttons leans = new(Enum.GetValues<PadButton>().Length);

    public string Name => name;

    /// <summary>From -1 to 1, right and up positive; zero around the rest.</summary>
    public Vector2 LeftStick { get; private set; }

    public Vector2 RightStick { get; private set; }

    internal bool IsAtRest => buttons.IsAtRest && leans.IsAtRest;

    public bool IsHeld(PadButton button) => buttons.IsHeld((int)button) || leans.IsHeld((int)button);

    public bool WasPressed(PadButton button) => buttons.WasPressed((int)button) || leans.WasPressed((int)button);

    public bool WasReleased(PadButton button) => buttons.WasReleased((int)button) || leans.WasReleased((int)button);

    public bool Repeats(PadButton button) => buttons.Repeats((int)button) || leans.Repeats((int)button);

    public void Press(PadButton button) => buttons.Set((int)button, down: true);

    public void Release(PadButton button) => buttons.Set((int)button, down: false);

    public void Push(Vector2 left, Vector2 right)
    {
        LeftStick = Beyond(left);
        RightStick = Beyond(right);
        var (x, y) = (LeftStick.X, LeftStick.Y);
        leans.Set((int)PadButton.Up, y > Math.Abs(x));
        leans.Set((int)PadButton.Down, -y > Math.Abs(x));
        leans.Set((int)PadButton.Right, x > 0 && x >= Math.Abs(y));
        leans.Set((int)PadButton.Left, x < 0 && -x >= Math.Abs(y));
    }

    internal void Step()
    {
        buttons.Step();
        leans.Step();
    }

    private static Vector2 Beyond(Vector2 stick)
    {
        var length = stick.Length();
        return length <= DeadZone ? default : stick / length * Math.Min(1, (length - DeadZone) / (1 - DeadZone));
    }
}
