namespace Ondrel.BattleActions;

/// <summary>Drives corruption out: the way to free an animal, and to heal friends.</summary>
public sealed class PurifyAction : BattleAction;
