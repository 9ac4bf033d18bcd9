using System.Text.RegularExpressions;

namespace Ondrel;

/// <summary>
/// Colours the keywords in texts that are complete. Languages with blanks colour the whole word in which a keyword is
/// found, so that its other forms shine too; the others colour the keyword itself.
/// </summary>
public static class TintWordHandler
{
    private const char NoBreakSpace = '\u00A0';
    private const string End = "</color></b>";

    /// <summary>Its name can hold a keyword, which is no word of the text.</summary>
    private const string Picture = "<sprite [^>]*>";

    private static readonly string[] PurifyKeys = ["PurificationVariation", "PurificationVariationSecond"],
        CorruptKeys =
        ["OverCorruption", "OverCorrupted", "OverCorrupt", "OvercorruptionVariation", "CorruptionVariation", "CorruptionVariationSecond"];

    /// <summary>They part words in every language, and belong to none.</summary>
    private static readonly char[] Separators = [' ', NoBreakSpace, '\n', ')', '(', '!', '?'];

    /// <summary>Names, effects and keywords that are explained beside the text.</summary>
    private static string NameStart => Start(Colors.Boon);

    public static string GetTintedDescriptionPurifyCorrupt(string description) =>
        TintSubstrings(CorruptKeys, Start(Colors.BlightLight), TintSubstrings(PurifyKeys, Start(Colors.Pure), description));

    /// <summary>The tints are made for night panels. On a light ground they are exchanged for dark ones.</summary>
    public static string ForParchment(string tinted) =>
        tinted.Replace(Start(Colors.Pure), Start(Colors.PureDark)).Replace(Start(Colors.BlightLight), Start(Colors.Blight));

    public static string GetTintedDescriptionWithTags(
        string description,
        IEnumerable<Effect> effects,
        IEnumerable<Tag> tags,
        bool tintWholeWordOnlyGerman = false
    )
    {
        var tint = TintOfNames(tintWholeWordOnlyGerman);
        foreach (var effect in effects)
        {
            var forms = LanguagesIndexes.IsCurrentLanguageRussian ? effect.EffectDifferentConjugationID.SelectMany(FormsOf) : [];
            description = TintForms(description, forms, effect.GetEffectName(), tint);
        }
        foreach (var tag in tags)
            if (!tag.DontTintDescription)
                description = TintForms(description, tag.TagDifferentConjugationID.SelectMany(FormsOf), tag.GetTagName(), tint);
        return description;
    }

    /// <summary>Tints one word as a warning, such as a cost that can't be paid.</summary>
    public static string GetTintedCorruptionColorDescription(string description, string wordToTint) =>
        TintWords(description, [wordToTint], new(Start(Colors.BlightLight), IsOfKeywords: true));

    /// <summary>Tints one name.</summary>
    public static string GetTintedDescription(string description, string resourceName, bool tintWholeWordOnlyGerman = false) =>
        TintName(description, resourceName, TintOfNames(tintWholeWordOnlyGerman));

    private static Tint TintOfNames(bool wholeWordsOnlyInGerman) =>
        new(NameStart, OnlyWholeWords: wholeWordsOnlyInGerman && LanguagesIndexes.IsCurrentLanguageGerman);

    private static string Start(Color color) => $"<b><color=#{color.ToHex()[..6]}>";

    /// <summary>What a language lacks is empty. Where it has several forms, a stroke stands between them.</summary>
    private static string[] FormsOf(string key) => LocalizationManager.Instance.GetLocalizedString(key).Split('|');

    private static bool Holds(string description, string word) =>
        word.Length > 0 && (description.Contains(word) || description.Contains(word.ToLowerInvariant()));

    /// <summary>Tints the forms of a name that stand there, and else the name.</summary>
    private static string TintForms(string description, IEnumerable<string> forms, string name, Tint tint)
    {
        var isFound = false;
        foreach (var form in forms)
        {
            if (!Holds(description, form))
                continue;
            description = TintName(description, form, tint);
            isFound = true;
        }
        return isFound ? description : TintName(description, name, tint);
    }

    private static string TintName(string description, string name, Tint tint)
    {
        var words = name.Split([' ', NoBreakSpace], StringSplitOptions.RemoveEmptyEntries);
        if (LanguagesIndexes.IsLanguageWithoutSpacing || words.Length < 2)
            return TintWords(description, words, tint);
        var inText = name.ToLowerInvariant();
        return Replace(description, !LanguagesIndexes.IsCurrentLanguageEnglish && description.Contains(inText) ? inText : name, tint.Start);
    }

    private static string TintSubstrings(string[] localizationKeys, string start, string source)
    {
        foreach (var word in localizationKeys.SelectMany(FormsOf))
            if (Holds(source, word))
                source = TintWords(source, [word], new(start, IsOfKeywords: true));
        return source;
    }

    private static string TintWords(string description, string[] words, Tint tint)
    {
        foreach (var word in words)
        {
            if (LanguagesIndexes.IsLanguageWithoutSpacing)
            {
                if (!tint.IsOfKeywords || !description.Contains(word + "</color>"))
                    description = Replace(description, word, tint.Start);
                continue;
            }
            if (tint.IsOfKeywords && LanguagesIndexes.IsCurrentLanguagePortuguese && word.Contains(' '))
                return Replace(description, word, tint.Start);
            // The longest first: what stands within another word is then coloured with it. Some words are found by two of their forms.
            var found = FindFragments(description, word, tint.IsOfKeywords)
                .Where(fragment => !fragment.StartsWith(tint.Start, StringComparison.Ordinal))
                .Distinct();
            foreach (var fragment in found.OrderByDescending(static fragment => fragment.Length))
                description = Replace(description, fragment, tint.Start, tint.OnlyWholeWords);
        }
        return description;
    }

    private static string Replace(string description, string word, string start, bool wholeWordOnly = false)
    {
        if (word.Length == 0)
            return description;
        var sought = Regex.Escape(word);
        if (wholeWordOnly)
            sought = $@"(?i:\b{sought}\b)";
        return Regex.Replace(description, $"{Picture}|{sought}", match =>
            match.ValueSpan.StartsWith("<sprite ") ? match.Value : start + match.Value + End
        );
    }

    /// <summary>
    /// The words of the text that belong to a keyword. It begins them when it is about purifying and corrupting; a name may
    /// stand anywhere in them.
    /// </summary>
    private static IEnumerable<string> FindFragments(string description, string word, bool purifyCorrupt)
    {
        var lower = word.ToLowerInvariant();
        foreach (var fragment in Regex.Replace(description, Picture, " ").Split(purifyCorrupt ? KeywordSeparators() : NameSeparators(word)))
        {
            if (!purifyCorrupt)
            {
                if (fragment.Contains(word) || fragment.Contains(lower))
                    yield return fragment.Replace(",", "");
            }
            else if (Begins(fragment, word) || Begins(fragment, lower))
                yield return fragment.Replace(",", "").Replace(NameStart, "").Replace(End, "");
        }

        static bool Begins(string fragment, string word) =>
            fragment.StartsWith(word, StringComparison.Ordinal) || fragment.Contains('>' + word);
    }

    private static char[] KeywordSeparators() =>
        LanguagesIndexes.IsCurrentLanguagePortuguese ? [.. Separators, '.', '„', '“', '…'] : [.. Separators, '.', '„', '“', '…', '-'];

    /// <summary>What belongs to the name does not cut it.</summary>
    private static char[] NameSeparators(string name)
    {
        var hyphen = name.Contains('-');
        var stop = name.Contains('.');
        var lowQuote = name.Contains('„');
        var highQuote = name.Contains('“');
        return hyphen && stop || lowQuote && stop || highQuote && hyphen ? Separators
            : lowQuote || highQuote ? [.. Separators, '.', '-']
            : hyphen ? [.. Separators, '.', '„']
            : stop ? [.. Separators, '-', '„']
            : [.. Separators, '.', '-', '„', '“', ':'];
    }

    /// <param name="Start">What stands before a coloured word.</param>
    /// <param name="IsOfKeywords">For purifying and corrupting, not for names.</param>
    private readonly record struct Tint(string Start, bool IsOfKeywords = false, bool OnlyWholeWords = false);
}
