namespace Ondrel;

/// <summary>The one place that says what the player wants.</summary>
public sealed class InputManager : ReferenceSingleton<InputManager>
{
    public bool IsJoystickBeingUsed => false;

    /// <summary>Screens take no keys or pads while things are on their way.</summary>
    public bool IsJoystickInteractionEnabled => true;

    public bool IsPaused { get; private set; }

    /// <summary>Moves the frame that marks the focus of keys and pads.</summary>
    public void MoveToNextZoomableInstance(ZoomableInstance? item) { }

    public void FadeHighlight(ZoomableInstance? item) { }
}
