using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Shows the chosen one of several texts and opens a list of all.</summary>
public sealed class DropDown : ValueControl<int>, IPointerClick
{
    private readonly List<string> options = [];
    private readonly List<SceneObject> rows = [];
    private Vector2? home;

    public IReadOnlyList<string> Options => options;

    public Label? Caption { get; set; }

    /// <summary>What opens. It lies above everything and swallows clicks beside it.</summary>
    public SceneObject? List { get; set; }

    /// <summary>Where the rows go, if not directly on the list.</summary>
    public SceneObject? Rows { get; set; }

    /// <summary>A line of the list, with a toggle and a label.</summary>
    public Template? Row { get; set; }

    /// <summary>A line was made for the option of that number.</summary>
    public Response<SceneObject, int> OnRowCreated { get; } = new();

    public bool IsExpanded => rows.Count > 0;

    /// <summary>The value stays, as far as there are options for it.</summary>
    public void SetOptions(IEnumerable<string> texts)
    {
        Hide();
        options.Clear();
        options.AddRange(texts);
        SetValueWithoutNotify(Value);
        ShowValue();
    }

    public void Show()
    {
        if (IsExpanded || List is null || Row is null)
            return;
        for (var i = 0; i < options.Count; i++)
        {
            var row = Row.Create(Rows ?? List);
            var option = i;
            if (row.GetBelow<Label>(withInactive: true) is { } label)
                label.Text = options[i];
            if (row.GetBelow<Toggle>(withInactive: true) is { } toggle)
            {
                toggle.SetValueWithoutNotify(i == Value);
                toggle.OnValueChanged.Add(_ => Choose(option));
            }
            rows.Add(row);
            OnRowCreated.Invoke(row, i);
        }
        List.SetActive(true);
        KeepInPicture((RectTransform)List.Transform);
        if (rows.Count > 0 && rows[Value].GetBelow<Toggle>() is { } chosen)
            World.Focus.Select(chosen);
    }

    public void Hide()
    {
        foreach (var row in rows)
            row.Destroy();
        rows.Clear();
        List?.SetActive(false);
    }

    public void OnPointerClick(PointerEvent pointer) => Submit();

    protected internal override void Submit()
    {
        if (IsExpanded)
            Hide();
        else if (IsUsable)
        {
            World.Sounds.Play(UseSound);
            Show();
        }
        else
            base.Submit();
    }

    protected internal override void OnDeactivated()
    {
        Hide();
        base.OnDeactivated();
    }

    protected override int Limit(int value) => Math.Clamp(value, 0, Math.Max(0, options.Count - 1));

    protected override void ShowValue()
    {
        if (Caption is not null)
            Caption.Text = Value < options.Count ? options[Value] : "";
    }

    /// <summary>A long list opens further up.</summary>
    private void KeepInPicture(RectTransform list)
    {
        list.AnchoredPosition = home ??= list.AnchoredPosition;
        World.Layout.RebuildNow(list);
        var below = -Camera.ViewHeight / 2 + .24f - list.PointToWorld(new(list.Rect.Position, 0)).Y;
        if (below > 0)
            list.Position += new Vector3(0, below, 0);
    }

    private void Choose(int option)
    {
        Hide();
        World.Focus.Select(this);
        Value = option;
    }
}
