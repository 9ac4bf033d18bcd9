using System.Globalization;
using SmartFormat;
using SmartFormat.Core.Formatting;
using SmartFormat.Core.Parsing;
using SmartFormat.Core.Settings;
using SmartFormat.Extensions;

namespace Ondrel;

/// <summary>A number that reads as something else, like "X" or "9(7+2)". Words still take the form that goes with the number.</summary>
public readonly record struct ShownNumber(int Number, string Text)
{
    /// <summary>For a number that nobody knows yet: words are then those for many.</summary>
    public static ShownNumber Unknown(string text) => new(99999999, text);
}

/// <summary>
/// Fills the places of a text. Numbers are plain digits whatever the system's habits, values go in as they are, and a
/// text that some author got wrong is shown unfilled.
/// </summary>
public static class SmartText
{
    /// <summary>
    /// Knows <c>{0}</c>, <c>{0:plural:die|dice}</c> in the forms that the language has, and
    /// <c>{0:choose(a|b):for a|for b|else}</c>. A place without a value stays for a later format.
    /// </summary>
    public static string Format(string text, params object?[] args)
    {
        for (var i = 0; i < args.Length; i++)
        {
            if (args[i] is not ShownNumber shown)
                continue;
            text = text.Replace($"{{{i}}}", shown.Text);
            args[i] = shown.Number;
        }
        return Spelling.Join(World.Current.Get<Formatter>().Format(text, args));
    }

    /// <summary>Knows numbered places only.</summary>
    public static string PlainFormat(string text, params object?[] args)
    {
        try
        {
            return Spelling.Join(string.Format(CultureInfo.InvariantCulture, text, args));
        }
        catch (FormatException exception)
        {
            return Unfilled(text, exception);
        }
    }

    private static string Unfilled(string text, Exception exception)
    {
        Debug.LogMistake($"A text can't be filled: {text} ({exception.Message})");
        return text;
    }

    private sealed class Formatter : IFormatProvider
    {
        private readonly CustomPluralRuleProvider plurals = new(
            static (number, forms) => Math.Min(PluralForm(World.Current.Get<LocalizationSettings>().SelectedLanguage, number), forms - 1)
        );

        private readonly SmartFormatter formatter = new SmartFormatter(
            new SmartSettings { Formatter = new() { ErrorAction = FormatErrorAction.MaintainTokens } }
        )
            .AddExtensions(new DefaultSource())
            .AddExtensions(
                new PluralLocalizationFormatter { CanAutoDetect = false },
                new ChooseFormatter { CanAutoDetect = false },
                new DefaultFormatter()
            );

        public string Format(string text, object?[] args)
        {
            try
            {
                return formatter.Format(this, text, args);
            }
            catch (Exception exception) when (exception is ParsingErrors or FormattingException)
            {
                return Unfilled(text, exception);
            }
        }

        public object? GetFormat(Type? type) =>
            type == typeof(CustomPluralRuleProvider) ? plurals : NumberFormatInfo.InvariantInfo.GetFormat(type);

        /// <summary>
        /// Which of a word's forms goes with a number: Russian has one, few and many, others one and many, East Asia a single one.
        /// </summary>
        private static int PluralForm(int language, decimal number) =>
            language switch
            {
                LanguagesIndexes.CHINESE_SIMPLIFIED_INDEX
                or LanguagesIndexes.CHINESE_TRADITIONAL_INDEX
                or LanguagesIndexes.JAPANESE_INDEX
                or LanguagesIndexes.KOREAN_INDEX => 0,
                LanguagesIndexes.FRENCH_INDEX => Math.Abs(number) < 2 ? 0 : 1,
                LanguagesIndexes.RUSSIAN_INDEX => (Math.Abs(number) % 100, Math.Abs(number) % 10) switch
                {
                    (>= 11 and <= 14, _) => 2,
                    (_, 1) => 0,
                    (_, 2 or 3 or 4) => 1,
                    _ => 2,
                },
                _ => Math.Abs(number) == 1 ? 0 : 1,
            };
    }
}
