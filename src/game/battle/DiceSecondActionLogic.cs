namespace Ondrel;

/// <summary>How the second action of a face is cast.</summary>
public abstract class DiceSecondActionLogic : DataAsset;
