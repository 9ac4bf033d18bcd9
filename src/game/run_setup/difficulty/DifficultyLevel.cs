namespace Ondrel;

/// <summary>One ladder of difficulty. It answers as if the player stood on its lowest rung.</summary>
public sealed class DifficultyLevel
{
    public bool IsBrokenShrinesDifficultyLevelActive() => false;

    public bool IsDontRecoverHeartsDifficultyLevelActive() => false;

    public bool IsDoubleBossDifficultyLevelActive() => false;

    public void InitializeOndrelsHeartLevelAreaOrder(AreaEnum[] areaOrder) { }

    /// <summary>What is cast as a battle begins.</summary>
    public List<OmenLogicActionFace> GetDifficultyLevelPlayerStartingAction() => [];

    public List<StartingEffect> GetDifficultyLevelPlayerStartingEffects() => [];

    public void InitializeDifficultyLevelEveryXTurnsEffect() { }

    public void UnsubscribeDifficultyLevelEveryXTurnsEffect() { }
}
