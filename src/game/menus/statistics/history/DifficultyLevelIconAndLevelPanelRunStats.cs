namespace Ondrel;

/// <summary>The level at which a past run was played. An ordinary run has no badge.</summary>
public sealed class DifficultyLevelIconAndLevelPanelRunStats : Component
{
    public DifficultyLevel DifficultyLevel { get; set; } = null!;

    public Image DifficultyLevelImage { get; set; } = null!;

    public Label DifficultyLevelText { get; set; } = null!;

    public void Populate(int level)
    {
        DifficultyLevelText.Text = DifficultyLevel.GetLevelSign(level);
        DifficultyLevelImage.Sprite = DifficultyLevel.GetLevelSprite(isHidden: level == DifficultyLevel.HiddenLevel);
        Object.SetActive(level > 0);
    }
}
