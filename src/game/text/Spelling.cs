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
}
