/*
 * Holds the achievements, the general ones apart from those of each character, and loads, locks,
 * unlocks and counts them. The saved keys in UnlockedAchievements are read first, and then each
 * achievement loads its own state. The counts and shares ask the achievements themselves and not
 * that list of keys, so they are only right after loading.
 */
namespace Ondrel;

/// <summary>All achievements in the order in which they are shown, and which of them the player has met over all runs.</summary>
[Kind("achievement_lists")]
public sealed class AchievementsList : DataAsset
{
    public static AchievementsList Instance => AssetsReference.Asset<AchievementsList>(nameof(AchievementsList));

    /// <summary>Those that belong to no character.</summary>
    public IReadOnlyList<AchievementData> AchievementDatas { get; init; } = [];

    public IReadOnlyList<CharacterAchievementDataList> CharacterAchievementDataList { get; init; } = [];

    /// <summary>For all the others.</summary>
    public AchievementData? ArchOracleAchievementData { get; init; }

    /// <summary>Those of the general list whose amount is a run's score.</summary>
    public IReadOnlyList<AchievementData> ScoreAchievementDatas { get; init; } = [];

    /// <summary>By their save keys.</summary>
    public List<string> UnlockedAchievements { get; set; } = [];

    /// <summary>
    /// General achievements come first, then those of the characters, list by list. The sequence is
    /// put together anew each time it is walked.
    /// </summary>
    public IEnumerable<AchievementData> All => GetPlatformAchievementDatas().Concat(OfCharacters);

    private IEnumerable<AchievementData> OfCharacters =>
        CharacterAchievementDataList.SelectMany(static list => list.GetPlatformAchievementDatas());

    /// <summary>Every platform shows all of them.</summary>
    public IReadOnlyList<AchievementData> GetPlatformAchievementDatas() => AchievementDatas;

    public void LoadAllAchievements(Component? gameInitializer)
    {
        Debug.Log("LoadAllAchievements");
        // Must come before the loop, so that the achievements find the saved keys when they load
        // their state.
        SaveSystem.Instance.LoadUnlockedAchievements();
        foreach (var achievement in All)
            achievement.LoadAchievementUnlocked(gameInitializer);
    }

    /// <inheritdoc cref="AchievementData.Lock"/>
    public void LockAllAchievements()
    {
        var saves = SaveSystem.Instance;
        saves.CreateCache();
        UnlockedAchievements.Clear();
        // The emptied list has to be saved before the reload below, which begins by reading the
        // saved achievements again.
        saves.SaveUnlockedAchievements(saveAndStoreCache: true);
        LoadAllAchievements(gameInitializer: null);
    }

    /// <summary>The one achievement that may still be locked is the arch oracle itself.</summary>
    public void CheckArchOracleAchievementUnlock()
    {
        // Two locked achievements are one too many, one is enough. Those left out of the
        // percentage count here too. Without an arch oracle the comparison with false fails and
        // nothing happens.
        if (ArchOracleAchievementData?.IsUnlocked() == false && All.Count(static achievement => !achievement.IsUnlocked()) < 2)
            ArchOracleAchievementData.Unlock();
    }

    public void CheckScoreAchievements(int runScoreXP)
    {
        // The loop does not stop at a match, so one high score can unlock several.
        foreach (var achievement in ScoreAchievementDatas)
            achievement.UnlockAt(runScoreXP);
    }

    public int GetAchievementsUnlockedAmount(bool forPercentage)
    {
        // Counting is more than a read: the characters' achievements load their state again first,
        // while the general ones are counted as they stand.
        foreach (var achievement in OfCharacters)
            achievement.LoadAchievementUnlocked(gameInitializer: null);
        return CountUnlocked(Counted(All, forPercentage));
    }

    public int GetTotalAchievementsAmount(bool forPercentage) => Counted(All, forPercentage).Count();

    /// <summary>From 0 to 1.</summary>
    public float GetUnlockedAchievementsPercentage() =>
        Share.Of(GetAchievementsUnlockedAmount(forPercentage: true), GetTotalAchievementsAmount(forPercentage: true));

    /// <inheritdoc cref="GetUnlockedAchievementsPercentage"/>
    public float GetCharacterUnlockedAchievementsPercentage(Character character)
    {
        // A character without a list gets an empty one, so both numbers passed on are 0.
        var own = CharacterAchievementDataList.FirstOrDefault(list => list.Character == character)?.AchievementDatas ?? [];
        var counted = Counted(own, forPercentage: true).ToList();
        return Share.Of(CountUnlocked(counted), counted.Count);
    }

    /// <summary>
    /// Both sides of a share must pass through this filter. With 10 achievements of which 2 do not
    /// count, 4 unlocked among the other 8 make 4 of 8, not 4 of 10.
    /// </summary>
    private static IEnumerable<AchievementData> Counted(IEnumerable<AchievementData> achievements, bool forPercentage) =>
        achievements.Where(achievement => !(forPercentage && achievement.DontCountTowardsPercentageProgression));

    private static int CountUnlocked(IEnumerable<AchievementData> achievements) =>
        achievements.Count(static achievement => achievement.IsUnlocked());
}

public sealed class CharacterAchievementDataList
{
    public Character Character { get; init; } = null!;

    public IReadOnlyList<AchievementData> AchievementDatas { get; init; } = [];

    /// <inheritdoc cref="AchievementsList.GetPlatformAchievementDatas"/>
    public IReadOnlyList<AchievementData> GetPlatformAchievementDatas() => AchievementDatas;
}
