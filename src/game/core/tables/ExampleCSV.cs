/*
 * Turns the rectangle that the base class cuts from the table into a list of records, one for each
 * row, which can then be searched by unit name.
 */
namespace Ondrel;

/// <summary>
/// Shows how an import is written. Each row has a unit's name, its least and most silver, its loot and the chances of that.
/// </summary>
public sealed class ExampleCSV : CSVReaderAdvanced
{
    public IReadOnlyList<GenericValues> Values { get; private set; } = [];

    /// <summary>
    /// Needs the name without spaces, since ReadRow strips them; the first match wins, and null
    /// means none.
    /// </summary>
    public GenericValues? GetDropSystemValues(string unitName) =>
        Values.FirstOrDefault(values => values.Name.Equals(unitName, StringComparison.OrdinalIgnoreCase));

    protected override void ProcessValues(string[,] input) =>
        Values = [.. Enumerable.Range(0, input.GetLength(1)).Select(row => ReadRow(input, row))];

    private static GenericValues ReadRow(string[,] input, int row)
    {
        CSVUtility.TryParseMultipleValuesCell(Cell(1), out int[]? silver, noSpace: true);
        CSVUtility.TryParseMultipleValuesCell(Cell(2), out string[]? lootDrop, noSpace: true);
        CSVUtility.TryParseMultipleValuesCell(Cell(3), out float[]? dropRate, noSpace: true);
        // Loot and chances pair up by position: "a;b" with "0.5" gives b a chance of 0, and
        // surplus chances are dropped.
        var items = (lootDrop ?? []).Select((loot, index) => new ItemRate(loot, dropRate?.ElementAtOrDefault(index) ?? 0));
        return new(Cell(0).Replace(" ", ""), silver ?? [], [.. items]);

        // A rectangle narrower than four columns reads as empty cells.
        string Cell(int column) => column < input.GetLength(0) ? input[column, row] : "";
    }
}

public sealed record GenericValues(string Name, int[] SilverYieldMinMax, ItemRate[] ItemsRate);

public sealed record ItemRate(string LootDrop, float DropRate);
