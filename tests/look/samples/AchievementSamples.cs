/*
 * Stores a chosen set of achievements as unlocked, reloads the list from the save, and opens the
 * achievements tab on the result.
 */
namespace Ondrel.Look;

internal static class AchievementSamples
{
    /// <summary>
    /// Leaves a mix of earned and unearned: of indices 0 to 7, only 2, 3, 5 and 6 pass.
    /// </summary>
    [Sample(In = "MainMenu")]
    public static void Achievements() => Open(AchievementsList.Instance.All.Where(static (_, index) => index % 3 != 1 && index % 7 != 0));

    [Sample(In = "MainMenu")]
    public static void AllAchievements()
    {
        PlayerProgressionData.Instance.UnlockAllProgression();
        Open(AchievementsList.Instance.All);
    }

    public static void Earn(IEnumerable<AchievementData> earned)
    {
        foreach (var achievement in earned)
            SaveSystem.Instance.SaveAchievementUnlocked(achievement.GetSaveKey(), saveAndStoreCache: false);
        // Has to follow the saves, since the list takes up what they stored.
        AchievementsList.Instance.LoadAllAchievements(gameInitializer: null);
    }

    private static void Open(IEnumerable<AchievementData> earned)
    {
        Earn(earned);
        RecordSamples.Open("AchievementsTab");
    }
}
