namespace Ondrel;

/// <summary>Goes round the turns: draw, player, enemies, end.</summary>
public sealed class TurnManager : ReferenceSingleton<TurnManager>;
