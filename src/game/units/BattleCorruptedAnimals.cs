namespace Ondrel;

/// <summary>The enemies that are met together.</summary>
public sealed class BattleCorruptedAnimals : DataAsset;
