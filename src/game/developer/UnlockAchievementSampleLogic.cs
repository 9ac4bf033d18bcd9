namespace Ondrel;

/// <summary>For a button that tries the achievements out.</summary>
public sealed class UnlockAchievementSampleLogic : Component
{
    public Label Output { get; set; } = null!;

    public void UnlockAchievement() => Output.Text = "Unlocking achievement...";
}
