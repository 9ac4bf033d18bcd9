namespace Ondrel;

/// <summary>Holds the battle's states and makes every change between them.</summary>
public sealed class GameStateManager : ReferenceSingleton<GameStateManager>;
