namespace Ondrel;

/// <summary>A status that stands on units. It keeps nothing about any of them.</summary>
public abstract class Effect : DataAsset;
