namespace Ondrel.GameStates;

/// <summary>
/// What the player has cast plays out. Who presses Select a moment too early means what can be used next, unless a question or
/// somebody who speaks has come between.
/// </summary>
public sealed class EarlyPressJoystickAction : Action
{
    public override void Execute(float d)
    {
        if (InputManager.GetSelectButtonUp() && ScreenStack.Current.Top is null && !DialogueInputCanvas.IsAnyOpen)
            InputManager.KeepEarlyPress();
    }
}
