/*
 * Builds a clickable row inside a given box and keeps its look in step with its name, state and
 * chosen mark. The Add methods assemble plate, button, label and padlock, and later each setter
 * redraws the parts it affects. With the Add that takes a name, a click marks the row through
 * Choose; with the other, the owner must call Choose itself.
 */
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
    public const float IconSize = 38;

    private const float Height = 52;

    private static readonly Color ForgedColor = Color.Hex("#FFC868");

    private Image plate = null!,
        padlock = null!;

    /// <summary>The row itself, for whatever else stands at its right end.</summary>
    public Box Box { get; private set; } = null!;

    public Button Button { get; private set; } = null!;

    public Image? Icon { get; private set; }

    public Label Label { get; private set; } = null!;

    /// <summary>Seen only while the row is known.</summary>
    public string Name
    {
        get;
        set
        {
            field = value;
            ShowName();
        }
    } = "";

    public Color NameColor =>
        State switch
        {
            ListRowState.Known => Colors.Ivory,
            ListRowState.Forged => ForgedColor,
            _ => Colors.Unknown,
        };

    public bool IsChosen
    {
        get;
        set
        {
            field = value;
            ShowPlate();
        }
    }

    public ListRowState State
    {
        get;
        set
        {
            field = value;
            padlock.Object.SetActive(value == ListRowState.Locked);
            ShowPlate();
            ShowName();
        }
    }

    private bool IsKnown => State is ListRowState.Known or ListRowState.Forged;

    public void Choose()
    {
        // The search covers everything below the parent, inactive rows too, so a hidden row can't
        // come back still marked.
        foreach (var row in Object.Parent!.AllBelow<ListRow>(withInactive: true))
            row.IsChosen = row == this;
    }

    internal static ListRow Add(Box box, string name, Sprite? icon, Action? chosen)
    {
        // The row doesn't exist yet while its button is being made, so the click looks it up on
        // the box.
        var row = Add(box, icon, () => box.Object.Get<ListRow>()!.Choose());
        row.Object.Name = name;
        row.Name = name;
        if (chosen is not null)
            row.Button.OnClick.Add(chosen);
        return row;
    }

    /// <summary>A row whose owner names it, and says when it is chosen.</summary>
    internal static ListRow Add(Box box, Sprite? icon, Action clicked)
    {
        box.Sized(height: Height).On("frame/row", new(Gaps.Lines, 0, Gaps.Lines, 0));
        var row = box.Object.Add<ListRow>();
        row.Box = box;
        // Fetched before the icon and padlock are added, so the search can't return one of them.
        row.plate = box.Object.GetBelow<Image>(withInactive: true)!;
        row.Button = box.AsButton(clicked);
        box.Object.NewHoverLight().Object.Add<LayoutElement>(static light => light.IsIgnored = true);
        if (icon is not null)
        {
            row.Icon = box.Picture("icons/star", size: IconSize);
            row.Icon.Sprite = icon;
        }
        row.Label = box.Value().Bold().Left().Grows();
        row.padlock = box.Picture("controls/lock", IconSize);
        // Set last, because the setter touches padlock, plate and label. It also hides the
        // padlock.
        row.State = ListRowState.Known;
        return row;
    }

    /// <summary>
    /// Being chosen outranks the state: a locked row that is chosen gets frame/row-chosen, not
    /// frame/row-dark.
    /// </summary>
    private void ShowPlate() =>
        plate.Sprite = Gallery.Shared.Find(
            IsChosen ? "frame/row-chosen"
            : IsKnown ? "frame/row"
            : "frame/row-dark"
        );

    private void ShowName()
    {
        // Name keeps its value behind the question marks, so a change to Known or Forged brings it
        // back.
        Label.Text = IsKnown ? Name : LocalizationManager.Instance.GetLocalizedQuestionMarkSixTimes();
        Label.Color = NameColor;
    }
}
