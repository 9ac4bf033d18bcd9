namespace Ondrel.BattleActions;

/// <summary>Brings random dice into the hand. Its own face stays what it is.</summary>
public sealed class InvokeAction : ChaoticAction;
