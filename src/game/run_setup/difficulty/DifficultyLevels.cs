namespace Ondrel;

/// <summary>Both ladders. Enemies go by the goddess's in her Heart, and by the anomaly's everywhere else.</summary>
public sealed class DifficultyLevels
{
    public static DifficultyLevels Instance => World.Current.Get<DifficultyLevels>();

    public DifficultyLevel AnomalyLevel => field ??= AssetsReference.Asset<DifficultyLevel>();

    public DifficultyLevel OndrelLevel => field ??= AssetsReference.Asset<DifficultyLevel>();

    public IReadOnlyList<DifficultyLevel> Both => [AnomalyLevel, OndrelLevel];

    public DifficultyLevel GetCurrentAreaDifficultyLevel() => MapHandler.Instance.IsOnOndrelsHeart ? OndrelLevel : AnomalyLevel;

    /// <summary>Which entry of their lists enemies use.</summary>
    public int GetCurrentDifficultyLevelModifyEnemiesHighestIndex() =>
        GetCurrentAreaDifficultyLevel().GetDifficultyLevelModifyEnemiesHighestIndex();

    /// <summary>A share of what enemies start with.</summary>
    public float GetCurrentDifficultyLevelIncreaseMaxCorruptionPercentage() =>
        GetCurrentAreaDifficultyLevel().GetDifficultyLevelIncreaseMaxCorruptionPercentage();

    /// <summary>What is cast each time the discard pile is shuffled back into the bag.</summary>
    public List<OmenLogicActionFace> GetCurrentDifficultyLevelOnShuffleDicePoolAction() =>
        GetCurrentAreaDifficultyLevel().GetDifficultyLevelOnShuffleDicePoolAction();

    public List<StartingEffect> GetCurrentDifficultyLevelStartingEffects(CorruptedAnimalData corruptedAnimalData, bool startOfBattle) =>
        GetCurrentAreaDifficultyLevel().GetDifficultyLevelStartingEffects(corruptedAnimalData, startOfBattle);
}
