/*
 * Checks the totals and the past runs against runs that the tests put in themselves. Play records
 * a run through RecordSamples, while Store replaces the whole list with hand-made RunData, saves
 * it and opens the past runs. Tests that use Play call Open afterwards, which unlocks the second
 * character, goes to the title and clicks a tab. History finds the canvas anew at each use, so it
 * is valid only while that screen exists.
 */
using System.Text.Json;
using Ondrel.Look;
using static Ondrel.RunStatsData;

namespace Ondrel.Tests;

/// <summary>The totals and the past runs, as the player finds them behind the title.</summary>
public sealed class StatisticsScreenTests : TitleTest
{
    private CanvasRunStats History => world.Scenes.FindFirst<CanvasRunStats>()!;

    [Fact]
    public void Each_panel_keeps_its_own_values_in_another_language_and_the_hidden_character_has_no_name()
    {
        // Three victories by two characters give 3, 2, 1: the first panel sums up everybody, the
        // next ones belong to single characters, and those without a run show 0.
        Play("Vevuvu", isVictory: true);
        Play("Vevuvu", isVictory: true);
        Play("Vizuvodad", isVictory: true);
        Open("TotalsTab");
        var panels = world.Scenes.FindFirst<CanvasStatistics>()!.Panels;
        Assert.Equal(["3", "2", "1", "0", "0", "0", "0"], ValuesOf("Victories"));
        Assert.Equal("??????", panels[^1].Title.Text);

        // The panels were fetched before the switch, so their labels must change in place. The
        // same numbers under the new label show that the values stayed with their panels.
        SpeakGerman();
        Assert.Equal(["3", "2", "1", "0", "0", "0", "0"], ValuesOf("Siege"));

        IEnumerable<string> ValuesOf(string label) =>
            panels.Select(panel => panel.Infos.First(info => info.NameTMP.Text == label).ValueTMP.Text);
    }

    [Fact]
    public void A_run_that_is_given_up_is_shown_as_it_was_played()
    {
        new Profile().Save();
        var bot = new Bot(world, Skill.Named("careless", new(1)), isHurried: true, character: "Vevuvu");
        // The pattern matches only one visited area with exactly three visited nodes. Bot and
        // world advance together, and the limit turns a bot that is stuck into a failure instead
        // of an endless loop.
        for (var steps = 0; MapHandler.Instance.MapHistory.VisitedArea is not [{ VisitedNodes.Count: 3 }]; steps++)
        {
            Assert.True(steps < 60_000, "The bot has not reached its third node");
            bot.Step();
            world.Step();
        }
        world.Step(120);
        // Counted while the run is still being played, to be compared with the title of the dice
        // list once the run is in the past.
        var dice = PlayerDiceHolder.Instance.DicePool.GetDicesAmount();
        OpenTitle();

        // The seed identifies the old run in the save file. It has to be read before the new game
        // is confirmed, because the new run may replace it.
        var seed = SaveSystem.Instance.LoadKey<int>("RunSeedSave");
        world.Scenes.FindFirst<NewGamePanel>()!.OnNewGameButtonYes();
        for (var steps = 0; steps < 300; steps++)
        {
            world.Step();
            var file = world.Storage.Load(SaveSystem.SaveFileName);
            // The inequality of two booleans is an exclusive or: the file holds either the record
            // or the old run's seed. With both, the run would exist twice; with neither, it would
            // be lost. Checking after each step covers the moments in between, not just the end.
            Assert.True(file.Has("RunStatsSave") != (file.Get<int>("RunSeedSave") == seed), "The run is either saved or recorded");
        }
        Open("PastRunsTab");

        Assert.Equal(("Corrupted", "0"), (History.Banner.OutcomeText.Text, History.Banner.ScoreText.Text));
        Assert.Equal((3, $"Dice ({dice})"), (History.Paths.Lines[0].Count, History.Dice.Title.Text));
        Assert.NotEqual("00h 00m 00s", History.Banner.TimeText.Text);
        Assert.False(History.Virtues.IsShown);
    }

    /// <summary>This one is no special kind of run, and the difficulty has only ever been the normal one.</summary>
    [Fact]
    public void A_past_run_has_all_its_facts()
    {
        Play("Vevuvu", isVictory: true, number: 13);
        var run = Assert.Single(Instance.Datas);
        // A fact that serializes the same as in an empty RunData counts as left out. Comparing the
        // JSON makes lists and nested objects compare by content instead of by reference. A new
        // property is covered without a change here, but the sample run must give it a value other
        // than its default.
        Tests.Expect.None(
            from fact in typeof(RunData).GetProperties()
            where fact.Name is not (nameof(RunData.RunType) or nameof(RunData.Difficulty))
            where JsonSerializer.Serialize(fact.GetValue(run)) == JsonSerializer.Serialize(fact.GetValue(new RunData()))
            select $"BuildEntry of SaveRunStatsComponent leaves out {fact.Name}"
        );
    }

    [Fact]
    public void What_was_looked_at_before_an_erase_does_not_come_back_with_the_next_run()
    {
        Play("Zarove", isVictory: true);
        Play("Zarove", isVictory: true);
        Open("PastRunsTab");
        // Makes sure the screen is there before the erase, since its absence afterwards would
        // otherwise prove nothing.
        Assert.Contains(world.Scenes.Active.Objects, IsStatisticsScreen);
        Press(Key.Escape);
        Click("Settings", "Accessibility", "EraseSave", "EraseSaveYes");
        world.Step(3 * Clock.StepsPerSecond);
        Assert.DoesNotContain(world.Scenes.Active.Objects, IsStatisticsScreen);

        Play("Vevuvu", isVictory: true);
        Open("TotalsTab");

        // The first panel is the sum of all characters, so a 1 here means that the two erased
        // victories are not counted any more.
        var overall = world.Scenes.FindFirst<CanvasStatistics>()!.Panels[0].Infos;
        Assert.Equal("1", overall.First(static info => info.NameTMP.Text == "Victories").ValueTMP.Text);
        Click("PastRunsTab");
        Assert.Equal("Vevuvu", Assert.Single(History.Runs).Character);

        static bool IsStatisticsScreen(SceneObject top) => top.Get<GameStatsCanvas>() is not null;
    }

    [Fact]
    public void The_outcomes_on_offer_follow_the_chosen_character()
    {
        // The newest run comes first, so runs stored as 1, 2, 3 are listed as 3, 2, 1.
        Store(Run("Vevuvu", RunData.Victory, 1), Run("Ravavi", RunData.Defeat, 2), Run("Vevuvu", RunData.Victory, 3));
        Assert.Equal(["All characters", "Vevuvu", "Ravavi"], History.CharactersDropdown.Options);
        Expect(outcomes: ["All", "Victory", "Defeat"], dates: ["3", "2", "1"]);
        // Index 2 is Defeat, which leaves run 2. The outcomes on offer stay the same, because they
        // depend on the character and not on the chosen outcome.
        History.WinLoseDropdown.Value = 2;
        Expect(outcomes: ["All", "Victory", "Defeat"], dates: ["2"]);
        // Vevuvu has no defeat, so the outcome chosen before cannot hold. The filter falls back to
        // what this character has, runs 3 and 1, instead of showing an empty list.
        History.CharactersDropdown.Value = 1;
        Expect(outcomes: ["Victory"], dates: ["3", "1"]);
        History.CharactersDropdown.Value = 2;
        Expect(outcomes: ["Defeat"], dates: ["2"]);
        // Returning to all characters brings back all three runs, so the single outcome forced by
        // the last character must not stick.
        History.CharactersDropdown.Value = 0;
        Expect(outcomes: ["All", "Victory", "Defeat"], dates: ["3", "2", "1"]);

        void Expect(string[] outcomes, string[] dates)
        {
            Assert.Equal(outcomes, History.WinLoseDropdown.Options);
            Assert.Equal(dates, History.DateDropdown.Options);
            // Run uses its number for both date and score, so the score in the banner tells
            // whether the first date on the list is also the run on show.
            Assert.Equal(dates[0], History.Banner.ScoreText.Text);
        }
    }

    [Fact]
    public void Another_language_finds_the_player_at_the_same_run()
    {
        Store(Run("Vevuvu", RunData.Victory, 1), Run("Ravavi", RunData.Defeat, 2), Run("Vevuvu", RunData.Defeat, 3));
        // Vevuvu's runs are 3 and 1, and one step leads to the older one at index 1. Both the
        // filter and that position must survive closing the screen and changing the language.
        History.CharactersDropdown.Value = 1;
        History.NextRunButton();
        Press(Key.Escape);

        SpeakGerman();
        Click("Statistics", "PastRunsTab");

        Assert.Equal(["Alle Figuren", "Vevuvu", "Ravavi"], History.CharactersDropdown.Options);
        Assert.Equal(["Alle", "Sieg", "Niederlage"], History.WinLoseDropdown.Options);
        Assert.Equal(["3", "1"], History.DateDropdown.Options);
        Assert.Equal((1, "1"), (History.DateDropdown.Value, History.Banner.ScoreText.Text));
    }

    [Fact]
    public void The_arrows_stop_at_the_ends_and_the_list_of_dates_reaches_the_oldest_run()
    {
        Store([.. Enumerable.Range(1, 100).Select(static number => Run("Vevuvu", RunData.Defeat, number))]);
        var arrows = History.Arrows;
        // With a single character there is nothing to choose between, so the entry for all
        // characters is missing.
        Assert.Equal(["Vevuvu"], History.CharactersDropdown.Options);
        // The stored time 25h 2m 3s is padded to two digits, and hours beyond 24 are not turned
        // into days.
        Assert.Equal("25h 02m 03s", History.Banner.TimeText.Text);
        Assert.Equal((false, true), (arrows.IsEnabledPreviousButton, arrows.IsEnabledNextButton));
        Click(arrows.NextButton.Object);
        Assert.Equal("99", History.Banner.ScoreText.Text);

        Click(History.DateDropdown.Object);
        // Scrolls to the end of the list, so that the row of the oldest run is in view and can be
        // clicked. The steps let the rows take their new places first.
        History.DateDropdown.Rows!.GetAbove<ScrollView>()!.Position = 0;
        world.Step(2);
        Click(History.DateDropdown.Rows!.Children[^1]);
        // Calls the handler directly at the last run, where the arrow is disabled. The score must
        // stay at 1.
        History.NextRunButton();

        Assert.Equal(("1", true, false), (History.Banner.ScoreText.Text, arrows.IsEnabledPreviousButton, arrows.IsEnabledNextButton));
    }

    [Fact]
    public void What_the_game_no_longer_knows_is_left_out_and_looking_changes_nothing()
    {
        // Each list names something that does not exist, some next to known entries. Of the 55
        // places on the path 54 are known, and they fill lines of 25, 28 and 1.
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

        Assert.Equal([25, 28, 1], History.Paths.Lines.Select(static line => line.Count));
        // The title counts what was saved, 2, while only the known blessing gets an icon.
        Assert.Equal(("Blessings (2)", 1), (History.Blessings.Title!.Text, History.Blessings.Lines[0].Count));
        // An unknown virtue is shown as an empty slot instead of being dropped, unlike the unknown
        // die below, which leaves no line at all.
        Assert.Equal("EmptyVirtueSlotAction", History.Virtues.Lines[0][0].Rune.BattleAction!.Name);
        Assert.Empty(History.Dice.Lines);
        // Unknown entries are skipped for display only. Both the saved data and the data in memory
        // must still hold them, or looking at an old run would damage it.
        Assert.Equal(
            JsonSerializer.Serialize(SaveSystem.Instance.LoadKey<RunStatsData>("RunStatsSave")),
            JsonSerializer.Serialize(Instance)
        );
    }

    [Theory]
    [InlineData(10, true)]
    [InlineData(11, true)]
    [InlineData(23, false)]
    public void Every_modifier_of_a_run_is_seen_whole(int count, bool hasOwnVirtues)
    {
        Store(
            Run("Vevuvu", RunData.Victory, 1) with
            {
                ModifiersList = [.. RunModifiersHandler.Instance.AllRunModifiersList.Take(count).Select(static modifier => modifier.Name)],
                RuneSaves = new() { RuneActionFaceSaves = hasOwnVirtues ? [new("Face", "Gone", 3)] : [] },
            }
        );
        world.Step(2);

        var page = History.DetailPanel.GetOutline();
        Rect[] icons = [.. History.Modifiers.Lines.SelectMany(static line => line).Select(static icon => icon.Object.GetOutline())];
        // Checked before the outlines, because Assert.All passes on an empty list and would not
        // notice missing icons. It also requires the game to have at least as many modifiers as
        // the case asks for.
        Assert.Equal(count, icons.Length);
        Assert.All(icons, icon => Assert.InRange(icon.XMax, page.X, page.XMax));
        Assert.All(icons, icon => Assert.InRange(icon.Height, 0, History.Modifiers.Title!.Object.Parent!.GetOutline().Height + .001f));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_showdown_has_no_badge_of_the_goddess(bool isShowdown)
    {
        // The type test binds tighter than the comparison, so true finds the showdown modifier and
        // false the first one of another kind. The level is 1 in both cases, which leaves the
        // modifier alone to decide about the badge.
        var modifier = RunModifiersHandler.Instance.AllRunModifiersList.First(found => found is GoddessShowdownRunModifier == isShowdown);
        Store(Run("Vevuvu", RunData.Victory, 1) with { OndrelLevel = 1, ModifiersList = [modifier.Name] });
        Assert.Equal(!isShowdown, History.Banner.OndrelLevelPanel.IsActive);
    }

    [Fact]
    public void Dice_stand_by_tier_and_a_forged_one_keeps_its_name()
    {
        var dice = world.Assets.All<PlayerDice>().ToLookup(static die => die.DiceTier.Name);
        var risky = dice[DiceTier.Risky].First();
        var safe = dice[DiceTier.Safe].First();
        // Saved with the risky die first, while the list must show the safe one first. A single
        // entry in DiceFaceForged is enough to mark a die as forged.
        List<DiceSave> saves =
        [
            new()
            {
                DiceName = risky.DiceName,
                DiceAmount = 1,
                DiceFaceForged = [new()],
            },
            new() { DiceName = safe.DiceName, DiceAmount = 3 },
        ];
        Store(Run("Vevuvu", RunData.Victory, 1) with { DiceInventorySave = new() { DiceSaves = saves } });

        // The title adds up amounts, 1 + 3, not rows. An amount of 1 is shown without a count
        // before the name.
        Assert.Equal("Dice (4)", History.Dice.Title.Text);
        Assert.Equal(
            [("3 x " + safe.GetLocalizedName(), ListRowState.Known), (risky.GetLocalizedName(), ListRowState.Forged)],
            History.Dice.Lines[0].Select(static item => (item.NameText.Text, item.Row.State))
        );
    }

    [Fact]
    public void Virtues_are_shown_only_where_they_were_changed_and_every_icon_explains_itself()
    {
        // The run recorded last is shown first, so the icons belong to number 19 and the step
        // further down leads to number 18.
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

        // The mouse still rests where the last icon was. Its description must go away with the run
        // it belonged to, even though the pointer never left.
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
        // The last die of the first row is followed by the first die of the second, so the arrows
        // treat the rows as one sequence.
        Click(dice[0][^1].Object);
        Click(preview.Arrows.NextButton.Object);
        Assert.Same(dice[1][0], preview.CurrentDiceItem);

        Press(Key.Escape);
        Assert.Null(preview.CurrentPreview);
        Click(dice[0][^1].Object);
        Assert.NotNull(preview.CurrentPreview);
        // Nothing follows the last die of the last row, so the arrow forward is disabled there.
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
        // Turns the card to its dice. Stepping to the next sentinel keeps that side, while closing
        // the preview and opening it again starts with the companion side.
        Click(preview.SwitchBetweenDiceCompanionButton.Object);
        Click(preview.Arrows.NextButton.Object);
        Assert.Equal((sentinels[1].RuntimeCompanionReward, false), (card.RuntimeCompanion, card.ShowingCompanion));

        Press(Key.Escape);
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
            RunTime = "25h 2m 3s",
        };

    private static void Play(string character, bool isVictory, int number = 0) =>
        RecordSamples.Record(CharactersList.Instance.GetCharacter(character)!, isVictory, number);

    private void SpeakGerman()
    {
        world.Speak(LanguagesIndexes.GERMAN_INDEX);
        world.Step(60);
    }

    /// <summary>
    /// Replaces whatever was recorded before and saves it ahead of opening the title. The order of
    /// the arguments is the order of play, oldest first.
    /// </summary>
    private void Store(params RunData[] runs)
    {
        Instance.Datas = [.. runs];
        SaveSystem.Instance.SaveRunStats();
        Open("PastRunsTab");
    }

    /// <summary>The title offers the statistics once the second character is unlocked.</summary>
    private void Open(string tab)
    {
        var second = CharactersList.Instance.GetCharacter("Vizuvodad")!;
        second.CharacterProgression.CharacterUnlocked = true;
        SaveSystem.Instance.SaveCharacterProgression(second);
        OpenTitle();
        Click("Statistics", tab);
    }
}
