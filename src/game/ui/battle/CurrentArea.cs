/*
 * Writes the area's name as it is handed in, and builds the chapter line from the map's state
 * whenever ShowChapter is called.
 */
namespace Ondrel;

/// <summary>Where the player is: the area, and how far he has come in it.</summary>
public sealed class CurrentArea : Component
{
    public Label AreaText { get; set; } = null!;

    public Label CurrentChapterText { get; set; } = null!;

    private static MapHandler Map => MapHandler.Instance;

    public void OnAreaTextChange(string areaName) => AreaText.Text = areaName;

    public void ShowChapter()
    {
        var texts = LocalizationManager.Instance;
        // The index counts from zero, so area 0 reads as chapter 1; the heart has a text of its
        // own without a number.
        var chapter = Map.IsOnOndrelsHeart
            ? texts.GetLocalizedString("FinalChapter")
            : SmartText.Format(texts.GetLocalizedString("Chapter"), Map.CurrentAreaIndex + 1);
        // Battles up to and including the current level count: with indexes 1, 4 and 6 at level 4,
        // the numbers are 2 and 3.
        var battle = SmartText.Format(
            texts.GetLocalizedString("BattleCounter"),
            Map.BattleIndexes.Count(static index => index <= Map.CurrentAreaLevelIndex),
            Map.BattleIndexes.Count
        );
        CurrentChapterText.Text = $"{chapter} · {battle}";
    }
}
