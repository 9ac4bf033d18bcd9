namespace Ondrel;

/// <summary>A list beside a card. The card shows the entry on which the pointer rests, and else the one that was clicked last.</summary>
public abstract class CompendiumListTab<T> : CompendiumTab
    where T : CompendiumItem
{
    private const float MouseOverDelay = .15f,
        MouseExitDelay = .125f;

    private Routine? followingPointer;
    private bool backButtonClicked;

    /// <summary>The entries that have been made so far, from the top.</summary>
    public List<T> Items { get; } = [];

    public T? SelectedItem { get; private set; }

    protected static CompendiumItemEvents Events => CompendiumItemEvents.Instance;

    protected virtual bool FollowsPointer => !backButtonClicked;

    public override void TabPressed()
    {
        backButtonClicked = false;
        base.TabPressed();
        ShowLastClicked();
    }

    public override void OnCompendiumBackButtonPressed()
    {
        backButtonClicked = true;
        followingPointer?.Stop();
    }

    protected abstract void ShowClicked(T item);

    protected abstract void ShowHovered(T item);

    protected abstract void ShowLastClicked();

    protected void OnSelectItem(T item)
    {
        if (item == SelectedItem)
            return;
        SelectedItem?.Deselect();
        SelectedItem = item;
        ShowClicked(item);
    }

    protected void OnMouseOverItem(T item)
    {
        if (FollowsPointer)
            FollowPointer(MouseOverDelay, () => ShowHovered(item));
    }

    protected void OnMouseExitItem()
    {
        if (!backButtonClicked)
            FollowPointer(MouseExitDelay, ShowLastClicked);
    }

    protected void ClearItems()
    {
        SelectedItem?.Deselect();
        followingPointer?.Stop();
        SelectedItem = null;
        Items.Clear();
        EmptyContent();
        Scroll.Position = 1;
    }

    protected T AddItem(Template template)
    {
        var item = PoolHandler.Instance.GetObject(template, Content).Get<T>()!;
        item.IgnoreHighlight = true;
        // Another screen may have put the entry away while it was chosen.
        item.ResetClick();
        Items.Add(item);
        return item;
    }

    protected void SelectFirstItem()
    {
        if (Items is not [var first, ..])
            return;
        // A page that is filled out of sight doesn't hear its entries.
        OnSelectItem(first);
        first.ClickWithoutTooltip();
    }

    protected void ReloadItems()
    {
        foreach (var item in Items)
            item.Reload();
    }

    private void FollowPointer(float delay, Action show)
    {
        followingPointer?.Stop();
        followingPointer = this.Invoke(delay, show);
    }
}
