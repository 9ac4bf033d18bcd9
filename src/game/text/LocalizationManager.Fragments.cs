namespace Ondrel;

/// <summary>Words and sentence frames that many descriptions share, so that the same thing is always said in the same way.</summary>
public sealed partial class LocalizationManager
{
    private const int HiddenNameLength = 6;

    /// <summary>Such as "01h 03m 00s".</summary>
    public string GetLocalizedDuration(TimeSpan time)
    {
        return $"{Count((int)time.TotalHours, "HoursAbbreviation")} {Count(time.Minutes, "MinutesAbbreviation")} {Count(time.Seconds, "SecondsAbbreviation")}";

        string Count(int amount, string unit) => $"{amount:00}{GetLocalizedString(unit)}";
    }

    /// <summary>Such as "30h 5m 0s", whole days included.</summary>
    public string GetLocalizedTotalTime(long seconds) =>
        $"{seconds / 3600}{GetLocalizedString("HoursAbbreviation")} {seconds / 60 % 60}{GetLocalizedString("MinutesAbbreviation")} {seconds % 60}{GetLocalizedString("SecondsAbbreviation")}";

    /// <summary>For a place within a sentence.</summary>
    public string GetLocalizedPurifyOrCorruptionWord(bool purify) =>
        LanguagesIndexes.WithinSentence(GetLocalizedString(purify ? "Purification" : "Corruption"));

    /// <summary>The name of what the player has not discovered yet.</summary>
    public string GetLocalizedQuestionMarkSixTimes() =>
        string.Concat(Enumerable.Repeat(GetLocalizedString("QuestionMark"), HiddenNameLength));

    /// <summary>
    /// A phrase that opens a sentence, such as "At the end of your turn,", with the space before the rest. It ends in one
    /// punctuation mark, which callers cut off who use it within a sentence.
    /// </summary>
    public string GetLocalizedOpening(string id) => GetLocalizedString(id) + GetLocalizedString("Space");

    public string List(IEnumerable<string> names) => string.Join(GetLocalizedString("ListComma"), names);

    /// <summary>A word that stands alone, with the stop that the language has.</summary>
    public string AsSentence(string text) => Format("DotAtTheEndFormat", text);

    /// <summary>The text of a key, with these values in its places.</summary>
    public string Format(string id, params object?[] args) => SmartText.Format(GetLocalizedString(id), args);
}
