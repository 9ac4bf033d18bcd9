namespace Ondrel;

/// <summary>How far the player has come with one character, over all runs, and what each of its levels opens.</summary>
public sealed class CharacterProgression
{
    public const int MaxLevel = 6;

    /// <summary>Of a ladder that is not open yet.</summary>
    public const int NoLevel = -1;

    /// <summary>Reaching a level opens the entry before it: the first belongs to level 1.</summary>
    public IReadOnlyList<CharacterLevelUnlockables> CharacterLevelUnlockables { get; init; } = [];

    public CharacterLevelTable CharacterLevelTable { get; init; } = new();

    /// <summary>The first offers of dice at level 0, one entry an offer.</summary>
    public IReadOnlyList<FirstChestPicksString> FirstChestPicksStrings { get; init; } = [];

    public LadderProgress Anomaly { get; } = new();

    public LadderProgress Ondrel { get; } = new();

    public bool EnableFirstChestPicksStrings => FirstChestPicksStrings.Count > 0;

    [Saved("UnlockedCharacterSave")]
    public bool CharacterUnlocked { get; set; }

    [Saved("XPSave"), Range(0, SaveSystem.MostCounted)]
    public int CharacterXP { get; set; }

    [Saved("OndrelHeartReachedSave")]
    public bool OndrelHeartReached { get; set; }

    [Saved("MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime")]
    public bool MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime { get; set; }

    /// <summary>The next entry of <see cref="FirstChestPicksStrings"/>; from 4 on no offer is forced.</summary>
    [Saved("firstChestPicksCounterSave"), Range(0, SaveSystem.MostCounted)]
    public int FirstChestPicksCounter { get; set; }

    /// <summary>How much of all that the character offers is done. It is worked out anew, never saved.</summary>
    public float CharacterProgressionPercentage { get; set; }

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

    public LadderProgress On(DifficultyLevel ladder) => ladder.AnomalyLevel ? Anomaly : Ondrel;

    /// <summary>The lowest level is the same run on both ladders, so beating it on the anomaly's beats it on the other.</summary>
    public void ShareLowestLevel()
    {
        if (Anomaly.DefeatedLevels.Contains(0))
            Ondrel.AddDefeated(0);
    }
}

/// <summary>The dice that are forced into one offer, place by place.</summary>
public sealed class FirstChestPicksString
{
    public IReadOnlyList<string> FirstChestPickStrings { get; init; } = [];
}
