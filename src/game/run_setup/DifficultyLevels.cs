namespace Ondrel;

/// <summary>What the chosen difficulty adds to a run.</summary>
public sealed class DifficultyLevels
{
    public static DifficultyLevels Instance => World.Current.Get<DifficultyLevels>();

    /// <summary>Which entry of their lists enemies use.</summary>
    public int GetCurrentDifficultyLevelModifyEnemiesHighestIndex() => 0;

    /// <summary>A share of what they start with.</summary>
    public float GetCurrentDifficultyLevelIncreaseMaxCorruptionPercentage() => 0;

    public IReadOnlyList<StartingEffect> GetCurrentDifficultyLevelStartingEffects(CorruptedAnimalData corruptedAnimalData, bool startBattleInitialize) => [];
}
