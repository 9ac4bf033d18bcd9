using Tallbrook;
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel;

/// <summary>
/// Tabs on a brass ring, with a knob that glides to the open one. The shoulder buttons turn the pages from wherever the focus is.
/// </summary>
public sealed class Tabs : Component
{
    /// <summary>The ring's middle lies far below, so that the tabs stand on a gentle arc.</summary>
    private const float Radius = 1600;

    private const float Spacing = 250,
        RingEnd = 110,
        NameRoom = 80,
        NameSize = 27;

    private readonly List<Button> buttons = [];
    private readonly List<(int Tab, SceneObject Page)> pages = [];

    public SettingsTabCursor Cursor { get; private set; } = null!;

    public Response<int> OnOpened { get; } = new();

    public Response OnTurnedByShoulder { get; } = new();

    /// <summary>Off while the shoulder buttons mean something else.</summary>
    public bool AreShouldersOn { get; set; } = true;

    /// <summary>The box is seen only while the tab of that key is open.</summary>
    public Box Page(string key, Box page)
    {
        var tab = buttons.FindIndex(button => button.Object.Name == key);
        if (tab < 0)
            throw new ArgumentException($"There is no tab {key}", nameof(key));
        pages.Add((tab, page.Object));
        page.Object.SetActive(tab == Cursor.ItemCursor);
        return page;
    }

    public void Open(int index)
    {
        Cursor.MenuItems[index].OnClick();
        foreach (var item in Cursor.MenuItems)
            item.SetHighlight(item.IndexTab == index);
        foreach (var (tab, page) in pages)
            page.SetActive(tab == index);
        OnOpened.Invoke(index);
    }

    /// <summary>Gives the shoulder buttons to what a page shows, or takes them back, and their signs with them.</summary>
    public void ToggleShoulders(bool value)
    {
        AreShouldersOn = value;
        Object.GetBelow<StatisticsShoulderGlyphsRingOrbitMenu>()?.OnToggleRingOrbitMenuCompendiumGlyphs(value);
    }

    internal static Tabs Add(Box area, ReadOnlySpan<string> keys)
    {
        var reach = (keys.Length - 1) * Spacing / 2;
        area.Sized(height: NameRoom + Drop(reach + RingEnd) + Gaps.Buttons);
        var top = area.At(0, 0, 0, 0).Rect;
        top.AnchorMin = new(.5f, 1);
        top.AnchorMax = new(.5f, 1);
        top.AnchoredPosition = new(0, -NameRoom);
        top.Object.NewPicture($"frame/ring-{keys.Length}").Pivoted();

        var tabs = top.Object.Add<Tabs>();
        tabs.AddKnob(-reach);
        for (var i = 0; i < keys.Length; i++)
            tabs.AddTab(keys[i], i * Spacing - reach);
        tabs.Cursor.Object.SiblingIndex = top.Object.Children.Count - 1;
        tabs.Cursor.MenuItems[0].SetHighlight(isHighlighted: true);
        var shoulders = tabs.Object.NewRect("Shoulders", 0, 0).Object;
        shoulders.Add<FadeCanvasGroup>(static fade => fade.StartFadeCanvasEnabledAndWithFullAlpha = true);
        shoulders.Add<StatisticsShoulderGlyphsRingOrbitMenu>();
        AddShoulder(shoulders, InputAction.LeftShoulder, -reach - RingEnd);
        AddShoulder(shoulders, InputAction.RightShoulder, reach + RingEnd);
        return tabs;
    }

    /// <summary>The knob starts at the first tab, even when another was opened before the tabs were first seen.</summary>
    protected override void Start() => this.InvokeAfterFrame(() => Cursor.SetItemCursorInstant(Cursor.ItemCursor));

    protected override void Step()
    {
        var input = InputManager.Instance;
        if (!AreShouldersOn || !input.DoKeysLeadMenus || Object.GetAbove<Screen>() is { IsOnTop: false })
            return;
        var way =
            input.GetLeftShoulderButtonUp() ? -1
            : input.GetRightShoulderButtonUp() ? 1
            : 0;
        if (way == 0 || buttons.ElementAtOrDefault(Cursor.ItemCursor + way) is not { IsUsable: true } tab)
            return;
        tab.Click();
        OnTurnedByShoulder.Invoke();
    }

    /// <summary>How far the ring has fallen that far beside its top.</summary>
    private static float Drop(float x) => Radius - MathF.Sqrt(Radius * Radius - x * x);

    private void AddKnob(float x)
    {
        var center = Object.NewRect("Center", 0, -Radius);
        var knob = Object.NewPicture("frame/tab-knob", x, -Drop(x)).Object;
        knob.Add<RingOrbitUI>(orbit =>
        {
            orbit.Center = center;
            orbit.Radius = Radius;
        });
        Cursor = knob.Add<SettingsTabCursor>();
    }

    private void AddTab(string key, float x)
    {
        var index = buttons.Count;
        var place = Object.NewRect(key, x, -Drop(x), Spacing - 24, 100);
        place.Pivot = new(.5f, .2f);
        place.Object.NewPicture("frame/tab-dot").Pinned(place.Pivot);
        var item = place.Object.Add<SettingsTabItem>(item =>
        {
            item.LabelText = place
                .Object.NewLabel(key, 0, 24, Spacing / item.HighlightScale.X, 44, NameSize)
                .Bold()
                .Soft()
                .Inked()
                .Shrinking();
            item.LabelText.MinimumFontSize /= item.DefaultScale.X;
            item.SettingsTabCursor = Cursor;
            item.IndexTab = index;
        });
        item.Object.Localize();
        Cursor.MenuItems.Add(item);
        var button = new Box(place.Object).AsButton(() => Open(index));
        button.IsFocusable = false;
        buttons.Add(button);
    }

    private static void AddShoulder(SceneObject shoulders, InputAction action, float x)
    {
        var sign = new Box(shoulders.NewRect("Shoulder", x + MathF.CopySign(64, x), 24 - Drop(x), 120, 48).Object).Row();
        sign.Glyph(action);
        sign.ShownWithoutMouse();
    }
}
