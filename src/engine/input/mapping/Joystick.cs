/*
 * Presents a connected pad as a controller whose elements are numbered by the pad's own
 * enumerations, buttons first and stick axes after them. The constructor hands the base class that
 * list and two identifiers hashed from the pad's name, so equal names give equal identifiers on
 * every start. State is not kept here: each query goes on to the pad.
 */
using System.Security.Cryptography;
using System.Text;

namespace Ondrel.Engine;

/// <param name="number">Among the connected pads of its model.</param>
public sealed class Joystick(Pad pad, int id, int number)
    : Controller(new(ControllerType.Joystick, GuidOf(pad.Name), pad.Name, InstanceGuidOf(pad.Name, number)), id, pad.Name, PadElements)
{
    /// <summary>
    /// The element number is the enumeration value itself, which StateOf casts back. Renumbering
    /// either enumeration changes what an element number means.
    /// </summary>
    private static readonly ControllerElement[] PadElements =
    [
        .. Enum.GetValues<PadButton>().Select(static button => new ControllerElement((int)button, NameOf(button))),
        new((int)PadAxis.LeftX, "Left Stick X", IsAxis: true),
        new((int)PadAxis.LeftY, "Left Stick Y", IsAxis: true),
        new((int)PadAxis.RightX, "Right Stick X", IsAxis: true),
        new((int)PadAxis.RightY, "Right Stick Y", IsAxis: true),
    ];

    public Pad Pad => pad;

    public CalibrationMap Calibration => pad.Calibration;

    /// <summary>The system tells us no more of a model than its name.</summary>
    public static Guid GuidOf(string name) => new(SHA256.HashData(Encoding.UTF8.GetBytes(name)).AsSpan(0, 16));

    /// <summary>
    /// The second pad of a model "X" hashes "X 2", which keeps it apart from the first.
    /// </summary>
    public static Guid InstanceGuidOf(string name, int number) => GuidOf($"{name} {number}");

    /// <summary>
    /// Relies on all buttons being numbered below LeftX and the axes from there on. Any range but
    /// Negative reads the positive side of an axis.
    /// </summary>
    public override ButtonState StateOf(int element, AxisRange range) =>
        element < (int)PadAxis.LeftX
            ? pad.StateOf((PadButton)element)
            : pad.StateOf((PadAxis)element, isPositive: range != AxisRange.Negative);

    private static string NameOf(PadButton button) =>
        button switch
        {
            PadButton.Up => "Cross Up",
            PadButton.Right => "Cross Right",
            PadButton.Down => "Cross Down",
            PadButton.Left => "Cross Left",
            PadButton.LeftShoulder => "Left Shoulder",
            PadButton.LeftTrigger => "Left Trigger",
            PadButton.RightShoulder => "Right Shoulder",
            PadButton.RightTrigger => "Right Trigger",
            PadButton.LeftStick => "Left Stick",
            PadButton.RightStick => "Right Stick",
            _ => $"{button}",
        };
}
