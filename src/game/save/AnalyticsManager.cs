namespace Ondrel;

/// <summary>
/// Keeps the player's answer on collecting data. No scene of the desktop game asks for one, and the moments that a service
/// could be told of lead nowhere.
/// </summary>
public sealed class AnalyticsManager : ReferenceSingleton<AnalyticsManager>
{
    private bool agreementSave;

    public static void BattleEndedAnalytics(bool victory) { }

    public static void StarShardsPerAreaAnalytics(bool endOfBattleStateCalling) { }

    public static void PlayerLostHeartOnBattleAnalytics() { }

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
