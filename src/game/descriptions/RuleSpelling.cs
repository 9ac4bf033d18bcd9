using System.Text.RegularExpressions;

namespace Ondrel;

/// <summary>What a language changes in its words when rules are put together from pieces.</summary>
public static partial class RuleSpelling
{
    /// <summary>
    /// Rules are put together from phrases and sentences. After a colon, German begins a sentence with a capital, and all other
    /// languages that have capitals with a small letter, unless a name comes first.
    /// </summary>
    public static string ContinueAfterColon(string rules) =>
        LanguagesIndexes.CurrentLanguageIndex == LanguagesIndexes.GERMAN_INDEX
            ? FirstAfterColon().Replace(rules, static word => word.Value.UppercaseFirst())
            : FirstAfterColon()
                .Replace(rules, word =>
                    IsVariable(word.Value) || BeginsWithName(rules[word.Index..]) ? word.Value : word.Value.LowercaseFirst()
                );

    private static bool IsVariable(string word) => word is "X" or "Y";

    private static bool BeginsWithName(string text)
    {
        var assets = World.Current.Assets;
        return assets.All<Character>().Any(character => !character.CharacterEnum && BeginsWith(text, character.LocalizedCharacterName))
            || assets.All<CorruptedAnimalData>().Any(enemy => BeginsWith(text, enemy.GetLocalizedName()))
            || assets.All<Effect>().Any(effect => effect.EffectID.Length > 0 && BeginsWith(text, effect.GetEffectName()));
    }

    private static bool BeginsWith(string text, string name) =>
        text.StartsWith(name, StringComparison.Ordinal) && !char.IsLetter(text.ElementAtOrDefault(name.Length));

    [GeneratedRegex(@"(?<=: )\p{L}+\b")]
    private static partial Regex FirstAfterColon();
}
