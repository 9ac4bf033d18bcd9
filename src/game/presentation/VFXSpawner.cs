namespace Ondrel;

/// <summary>Something with up to three visual effects of its own.</summary>
public abstract class VFXSpawner : DataAsset;
