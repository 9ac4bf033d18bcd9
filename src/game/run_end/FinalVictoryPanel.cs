/*
 * Chooses the victory text by whether the run ended in the Heart, reports and scores a victory
 * there, and then has the achievements judged.
 */
namespace Ondrel;

/// <summary>Says which victory the run has ended in, and gives what is due for it.</summary>
public sealed class FinalVictoryPanel : Component
{
    private const string OndrelsHeartReachedID = "OndrelsHeartReached",
        OndrelPurifiedID = "OndrelPurified";

    public Label FinalVictoryText { get; set; } = null!;

    public void Initialize()
    {
        var isInHeart = MapHandler.Instance.IsOnOndrelsHeart;
        FinalVictoryText.Text = LocalizationManager.Instance.GetLocalizedString(isInHeart ? OndrelPurifiedID : OndrelsHeartReachedID);
        if (isInHeart)
        {
            Debug.Log("[ZR Activity] Found Ondrel Heart");
            ConsoleActivities.ReportOndrelPurified();
            PlayerScoreXPData.Instance.OndrelSecondPhaseBattleWon();
        }
        // Runs for both victories, since Check itself asks where the run ended.
        FinalVictoryAchievements.Check();
    }
}
