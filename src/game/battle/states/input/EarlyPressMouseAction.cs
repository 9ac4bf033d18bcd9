namespace Ondrel.GameStates;

/// <summary>Whoever is quick presses the next die while the last cast still plays out.</summary>
public sealed class EarlyPressMouseAction : Action
{
    public override void Execute(float d) => InputManager.TouchEarlyInput();
}
