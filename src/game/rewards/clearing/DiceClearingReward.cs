namespace Ondrel;

/// <summary>A chest of dice.</summary>
public sealed class DiceClearingReward : ClearingReward
{
    /// <summary>The chest is golden.</summary>
    public bool EpicDie { get; init; }
}
