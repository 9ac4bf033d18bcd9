/*
 * Words the name and text of a newly opened level, both from the same LevelAfterRun, read anew at
 * each call. The text covers that rung alone, unlike a list of the whole climb, then adds the
 * ladder's info and unlocked amount.
 */
namespace Ondrel;

/// <summary>Explains the level of a ladder that the run has just opened.</summary>
public sealed class DifficultyLevelUnlockedDescriptionData : ButtonDescriptionData
{
    public DifficultyLevel DifficultyLevel { get; init; } = null!;

    public int GetLevelUnlocked() => DifficultyLevel.LevelAfterRun;

    public override string GetLocalizedName()
    {
        // Two flags make four cases, so no default arm is needed; an anomaly ladder at its
        // HiddenLevel gives HiddenAnomalyLevelUnlocked.
        var key = (DifficultyLevel.AnomalyLevel, IsHidden: GetLevelUnlocked() == DifficultyLevel.HiddenLevel) switch
        {
            (AnomalyLevel: true, IsHidden: true) => "HiddenAnomalyLevelUnlocked",
            (AnomalyLevel: true, IsHidden: false) => "AnomalyLevelUnlockedWithNumber",
            (AnomalyLevel: false, IsHidden: true) => "HiddenOndrelLevelUnlocked",
            (AnomalyLevel: false, IsHidden: false) => "OndrelLevelUnlockedWithNumber",
        };
        return Texts.Format(key, GetLevelUnlocked());
    }

    public override string GetLocalizedDescription() =>
        $"{DifficultyLevel.GetLocalizedDifficultyLevelDescription(GetLevelUnlocked())}\n\n"
        + $"{DifficultyLevel.GetDifficultyLevelInfoDescription()}\n{DifficultyLevel.GetUnlockedAmountLocalized()}";
}
