namespace Ondrel;

/// <summary>Which goals the player has met, over all runs.</summary>
public sealed class AchievementsList
{
    public static AchievementsList Instance => World.Current.Get<AchievementsList>();

    /// <summary>By their ids.</summary>
    public List<string> UnlockedAchievements { get; set; } = [];

    /// <summary>From 0 to 1. The game lists no achievements, so none counts.</summary>
    public float GetUnlockedAchievementsPercentage() => 0;

    /// <inheritdoc cref="GetUnlockedAchievementsPercentage"/>
    public float GetCharacterUnlockedAchievementsPercentage(Character character) => 0;

    public void LoadAllAchievements(GameInitializer gameInitializer)
    {
        Debug.Log("LoadAllAchievements");
        SaveSystem.Instance.LoadUnlockedAchievements();
    }
}
