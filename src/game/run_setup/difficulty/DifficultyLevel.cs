namespace Ondrel;

/// <summary>One ladder of difficulty. It answers as if the player stood on its lowest rung.</summary>
public sealed class DifficultyLevel
{
    public bool IsBrokenShrinesDifficultyLevelActive() => false;

    public bool IsDoubleBossDifficultyLevelActive() => false;

    public void InitializeOndrelsHeartLevelAreaOrder(AreaEnum[] areaOrder) { }

    public void UnsubscribeDifficultyLevelEveryXTurnsEffect() { }
}
