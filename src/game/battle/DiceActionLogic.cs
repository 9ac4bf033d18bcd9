namespace Ondrel;

/// <summary>Where a grabbed die may go.</summary>
public abstract class DiceActionLogic : DataAsset;
