/*
 * Shows the icon and the sentence for a newly opened difficulty level. DifficultyLevel has to be
 * set before Initialize, which reads the sprite, the kind of level and the number from it.
 */
namespace Ondrel;

/// <summary>Announces the level that a run has opened.</summary>
public sealed class DifficultyLevelIconAndLevelPanelUnlockables : Component
{
    public DifficultyLevel DifficultyLevel { get; set; } = null!;

    public Image DifficultyLevelIcon { get; set; } = null!;

    public Label UnlockedItemText { get; set; } = null!;

    public ZoomableInstance ZoomableIcon { get; set; } = null!;

    public void Initialize(bool hiddenDifficultyLevelUnlocked)
    {
        Object.SetActive(true);
        DifficultyLevelIcon.Sprite = DifficultyLevel.GetLevelSprite(hiddenDifficultyLevelUnlocked);
        // Two questions choose among four sentences: whether it is an anomaly level or an Ondrel
        // level, and whether it is the hidden one.
        var key = (DifficultyLevel.AnomalyLevel, IsHidden: hiddenDifficultyLevelUnlocked) switch
        {
            (AnomalyLevel: true, IsHidden: true) => "HiddenAnomalyLevelUnlockedWithExclamation",
            (AnomalyLevel: true, IsHidden: false) => "AnomalyLevelUnlockedWithNumberAndExclamation",
            (AnomalyLevel: false, IsHidden: true) => "HiddenOndrelLevelUnlockedWithExclamation",
            (AnomalyLevel: false, IsHidden: false) => "OndrelLevelUnlockedWithNumberAndExclamation",
        };
        // The level is passed for hidden levels too, though their keys speak of no number.
        UnlockedItemText.Text = LocalizationManager.Instance.Format(key, DifficultyLevel.LevelAfterRun);
    }
}
