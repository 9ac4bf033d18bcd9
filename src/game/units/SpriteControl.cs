namespace Ondrel;

/// <summary>How a unit shows what happens to it.</summary>
public abstract class SpriteControl : Component;
