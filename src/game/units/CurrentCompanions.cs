namespace Ondrel;

/// <summary>The sentinels of the run.</summary>
public sealed class CurrentCompanions : DataAsset;
