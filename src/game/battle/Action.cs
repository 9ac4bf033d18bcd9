namespace Ondrel.GameStates;

/// <summary>What the player can do in a state of the battle, looked at once a step.</summary>
public abstract class Action : DataAsset;
