namespace Ondrel.BattleActions;

/// <summary>Finds battle actions by their names, old ones too.</summary>
public sealed class BattleActionsList : DataAsset;
