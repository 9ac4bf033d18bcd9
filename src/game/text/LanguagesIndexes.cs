/*
 * Keeps the player's language choice and works out from it, anew on each read, the language in
 * force. An automatic choice becomes the system's language, and a switched-off one falls back to
 * English; the flags, the culture and the sentence helpers all build on that result.
 * LeaveOutUnreadable has to run before LoadLanguage, which can only warn about languages already
 * switched off. Setting the choice here tells no listener: LocalizationSettings.Select swaps the
 * texts and raises the events.
 */
using System.Globalization;

namespace Ondrel;

/// <summary>
/// The ten languages by number, the one in force, and the small rules in which they differ when sentences are put
/// together.
/// </summary>
public static class LanguagesIndexes
{
    /// <summary>
    /// WantedLanguageIndex treats any negative number as automatic.
    /// </summary>
    public const int AUTO_INDEX = -1;
    /// <summary>
    /// These numbers are also positions in GameContent.Languages and GameContent.Texts, and what
    /// LoadLanguage accepts as a saved choice, so renumbering changes what an existing save means.
    /// English has to stay the lowest, because range checks lean on it.
    /// </summary>
    public const int ENGLISH_INDEX = 0;
    public const int PT_BR_INDEX = 1;
    public const int CHINESE_SIMPLIFIED_INDEX = 2;
    public const int CHINESE_TRADITIONAL_INDEX = 3;
    public const int FRENCH_INDEX = 4;
    public const int GERMAN_INDEX = 5;
    public const int JAPANESE_INDEX = 6;
    public const int KOREAN_INDEX = 7;
    public const int RUSSIAN_INDEX = 8;
    /// <summary>
    /// Upper bound of what LoadLanguage accepts; a language added after it needs that check
    /// widened.
    /// </summary>
    public const int SPANISH_INDEX = 9;

    /// <summary>The player's choice; automatic follows the system.</summary>
    public static int LanguageIndex
    {
        get => World.Current.Get<LanguageChoice>().Index;
        set => World.Current.Get<LanguageChoice>().Index = value;
    }

    /// <summary>Never automatic, and never a language that is switched off.</summary>
    public static int CurrentLanguageIndex => GetLanguageActive(WantedLanguageIndex) ? WantedLanguageIndex : ENGLISH_INDEX;

    public static bool IsCurrentLanguageEnglish => CurrentLanguageIndex == ENGLISH_INDEX;

    public static bool IsCurrentLanguagePortuguese => CurrentLanguageIndex == PT_BR_INDEX;

    public static bool IsCurrentLanguageSimplifiedChinese => CurrentLanguageIndex == CHINESE_SIMPLIFIED_INDEX;

    public static bool IsCurrentLanguageTraditionalChinese => CurrentLanguageIndex == CHINESE_TRADITIONAL_INDEX;

    public static bool IsCurrentLanguageChinese => IsCurrentLanguageSimplifiedChinese || IsCurrentLanguageTraditionalChinese;

    public static bool IsCurrentLanguageGerman => CurrentLanguageIndex == GERMAN_INDEX;

    public static bool IsCurrentLanguageJapanese => CurrentLanguageIndex == JAPANESE_INDEX;

    public static bool IsCurrentLanguageKorean => CurrentLanguageIndex == KOREAN_INDEX;

    public static bool IsCurrentLanguageRussian => CurrentLanguageIndex == RUSSIAN_INDEX;

    /// <summary>
    /// French is not included, only Portuguese and Spanish.
    /// </summary>
    public static bool IsCurrentLanguageLatinLanguage => CurrentLanguageIndex is PT_BR_INDEX or SPANISH_INDEX;

    public static bool IsLanguageWithoutSpacing =>
        CurrentLanguageIndex is CHINESE_SIMPLIFIED_INDEX or CHINESE_TRADITIONAL_INDEX or JAPANESE_INDEX or KOREAN_INDEX;

    public static bool IsIgnoreLineBreakOnEffectFeedback => IsLanguageWithoutSpacing;

    /// <summary>
    /// Differs from IsLanguageWithoutSpacing by leaving out Korean.
    /// </summary>
    public static bool IsIgnoreSpacingOnSomeUI =>
        CurrentLanguageIndex is CHINESE_SIMPLIFIED_INDEX or CHINESE_TRADITIONAL_INDEX or JAPANESE_INDEX;

    public static bool IsLanguageWithSpaceBeforePercentage => CurrentLanguageIndex is FRENCH_INDEX or SPANISH_INDEX;

    /// <summary>Writes numbers as the language in force does.</summary>
    public static CultureInfo Culture => CultureInfo.GetCultureInfo(GameContent.Languages[CurrentLanguageIndex]);

    /// <summary>Orders names as the language in force does.</summary>
    public static StringComparer Alphabet => StringComparer.Create(Culture, ignoreCase: true);

    /// <summary>
    /// The language asked for, before the check for switched-off ones, so it can differ from
    /// CurrentLanguageIndex.
    /// </summary>
    private static int WantedLanguageIndex => LanguageIndex >= 0 ? LanguageIndex : GetSystemLanguage();

    private static bool IsJapaneseOrKorean => CurrentLanguageIndex is JAPANESE_INDEX or KOREAN_INDEX;

    private static bool IsJapaneseOrKoreanOrTraditionalChinese => IsJapaneseOrKorean || IsCurrentLanguageTraditionalChinese;

    /// <summary>Languages that are not ready to be shown; English always is.</summary>
    public static HashSet<int> InactiveLanguages => World.Current.Get<LanguageChoice>().Inactive;

    /// <summary>
    /// English and anything below it pass without a look at the set, which guarantees that the
    /// fallback in CurrentLanguageIndex is available.
    /// </summary>
    public static bool GetLanguageActive(int languageIndex) => languageIndex <= ENGLISH_INDEX || !InactiveLanguages.Contains(languageIndex);

    /// <summary>Of the languages that have characters of their own.</summary>
    public static Writing? WritingOf(int languageIndex) =>
        languageIndex switch
        {
            CHINESE_SIMPLIFIED_INDEX => Writing.SimplifiedChinese,
            CHINESE_TRADITIONAL_INDEX => Writing.TraditionalChinese,
            JAPANESE_INDEX => Writing.Japanese,
            KOREAN_INDEX => Writing.Korean,
            _ => null,
        };

    /// <summary>Switches off the languages that no font on this computer can show.</summary>
    public static void LeaveOutUnreadable()
    {
        // A language without a Writing gives null here, and null is not equal to false, so it
        // stays on. Entries are only added, never taken out.
        for (var index = 0; index < GameContent.Languages.Count; index++)
            if (WritingOf(index)?.CanBeShown() == false)
                InactiveLanguages.Add(index);
    }

    /// <summary>What the system speaks, as far as the game does; else English.</summary>
    public static int GetSystemLanguage()
    {
        var culture = CultureInfo.CurrentUICulture;
        // The three-letter code gathers regional variants, so "fr-CA" gives French. Portuguese
        // needs the exact name: "pt-PT" fails the guard and ends as English. The guarded Chinese
        // case must come before the plain one: "zh-Hans-CN" is simplified, while "zh-TW" falls
        // through to traditional.
        return culture.ThreeLetterISOLanguageName switch
        {
            "por" when culture.Name == "pt-BR" => PT_BR_INDEX,
            "fra" => FRENCH_INDEX,
            "deu" => GERMAN_INDEX,
            "spa" => SPANISH_INDEX,
            "jpn" => JAPANESE_INDEX,
            "rus" => RUSSIAN_INDEX,
            "kor" => KOREAN_INDEX,
            "zho" when culture.Name is "zh-CHS" or "zh-CN" or "zh-SG" || culture.Name.StartsWith("zh-Hans", StringComparison.Ordinal) =>
                CHINESE_SIMPLIFIED_INDEX,
            "zho" => CHINESE_TRADITIONAL_INDEX,
            _ => ENGLISH_INDEX,
        };
    }

    /// <summary>Takes up the saved choice. One that no language has is automatic.</summary>
    public static void LoadLanguage(int saved)
    {
        // Anything outside 0 to 9 becomes automatic, so 10 is stored as -1. It is stored first
        // because WantedLanguageIndex below reads it.
        LanguageIndex = saved is >= ENGLISH_INDEX and <= SPANISH_INDEX ? saved : AUTO_INDEX;
        if (GetLanguageActive(WantedLanguageIndex))
            return;
        // The choice stays stored although English is shown in its place; the log names the wanted
        // language, not the one in force.
        var language = CultureInfo.GetCultureInfo(GameContent.Languages[WantedLanguageIndex]).EnglishName;
        World.Current.Log.WriteOnce($"No font on this computer has the characters of {language}, so the game can't be shown in it");
    }

    /// <summary>A word or phrase as it stands within a sentence. German nouns keep their capital.</summary>
    public static string WithinSentence(string phrase) =>
        IsCurrentLanguageGerman && !phrase.Contains(' ') ? phrase : phrase.LowercaseFirst();

    /// <summary>
    /// Cuts one mark at most, so "a.," becomes "a."; empty text comes back as it is.
    /// </summary>
    public static string RemoveLastIfDotOrComma(string text) => text is [.., ',' or '.' or '、' or '。' or '，'] ? text[..^1] : text;

    public static string RemoveLastIfDotOrCommaAndIfNotJapaneseNorKoreanNorTraditionalChinese(string text) =>
        IsJapaneseOrKoreanOrTraditionalChinese ? text : RemoveLastIfDotOrComma(text);

    /// <summary>
    /// Does not test what the last character is, unlike RemoveLastIfDotOrComma, so callers pass
    /// text that ends in a mark.
    /// </summary>
    public static string RemoveLastIfNotJapaneseNorKoreanNorTraditionalChinese(string text) =>
        IsJapaneseOrKoreanOrTraditionalChinese ? text : text.RemoveLast();

    /// <summary>
    /// Here Traditional Chinese loses its last character too; only Japanese and Korean keep theirs.
    /// </summary>
    public static string RemoveLastIfNotJapaneseNorKorean(string text) => IsJapaneseOrKorean ? text : text.RemoveLast();

    /// <summary>
    /// Simplified Chinese is left unchanged, like the European languages. Text that already ends in
    /// a stop gets a second one.
    /// </summary>
    public static string AddDotIfJapaneseOrKoreanOrTraditionalChinese(string text) =>
        CurrentLanguageIndex switch
        {
            JAPANESE_INDEX or CHINESE_TRADITIONAL_INDEX => text + "。",
            KOREAN_INDEX => text + ".",
            _ => text,
        };

    /// <summary>
    /// Held by the current World instead of static fields, so the choice and the switched-off set
    /// belong to that World.
    /// </summary>
    private sealed class LanguageChoice
    {
        public int Index { get; set; } = AUTO_INDEX;

        public HashSet<int> Inactive { get; } = [];
    }
}
