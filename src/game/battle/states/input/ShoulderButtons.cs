namespace Ondrel.GameStates;

public enum ShoulderPress
{
    None,
    Left,
    Right,
    Both,
}

/// <summary>Tells a press of one shoulder button from one of both, which counts once, when the second is let go.</summary>
public sealed class ShoulderButtons
{
    private bool areBothMeant;

    private static InputManager Input => InputManager.Instance;

    public ShoulderPress Read()
    {
        var isLeftHeld = Input.GetLeftShoulderButtonHeld();
        var isRightHeld = Input.GetRightShoulderButtonHeld();
        var wasLeftReleased = Input.GetLeftShoulderButtonUp();
        var wasRightReleased = Input.GetRightShoulderButtonUp();
        areBothMeant |= isLeftHeld && isRightHeld;
        if (!areBothMeant)
            return wasLeftReleased ? ShoulderPress.Left
                : wasRightReleased ? ShoulderPress.Right
                : ShoulderPress.None;
        if (isLeftHeld || isRightHeld)
            return ShoulderPress.None;
        // A pad that was unplugged has released nothing.
        areBothMeant = false;
        return wasLeftReleased || wasRightReleased ? ShoulderPress.Both : ShoulderPress.None;
    }
}
