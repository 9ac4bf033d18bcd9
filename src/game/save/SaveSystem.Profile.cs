namespace Ondrel;

/// <summary>What the player has achieved over all runs and characters.</summary>
public sealed partial class SaveSystem
{
    private const string AchievementsKey = "UnlockedAchievementsSave",
        RunStatsKey = "RunStatsSave";

    /// <summary>At least once, by anyone.</summary>
    public SavedValue<bool> IsOndrelDefeated => InGame("DefeatedOndrelAtLeastOnceSave", missing: false);

    private static AchievementsList Achievements => AchievementsList.Instance;

    public void SaveAchievementUnlocked(string id, bool saveAndStoreCache) => WithSign(saveAndStoreCache, () =>
        {
            if (!Achievements.UnlockedAchievements.Contains(id))
                Achievements.UnlockedAchievements.Add(id);
            SaveUnlockedAchievements(saveAndStoreCache);
        });

    public void SaveUnlockedAchievements(bool saveAndStoreCache) =>
        SaveKey(AchievementsKey, Achievements.UnlockedAchievements, saveAndStoreCache);

    public void LoadUnlockedAchievements() => Achievements.UnlockedAchievements = LoadKey<List<string>>(AchievementsKey, []);

    public void DeleteAchievementUnlocked(string key)
    {
        LoadUnlockedAchievements();
        Achievements.UnlockedAchievements.Remove(key);
        SaveUnlockedAchievements(saveAndStoreCache: true);
    }

    /// <param name="debug">For a tool: the saved game is read anew first, and written at once.</param>
    public void SaveStatistics(string key, string json, bool debug)
    {
        if (debug)
            CreateCache();
        SaveKey(key, json, saveAndStoreCache: debug);
    }

    /// <param name="debug">For a tool: the saved game is read anew first.</param>
    public string LoadStatistics(string key, bool debug)
    {
        if (debug)
            CreateCache();
        return LoadKey(key, "");
    }

    public bool HasStatistics(string key) => HasKey<string>(key);

    public void DeleteStatistics(string key) => DeleteKey(key);

    public void SaveRunStats() => SaveKey(RunStatsKey, RunStatsData.Instance);

    public void LoadRunStats() => RunStatsData.Instance.Datas = LoadKey(RunStatsKey, new RunStatsData()).Datas;

    public bool HasRunStats() => HasKey<RunStatsData>(RunStatsKey);
}
