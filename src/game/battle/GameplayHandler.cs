namespace Ondrel;

/// <summary>The speed at which battles are played.</summary>
public sealed class GameplayHandler : ReferenceSingleton<GameplayHandler>;
