namespace Tallbrook;

/// <summary>Glides along its ring to the tab that is open. It lays the tabs on the ring itself.</summary>
public sealed class SettingsTabCursor : Component
{
    /// <summary>In the order in which they stand on the ring.</summary>
    public List<SettingsTabItem> MenuItems { get; } = [];

    public int ItemCursor { get; private set; }

    private RingOrbitUI RingOrbitUI => field ??= Object.Get<RingOrbitUI>()!;

    public void Refresh()
    {
        foreach (var item in MenuItems)
            item.Transform.LocalPosition = RingOrbitUI.SnapPosition(item.Transform.LocalPosition);
        RingOrbitUI.SetPositionInstant(MenuItems[0].Transform.LocalPosition);
    }

    public void SetItemCursor(int itemIndex)
    {
        if ((uint)itemIndex >= MenuItems.Count)
            return;
        ItemCursor = itemIndex;
        RingOrbitUI.SetTargetPosition(MenuItems[itemIndex].Transform.LocalPosition);
    }

    public void SetItemCursorInstant(int itemIndex)
    {
        if ((uint)itemIndex >= MenuItems.Count)
            return;
        ItemCursor = itemIndex;
        RingOrbitUI.SetPositionInstant(MenuItems[itemIndex].Transform.LocalPosition);
    }

    public void RemoveItem(SettingsTabItem tab) => MenuItems.Remove(tab);

    protected override void Start() => Refresh();

    /// <summary>The shoulder buttons lead to the tabs beside the open one, from wherever the focus is.</summary>
    protected override void Step()
    {
        var input = InputManager.Instance;
        var way =
            input.GetRightShoulderButtonUp() ? 1
            : input.GetLeftShoulderButtonUp() ? -1
            : 0;
        if (way == 0 || MenuItems.ElementAtOrDefault(ItemCursor + way)?.Object.Get<Button>() is not { IsUsable: true } tab)
            return;
        World.Focus.Select(tab);
        tab.Click();
    }
}
