namespace Ondrel;

/// <summary>Counts the turns until a broken sentinel is repaired.</summary>
public sealed class SentinelAutoRepairHUD : Component
{
    /// <summary>Seconds for which the start of a turn waits for the repair.</summary>
    public float CompanionRepairedAutomaticallyDelayForStartPlayerTurnState { get; set; } = .7f;
}
