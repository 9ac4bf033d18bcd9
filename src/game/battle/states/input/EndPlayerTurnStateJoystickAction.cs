namespace Ondrel.GameStates;

/// <summary>The next turn brings another hand, so the controller forgets where it stood in this one.</summary>
public sealed class EndPlayerTurnStateJoystickAction : Action
{
    public override void Execute(float d) { }

    public override void OnEndState()
    {
        InputManager.ResetPreviousIndexes();
        base.OnEndState();
    }
}
