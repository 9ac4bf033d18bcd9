namespace Ondrel;

/// <summary>A die that the player can own.</summary>
public sealed class PlayerDice : Dice;
