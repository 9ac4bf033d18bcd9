namespace Ondrel;

/// <summary>Hides the mouse pointer while a die or a virtue shows where the player points.</summary>
public sealed class CursorHandler : ReferenceSingleton<CursorHandler>
{
    /// <summary>While a pad plays, only developers see the pointer.</summary>
    public void ToggleCursor(bool value) =>
        World.Devices.IsMouseShown = InputManager.Instance.IsJoystickBeingUsed ? GameController.Instance.IsReleaseBuildWithDebug : value;

    protected override void Start() => Object.When(InputManager.Instance.OnInputChangedToMouseToggleObjects, ToggleCursor);

    protected override void OnDeactivated() => World.Devices.IsMouseShown = true;
}
