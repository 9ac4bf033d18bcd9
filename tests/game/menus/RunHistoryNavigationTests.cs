/*
 * Drives the list of past runs with key presses alone and checks where the focus lands. Both tests
 * start in OpenPastRuns, which stores sample runs and opens the tab, then press keys and compare
 * what RunstatsJoystickInput has in focus with the entries that CanvasRunStats shows. History and
 * Lead are looked up again at every use, so they follow the current scene and input manager.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A past run with keys alone.</summary>
public sealed class RunHistoryNavigationTests : TitleTest
{
    private CanvasRunStats History => world.Scenes.FindFirst<CanvasRunStats>()!;

    private static RunstatsJoystickInput Lead => InputManager.Instance.Navigation<RunstatsJoystickInput>();

    [Fact]
    public void The_focus_walks_the_parts_of_a_run_opens_its_dice_and_leads_back_to_the_filters()
    {
        OpenPastRuns();
        Assert.Equal((true, History.Virtues.Lines[0][0]), (Lead.Enabled, Lead.GetCurrentZoomableInstance()));
        Press(Key.DownArrow);
        Assert.Contains(Lead.GetCurrentZoomableInstance(), History.Paths.Lines[0]);
        Press([.. Enumerable.Repeat(Key.RightArrow, 20), Key.UpArrow]);
        Assert.Contains(Lead.GetCurrentZoomableInstance(), History.Modifiers.Lines[0]);
        Press([.. Enumerable.Repeat(Key.DownArrow, 12)]);
        var dice = History.Dice.Lines;
        Assert.Contains(Lead.GetCurrentZoomableInstance(), dice[^1]);

        Press(Key.Return);
        Assert.NotNull(History.RunStatsDicePreviewCanvas.CurrentPreview);
        // PageUp is pressed inside the open preview, so the focus has to return to whatever
        // CurrentDiceItem is by then, not simply to the die that was opened.
        Press(Key.PageUp, Key.Backspace);
        Assert.Null(History.RunStatsDicePreviewCanvas.CurrentPreview);
        Assert.Same(History.RunStatsDicePreviewCanvas.CurrentDiceItem, Lead.GetCurrentZoomableInstance());

        Press(Key.PageDown);
        Assert.Equal(1, History.DateDropdown.Value);
        // Backspace goes back one stage at a time: the first press hands the focus to the date
        // filter with the screen still open, the second closes the screen.
        Press(Key.Backspace);
        Assert.Equal((false, true), (Lead.Enabled, History.IsActive));
        Assert.Same(History.DateDropdown, world.Focus.Current);
        Press(Key.Backspace);
        world.Step(30);
        Assert.Null(world.Scenes.FindFirst<CanvasRunStats>());
    }

    [Fact]
    public void A_sentinel_is_turned_to_its_dice_and_looked_at_closely_before_the_list_has_the_focus_again()
    {
        OpenPastRuns();
        // This ends only when a sentinel has the focus, so the sample run on show must contain
        // one.
        while (Lead.GetCurrentZoomableInstance() is not SentinelItem)
            Press(Key.DownArrow);
        var card = History.RunStatsCompanionPreviewCanvas;
        Press(Key.Return, Key.F);
        Assert.Equal((true, false), (card.IsOnSentinelPreview, card.CompanionReward.ShowingCompanion));
        Press(Key.Tab);
        Assert.True(InputManager.Instance.Navigation<DicePreviewJoystickInput>().Enabled);
        Press(Key.Backspace);
        Assert.Equal((true, false), (card.IsOnSentinelPreview, InputManager.Instance.Navigation<DicePreviewJoystickInput>().Enabled));
        Press(Key.Backspace);
        Assert.Equal((false, true), (card.IsOnSentinelPreview, Lead.Enabled));
        Assert.Same(card.CurrentSentinelItem, Lead.GetCurrentZoomableInstance());
    }

    private void OpenPastRuns()
    {
        RecordSamples.RecordRuns();
        foreach (var character in CharactersList.Instance.Playable)
            SaveSystem.Instance.SaveCharacterProgression(character);
        OpenTitle();
        Click("Statistics", "PastRunsTab");
        Press(Key.Tab, Key.DownArrow);
    }
}
