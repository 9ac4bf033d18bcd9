/*
 * Ties the page where keys are bound to its lead. Unlike a start through Lead, these calls don't
 * ask which device is in use, and each one, even the question whether the lead is enabled, adds
 * the lead if the object has none.
 */
namespace Ondrel;

/// <summary>Keys and pads on the page where they are bound.</summary>
public sealed partial class InputManager
{
    private ControlMapperManagerJoystickInput ControlMapperManagerJoystickInput => Navigation<ControlMapperManagerJoystickInput>();

    /// <summary>
    /// Either way out may be null, and is handed on unchecked.
    /// </summary>
    public void InitializeControlMapperManagerJoystickInput(
        ControlMapperManager controlMapperManager,
        PlatformSpecificUtilityWithDefaultKeysUpdate settingsMenuPlatformSpecific,
        System.Action? onLeaveUpAction,
        System.Action? onLeaveDownAction
    ) =>
        ControlMapperManagerJoystickInput.Initialize(
            controlMapperManager,
            settingsMenuPlatformSpecific,
            onLeaveUpAction,
            onLeaveDownAction
        );

    public void DisableControlMapperManagerJoystickInput() => ControlMapperManagerJoystickInput.Disable();

    public bool IsEnabledControlMapperManagerJoystickInput() => ControlMapperManagerJoystickInput.Enabled;
}
