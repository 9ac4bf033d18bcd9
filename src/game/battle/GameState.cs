namespace Ondrel.GameStates;

/// <summary>A state of the battle with the input that is live in it.</summary>
public class GameState : DataAsset;
