namespace Ondrel;

/// <summary>How an enemy casts an action, and on whom.</summary>
public abstract class EnemyActionLogic : DataAsset;
