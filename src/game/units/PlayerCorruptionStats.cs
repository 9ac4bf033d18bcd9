namespace Ondrel;

/// <summary>The player's seven points; a full meter costs a heart.</summary>
public sealed class PlayerCorruptionStats : CorruptionStats;
