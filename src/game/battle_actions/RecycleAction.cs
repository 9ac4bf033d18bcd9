namespace Ondrel.BattleActions;

/// <summary>A face that becomes that of a discarded die.</summary>
public sealed class RecycleAction : BattleAction;
