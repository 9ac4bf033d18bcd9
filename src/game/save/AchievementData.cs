namespace Ondrel;

/// <summary>A goal that stays met once somebody has met it.</summary>
public sealed class AchievementData : DataAsset
{
    private bool isUnlocked;

    /// <summary>How much of something it takes.</summary>
    public int AchievementVariableAmount { get; init; } = 3;

    /// <summary>The goal can be met only with this character.</summary>
    public Character? Character { get; init; }

    public bool CheckCharacter() => Character is null || Character == PlayerData.Instance.CurrentCharacter;

    public bool IsUnlocked() => isUnlocked;

    public void Unlock() => isUnlocked = true;
}
