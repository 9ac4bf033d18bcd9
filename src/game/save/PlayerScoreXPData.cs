namespace Ondrel;

/// <summary>What the run will be worth at its end.</summary>
public sealed class PlayerScoreXPData
{
    public static PlayerScoreXPData Instance => World.Current.Get<PlayerScoreXPData>();

    public int HeartsSacrificedCounter { get; set; }

    public int HeartsLostOnBattleCounter { get; set; }
}
