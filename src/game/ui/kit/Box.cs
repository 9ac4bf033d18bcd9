namespace Ondrel;

/// <summary>
/// An area of a screen that places what is added to it: a row, a column or a grid. A box that is none of these is filled by
/// what is added, or hands out places with <see cref="At"/>. Words are always text keys, but for <see cref="Value"/>.
/// </summary>
public sealed partial class Box(SceneObject thing)
{
    public SceneObject Object => thing;

    public RectTransform Rect => (RectTransform)thing.Transform;

    /// <summary>An area inside, measured from the upper left corner. Rows and columns leave it alone.</summary>
    public Box At(float x, float y, float width, float height)
    {
        var area = thing.NewRect("Area", x + width / 2, -y - height / 2, width, height);
        area.AnchorMin = Vector2.UnitY;
        area.AnchorMax = Vector2.UnitY;
        area.AnchoredPosition = new(x + width / 2, -y - height / 2);
        area.Object.Add<LayoutElement>(static element => element.IsIgnored = true);
        return new(area.Object);
    }

    /// <summary>Whatever the box explains stands in that area of it, which nothing else may need.</summary>
    public ReadingPlace ReadsAt(float x, float y, float width, float height) =>
        thing.Add<ReadingPlace>(place => place.Area = At(x, y, width, height).Rect);

    /// <summary>Things below each other, from the top, each as wide as the column.</summary>
    public Box Column(float gap = Gaps.Lines)
    {
        var column = Inner("Column");
        AddLine<VerticalLayout>(column, gap, alignment: new(.5f, 1)).ChildForceExpandWidth = true;
        return new(column);
    }

    /// <summary>Things beside each other, in the middle, each as large as it wants to be.</summary>
    public Box Row(float gap = Gaps.Buttons)
    {
        var row = Inner("Row");
        AddLine<HorizontalLayout>(row, gap, alignment: new(.5f));
        row.Add<FocusRow>();
        return new(row);
    }

    /// <summary>Things in equal cells, row by row.</summary>
    public Box Grid(int columns, Vector2 cell, float gap = Gaps.Tight)
    {
        var cells = Inner("Grid");
        cells.Add<GridLayout>(grid =>
        {
            grid.Columns = columns;
            grid.CellSize = cell;
            grid.Spacing = new(gap);
        });
        return new(cells);
    }

    /// <summary>A column that takes the room that is left, and scrolls once it holds more.</summary>
    public Box Scroll(float gap = Gaps.Tight)
    {
        var rows = Area().Grows().Object.NewScrollView().Content!.Object;
        AddLine<VerticalLayout>(rows, gap, alignment: new(.5f, 1)).ChildForceExpandWidth = true;
        return new(rows);
    }

    /// <summary>A column on a night panel.</summary>
    public Box Panel(float gap = Gaps.Lines) => Column(gap).On("interface/panel", new(Gaps.Padding), Widgets.Overhang);

    /// <summary>A column on parchment, for what is read or looked at closely. Its texts are written in ink.</summary>
    public Box Leaf(float gap = Gaps.Lines) => Column(gap).OnParchment("interface/parchment", new(Gaps.Padding), Widgets.Overhang);

    /// <summary>A column in a dark hollow of a panel.</summary>
    public Box Well(float gap = Gaps.Tight) => Column(gap).On("frame/well", new(Gaps.Lines));

    /// <summary>An empty place in a row or a column, for pictures and whatever else the kit doesn't know.</summary>
    public Box Area() => new(NewItem("Area"));

    /// <summary>Takes the room that is left, and so pushes what follows to the far end.</summary>
    public void Space() => Area().Grows();

    /// <summary>Lays a painted plate behind a row, a column or a grid.</summary>
    public Box On(string picture, Edges padding, Edges overhang = default)
    {
        var plate = thing.NewPlate(picture, overhang).Object;
        plate.Add<LayoutElement>(static element => element.IsIgnored = true);
        plate.SiblingIndex = 0;
        thing.Get<LayoutGroup>()?.Padding = padding;
        return this;
    }

    /// <summary>Lays a light plate behind the box, on which texts are written in ink.</summary>
    public Box OnParchment(string picture, Edges padding, Edges overhang = default)
    {
        thing.Add<Parchment>();
        return On(picture, padding, overhang);
    }

    /// <summary>The size that the box asks of the row or the column around it.</summary>
    public Box Sized(float? width = null, float? height = null)
    {
        Rect.Sized(width, height);
        return this;
    }

    /// <summary>The box takes a share of the room that is left in the row or the column around it.</summary>
    public Box Grows()
    {
        Rect.Grows();
        return this;
    }

    /// <summary>Where things stand in room that they don't fill: (0, 1) is the upper left, (.5, .5) the middle.</summary>
    public Box Aligned(float x, float y)
    {
        thing.Get<LayoutGroup>()!.ChildAlignment = new(x, y);
        return this;
    }

    /// <summary>Removes all that was added, for a list that is filled anew.</summary>
    public void Clear()
    {
        foreach (var child in thing.Children.Where(static child => child.Get<LayoutElement>() is not { IsIgnored: true }).ToArray())
            child.DestroyNow();
    }

    /// <summary>The box fades in while keys or a pad lead, and out when the mouse does.</summary>
    public void ShownWithoutMouse()
    {
        var fade = thing.Add<FadeCanvasGroup>();
        thing.Add<SettingsCanvasJoystickKeyboardGlyphPanelBase>(panel => panel.FadeCanvasGroup = fade);
    }

    private static T AddLine<T>(SceneObject line, float gap, Vector2 alignment)
        where T : LinearLayout, new() =>
        line.Add<T>(layout =>
        {
            layout.Spacing = gap;
            layout.ChildControlWidth = true;
            layout.ChildControlHeight = true;
            layout.ChildAlignment = alignment;
        });

    /// <summary>An area that is still empty becomes the row or the column itself.</summary>
    private SceneObject Inner(string name) => thing.Children.Count == 0 && thing.Get<LayoutGroup>() is null ? thing : NewItem(name);

    private SceneObject NewItem(string name) => Place(thing.NewChild(name).Transform).Object;

    private RectTransform Place(Transform item)
    {
        var rect = (RectTransform)item;
        return thing.Get<LayoutGroup>() is null ? rect.Stretch() : rect;
    }

    private sealed class Parchment : Component;
}
