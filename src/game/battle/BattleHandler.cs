namespace Ondrel;

/// <summary>Starts a battle and does what every cast needs before and after it.</summary>
public sealed class BattleHandler : ReferenceSingleton<BattleHandler>;
