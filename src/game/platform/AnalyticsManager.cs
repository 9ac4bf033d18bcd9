namespace Ondrel;

/// <summary>
/// Keeps the player's answer on collecting data. No scene of the desktop game asks for one, and the moments that a service
/// could be told of lead nowhere.
/// </summary>
public sealed class AnalyticsManager : ReferenceSingleton<AnalyticsManager>
{
    public const string AreaIndexParameter = "AreaIndex",
        DifficultyLevelParameter = "DifficultyLevel",
        BattlePackageParameter = "BattlePackage",
        CharacterParameter = "Character";

    private bool agreementSave;

    public static void BattleEndedAnalytics(bool victory) { }

    public static void StarShardsPerAreaAnalytics(bool endOfBattleStateCalling) { }

    public static void PlayerLostHeartOnBattleAnalytics() { }

    /// <summary>Without a rung it is 0.</summary>
    public static int GetAnomalyLevel() => Math.Max(0, PlayerData.Instance.CurrentRunAnomalyLevel);

    /// <inheritdoc cref="GetAnomalyLevel"/>
    public static int GetOndrelLevel() => Math.Max(0, PlayerData.Instance.CurrentRunOndrelLevel);

    public static string GetDifficultyLevelString() => $"An{GetAnomalyLevel()}/As{GetOndrelLevel()}";

    public static string GetBattlePackage() => PlayerRunData.GetBattlePackage();

    public void ConsentGiven()
    {
        AnalyticsService.Instance.StartDataCollection();
        Debug.Log("===== Analytics Service Started Data Collection =====");
    }

    public void ConsentRefused()
    {
        AnalyticsService.Instance.StopDataCollection();
        Debug.Log("===== Analytics Service Stopped Data Collection =====");
    }

    /// <summary>The answer outlives an erased game.</summary>
    public void EraseSaveButtonPressed(bool beforeDeleteFile)
    {
        var saves = SaveSystem.Instance;
        if (beforeDeleteFile && saves.Agreement.Exists)
            agreementSave = saves.Agreement.Load();
        else
            saves.Agreement.Save(agreementSave);
    }
}
