namespace Ondrel;

/// <summary>A goal that stays met once somebody has met it.</summary>
public sealed class AchievementData : DataAsset
{
    private bool isUnlocked;

    /// <summary>How much of something it takes.</summary>
    public int AchievementVariableAmount { get; init; } = 3;

    public bool IsUnlocked() => isUnlocked;

    public void Unlock() => isUnlocked = true;
}
