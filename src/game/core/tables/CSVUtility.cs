using System.Globalization;

namespace Ondrel;

/// <summary>Reads the cells of a table. What is no number counts as 0, and a cell that can't be split gives no values.</summary>
public static class CSVUtility
{
    /// <summary>What "null" stands for. No cell holds it otherwise, since a minus sign parts two values.</summary>
    private const int NoValue = -2;

    public static void TryParseInt(string input, out int output) => output = ParseInt(input);

    public static void TryParseMultipleValuesCell(string input, out int[]? output, bool noSpace) =>
        output = SplitMultipleValuesCell(input, noSpace)?.Select(ParseInt).ToArray();

    public static void TryParseMultipleValuesCell(string input, out float[]? output, bool noSpace) =>
        output = SplitMultipleValuesCell(input, noSpace)?.Select(ParseFloat).ToArray();

    public static void TryParseMultipleValuesCell(string input, out string[]? output, bool noSpace) =>
        output = SplitMultipleValuesCell(input, noSpace);

    private static int ParseInt(string text) =>
        text == "null" ? NoValue
        : int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value
        : 0;

    private static float ParseFloat(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0;

    /// <summary>A minus sign parts two values, so none of them can be negative.</summary>
    private static string[]? SplitMultipleValuesCell(string input, bool noSpace)
    {
        if (!input.Contains("--", StringComparison.Ordinal))
            return (noSpace ? input.Replace(" ", "") : input).Split(';', '-', '/');
        Debug.LogMistake("Wrong delimiter");
        return null;
    }
}
