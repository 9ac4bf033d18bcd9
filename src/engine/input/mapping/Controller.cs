namespace Ondrel.Engine;

/// <summary>The numbers are stored and must stay.</summary>
public enum ControllerType
{
    Keyboard,
    Mouse,
    Joystick,
    Custom = 20,
}

/// <summary>The part of an axis that is meant.</summary>
public enum AxisRange
{
    Full,
    Positive,
    Negative,
}

/// <summary>A key, a button or an axis of a controller.</summary>
/// <param name="Id">The same on all controllers of a model.</param>
public sealed record ControllerElement(int Id, string Name, bool IsAxis = false);

/// <summary>By what a controller is known when it comes back.</summary>
/// <param name="HardwareTypeGuid">Of the model. Empty for what a computer has only one of.</param>
/// <param name="DeviceInstanceGuid">Tells one of a model from the next.</param>
public readonly record struct ControllerIdentifier(
    ControllerType ControllerType,
    Guid HardwareTypeGuid,
    string HardwareIdentifier,
    Guid DeviceInstanceGuid
);

/// <summary>A thing with keys, buttons or axes, each of which can stand for an action.</summary>
/// <param name="id">Among those of its type that are connected now.</param>
public abstract class Controller(ControllerIdentifier identifier, int id, string name, IReadOnlyList<ControllerElement> elements)
{
    public ControllerIdentifier Identifier => identifier;

    public ControllerType Type => identifier.ControllerType;

    public int Id => id;

    public string Name => name;

    public IReadOnlyList<ControllerElement> Elements => elements;

    public ControllerElement? GetElement(int elementId) => elements.FirstOrDefault(element => element.Id == elementId);

    /// <param name="range">Of an axis, which counts as a button in each direction.</param>
    public abstract ButtonState StateOf(int element, AxisRange range);
}
