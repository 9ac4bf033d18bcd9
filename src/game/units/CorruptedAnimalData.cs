namespace Ondrel;

/// <summary>A kind of enemy.</summary>
public sealed class CorruptedAnimalData : DataAsset;
