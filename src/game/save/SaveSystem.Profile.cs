/*
 * Keeps achievements and run statistics under keys that don't depend on a run. Both live in shared
 * instances, which the load methods fill and the save methods copy into the cached game. Only a
 * call with the saving flag makes that cache due for the disk.
 */
namespace Ondrel;

/// <summary>What the player has achieved over all runs and characters.</summary>
public sealed partial class SaveSystem
{
    private const string AchievementsKey = "UnlockedAchievementsSave",
        RunStatsKey = "RunStatsSave";

    /// <summary>At least once, by anyone.</summary>
    public SavedValue<bool> IsOndrelDefeated => InGame("DefeatedOndrelAtLeastOnceSave", missing: false);

    private static AchievementsList Achievements => AchievementsList.Instance;

    /// <summary>
    /// The flag decides both whether the sign is shown and whether a write is due. An id already in
    /// the list is not added twice.
    /// </summary>
    public void SaveAchievementUnlocked(string id, bool saveAndStoreCache) => WithSign(saveAndStoreCache, () =>
        {
            if (!Achievements.UnlockedAchievements.Contains(id))
                Achievements.UnlockedAchievements.Add(id);
            SaveUnlockedAchievements(saveAndStoreCache);
        });

    public void SaveUnlockedAchievements(bool saveAndStoreCache) =>
        SaveKey(AchievementsKey, Achievements.UnlockedAchievements, saveAndStoreCache);

    public void LoadUnlockedAchievements() => Achievements.UnlockedAchievements = LoadKey<List<string>>(AchievementsKey, []);

    /// <summary>
    /// Starts from the saved list, so an unlock that was never passed to a save is dropped from
    /// memory here.
    /// </summary>
    public void DeleteAchievementUnlocked(string key)
    {
        LoadUnlockedAchievements();
        Achievements.UnlockedAchievements.Remove(key);
        SaveUnlockedAchievements(saveAndStoreCache: true);
    }

    public void SaveRunStats() => SaveKey(RunStatsKey, RunStatsData.Instance);

    /// <summary>
    /// Only the data is taken over; the shared instance stays the same object.
    /// </summary>
    public void LoadRunStats() => RunStatsData.Instance.Datas = LoadKey(RunStatsKey, new RunStatsData()).Datas;

    public bool HasRunStats() => HasKey<RunStatsData>(RunStatsKey);
}
