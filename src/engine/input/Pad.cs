using System.Numerics;

namespace Ondrel.Engine;

/// <summary>One game pad.</summary>
public sealed class Pad(string name)
{
    private readonly Buttons buttons = new(Enum.GetValues<PadButton>().Length);

    /// <summary>Two for each axis: a pushed stick counts as a button in the one direction in which it leans most.</summary>
    private readonly Buttons leans = new(2 * Enum.GetValues<PadAxis>().Length);

    public string Name => name;

    /// <summary>What its sticks are worth.</summary>
    public CalibrationMap Calibration { get; } = new();

    /// <summary>From -1 to 1, right and up positive; zero around the rest.</summary>
    public Vector2 LeftStick { get; private set; }

    public Vector2 RightStick { get; private set; }

    internal bool IsAtRest => buttons.IsAtRest && leans.IsAtRest;

    public ButtonState StateOf(PadButton button) => buttons[(int)button];

    public ButtonState StateOf(PadAxis axis, bool isPositive) => leans[PlaceOf(axis, isPositive)];

    public void Press(PadButton button) => buttons.Set((int)button, down: true);

    public void Release(PadButton button) => buttons.Set((int)button, down: false);

    public void Push(Vector2 left, Vector2 right)
    {
        LeftStick = Push(left, PadAxis.LeftX, PadAxis.LeftY);
        RightStick = Push(right, PadAxis.RightX, PadAxis.RightY);
    }

    internal void Step()
    {
        buttons.Step();
        leans.Step();
    }

    private static int PlaceOf(PadAxis axis, bool isPositive) => 2 * (axis - PadAxis.LeftX) + (isPositive ? 0 : 1);

    private Vector2 Push(Vector2 raw, PadAxis across, PadAxis along)
    {
        var stick = Calibration.Apply(raw, across, along);
        var (x, y) = (stick.X, stick.Y);
        leans.Set(PlaceOf(along, isPositive: true), y > Math.Abs(x));
        leans.Set(PlaceOf(along, isPositive: false), -y > Math.Abs(x));
        leans.Set(PlaceOf(across, isPositive: true), x > 0 && x >= Math.Abs(y));
        leans.Set(PlaceOf(across, isPositive: false), x < 0 && -x >= Math.Abs(y));
        return stick;
    }
}
