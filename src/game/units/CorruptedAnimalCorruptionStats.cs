namespace Ondrel;

/// <summary>An enemy's corruption: at zero it is purified.</summary>
public sealed class CorruptedAnimalCorruptionStats : CorruptionStats;
