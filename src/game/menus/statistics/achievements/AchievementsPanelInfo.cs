/*
 * Builds a heading and then a grid of rows into the given parent, and keeps the rows so that they
 * can be walked and refreshed. Refresh writes the texts again in the current language without
 * building anything. Which achievements are unlocked is read only during construction, so a change
 * there needs a new panel.
 */
namespace Ondrel;

/// <summary>The achievements of one character, or the general ones: a portrait and a name, and the rows in three columns below.</summary>
public sealed class AchievementsPanelInfo
{
    private const int Columns = 3;

    private readonly Character? hiddenCharacter;
    private readonly CharacterHeading heading;

    public AchievementsPanelInfo(Box parent, Character? character, IReadOnlyList<AchievementData> achievements, Character? hiddenCharacter)
    {
        this.hiddenCharacter = hiddenCharacter;
        Character = character;
        heading = new(parent);
        var rows = parent.Grid(Columns, AchievementInstance.Size);
        AchievementInstanceArray = [.. achievements.Select(achievement => AchievementInstance.Add(rows, achievement))];
        UnlockedCount = achievements.Count(static achievement => achievement.IsUnlocked());
        SetTitle();
    }

    public Character? Character { get; }

    public Label TitleTMP => heading.Title;

    public IReadOnlyList<AchievementInstance> AchievementInstanceArray { get; }

    public int UnlockedCount { get; }

    public void Refresh()
    {
        SetTitle();
        foreach (var row in AchievementInstanceArray)
            row.Refresh();
    }

    private void SetTitle()
    {
        // For the general panel both sides may be null and equal, but the pattern fails on a null
        // character, so its title is not masked.
        var isSecret = Character == hiddenCharacter && Character is { CharacterProgression.CharacterUnlocked: false };
        heading.Show(Character, isSecret, LocalizationManager.Instance.GetLocalizedString("Neutral"));
    }
}
