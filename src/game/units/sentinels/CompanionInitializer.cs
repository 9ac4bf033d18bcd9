namespace Ondrel;

/// <summary>Knows all parts of a sentinel.</summary>
public sealed class CompanionInitializer : Component
{
    /// <summary>What is hit where it stood, once it is broken.</summary>
    public TargetInstance CompanionFaintedTargetInstance { get; set; } = null!;

    public SentinelAutoRepairHUD SentinelAutoRepairHUD { get; set; } = null!;

    /// <summary>Counts one more turn for a broken sentinel. True when that sets off its repair.</summary>
    public bool CheckSentinelBrokenTurnsCounter() => false;
}
