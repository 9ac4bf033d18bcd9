namespace Ondrel;

/// <summary>An effect on one unit: its icon and its amount.</summary>
public sealed class EffectInstance : Component;
