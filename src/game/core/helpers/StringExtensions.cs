using System.Diagnostics.CodeAnalysis;

namespace Ondrel;

public static class StringExtensions
{
    public static string Bold(this string s) => $"<b>{s}</b>";

    public static string Italic(this string s) => $"<i>{s}</i>";

    public static string Color(this string s, Color c) => $"<color=#{c.ToHex()}>{s}</color>";

    /// <summary>The tag that shows a picture within a text.</summary>
    public static string GetSpriteText(this string spriteName) => $"<sprite name=\"{spriteName}\">";

    public static string UppercaseFirst(this string? s) => string.IsNullOrEmpty(s) ? "" : char.ToUpperInvariant(s[0]) + s[1..];

    [return: NotNullIfNotNull(nameof(str))]
    public static string? LowercaseFirst(this string? str) =>
        string.IsNullOrEmpty(str) || char.IsLower(str[0]) ? str : char.ToLowerInvariant(str[0]) + str[1..];

    public static string RemoveLast(this string str) => str.Length == 0 ? "" : str[..^1];

    /// <summary>For words from outside the game, which may be longer than their place.</summary>
    public static string InOneLine(this string text, int longest)
    {
        var line = text.ReplaceLineEndings(" ");
        return line.Length > longest ? line[..longest] + "…" : line;
    }

    /// <summary>Each on a new line, the first one too.</summary>
    public static string ConcatArray(this IEnumerable<string> array) => string.Concat(array.Select(static text => "\n" + text));

    /// <summary>Seconds as minutes and seconds: 75.9 is "01:15".</summary>
    public static string ConvertTimeToString(this float f) => $"{(int)f / 60:00}:{(int)f % 60:00}";
}
