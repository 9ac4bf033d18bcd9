namespace Ondrel.GameStates;

/// <summary>Whoever is quick presses the next die, or its key, while the last cast still plays out.</summary>
public sealed class EarlyPressMouseAction : Action
{
    public override void Execute(float d)
    {
        InputManager.ClickByKey();
        InputManager.TouchEarlyInput();
    }
}
