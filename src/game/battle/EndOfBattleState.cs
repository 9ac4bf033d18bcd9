namespace Ondrel.GameStates;

/// <summary>The battle is won.</summary>
public sealed class EndOfBattleState : GameState;
