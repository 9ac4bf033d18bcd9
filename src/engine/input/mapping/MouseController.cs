/*
 * Presents the mouse buttons as controller elements numbered by their enumeration values, and asks
 * the devices for a button's state at each call.
 */
namespace Ondrel.Engine;

public sealed class MouseController(Devices devices) : Controller(new(ControllerType.Mouse, default, "Mouse", default), 0, "Mouse", Buttons)
{
    private static readonly ControllerElement[] Buttons =
    [
        .. Enum.GetValues<MouseButton>().Select(static button => new ControllerElement((int)button, $"{button}")),
    ];

    public override ButtonState StateOf(int element, AxisRange range) => devices.StateOf((MouseButton)element);
}
