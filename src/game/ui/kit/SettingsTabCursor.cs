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

    protected override void Start() => Refresh();
}
