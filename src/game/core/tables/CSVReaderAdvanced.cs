namespace Ondrel;

/// <summary>Imports a rectangle of a table. What goes wrong on the way is logged, and the import goes on.</summary>
public abstract class CSVReaderAdvanced : CSVReader
{
    [Stored]
    public int StartX { get; set; }

    /// <summary>The first row usually holds the columns' names.</summary>
    [Stored]
    public int StartY { get; set; } = 1;

    [Stored]
    public int XLength { get; set; }

    [Stored]
    public int YLength { get; set; }

    /// <summary>The first column whose cell in that row is the key, in any case; -1 without one.</summary>
    public static int GetColumnIndex(string[,] source, string key, int row) =>
        Enumerable
            .Range(0, source.GetLength(0))
            .FirstOrDefault(column => key.Equals(source[column, row], StringComparison.OrdinalIgnoreCase), -1);

    /// <summary>Imports all of the file from the first cell on.</summary>
    public void ProcessFile_Editor()
    {
        SetBoundsToMax();
        ProcessValues(GetCsvFileText());
    }

    public void ProcessValues(string serialized)
    {
        var grid = SplitCsvGrid(serialized);
        var size = (Columns: grid.GetLength(0), Rows: grid.GetLength(1));
        var rectangle = new string[XLength, YLength];
        for (var row = 0; row < YLength; row++)
        for (var column = 0; column < XLength; column++)
        {
            var (x, y) = (StartX + column, StartY + row);
            var isInside = x >= 0 && x < size.Columns && y >= 0 && y < size.Rows;
            if (!isInside)
                Debug.LogMistake($"[ERROR: {Name}]Attempted to access {(x, y)} at a {size} grid");
            rectangle[column, row] = isInside ? grid[x, y] : "";
        }
        ProcessValues(rectangle);
    }

    /// <summary>Fills the asset from the rectangle, by column and row.</summary>
    protected virtual void ProcessValues(string[,] input) { }

    protected virtual TextAsset? GetCsvFile() => null;

    private void SetBoundsToMax()
    {
        var grid = SplitCsvGrid(GetCsvFileText());
        var columns = grid.GetLength(0) - 1;
        var rows = grid.GetLength(1) - 1;
        StartX = Math.Clamp(StartX, 0, Math.Max(0, columns - 1));
        XLength = columns - StartX;
        StartY = Math.Clamp(StartY, 0, rows - 1);
        YLength = rows - StartY;
    }

    private string GetCsvFileText() =>
        (OverrideCsvFile ? GetCsvFile() : CsvFile)?.Text ?? throw new InvalidOperationException($"{Name} has no table to import.");
}
