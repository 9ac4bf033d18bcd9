namespace Ondrel;

/// <summary>Leads a pad through what a unit shows besides its effects, such as the orbs of a character.</summary>
public class UnitDetailJoystickInput : DataAsset;

/// <summary>Leads a pad through Duzuv's orbs.</summary>
public sealed class DuzuvUnitDetailJoystickInput : UnitDetailJoystickInput
{
    public IReadOnlyList<ZoomableInstance> ZoomableInstances { get; private set; } = [];

    public void InitializeZoomableInstance(IReadOnlyList<ZoomableInstance> orbs) => ZoomableInstances = orbs;
}

/// <summary>Leads a pad through the icons of a unit's effects.</summary>
public sealed class UnitEffectsJoystickInput
{
    public UnitDetailJoystickInput? UnitDetailJoystickInput { get; private set; }

    public void InitializeUnitDetailJoystickInput(UnitDetailJoystickInput? detail) => UnitDetailJoystickInput = detail;
}
