/*
 * Builds the modifiers page for two uses: in battle a panel only as high as its active modifiers
 * need, elsewhere a full page with a foot for the chosen icons and two buttons. Add lays out the
 * scrolling grid and the focus blocks, then hands them to the panel component.
 */
namespace Ondrel.Scenes;

/// <summary>The look of a <see cref="ModifiersPanel"/>: a page's one panel, with the modifiers in three columns.</summary>
public static class ModifierList
{
    private const int Columns = 3,
        IconsInStrip = 21;

    private const float Width = 1744,
        Height = Frame.PageHeight,
        Rim = 34,
        EntryWidth = 564,
        EntryHeight = ModifierHorizontalLayout.Height + 8,
        FootMiddle = 726;

    /// <summary>The screen needs its way back first. The panel's component lies on the screen's own object, which stays active.</summary>
    public static T Add<T>(Screen screen, bool isBattleScene)
        where T : ModifiersPanel, new()
    {
        var height = isBattleScene ? Math.Min(Height, HeightOfActive() + 2 * Rim) : Height;
        // The middle is reckoned from the full height even when the panel is lower, so a short
        // battle panel sits centred in the place of the full page.
        var page = screen
            .Around(960, Frame.PageTop + Height / 2, Frame.PageWidth, height)
            .On("interface/panel", padding: default, Widgets.Overhang);
        // Outside battle the area ends at 34 + 640 = 674, which leaves the foot, whose buttons
        // begin at 726 - 34 = 692, free.
        var area = page.At(Gaps.Padding, Rim, Width, isBattleScene ? height - 2 * Rim : 640);
        Hang(area.Rect, pivotY: 1);
        var grid = area.Scroll().Grid(Columns, new(EntryWidth, EntryHeight));
        var focus = page.Object.Add<FocusBlocks>(focus =>
        {
            focus.Blocks = [new() { View = grid.Object.GetAbove<ScrollView>() }];
            focus.Remembers = true;
        });
        return screen.Object.Add<T>(panel =>
        {
            panel.IsBattleScene = isBattleScene;
            panel.Page = page.Object;
            panel.GridLayoutGroup = grid.Object.Get<GridLayout>()!;
            panel.ScrollRectBaseRectTransform = area.Rect;
            panel.BackButton = screen.Back!;
            panel.Focus = focus;
            // Has to follow the setting of Focus, because AddFoot appends its buttons to the
            // blocks already there.
            if (!isBattleScene)
                AddFoot(page, panel);
        });
    }

    private static float HeightOfActive()
    {
        // Rounds up to whole lines: 0 modifiers give 0, 3 give (3 + 2) / 3 = 1, and 4 give 2.
        var lines = (RunModifiersHandler.Instance.ActiveRunModifiers.Count + Columns - 1) / Columns;
        return lines * (EntryHeight + Gaps.Tight);
    }

    private static void AddFoot(Box page, ModifiersPanel panel)
    {
        const float icon = ModifiersPanel.IconSize;
        var strip = page.At(Gaps.Padding, FootMiddle - icon / 2, IconsInStrip * icon, icon).Grid(IconsInStrip, new(icon), gap: 0);
        Hang(strip.Aligned(0, .5f).Rect, pivotY: 0);
        panel.SelectedModifiersContentGridLayoutGroup = strip.Object.Get<GridLayout>();

        var row = page.At(Gaps.Padding + Width - 560, FootMiddle - 34, 560, 64).Row().Aligned(1, .5f);
        var buttons = FocusBlock.Of(
            row.Button("RandomSelection", panel.OnRandomSelectionButtonPressed),
            row.Button("ClearSelection", panel.OnClearModifiersButtonPressed)
        );
        panel.Focus.Blocks = [.. panel.Focus.Blocks, buttons];
    }

    /// <summary>Keeps one edge of the area in its place when the height changes.</summary>
    private static void Hang(RectTransform area, float pivotY)
    {
        // Expects the pivot in the middle. For a height of 640 and pivotY 1 the position moves by
        // 320, just as far as the pivot does, so the area stays put and later grows from its top
        // edge.
        var edge = area.AnchoredPosition + new Vector2(0, (pivotY - .5f) * area.SizeDelta.Y);
        area.Pivot = new(.5f, pivotY);
        area.AnchoredPosition = edge;
    }
}
