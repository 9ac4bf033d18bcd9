namespace Ondrel;

/// <summary>A die on the table.</summary>
public sealed class DiceInstance : ActionInstance;
