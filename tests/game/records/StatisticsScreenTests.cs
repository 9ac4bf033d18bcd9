/*
 * Plays the statistics and past-run screens in a simulated game. The constructor enters a world
 * and steps it until the main menu has had time to load; a test then records or stores runs, opens
 * a tab and reads the canvases found in the scene. Nothing moves by itself: the helpers for
 * clicks, keys and tabs each advance the world by a fixed number of steps so that the screen can
 * react. Dispose ends the test by asserting that the game logged no failure, so a test may also
 * fail there after its own asserts have passed.
 */
using System.Text.Json;
using Ondrel.Look;
using static Ondrel.RunStatsData;

namespace Ondrel.Tests;

/// <summary>The totals and the past runs, as the player finds them behind the title.</summary>
public sealed class StatisticsScreenTests : IDisposable
{
    private readonly World world = Game.NewWorld(1);
    private readonly IDisposable entered;
    private readonly Mouse mouse;

    public StatisticsScreenTests()
    {
        entered = world.Enter();
        mouse = new(world);
        world.Scenes.Load("MainMenu");
        world.Step(60);
    }

    /// <summary>
    /// Looked up again at each use, so a test must have opened the past runs first; the
    /// null-forgiving mark checks nothing.
    /// </summary>
    private CanvasRunStats History => world.Scenes.FindFirst<CanvasRunStats>()!;

    public void Dispose()
    {
        // The failure is read while the world still exists and asserted last, because an assert
        // that throws earlier would skip the two disposals.
        var failure = world.Log.FirstFailure;
        entered.Dispose();
        world.Dispose();
        Assert.Null(failure);
    }

    [Fact]
    public void Each_panel_keeps_its_own_values_in_another_language_and_the_hidden_character_has_no_name()
    {
        Play("Vevuvu", isVictory: true);
        Play("Vevuvu", isVictory: true);
        Play("Vizuvodad", isVictory: true);
        Open("TotalsTab");
        var panels = world.Scenes.FindFirst<CanvasStatistics>()!.Panels;
        // Two wins and one win make 3 in the first panel, which sums up the characters; the panels
        // of characters who never won show 0 instead of staying blank.
        Assert.Equal(["3", "2", "1", "0", "0", "0", "0"], ValuesOf("Victories"));
        Assert.Equal("??????", panels[^1].Title.Text);

        // The language is set in both places before stepping, and the same numbers must then be
        // found under the German label.
        LanguagesIndexes.LanguageIndex = LanguagesIndexes.GERMAN_INDEX;
        world.Get<LocalizationSettings>().Select(LanguagesIndexes.GERMAN_INDEX);
        world.Step(2);
        Assert.Equal(["3", "2", "1", "0", "0", "0", "0"], ValuesOf("Siege"));

        // First throws when a panel lacks the label, so this also proves that each panel was
        // translated.
        IEnumerable<string> ValuesOf(string label) =>
            panels.Select(panel => panel.Infos.First(info => info.NameTMP.Text == label).ValueTMP.Text);
    }

    [Fact]
    public void The_outcomes_on_offer_follow_the_chosen_character()
    {
        // The runs are stored oldest first while the dates are expected newest first. Date and
        // score share one number, so the banner's score tells which run is on show.
        Store(Run("Vevuvu", RunData.Victory, 1), Run("Ravavi", RunData.Defeat, 2), Run("Vevuvu", RunData.Victory, 3));
        Assert.Equal(["All characters", "Vevuvu", "Ravavi"], History.CharactersDropdown.Options);
        Expect(outcomes: ["All", "Victory", "Defeat"], dates: ["3", "2", "1"]);
        History.WinLoseDropdown.Value = 2;
        Expect(outcomes: ["All", "Victory", "Defeat"], dates: ["2"]);
        // Defeat is still chosen here, but this character only has victories. The outcomes shrink
        // to the single one that exists, and both runs appear instead of an empty list.
        History.CharactersDropdown.Value = 1;
        Expect(outcomes: ["Victory"], dates: ["3", "1"]);
        History.CharactersDropdown.Value = 2;
        Expect(outcomes: ["Defeat"], dates: ["2"]);
        History.CharactersDropdown.Value = 0;
        Expect(outcomes: ["All", "Victory", "Defeat"], dates: ["3", "2", "1"]);

        void Expect(string[] outcomes, string[] dates)
        {
            Assert.Equal(outcomes, History.WinLoseDropdown.Options);
            Assert.Equal(dates, History.DateDropdown.Options);
            Assert.Equal(dates[0], History.Banner.ScoreText.Text);
        }
    }

    [Fact]
    public void The_arrows_stop_at_the_ends_and_the_list_of_dates_reaches_the_oldest_run()
    {
        // Run 100 is the newest and is shown first, so the previous arrow is off and the next
        // arrow leads to older runs, beginning with 99.
        Store([.. Enumerable.Range(1, 100).Select(static number => Run("Vevuvu", RunData.Defeat, number))]);
        var arrows = History.Arrows;
        Assert.Equal(["Vevuvu"], History.CharactersDropdown.Options);
        // The stored time is "1h 2m 3s"; the banner pads each part to two digits.
        Assert.Equal("01h 02m 03s", History.Banner.TimeText.Text);
        Assert.Equal((false, true), (arrows.IsEnabledPreviousButton, arrows.IsEnabledNextButton));
        Click(arrows.NextButton.Object);
        Assert.Equal("99", History.Banner.ScoreText.Text);

        Click(History.DateDropdown.Object);
        // Position 0 is the bottom of the scroll view, where the last row, the oldest run, can be
        // reached by the mouse.
        History.DateDropdown.Rows!.GetAbove<ScrollView>()!.Position = 0;
        world.Step(2);
        Click(History.DateDropdown.Rows!.Children[^1]);
        // Called directly because the arrow is disabled by now; going past the end must leave run
        // 1 on show.
        History.NextRunButton();

        Assert.Equal(("1", true, false), (History.Banner.ScoreText.Text, arrows.IsEnabledPreviousButton, arrows.IsEnabledNextButton));
    }

    [Fact]
    public void What_the_game_no_longer_knows_is_left_out_and_looking_changes_nothing()
    {
        Store(
            Run("Nobody", RunData.Victory, 1) with
            {
                RunTime = "long",
                Path = ["Gone", .. Enumerable.Repeat("BattleView", 54)],
                Blessings = ["Gone", "MartyrPuppetOmenData"],
                Sentinels = new() { RuntimeCompanions = [new() { CompanionDataName = "Gone" }] },
                DiceInventorySave = new() { DiceSaves = [new() { DiceName = "Gone", DiceAmount = 2 }] },
                RuneSaves = new() { RuneActionFaceSaves = [new("Face", "Gone", 3)] },
                ModifiersList = ["Gone"],
            }
        );

        // Of 55 stored places the unknown one is dropped, and the other 54 are laid out as 25 + 28
        // + 1.
        Assert.Equal([25, 28, 1], History.Paths.Lines.Select(static line => line.Count));
        // The title still counts both stored blessings, though only the known one gets an icon.
        Assert.Equal(("Blessings (2)", 1), (History.Blessings.Title!.Text, History.Blessings.Lines[0].Count));
        // An unknown rune isn't dropped as a die is: its place is filled by the empty slot's
        // action.
        Assert.Equal("EmptyVirtueSlotAction", History.Virtues.Lines[0][0].Rune.BattleAction!.Name);
        Assert.Empty(History.Dice.Lines);
        // Compares by content what is saved with what is in memory, so leaving out unknown names
        // on the screen must not remove them from the run.
        Assert.Equal(
            JsonSerializer.Serialize(SaveSystem.Instance.LoadKey<RunStatsData>("RunStatsSave")),
            JsonSerializer.Serialize(Instance)
        );
    }

    [Fact]
    public void Virtues_are_shown_only_where_they_were_changed_and_every_icon_explains_itself()
    {
        // Number 19 is recorded last and therefore shown first; the next arrow later leads to 18,
        // whose setup row must be hidden.
        Play("Zarove", isVictory: true, number: 18);
        Play("Zarove", isVictory: true, number: 19);
        Open("PastRunsTab");
        ZoomableInstance[] icons =
        [
            .. History.Virtues.Lines[0],
            .. History.Modifiers.Lines.SelectMany(static line => line),
            History.Paths.Lines[0][12],
            .. History.Blessings.Lines[0],
        ];
        foreach (var icon in icons)
        {
            mouse.MoveTo(Gestures.PlaceOf(icon.Object));
            world.Step(50);
            Assert.NotNull(icon.ActionDescriptionPanel);
        }

        // Called without the mouse, which stays where the last icon was, so that icon's open
        // description has to go with its run.
        History.NextRunButton();
        world.Step(50);

        Assert.False(History.SetupRow.IsActive);
        Assert.Null(world.Scenes.FindFirst<ActionDescriptionPanel>());
    }

    [Fact]
    public void A_preview_steps_across_rows_and_escape_closes_it_alone()
    {
        Play("Zarove", isVictory: true, number: 18);
        Open("PastRunsTab");
        var dice = History.Dice.Lines;
        var preview = History.RunStatsDicePreviewCanvas;
        // Starts at the last die of the first row, so that the next one is the first of the second
        // row.
        Click(dice[0][^1].Object);
        Click(preview.Arrows.NextButton.Object);
        Assert.Same(dice[1][0], preview.CurrentDiceItem);

        PressEscape();
        Assert.Null(preview.CurrentPreview);
        // The click can only open the preview again if Escape left the history behind it open.
        Click(dice[0][^1].Object);
        Assert.NotNull(preview.CurrentPreview);
        preview.OnSelectDiceItem(dice[^1][^1]);
        Assert.False(preview.Arrows.IsEnabledNextButton);
    }

    [Fact]
    public void The_side_of_a_sentinels_card_outlives_a_step_but_not_the_preview()
    {
        Play("Zarove", isVictory: true, number: 18);
        Open("PastRunsTab");
        var sentinels = History.Sentinels.Lines[0];
        var preview = History.RunStatsCompanionPreviewCanvas;
        var card = preview.CompanionReward;
        Click(sentinels[0].Object);
        // Turns the card to its dice side, which must stay turned for the next sentinel; after
        // closing, the preview starts on the companion side again.
        Click(preview.SwitchBetweenDiceCompanionButton.Object);
        Click(preview.Arrows.NextButton.Object);
        Assert.Equal((sentinels[1].RuntimeCompanionReward, false), (card.RuntimeCompanion, card.ShowingCompanion));

        PressEscape();
        Click(sentinels[0].Object);
        Assert.Equal((sentinels[0].RuntimeCompanionReward, true), (card.RuntimeCompanion, card.ShowingCompanion));
    }

    private static RunData Run(string character, string outcome, int number) =>
        new()
        {
            Character = character,
            WinLose = outcome,
            PlayedDate = $"{number}",
            RunScoreXP = number,
            RunTime = "1h 2m 3s",
        };

    private static void Play(string character, bool isVictory, int number = 0) =>
        RecordSamples.Record(CharactersList.Instance.GetCharacter(character)!, isVictory, number);

    /// <summary>
    /// Replaces the history in memory and saves it before opening the tab, so that both hold the
    /// same runs. Pass the runs oldest first.
    /// </summary>
    private void Store(params RunData[] runs)
    {
        Instance.Datas = [.. runs];
        SaveSystem.Instance.SaveRunStats();
        Open("PastRunsTab");
    }

    private void Open(string tab)
    {
        RecordSamples.Open(tab);
        world.Step(90);
    }

    /// <summary>
    /// Moving, pressing and releasing each get steps of their own, so that the game sees the
    /// pointer arrive and the button held; the last 40 leave time for what the click sets off.
    /// </summary>
    private void Click(SceneObject thing)
    {
        mouse.MoveTo(Gestures.PlaceOf(thing));
        world.Step(2);
        mouse.Press();
        world.Step(2);
        mouse.Release();
        world.Step(40);
    }

    private void PressEscape()
    {
        world.Devices.Press(Key.Escape);
        world.Step(2);
        world.Devices.Release(Key.Escape);
        world.Step(40);
    }
}
