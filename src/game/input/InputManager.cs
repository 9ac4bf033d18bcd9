namespace Ondrel;

/// <summary>The one place that says what the player wants.</summary>
public sealed class InputManager : ReferenceSingleton<InputManager>
{
    public bool IsJoystickBeingUsed => false;

    public bool IsPaused { get; private set; }
}
