namespace Ondrel;

/// <summary>How good a die is, and how such dice look.</summary>
public sealed class DiceTier : DataAsset;
