using System.Text;
using System.Text.RegularExpressions;

namespace Ondrel;

public sealed record TextAsset(string Text);

/// <summary>An asset that an author can fill from a table of comma-separated values. The running game reads no tables.</summary>
public abstract partial class CSVReader : DataAsset
{
    public TextAsset? CsvFile { get; set; }

    /// <summary>The subclass names the file in place of <see cref="CsvFile"/>.</summary>
    protected virtual bool OverrideCsvFile => false;

    [GeneratedRegex("""(((?<x>(?=[,\r\n]+))|"(?<x>([^"]|"")+)"|(?<x>[^,\r\n]+)),?)""", RegexOptions.ExplicitCapture)]
    private static partial Regex Field { get; }

    /// <summary>By column and row, with one spare of each. Cells that no line fills are empty.</summary>
    protected static string[,] SplitCsvGrid(string csvText)
    {
        var lines = Array.ConvertAll(csvText.Split('\n'), SplitCsvLine);
        var grid = new string[lines.Max(static fields => fields.Length) + 1, lines.Length + 1];
        for (var y = 0; y < grid.GetLength(1); y++)
        for (var x = 0; x < grid.GetLength(0); x++)
            grid[x, y] = lines.ElementAtOrDefault(y)?.ElementAtOrDefault(x)?.Replace("\"\"", "\"") ?? "";
        return grid;
    }

    /// <summary>A comma at the end adds no field, but a carriage return there adds an empty one.</summary>
    protected static string[] SplitCsvLine(string line) => [.. Field.Matches(line).Select(static match => match.Groups["x"].Value)];

    protected static void DebugOutputGrid(string[,] grid)
    {
        var text = new StringBuilder();
        for (var y = 0; y < grid.GetLength(1); y++)
        {
            for (var x = 0; x < grid.GetLength(0); x++)
                text.Append(grid[x, y]).Append('|');
            text.Append('\n');
        }
        Debug.Log(text.ToString());
    }
}
