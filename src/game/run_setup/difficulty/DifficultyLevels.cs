namespace Ondrel;

/// <summary>What the chosen difficulty adds to a run.</summary>
public sealed class DifficultyLevels
{
    public static DifficultyLevels Instance => World.Current.Get<DifficultyLevels>();

    public DifficultyLevel AnomalyLevel { get; } = new();

    public DifficultyLevel OndrelLevel { get; } = new();

    /// <summary>Which entry of their lists enemies use.</summary>
    public int GetCurrentDifficultyLevelModifyEnemiesHighestIndex() => 0;

    /// <summary>A share of what they start with.</summary>
    public float GetCurrentDifficultyLevelIncreaseMaxCorruptionPercentage() => 0;

    /// <summary>What is cast each time the discard pile is shuffled back into the bag.</summary>
    public IReadOnlyList<OmenLogicActionFace> GetCurrentDifficultyLevelOnShuffleDicePoolAction() => [];

    public IReadOnlyList<StartingEffect> GetCurrentDifficultyLevelStartingEffects(
        CorruptedAnimalData corruptedAnimalData,
        bool startBattleInitialize
    ) => [];

    /// <summary>The anomaly corrupts units at the end of this turn.</summary>
    public bool IsTargetsReceivesCorruptionDifficultyLevelActive() => false;

    public void ActivateTargetsReceivesCorruptionDifficultyLevel() { }
}
