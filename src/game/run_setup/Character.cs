namespace Ondrel;

/// <summary>A playable character.</summary>
public sealed class Character : DataAsset;
