namespace Ondrel;

public enum ListRowState
{
    Known,
    Forged,
    Unknown,
    Locked,
}

/// <summary>A row of a list. Of the rows that stand in one box, the one clicked last is marked as chosen.</summary>
public sealed class ListRow : Component
{
    private const float Height = 52;
    private const string UnknownName = "??????";

    private static readonly Color ForgedColor = Color.Hex("#FFC868"),
        UnknownColor = Color.Hex("#9AA8D6");

    private Image plate = null!,
        padlock = null!;
    private Label label = null!;
    private string name = "";

    /// <summary>The row itself, for whatever else stands at its right end.</summary>
    public Box Box { get; private set; } = null!;

    public Button Button { get; private set; } = null!;

    public bool IsChosen { get; private set; }

    public ListRowState State
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public void Choose()
    {
        foreach (var row in Object.Parent!.AllBelow<ListRow>(withInactive: true))
        {
            row.IsChosen = row == this;
            row.Show();
        }
    }

    internal static ListRow Add(Box box, string name, Sprite? icon, Action? chosen)
    {
        box.Sized(height: Height).On("frame/row", new(Gaps.Lines, 0, Gaps.Lines, 0));
        var row = box.Object.Add<ListRow>();
        row.Object.Name = name;
        row.Box = box;
        row.name = name;
        row.plate = box.Object.GetBelow<Image>(withInactive: true)!;
        row.Button = box.AsButton(row.Choose);
        if (chosen is not null)
            row.Button.OnClick.Add(chosen);
        box.Object.NewHoverLight().Object.Add<LayoutElement>(static light => light.IsIgnored = true);
        if (icon is not null)
            box.Picture("icons/star", size: 38).Sprite = icon;
        row.label = box.Value(size: 26).Bold().Left().Grows();
        row.padlock = box.Picture("controls/lock", size: 38);
        row.Show();
        return row;
    }

    private void Show()
    {
        var isKnown = State is ListRowState.Known or ListRowState.Forged;
        plate.Sprite = Gallery.Shared.Find(
            IsChosen ? "frame/row-chosen"
            : isKnown ? "frame/row"
            : "frame/row-dark"
        );
        padlock.Object.SetActive(State == ListRowState.Locked);
        label.Text = isKnown ? name : UnknownName;
        label.Color = State switch
        {
            ListRowState.Known => Colors.Ivory,
            ListRowState.Forged => ForgedColor,
            _ => UnknownColor,
        };
    }
}
