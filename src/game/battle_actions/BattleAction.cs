namespace Ondrel.BattleActions;

/// <summary>Something that a face can do. There is one for all faces that do it.</summary>
public abstract class BattleAction : DataAsset;
