namespace Ondrel;

/// <summary>Everybody who takes part in the battle.</summary>
public sealed class CurrentActiveUnits : DataAsset;
