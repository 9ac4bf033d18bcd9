using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Scenes;

/// <summary>What all runs have left behind, on a page with tabs. A tab fills itself when it is first opened.</summary>
public static class StatisticsScreen
{
    private const string Totals = "TotalsTab",
        PastRuns = "PastRunsTab";

    public static Screen Add()
    {
        var screen = Screen.Page("Statistics", Layers.Menu, "Statistics");
        screen.Object.Add<GameStatsCanvas>(canvas =>
        {
            canvas.OptionsPanel = screen.Content;
            canvas.FadeCanvasGroup = screen.Fade;
        });
        var tabs = screen.Tabs(Totals, PastRuns);
        AddTotals(tabs.Page(Totals, screen.WholePanel()));
        PastRunsPage.Add(tabs.Page(PastRuns, screen.WholePanel()));
        screen.BackButton();
        screen.Prompts((InputAction.Select, "Select"), (InputAction.Cancel, "Back"));
        return screen;
    }

    private static void AddTotals(Box page) => page.Object.Add<CanvasStatistics>(totals => totals.Content = page.Scroll());
}
