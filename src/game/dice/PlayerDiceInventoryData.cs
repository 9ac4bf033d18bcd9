namespace Ondrel;

/// <summary>A bag of dice: the pool of the run, the draw pool or the discard pile.</summary>
public sealed class PlayerDiceInventoryData : DataAsset;
