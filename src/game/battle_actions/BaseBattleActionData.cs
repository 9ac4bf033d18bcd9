namespace Ondrel;

/// <summary>How an action is named, looks and sounds.</summary>
public sealed class BaseBattleActionData : DataAsset;
