namespace Ondrel;

/// <summary>The upper bar, which keys and pads reach from every panel of the run.</summary>
public sealed partial class InputManager
{
    public UpperHUDJoystickInput UpperHUDJoystickInput => Navigation<UpperHUDJoystickInput>();

    public bool IsUpperHUDShowingMap => UpperHUDJoystickInput.MapOn;

    public ZoomableInstance? UpperHUDCurrentZoomableInstance => UpperHUDJoystickInput.CurrentZoomableInstanceUpperHUD;

    /// <summary>The bar rests while the list of modifiers has the pad.</summary>
    public bool ModifiersPanelOn { get; set; }
}
