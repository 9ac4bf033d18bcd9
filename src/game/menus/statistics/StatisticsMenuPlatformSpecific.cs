/*
 * Routes an arrow by the page that is active: it scrolls the totals, moves between the run
 * filters, or selects another achievement. Going down from the filters lends the focus to
 * RunstatsJoystickInput, and the callback given to it puts the focus back on the filter that was
 * left. That navigation is disabled when the screen fades out or the player turns to the mouse.
 * Tabs and the three pages must be set before they are used here.
 */
namespace Ondrel;

/// <summary>
/// Leads keys and pads through the statistics: they scroll the totals, choose among past runs, and walk the achievements.
/// </summary>
public sealed class StatisticsMenuPlatformSpecific : PlatformSpecificUtility
{
    private const float ScrollStep = .05f;

    public Tabs Tabs { get; set; } = null!;

    public CanvasStatistics StatisticsCanvasState { get; set; } = null!;

    public CanvasRunStats RunStatsCanvasState { get; set; } = null!;

    public CanvasAchievements AchievementsCanvasState { get; set; } = null!;

    /// <summary>True: the shoulder buttons turn the tabs. False: they turn the runs.</summary>
    public BoolEvent OnToggleRingOrbitMenuStatisticsGlyphs { get; } = new();

    public VoidEvent RunStatsOnHideDicePreview { get; } = new();

    public VoidEvent RunStatsOnHideCompanionPreview { get; } = new();

    protected override Arrow[] MoveOrder => [Arrow.Up, Arrow.Down, Arrow.Right, Arrow.Left];

    /// <summary>From the left.</summary>
    private DropDown[] Dropdowns =>
        [RunStatsCanvasState.DateDropdown, RunStatsCanvasState.CharactersDropdown, RunStatsCanvasState.WinLoseDropdown];

    /// <summary>
    /// Evaluated anew on every use, so it follows the page when its panels are rebuilt. The order
    /// is panel by panel, and MoveFromAchievement relies on it for the two ends of the list.
    /// </summary>
    private IEnumerable<AchievementInstance> Achievements =>
        AchievementsCanvasState.AchievementsPanels.SelectMany(static panel => panel.AchievementInstanceArray);

    protected override void Wake()
    {
        // The focus itself begins at the first thing of a page.
        Tabs.OnOpened.Add(_ => AchievementsCanvasState.ScrollView.Position = 1);
        Object
            .When(Screen.Fade.OnFadeOutStarted, () => Input.Navigation<RunstatsJoystickInput>().Disable())
            .When(Input.OnInputChangedToMouseToggleObjects, _ => OnInputChangedToMouseToggleObjects());
    }

    protected override void Move(Arrow arrow)
    {
        if (StatisticsCanvasState.IsActive)
            ScrollTotals(arrow);
        else if (RunStatsCanvasState.IsActive)
            MoveAlongDropdowns(arrow);
        else if (CurrentSelectedObject?.Get<AchievementInstance>() is { } achievement)
            MoveFromAchievement(achievement, arrow);
    }

    private static Vector2 PlaceOf(Component thing) => thing.Transform.Position.ConvertToVector2();

    private void ScrollTotals(Arrow arrow)
    {
        var way =
            arrow == Arrow.Up ? 1
            : arrow == Arrow.Down ? -1
            : 0;
        // Position 1 is the top, so that up adds and down subtracts; twenty steps cover the whole
        // way.
        if (way != 0)
            ScrollTo(StatisticsCanvasState.ScrollView, StatisticsCanvasState.ScrollView.Position + way * ScrollStep);
    }

    private void MoveAlongDropdowns(Arrow arrow)
    {
        var dropdowns = Dropdowns;
        // With no filter selected this is -1: Right then leads to 0, the first filter, and Left to
        // -2, which finds nothing.
        var index = Array.FindIndex(dropdowns, dropdown => dropdown.Object == CurrentSelectedObject);
        var next = arrow switch
        {
            Arrow.Left => index - 1,
            Arrow.Right => index + 1,
            _ => index,
        };
        // Past either end the lookup gives null, and an inactive neighbour is not skipped, so the
        // selection stays. Up and Down leave next equal to index, which is how Down reaches the
        // other branch.
        if (dropdowns.ElementAtOrDefault(next) is { IsActive: true } neighbour && next != index)
            ChangeSelectedItem(neighbour.Object);
        else if (arrow == Arrow.Down)
            OpenRun();
    }

    private void OpenRun()
    {
        // Remembered before the focus is lent, because the callback needs the filter to return to.
        var dropdown = CurrentSelectedObject;
        OnToggleRingOrbitMenuStatisticsGlyphs.Raise(false);
        LendFocus();
        Input
            .Navigation<RunstatsJoystickInput>()
            .Initialize(RunStatsCanvasState, () =>
            {
                TakeFocusBack(dropdown);
                OnToggleRingOrbitMenuStatisticsGlyphs.Raise(true);
            });
    }

    private void MoveFromAchievement(AchievementInstance from, Arrow arrow)
    {
        if (
            PlaceInDirection.FindStrictly(Achievements.Select(static other => (other, PlaceOf(other))), PlaceOf(from), arrow)
            is not { } next
        )
            return;
        // The scroll position is the row's share of the way down, counted from 1. With the first
        // row at 900, the last at 100 and the next at 500, it is 1 - 400 / 800 = .5. Rows that all
        // share one line give a height of 0, and the check avoids dividing by it.
        var top = PlaceOf(Achievements.First()).Y;
        var height = top - PlaceOf(Achievements.Last()).Y;
        ChangeSelectedItem(next.Object, AchievementsCanvasState.ScrollView, height > 0 ? 1 - (top - PlaceOf(next).Y) / height : 1);
    }

    private void OnInputChangedToMouseToggleObjects()
    {
        if (!Screen.IsOpen)
            return;
        Input.DropdownJoystickInput.HideAndDisableInputDropdown();
        if (RunStatsCanvasState.IsActive)
        {
            if (Screen.LendsFocus)
                Input.Navigation<RunstatsJoystickInput>().Disable();
            else
            {
                RunStatsOnHideDicePreview.Raise();
                RunStatsOnHideCompanionPreview.Raise();
            }
        }
    }
}
