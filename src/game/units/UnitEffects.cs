namespace Ondrel;

/// <summary>The effects standing on a unit, and the only way to ask about them.</summary>
public class UnitEffects : Component;
