namespace Ondrel;

/// <summary>Which goals the player has met, over all runs.</summary>
public sealed class AchievementsList
{
    public static AchievementsList Instance => World.Current.Get<AchievementsList>();

    /// <summary>By their ids.</summary>
    public List<string> UnlockedAchievements { get; set; } = [];

    public void LoadAllAchievements(GameInitializer gameInitializer)
    {
        Debug.Log("LoadAllAchievements");
        SaveSystem.Instance.LoadUnlockedAchievements();
    }
}
