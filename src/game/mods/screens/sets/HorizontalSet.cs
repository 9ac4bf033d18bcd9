namespace Ondrel;

/// <summary>A set to start with, as a row of its panel: a toggle that chooses it, and beside that what is in it.</summary>
public abstract class HorizontalSet : Component
{
    public const float IconSize = 64;

    private const int LongestModName = 60;

    private IReadOnlyList<IReadOnlyList<ZoomableInstance>> lines = [];

    public Toggle Toggle { get; set; } = null!;

    public Label NameText { get; set; } = null!;

    /// <summary>Says whose set it is.</summary>
    public Label ModText { get; set; } = null!;

    /// <summary>Told when the player chooses the row.</summary>
    public Action<HorizontalSet>? OnSelectSetEvent { get; set; }

    /// <summary>Nothing for the character's own set.</summary>
    public ModSetSave? Set { get; private set; }

    /// <summary>The row's height in lines. One without anything has its name at least.</summary>
    public int VerticalCount => Math.Max(1, lines.Count);

    public ZoomableInstance? FirstItem => lines.FirstOrDefault()?.FirstOrDefault();

    /// <summary>For a preview to step through.</summary>
    public IReadOnlyList<IReadOnlyList<T>> GetLines<T>()
        where T : ZoomableInstance => [.. lines.Select(static line => line.Cast<T>().ToArray())];

    /// <summary>A chosen row stays so until another one is chosen.</summary>
    public void Select()
    {
        Toggle.SetValueWithoutNotify(true);
        OnSelectSetEvent?.Invoke(this);
    }

    public void DisableToggle() => Toggle.SetValueWithoutNotify(false);

    /// <summary>Gives back all that the row has taken to show its set.</summary>
    public abstract void Store();

    /// <returns>The line in which the thing stands, or else the first.</returns>
    public int LineOf(ZoomableInstance? item) => Math.Max(0, Find(item).Line);

    /// <summary>Where a direction leads from one of the row's items; none for the row itself, which is left of them.</summary>
    public ZoomableInstance? GetNext(ZoomableInstance item, Arrow arrow)
    {
        var (line, column) = Find(item);
        switch (arrow)
        {
            case Arrow.Left:
                column--;
                break;
            case Arrow.Right:
                column++;
                break;
            case Arrow.Up:
                line = Math.Max(0, line - 1);
                break;
            case Arrow.Down:
                line = Math.Min(lines.Count - 1, line + 1);
                break;
        }
        return column < 0 ? null : lines[line][Math.Min(column, lines[line].Count - 1)];
    }

    protected void ShowSet(ModSetSave? set)
    {
        Set = set;
        Toggle.SetValueWithoutNotify(false);
        NameText.Text = set?.SetId ?? LocalizationManager.Instance.GetLocalizedString("OwnSet");
        ModText.Text = (set?.PublishedId ?? "").InOneLine(LongestModName);
        ModText.Object.SetActive(set is not null);
    }

    protected void SetLines(IEnumerable<IReadOnlyList<ZoomableInstance>> items) => lines = [.. items];

    protected override void Wake() => Toggle.OnValueChanged.Add(_ => Select());

    private (int Line, int Column) Find(ZoomableInstance? item)
    {
        foreach (var (line, items) in lines.Index())
        foreach (var (column, other) in items.Index())
            if (other == item)
                return (line, column);
        return (-1, -1);
    }
}

/// <inheritdoc/>
public abstract class HorizontalSet<TItem> : HorizontalSet
{
    /// <param name="set">None for the character's own set.</param>
    public void Populate(IReadOnlyList<TItem> items, ModSetSave? set)
    {
        ShowSet(set);
        ShowItems(items);
    }

    protected abstract void ShowItems(IReadOnlyList<TItem> items);
}

/// <summary>A row whose items come out of the pool, into a grid of as many lines as they need.</summary>
public abstract class SpawnItemHorizontalSet<TItem> : HorizontalSet<TItem>
{
    public GridLayout ContentGridLayout { get; set; } = null!;

    /// <summary>Stands in the place of the items when there are none.</summary>
    public SceneObject EmptyNote { get; set; } = null!;

    public sealed override void Store()
    {
        foreach (var item in ContentGridLayout.Object.Children.ToArray())
            PoolHandler.Instance.StoreObject(item);
        SetLines([]);
    }

    protected sealed override void ShowItems(IReadOnlyList<TItem> items)
    {
        Store();
        var maxItemByLine = ContentGridLayout.Columns;
        SetLines(
            items
                .Select((item, index) => InitializeItem(item, lineIndex: index / maxItemByLine, elementIndex: index % maxItemByLine))
                .Chunk(maxItemByLine)
        );
        ContentGridLayout.Object.SetActive(items.Count > 0);
        EmptyNote.SetActive(items.Count == 0);
    }

    protected abstract ZoomableInstance InitializeItem(TItem item, int lineIndex, int elementIndex);

    protected T Take<T>(Template template)
        where T : Component => PoolHandler.Instance.GetObject(template, ContentGridLayout.Object).Get<T>()!;
}

/// <summary>A row of one line, whose items belong to something that stands in the row already.</summary>
public abstract class NoSpawnItemHorizontalSet<TItem> : HorizontalSet<TItem>;
