namespace Ondrel.GameStates;

/// <summary>Brings dice into play: draws them, throws them and lays them out.</summary>
public sealed class DrawDicesState : GameState
{
    /// <summary>The turn's dice lie, but the queue had to run before the player's turn could begin.</summary>
    public bool IsWaitingToHandOver { get; private set; }
}
