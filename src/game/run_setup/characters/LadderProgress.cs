namespace Ondrel;

/// <summary>How far the player has come with one character on one ladder. In the keys, {ladder} stands for its name.</summary>
public sealed class LadderProgress
{
    /// <summary>The level that is chosen for the next run.</summary>
    [Saved("Current{ladder}LevelSave"), Range(CharacterProgression.NoLevel)]
    public int CurrentLevel { get; set; } = CharacterProgression.NoLevel;

    [Saved("Unlocked{ladder}LevelSave"), Range(CharacterProgression.NoLevel)]
    public int UnlockedLevel { get; set; } = CharacterProgression.NoLevel;

    [Saved("MaxNonHidden{ladder}LevelDefeated")]
    public bool IsTopDefeated { get; set; }

    [Saved("{ladder}LevelHiddenDefeated")]
    public bool IsHiddenLevelDefeated { get; set; }

    [Saved("{ladder}LevelsDefeated")]
    public List<int> DefeatedLevels { get; set; } = [];

    public bool IsOpen => UnlockedLevel != CharacterProgression.NoLevel;

    public void AddDefeated(int level)
    {
        if (level != CharacterProgression.NoLevel && !DefeatedLevels.Contains(level))
            DefeatedLevels.Add(level);
    }

    /// <summary>Leaves out what the ladder doesn't have.</summary>
    public void FitTo(DifficultyLevel ladder)
    {
        CurrentLevel = Math.Min(CurrentLevel, ladder.HiddenLevel);
        UnlockedLevel = Math.Min(UnlockedLevel, ladder.HiddenLevel);
        DefeatedLevels = [.. DefeatedLevels.Where(level => level >= 0 && level <= ladder.HiddenLevel).Distinct()];
    }
}
