/*
 * Shows a level with its XP as text and as a bar, all from the numbers passed to Initialize; the
 * highest level gets a text of its own and a full bar.
 */
namespace Ondrel;

/// <summary>A character's level, and how far it is to the next.</summary>
public sealed class CharacterXPGaugePanel : Component
{
    public Label LevelText { get; set; } = null!;

    public Label XPText { get; set; } = null!;

    public Image Gauge { get; set; } = null!;

    public void Initialize(int characterLevel, int characterCurrentLevelXP, int nextLevelXP)
    {
        var texts = LocalizationManager.Instance;
        var isLast = characterLevel == CharacterProgression.MaxLevel;
        LevelText.Text = isLast
            ? texts.GetLocalizedString("MaxGauge")
            : SmartText.Format(texts.GetLocalizedString("LevelGauge"), characterLevel);
        // The XP text is still written at the last level, but its object is inactive.
        XPText.Object.SetActive(!isLast);
        XPText.Text = $"{characterCurrentLevelXP}/{nextLevelXP} xp";
        // The cast keeps the division from being a whole-number one: 30 of 120 fills .25, not 0.
        // Below the last level, nextLevelXP must not be zero.
        Gauge.FillAmount = isLast ? 1 : (float)characterCurrentLevelXP / nextLevelXP;
    }
}
