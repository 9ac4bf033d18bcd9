/*
 * Sorts the command line once, in the constructor, into options and Rest; the other methods only
 * look things up. An option that is absent gives the caller's default, while one with a malformed
 * value throws a FormatException.
 */
using System.Globalization;

namespace Ondrel.Look;

/// <summary>The words after the command: switches, options with a value, and the rest.</summary>
internal sealed class Words
{
    /// <summary>
    /// A new option without a value must be listed here, or the constructor takes the word after it
    /// as its value.
    /// </summary>
    private static readonly string[] Switches =
    [
        "--help",
        "--list",
        "--actions",
        "--bench",
        "--modifiers",
        "--daily",
        "--reload",
        "--tally",
        "--each",
        "--career",
        "--pace",
        "--pad",
        "--log",
    ];

    private readonly Dictionary<string, string> options = [];

    public Words(string[] args)
    {
        // An option's value is consumed with ++i, so in "--size 800x600 map" only "map" reaches
        // Rest. The value may itself begin with dashes. An option given twice keeps the last
        // value.
        for (var i = 0; i < args.Length; i++)
        {
            if (!args[i].StartsWith("--"))
                Rest.Add(args[i]);
            else if (Switches.Contains(args[i]))
                options[args[i]] = "";
            else
                options[args[i]] = i + 1 < args.Length ? args[++i] : throw new FormatException($"{args[i]} wants a value");
        }
    }

    public List<string> Rest { get; } = [];

    public bool Has(string name) => options.ContainsKey(name);

    public string Text(string name, string otherwise) => options.GetValueOrDefault(name, otherwise);

    /// <summary>
    /// The default stands in only for an absent option: "--seed 1.5" throws and doesn't fall back.
    /// </summary>
    public int Number(string name, int otherwise) =>
        !options.TryGetValue(name, out var text) ? otherwise
        : int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
        : throw new FormatException($"{name} wants a whole number");

    public (int Width, int Height) Size() => Size(Text("--size", "1280x720"));

    /// <summary>
    /// "1280x720" gives (1280, 720). "1280", "1280x720x2" and "1280X720" throw, as exactly two
    /// parts around a small x are needed.
    /// </summary>
    public static (int Width, int Height) Size(string text) =>
        text.Split('x') is [var width, var height] && int.TryParse(width, out var w) && int.TryParse(height, out var h)
            ? (w, h)
            : throw new FormatException($"'{text}' is no size: WIDTHxHEIGHT");
}
