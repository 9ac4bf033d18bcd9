namespace Ondrel.GameStates;

/// <summary>What happens once the player has ended his turn.</summary>
public sealed class EndPlayerTurnState : GameState
{
    public void OnCorruptionSourcePurged() { }
}
