namespace Ondrel;

/// <summary>How far the player has come with one character, over all runs, and what each of its levels opens.</summary>
public sealed class CharacterProgression
{
    public const int MaxLevel = 6;

    /// <summary>Reaching a level opens the entry before it: the first belongs to level 1.</summary>
    public IReadOnlyList<CharacterLevelUnlockables> CharacterLevelUnlockables { get; init; } = [];

    public CharacterLevelTable CharacterLevelTable { get; init; } = new();

    /// <summary>The first offers of dice at level 0, one entry an offer.</summary>
    public IReadOnlyList<FirstChestPicksString> FirstChestPicksStrings { get; init; } = [];

    public bool EnableFirstChestPicksStrings => FirstChestPicksStrings.Count > 0;

    public bool CharacterUnlocked { get; set; }

    public int CharacterXP { get; set; }

    public bool OndrelHeartReached { get; set; }

    /// <summary>The chosen level of the ladder; -1 while there is none.</summary>
    public int CurrentAnomalyLevel { get; set; } = -1;

    public int UnlockedAnomalyLevel { get; set; } = -1;

    /// <inheritdoc cref="CurrentAnomalyLevel"/>
    public int CurrentOndrelLevel { get; set; } = -1;

    public int UnlockedOndrelLevel { get; set; } = -1;

    public bool MaxNonHiddenAnomalyLevelDefeated { get; set; }

    public bool MaxNonHiddenOndrelLevelDefeated { get; set; }

    public bool MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime { get; set; }

    public bool AnomalyLevelHiddenDefeated { get; set; }

    public bool OndrelLevelHiddenDefeated { get; set; }

    /// <summary>The next entry of <see cref="FirstChestPicksStrings"/>; from 4 on no offer is forced.</summary>
    public int FirstChestPicksCounter { get; set; }

    public List<int> AnomalyLevelsDefeated { get; set; } = [];

    public List<int> OndrelLevelsDefeated { get; set; } = [];

    private IReadOnlyList<int> Steps => CharacterLevelTable.LevelXP;

    private IEnumerable<CharacterLevelUnlockables> Locked => CharacterLevelUnlockables.Skip(GetCharacterLevel());

    public int GetCharacterLevel()
    {
        var remaining = CharacterXP;
        for (var level = 0; level < Steps.Count; level++)
        {
            if (remaining < Steps[level])
                return level;
            remaining -= Steps[level];
        }
        return MaxLevel;
    }

    /// <summary>The experience earned inside a level; -1 past the last step.</summary>
    public int GetCharacterCurrentLevelXP(int level) => level < Steps.Count ? CharacterXP - Steps.Take(level).Sum() : -1;

    /// <summary>The experience that a level takes; -1 past the last step.</summary>
    public int GetCharacterNextLevelXP(int level) => level < Steps.Count ? Steps[level] : -1;

    /// <summary>More experience than this is not kept.</summary>
    public int GetXPSumAmount() => Steps.Sum();

    public List<DiceFace> GetLockedDiceFaces() =>
        [.. Locked.SelectMany(static entry => entry.DiceFaces.Where((_, index) => !entry.DiceFacesToIgnoreLock.Contains(index)))];

    public List<string> GetLockedDiceNames() => [.. Locked.SelectMany(static entry => entry.DiceNames)];

    public List<OmenData> GetLockedOmenDatas() => [.. Locked.SelectMany(static entry => entry.OmenDatas)];

    public CharacterLevelUnlockables? GetCharacterLevelUnlockablesUnlockCharacterOnCurrentOrLowerLevels(int level) =>
        CharacterLevelUnlockables.Take(level).FirstOrDefault(static entry => entry.UnlockCharacter);
}

/// <summary>The dice that are forced into one offer, place by place.</summary>
public sealed class FirstChestPicksString
{
    public IReadOnlyList<string> FirstChestPickStrings { get; init; } = [];
}
