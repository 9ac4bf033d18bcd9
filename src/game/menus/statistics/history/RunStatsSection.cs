namespace Ondrel;

/// <summary>A part of a past run: a title, and after it items in as many lines as they need.</summary>
public sealed class RunStatsSection<TItem>(Box column)
    where TItem : ZoomableInstance
{
    private readonly List<List<TItem>> lines = [];

    /// <summary>Without the lines that hold nothing.</summary>
    public IReadOnlyList<IReadOnlyList<TItem>> Lines => lines;

    public bool IsShown => column.Object.IsSwitchedOn;

    public Label? Title { get; private set; }

    /// <param name="addItem">Gets the line's box, the thing to show, and the item's line and column.</param>
    public void Fill<T>(
        string title,
        IEnumerable<T> things,
        Func<Box, T, int, int, TItem> addItem,
        int maxItemPerLine = RunStatsLines.MAX_ITEM_PER_LINE_DEFAULT,
        float titleWidth = RunStatsLines.TitleWidth
    )
    {
        Hide();
        column.Object.SetActive(true);
        var line = RunStatsLines.AddLine(column);
        Title = RunStatsLines.AddTitle(line, title, titleWidth);
        var usedWidth = titleWidth;
        foreach (var thing in things)
        {
            var isFull = usedWidth >= RunStatsLines.ITEM_WIDTH_DEFAULT * (maxItemPerLine - 1);
            if (isFull)
            {
                line = RunStatsLines.AddLine(column);
                usedWidth = 0;
            }
            if (isFull || lines.Count == 0)
                lines.Add([]);
            lines[^1].Add(addItem(line, thing, lines.Count - 1, lines[^1].Count));
            usedWidth += RunStatsLines.ITEM_WIDTH_DEFAULT;
        }
    }

    public void Hide()
    {
        // A tooltip would outlive its item.
        foreach (var item in lines.SelectMany(static line => line))
            item.HideTooltip();
        lines.Clear();
        column.Clear();
        column.Object.SetActive(false);
    }
}
