namespace Ondrel.GameStates;

/// <summary>Whoever aims can change their mind without putting back what they hold.</summary>
public sealed class GrabAnotherMouseAction : Action
{
    public override void Execute(float d) => InputManager.GrabAnotherInput();
}
