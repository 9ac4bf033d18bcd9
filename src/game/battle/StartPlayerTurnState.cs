namespace Ondrel.GameStates;

/// <summary>What happens before the player draws.</summary>
public sealed class StartPlayerTurnState : GameState;
