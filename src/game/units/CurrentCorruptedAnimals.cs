namespace Ondrel;

/// <summary>The enemies of the battle.</summary>
public sealed class CurrentCorruptedAnimals : DataAsset;
