namespace Ondrel.GameStates;

/// <summary>
/// What the player has cast plays out. Who presses a key a moment too early means what has the focus afterwards, unless a question
/// or somebody who speaks has come between.
/// </summary>
public sealed class EarlyPressJoystickAction : Action
{
    public override void Execute(float d)
    {
        if (ScreenStack.Current.Top is null && !DialogueInputCanvas.IsAnyOpen)
            InputManager.KeepPresses();
    }
}
