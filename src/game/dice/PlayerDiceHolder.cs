namespace Ondrel;

/// <summary>All of the player's dice in a run: the three bags, the hand and what is counted about them.</summary>
public sealed class PlayerDiceHolder : DataAsset;
