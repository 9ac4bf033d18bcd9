namespace Ondrel;

/// <summary>What the run will be worth at its end. No battle is worth anything yet.</summary>
public sealed class PlayerScoreXPData
{
    public static PlayerScoreXPData Instance => World.Current.Get<PlayerScoreXPData>();

    /// <summary>In the order in which they were first counted.</summary>
    public List<ScoreXPItemDataRuntime> ScoreXPItemDatasRuntime { get; } = [];

    public int HeartsSacrificedCounter { get; set; }

    public int HeartsLostOnBattleCounter { get; set; }

    public void OnResetToStartRunState()
    {
        ScoreXPItemDatasRuntime.Clear();
        HeartsSacrificedCounter = 0;
        HeartsLostOnBattleCounter = 0;
    }

    public void NonOndrelBattleWonAddScoreXPItemData() { }

    public void OndrelFirstPhaseBattleWon() { }
}

/// <summary>Something that counts for the score.</summary>
public class ScoreXPItemData : DataAsset;

/// <summary>How often something has been counted in this run.</summary>
public sealed class ScoreXPItemDataRuntime(ScoreXPItemData scoreXPItemData, int scoreXPItemAmount)
{
    public ScoreXPItemData ScoreXPItemData => scoreXPItemData;

    public int ScoreXPItemAmount { get; set; } = scoreXPItemAmount;
}
