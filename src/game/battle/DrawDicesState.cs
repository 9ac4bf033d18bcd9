namespace Ondrel.GameStates;

/// <summary>Brings dice into play: draws them, throws them and lays them out.</summary>
public sealed class DrawDicesState : GameState;
