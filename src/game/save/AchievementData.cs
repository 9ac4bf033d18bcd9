namespace Ondrel;

/// <summary>A goal that stays met once somebody has met it.</summary>
public class AchievementData : DataAsset
{
    private bool isUnlocked;

    /// <summary>What saves and texts know the achievement by. A blank that stands in for a missing one has none, and is never met.</summary>
    public string Id { get; init; } = "";

    /// <summary>How much of something it takes; of a blank, more than anybody gets.</summary>
    public int AchievementVariableAmount { get; init; } = int.MaxValue;

    /// <summary>The goal can be met only with this character.</summary>
    public Character? Character { get; init; }

    public bool CheckCharacter() => Character is null || Character == PlayerData.Instance.CurrentCharacter;

    public bool IsUnlocked() => isUnlocked;

    public void Unlock()
    {
        if (Id.Length > 0 && UnlockCustomRequirementCheck())
            isUnlocked = true;
    }

    /// <summary>What must hold besides the occasion on which the game asks to unlock it.</summary>
    protected virtual bool UnlockCustomRequirementCheck() => true;
}
