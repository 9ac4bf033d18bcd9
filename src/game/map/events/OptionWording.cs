using System.Text.RegularExpressions;

namespace Ondrel;

/// <summary>
/// Sets off what an option costs from what it gives. Its text marks the cost with <c>&lt;price&gt;</c>; the numbers in the rest
/// shine by themselves.
/// </summary>
public static partial class OptionWording
{
    public static string AsPrice(string text) => $"<price>{text}</price>";

    public static string Tinted(string text) =>
        PriceOrNumber()
            .Replace(text, static match =>
                match.Groups["price"] is { Success: true } price ? price.Value.Color(Colors.Price) : match.Value.Color(Colors.Boon).Bold()
            );

    public static string Plain(string text) => text.Replace("<price>", "").Replace("</price>", "");

    [GeneratedRegex(@"<price>(?<price>.*?)</price>|\d+(\s?%)?")]
    private static partial Regex PriceOrNumber();
}
