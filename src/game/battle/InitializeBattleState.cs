namespace Ondrel.GameStates;

/// <summary>The battle begins.</summary>
public sealed class InitializeBattleState : GameState;
