namespace Ondrel.GameStates;

/// <summary>Runs the steps of a battle that take time, in the order of their importance.</summary>
public sealed class ActionsQueueState : GameState;
