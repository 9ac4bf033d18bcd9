namespace Ondrel;

/// <summary>
/// The page on which the player chooses what a character starts with: its own set, or one from a mod. The choice is stored when
/// the page closes. Keys and pads go down the rows, and to the right into what a set has.
/// </summary>
public abstract class ChooseSetsPanel : PlatformSpecificUtility
{
    private readonly List<HorizontalSet> horizontalSetList = [];

    /// <summary>Makes the panel's rows.</summary>
    public Template HorizontalSetTemplate { get; set; } = null!;

    /// <summary>Has the rows below each other.</summary>
    public ScrollView ScrollView { get; set; } = null!;

    /// <summary>The character's own set comes first.</summary>
    public IReadOnlyList<HorizontalSet> HorizontalSetList => horizontalSetList;

    public HorizontalSet? CurrentHorizontalSetSelected { get; private set; }

    public bool IsOnChoosePanel { get; private set; }

    /// <summary>Keys or a pad are on an item of a set, from where cancelling leads back to the set only.</summary>
    public bool IsInspecting => Leads && FocusedItem is not null;

    protected override float ScrollSeconds => .15f;

    protected abstract ModSetKind Kind { get; }

    /// <summary>One line of things to look at, which pressing leaves again.</summary>
    protected virtual bool IsLeftByPressing => false;

    protected static Character Character => PlayerData.Instance.CurrentCharacter;

    private SavedValue<ModSetSave?> Selection => SaveSystem.Instance.ModSetSelection(Kind, Character.CharacterName);

    private HorizontalSet? FocusedSet => CurrentSelectedObject?.GetAbove<HorizontalSet>();

    private ZoomableInstance? FocusedItem => CurrentSelectedObject == FocusedSet?.Toggle.Object ? null : CurrentZoomableInstance;

    public void OnShowChooseSetsPanel()
    {
        Object.SetActive(true);
        IsOnChoosePanel = true;
        Populate();
        FitRows();
        ScrollView.Position = 1;
        Screen.FirstFocus = horizontalSetList[0].Toggle;
        if (Leads)
            ChangeSelectedItem(Screen.FirstFocus.Object);
    }

    public void OnHideChooseSetsPanel()
    {
        IsOnChoosePanel = false;
        SaveSet();
        StoreSets();
        Object.SetActive(false);
    }

    public void OnSelectSet(HorizontalSet chosen)
    {
        CurrentHorizontalSetSelected = chosen;
        foreach (var other in horizontalSetList)
            if (other != chosen)
                other.DisableToggle();
    }

    /// <summary>From a set's items back to the set.</summary>
    public void DisableInspection()
    {
        if (FocusedSet is { } set)
            GoTo(set, item: null);
    }

    protected abstract void AddSets();

    protected HorizontalSet<TItem> AddSet<TItem>(IReadOnlyList<TItem> items, ModSetSave? set)
    {
        var row = PoolHandler.Instance.GetObject(HorizontalSetTemplate, ScrollView.Content!.Object).Get<HorizontalSet<TItem>>()!;
        row.OnSelectSetEvent = OnSelectSet;
        row.Populate(items, set);
        horizontalSetList.Add(row);
        return row;
    }

    /// <summary>Another device begins at the set, not in it.</summary>
    protected override void Wake()
    {
        Object.When(InputManager.Instance.OnInputChangedToMouseToggleObjects, _ =>
        {
            if (Screen.IsOnTop)
                DisableInspection();
        });
    }

    protected override void Step()
    {
        if (!Leads || !Input.GetInspectButtonUp() || FocusedSet is not { } set)
            return;
        if (FocusedItem is null)
            GoTo(set, set.FirstItem);
        else if (IsLeftByPressing)
            DisableInspection();
    }

    protected override void Move(Arrow arrow)
    {
        if (FocusedSet is not { } set)
            return;
        if (FocusedItem is { } item)
            GoTo(set, set.GetNext(item, arrow));
        else if (arrow == Arrow.Right)
            GoTo(set, set.FirstItem);
        else if (arrow != Arrow.Left)
        {
            var next = horizontalSetList.IndexOf(set) + (arrow == Arrow.Up ? -1 : 1);
            GoTo(horizontalSetList.ElementAtOrDefault(next) ?? set, item: null);
        }
    }

    protected override void Submit(Control control)
    {
        if (FocusedItem is not null && IsLeftByPressing)
            DisableInspection();
        else
            base.Submit(control);
    }

    /// <summary>A stored set that no mod has any more gives way to the character's own.</summary>
    private void Populate()
    {
        StoreSets();
        var stored = Selection.Load();
        AddSets();
        (horizontalSetList.FindLast(set => set.Set == stored) ?? horizontalSetList[0]).Select();
    }

    /// <summary>The panel is as high as its rows, and they scroll only where the screen ends.</summary>
    private void FitRows()
    {
        var room = ScrollView.Object.Parent!.Get<LayoutElement>()!;
        World.Layout.RebuildNow(ScrollView.Content!);
        room.PreferredHeight = ScrollView.Content!.Size.Y;
    }

    private void SaveSet()
    {
        if (CurrentHorizontalSetSelected is not { } chosen)
            return;
        if (chosen.Set is { } set)
            Selection.Save(set);
        else if (Selection.Exists)
            Selection.Delete();
    }

    private void StoreSets()
    {
        foreach (var set in horizontalSetList)
        {
            set.Store();
            PoolHandler.Instance.StoreObject(set.Object);
        }
        horizontalSetList.Clear();
        CurrentHorizontalSetSelected = null;
    }

    /// <param name="item">None for the set itself.</param>
    private void GoTo(HorizontalSet set, ZoomableInstance? item) =>
        ChangeSelectedItem(item?.Object ?? set.Toggle.Object, ScrollView, GetScrollPosition(set, set.LineOf(item)));

    private float GetScrollPosition(HorizontalSet set, int line)
    {
        if (set == horizontalSetList[^1])
            return 0;
        var before = horizontalSetList.TakeWhile(other => other != set).Sum(static other => other.VerticalCount);
        var total = horizontalSetList.Sum(static other => other.VerticalCount);
        return 1 - (before + line) / (total - 1f);
    }
}

/// <inheritdoc/>
public abstract class ChooseSetsPanel<TItem, TModInfo, TSetInfo> : ChooseSetsPanel
    where TModInfo : ModSets<TSetInfo>
    where TSetInfo : SetInfo
{
    protected abstract IReadOnlyList<TItem> GetDefaultItems(Character character);

    protected abstract IReadOnlyList<TModInfo> GetCustomItems(Character character);

    protected abstract IReadOnlyList<TItem> GetItemsList(TSetInfo setInfo);

    protected sealed override void AddSets()
    {
        AddSet(GetDefaultItems(Character), set: null);
        foreach (var mod in GetCustomItems(Character))
        foreach (var set in mod.Sets)
            AddSet(GetItemsList(set), new(mod.PublishedId, set.SetId));
    }
}
