/*
 * Builds one section of the achievements panel and keeps its heading and rows up to date. The
 * constructor creates the portrait, the title and one row for each achievement, and Refresh later
 * updates these without adding or removing rows. The heading depends on whether the section has a
 * character and whether that character may be named yet.
 */
namespace Ondrel;

/// <summary>The achievements of one character, or the general ones: a portrait and a name, and the rows in three columns below.</summary>
public sealed class AchievementsPanelInfo
{
    private const int Columns = 3;

    /// <summary>
    /// The one character whose name and portrait stay secret while locked. Other locked characters
    /// are shown openly, and with null nobody is kept secret.
    /// </summary>
    private readonly Character? hiddenCharacter;
    private readonly Image portrait;

    public AchievementsPanelInfo(Box parent, Character? character, IReadOnlyList<AchievementData> achievements, Character? hiddenCharacter)
    {
        this.hiddenCharacter = hiddenCharacter;
        Character = character;
        (portrait, TitleTMP) = parent.PortraitSection();
        var rows = parent.Grid(Columns, AchievementInstance.Size);
        AchievementInstanceArray = [.. achievements.Select(achievement => AchievementInstance.Add(rows, achievement))];
        UnlockedCount = achievements.Count(static achievement => achievement.IsUnlocked());
        SetTitle();
    }

    public Character? Character { get; }

    public bool IsCharacter => Character is not null;

    public Label TitleTMP { get; }

    public IReadOnlyList<AchievementInstance> AchievementInstanceArray { get; }

    /// <summary>
    /// Counted once in the constructor; Refresh leaves it as it is.
    /// </summary>
    public int UnlockedCount { get; }

    public int TotalAchievements => AchievementInstanceArray.Count;

    public void Refresh()
    {
        // Repeated because the character may have been unlocked since, which turns the question
        // marks into a name.
        SetTitle();
        foreach (var row in AchievementInstanceArray)
            row.Refresh();
    }

    private void SetTitle()
    {
        var texts = LocalizationManager.Instance;
        (TitleTMP.Text, portrait.Sprite) = Character switch
        {
            null => (texts.GetLocalizedNeutral(), Gallery.Shared.Find("records/everyone")),
            { CharacterProgression.CharacterUnlocked: false } when Character == hiddenCharacter => (
                texts.GetLocalizedQuestionMarkSixTimes(),
                Gallery.Shared.Find("records/unknown")
            ),
            _ => (Character.LocalizedCharacterName, Character.AvatarSprite),
        };
    }
}
