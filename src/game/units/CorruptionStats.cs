namespace Ondrel;

/// <summary>A unit's corruption, which is its health read backwards.</summary>
public abstract class CorruptionStats : Component;
