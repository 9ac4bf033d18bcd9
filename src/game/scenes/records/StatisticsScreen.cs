/*
 * Builds the statistics page with its three tabs: totals, past runs and achievements. Add makes
 * the tabs first, since each page has to be registered with them, and then fills the pages through
 * PastRunsPage and two helpers of its own. The component for keys and pads comes last, as it needs
 * the tabs and all three contents. Its events are then tied back to the tabs and to the previews
 * of the past runs.
 */
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Scenes;

/// <summary>What all runs have left behind, on a page with tabs. A tab fills itself when it is first opened.</summary>
public static class StatisticsScreen
{
    /// <summary>
    /// Each name is used twice, to make a tab and to find it again for its page, so both uses must
    /// be the same text.
    /// </summary>
    private const string Totals = "TotalsTab",
        PastRuns = "PastRunsTab",
        Achievements = "AchievementsTab";

    public static Screen Add()
    {
        var screen = Screen.Page("Statistics", Layers.Menu, "Statistics");
        screen.Object.Add<GameStatsCanvas>(canvas =>
        {
            canvas.OptionsPanel = screen.Content;
            canvas.FadeCanvasGroup = screen.Fade;
        });
        var tabs = screen.Tabs(Totals, PastRuns, Achievements);
        var totals = AddTotals(tabs.Page(Totals, screen.WholePanel()));
        var history = PastRunsPage.Add(tabs.Page(PastRuns, screen.WholePanel()));
        // Two boxes belong to this tab, the page and the count in the corner, so the count comes
        // and goes with the page.
        var achievements = AddAchievements(tabs.Page(Achievements, screen.WholePanel()), tabs.Page(Achievements, screen.CountPlace()));
        screen.BackButton();
        var prompts = screen.Prompts((InputAction.Select, "Select"), (InputAction.Cancel, "Back"));
        // Finds the prompt for "Select" by its place: it is listed first, so the first glyph below
        // belongs to it. The glyph's parent is taken, which holds more than the glyph alone.
        history.SelectPrompt = prompts.Object.GetBelow<JoystickKeyboardGlyph>(withInactive: true)!.Object.Parent!;
        var pad = screen.Object.Add<StatisticsMenuPlatformSpecific>(pad =>
        {
            pad.Tabs = tabs;
            pad.StatisticsCanvasState = totals;
            pad.RunStatsCanvasState = history;
            pad.AchievementsCanvasState = achievements;
        });
        // The previews are screens of their own, so the platform component has to have them closed
        // by these events.
        screen
            .Object.When(pad.OnToggleRingOrbitMenuStatisticsGlyphs, tabs.ToggleShoulders)
            .When(pad.RunStatsOnHideDicePreview, history.RunStatsDicePreviewCanvas.HideIfShown)
            .When(pad.RunStatsOnHideCompanionPreview, history.RunStatsCompanionPreviewCanvas.OnHideCompanionPreview);
        return screen;
    }

    /// <summary>There is nothing to press in the totals: keys and pads are on all of them, and scroll.</summary>
    private static CanvasStatistics AddTotals(Box page)
    {
        page.Object.NewControl<FocusSpot>();
        return page.Object.Add<CanvasStatistics>(totals => totals.Content = page.Scroll());
    }

    private static CanvasAchievements AddAchievements(Box page, Box corner)
    {
        var count = corner.Row(Gaps.Lines).Aligned(1, .5f);
        count.Text("AchievementsEarned").Soft().Inked();
        return page.Object.Add<CanvasAchievements>(tab =>
        {
            tab.Content = page.Scroll();
            tab.UnlockedTMP = count.Value(size: 32).Bold().Inked();
            // Works because the count is a row. As a column it would have no HorizontalLayout to
            // find.
            tab.UnlockedAchievementPanelHorizontalLayoutGroup = count.Object.Get<HorizontalLayout>()!;
            tab.HiddenCharacter = PlayerProgressionData.Instance.DuzuvCharacter;
        });
    }
}
