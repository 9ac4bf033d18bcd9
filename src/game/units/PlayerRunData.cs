namespace Ondrel;

/// <summary>The run's seed, its time and its turns.</summary>
public sealed class PlayerRunData : DataAsset;
