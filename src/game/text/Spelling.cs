using System.Text.RegularExpressions;

namespace Ondrel;

/// <summary>What a language changes in its words when a text is put together from pieces.</summary>
public static partial class Spelling
{
    private const int FirstSyllable = '가',
        LastSyllable = '힣',
        EndingsOfSyllable = 28,
        EndingL = 8;

    /// <summary>The digits and signs whose Korean names end in a consonant; 1, 7 and 8 in an L.</summary>
    private const string DigitsInConsonant = "013678∞",
        DigitsInL = "178";

    /// <summary>
    /// French short words lose their vowel before another: "de Élan" becomes "d’Élan". Korean particles stand in the texts in both
    /// forms, "이(가)", and take the one that goes with the sound before them.
    /// </summary>
    public static string Join(string text) =>
        World.Current.Get<LocalizationSettings>().SelectedLanguage switch
        {
            LanguagesIndexes.FRENCH_INDEX => BeforeVowel().Replace(text, "’"),
            LanguagesIndexes.KOREAN_INDEX => Particle().Replace(text, static match => match.Groups["before"].Value + Choose(match)),
            _ => text,
        };

    /// <summary>
    /// Rules are put together from phrases and sentences. After a colon, German begins a sentence with a capital, and the Romance
    /// languages with a small letter, unless somebody's name comes first.
    /// </summary>
    public static string ContinueAfterColon(string rules) =>
        LanguagesIndexes.CurrentLanguageIndex switch
        {
            LanguagesIndexes.GERMAN_INDEX => FirstAfterColon().Replace(rules, static word => word.Value.UppercaseFirst()),
            LanguagesIndexes.FRENCH_INDEX or LanguagesIndexes.SPANISH_INDEX or LanguagesIndexes.PT_BR_INDEX => FirstAfterColon()
                .Replace(rules, static word => IsVariable(word.Value) || IsName(word.Value) ? word.Value : word.Value.LowercaseFirst()),
            _ => rules,
        };

    private static bool IsVariable(string word) => word is "X" or "Y";

    private static bool IsName(string word) =>
        World.Current.Assets.All<Character>().Any(character => !character.CharacterEnum && character.LocalizedCharacterName == word);

    private static string Choose(Match match)
    {
        var sound = match.Groups["sound"].Value[0];
        var ending = sound is >= (char)FirstSyllable and <= (char)LastSyllable ? (sound - FirstSyllable) % EndingsOfSyllable : 0;
        var isConsonant = ending > 0 || DigitsInConsonant.Contains(sound);
        var isL = ending == EndingL || DigitsInL.Contains(sound);
        return match.Groups["particle"].Value switch
        {
            "이(가)" => isConsonant ? "이" : "가",
            "을(를)" => isConsonant ? "을" : "를",
            _ => isConsonant && !isL ? "으로" : "로",
        };
    }

    [GeneratedRegex("(?<=\\b([dln]|qu|jusqu|lorsqu|puisqu))e (?=[aeiouyàâéèêîôœ])", RegexOptions.IgnoreCase)]
    private static partial Regex BeforeVowel();

    [GeneratedRegex(@"(?<before>(?<sound>[\p{L}\d∞])[^\p{L}\d∞\s{}]*)(?<particle>이\(가\)|을\(를\)|\(으\)로)")]
    private static partial Regex Particle();

    [GeneratedRegex(@"(?<=: )\p{L}+\b")]
    private static partial Regex FirstAfterColon();
}
