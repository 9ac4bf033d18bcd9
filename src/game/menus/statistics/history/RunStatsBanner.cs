/*
 * Fills the labels and pictures at the head of a run's page from its saved data. Show is the way
 * in: it sets the character, time, score and kind itself and leaves the outcome with its colours
 * to ShowOutcome and the two level badges to ShowLevels. Each choice writes a value in all its
 * branches, so nothing of a run shown before stays behind. An unknown character or an odd time
 * falls back to the text that was stored.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using static Ondrel.RunStatsData;

namespace Ondrel;

/// <summary>The head of a past run: who played, how it ended, how long it took, on which levels and for what score.</summary>
public sealed partial class RunStatsBanner
{
    private const string GOT_PURIFIED = "GotPurified",
        GOT_CORRUPTED = "GotCorrupted";

    public required Image Backdrop { get; init; }

    public required Image Avatar { get; init; }

    public required Label CharacterText { get; init; }

    public required Label OutcomeText { get; init; }

    public required Label TimeText { get; init; }

    public required Label RunKindText { get; init; }

    public required Label ScoreTitle { get; init; }

    public required Label ScoreText { get; init; }

    public required DifficultyLevelIconAndLevelPanelRunStats AnomalyLevelPanel { get; init; }

    public required DifficultyLevelIconAndLevelPanelRunStats OndrelLevelPanel { get; init; }

    private static LocalizationManager Texts => LocalizationManager.Instance;

    public void Show(RunData run)
    {
        var character = CharactersList.Instance.GetCharacter(run.Character);
        // A character that the list doesn't know gets the picture for unknown ones and, on the
        // next line, its stored name in place of a localized one.
        Avatar.Sprite = character?.AvatarSprite ?? Gallery.Shared.Find("records/unknown");
        CharacterText.Text = (character?.LocalizedCharacterName ?? run.Character) + Texts.GetLocalizedString("Colon");
        CharacterText.Object.GetAbove<HorizontalLayout>()!.Spacing = LanguagesIndexes.IsIgnoreSpacingOnSomeUI ? 0 : 12;
        TimeText.Text = LocalizeTime(run.RunTime);
        ScoreText.Text = run.RunScoreXP.ToString(CultureInfo.InvariantCulture);
        ShowOutcome(isVictory: run.WinLose == RunData.Victory);
        ShowLevels(run);
        RunKindText.Text = run.RunType switch
        {
            RunTypeEnum.DailyRun => Texts.GetLocalizedString("DailyRunTitle"),
            RunTypeEnum.ModdedRun => Texts.GetLocalizedString("ModdedRun"),
            _ => "",
        };
    }

    /// <summary>A time that can't be read is shown as it was stored.</summary>
    private static string LocalizeTime(string stored) =>
        StoredTime().Match(stored) is { Success: true } time
            ? Texts.GetLocalizedDuration(new(Part(time, 1), Part(time, 2), Part(time, 3)))
            : stored;

    /// <summary>
    /// Whole strings such as "1h 5m 30s" match and give 1, 5 and 30; "5m 30s" doesn't, and is shown
    /// unchanged. The digit limits keep each number well within an int.
    /// </summary>
    [GeneratedRegex(@"^(\d{1,4})h (\d{1,2})m (\d{1,2})s$")]
    private static partial Regex StoredTime();

    private static int Part(Match time, int number) => int.Parse(time.Groups[number].ValueSpan, CultureInfo.InvariantCulture);

    private void ShowOutcome(bool isVictory)
    {
        Backdrop.Sprite = Gallery.Shared.Find(isVictory ? "records/victory" : "records/defeat");
        OutcomeText.Text = Texts.GetLocalizedString(isVictory ? GOT_PURIFIED : GOT_CORRUPTED);
        OutcomeText.Color = isVictory ? Colors.Pure : Colors.BlightLight;
        ScoreTitle.Color = isVictory ? Colors.Ink : Colors.Ivory;
        ScoreText.Color = ScoreTitle.Color;
    }

    /// <summary>A showdown leads to the goddess on a level that the player didn't choose.</summary>
    private void ShowLevels(RunData run)
    {
        // In a showdown the second badge gets level 0, and Populate switches a badge off unless
        // its level is above 0, so that badge disappears while the anomaly's still follows the
        // saved level.
        var isShowdown = run.ModifiersList.Exists(static name =>
            RunModifiersHandler.Instance.GetRunModifier(name) is GoddessShowdownRunModifier
        );
        AnomalyLevelPanel.Populate(run.AnomalyLevel);
        OndrelLevelPanel.Populate(isShowdown ? 0 : run.OndrelLevel);
    }
}
