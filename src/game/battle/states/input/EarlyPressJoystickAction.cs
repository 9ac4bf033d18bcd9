namespace Ondrel.GameStates;

/// <summary>
/// What the player has cast plays out. Who presses Select a moment too early means what can be used next, and who presses a
/// direction wants to go on from there, unless a question or somebody who speaks has come between.
/// </summary>
public sealed class EarlyPressJoystickAction : Action
{
    public override void Execute(float d)
    {
        if (ScreenStack.Current.Top is not null || DialogueInputCanvas.IsAnyOpen)
            return;
        if (InputManager.GetSelectButtonUp())
            InputManager.KeepEarlyPress();
        InputManager.KeepEarlyMove();
    }
}
