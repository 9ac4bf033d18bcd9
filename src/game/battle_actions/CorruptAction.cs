namespace Ondrel.BattleActions;

/// <summary>Corrupts whom it hits.</summary>
public sealed class CorruptAction : BattleAction;
