/*
 * Drives the daily run through a simulated game world: title scene, clicks, key presses and a
 * clock that the tests set by hand. The constructor saves a profile, installs the clock and opens
 * the title, and each test then clicks its way to a screen or calls SetupDailyRun directly. Runs
 * are compared through Describe, which flattens seed, character, modifiers, dice and virtues into
 * one string. Tests that compare players or time zones build a second world, enter it and collect
 * their results before it is disposed. Where a day with a certain property is needed, the clock
 * moves on day by day and the setup is repeated until one turns up.
 */
using System.Globalization;
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class DailyRunTests : TitleTest
{
    /// <summary>
    /// Half past six in the evening, UTC. The day turns at midnight UTC, so 5 hours 30 minutes
    /// remain, which the midnight test reads off the screen.
    /// </summary>
    private readonly SetClock clock = new(new(2026, 12, 18, 18, 30, 0, TimeSpan.Zero));

    /// <summary>
    /// The test framework builds a new instance for each case, so this runs before each one.
    /// Profile and clock come before OpenTitle so that whatever the title loads already sees them.
    /// </summary>
    public DailyRunTests()
    {
        new Profile(OndrelLevel: 2).Save();
        Daily.Clock = clock;
        OpenTitle();
    }

    /// <summary>
    /// Read anew at each use instead of being kept in a field, so helpers that run inside another
    /// entered world reach the instance that is in force there.
    /// </summary>
    private static DailyRunHandler Daily => DailyRunHandler.Instance;

    private static GameController Controller => GameController.Instance;

    /// <summary>
    /// Searched for at each use, because OpenTitle and scene changes can replace the canvas. It may
    /// only be used while a scene that holds one is loaded.
    /// </summary>
    private DailyRunCanvas Canvas => world.Scenes.FindFirst<DailyRunCanvas>()!;

    [Fact]
    public void A_newcomer_in_another_time_zone_and_language_gets_the_same_run_all_day()
    {
        Daily.SetupDailyRun(randomizeSeedDebug: false);
        var here = Describe();

        // In UTC these moments are 23:59:59 on the 18th, 00:00:00 on the 18th and 00:00:00 on the
        // 19th. The first two are the last and first second of the day of the test's own clock, so
        // they must give its run; the third is already the next day.
        Assert.Equal(here, Elsewhere(new(2026, 12, 19, 8, 59, 59, TimeSpan.FromHours(9))));
        Assert.Equal(here, Elsewhere(new(2026, 12, 17, 16, 0, 0, TimeSpan.FromHours(-8))));
        Assert.NotEqual(here, Elsewhere(new(2026, 12, 19, 9, 0, 0, TimeSpan.FromHours(9))));

        static string Elsewhere(DateTimeOffset now)
        {
            using var other = Game.NewWorld(77);
            // Both are disposed in reverse order when the method ends: the world is left first,
            // then destroyed. The returned string is complete by then.
            using var _ = other.Enter();
            var culture = CultureInfo.CurrentCulture;
            // Turkish casing turns "i" into a dotted capital, and dates and numbers are written
            // differently too, so a setup that leaned on the current culture would show up as
            // another run.
            CultureInfo.CurrentCulture = new("tr-TR");
            other.Scenes.Load("MainMenu");
            other.Step(10);
            Daily.Clock = new SetClock(now);
            Daily.SetupDailyRun(randomizeSeedDebug: false);
            // Put back before Describe, whose interpolated numbers would otherwise be formatted in
            // the Turkish culture and could differ for that reason alone.
            CultureInfo.CurrentCulture = culture;
            return Describe();
        }
    }

    [Theory]
    [InlineData(3, LanguagesIndexes.JAPANESE_INDEX)]
    [InlineData(40, LanguagesIndexes.GERMAN_INDEX)]
    [InlineData(77, LanguagesIndexes.RUSSIAN_INDEX)]
    public void A_veteran_with_custom_runs_meets_the_same_map_and_the_same_pools_as_a_beginner(int day, int language)
    {
        // The two players differ in all that might leak into a daily run: world seed, difficulty
        // levels, chosen modifiers, unlocked progress, chosen virtues, experience and language.
        // Only the day is shared.
        var veteran = Begin(new(AnomalyLevel: 5, OndrelLevel: 4) { Modifiers = ["BrokenForge"] }, seed: 5, () =>
        {
            PlayerProgressionData.Instance.UnlockAllProgression();
            foreach (var character in CharactersList.Instance.Playable)
                SaveSystem.Instance.ChosenVirtues(character.CharacterName).Save(RuneSaves.Of(Rune.EmptyRow()));
        });
        var beginner = Begin(new(), seed: 6, () =>
        {
            world.Speak(language);
            foreach (var character in CharactersList.Instance.Playable)
                character.CharacterProgression.CharacterXP = 0;
        });
        // Arrays are compared element by element, so the order of nodes, dice and blessings has to
        // match as well as their presence.
        Assert.Equal(veteran, beginner);

        string[] Begin(Profile profile, int seed, Action prepare)
        {
            using var other = Game.NewWorld(seed);
            using var _ = other.Enter();
            (profile with { Day = day }).Save();
            other.Scenes.Load("MainMenu");
            other.Step(10);
            // Runs after the title has loaded, so that loading can't overwrite the changes, and
            // before the setup, which must prove indifferent to them.
            prepare();
            Daily.SetupDailyRun(randomizeSeedDebug: false);
            Daily.StartDailyRunButtonPressed();
            other.Step(120);
            Assert.True(GameScenesUtils.IsBattleScene());
            // Nothing is built here yet. The query runs when the returned collection is filled,
            // after Describe has read the run and while the other world is still entered; that
            // matters because BuildArea replaces the map.
            var nodes = Enumerable.Range(0, 4).SelectMany(BuildArea);
            var dice = DicesRewardsListsList.Instance;
            var blessings = OmensListsList.Instance.CurrentCharacterUnlockedOmenTierOmenDatas.SelectMany(static list => list.OmenDatas);
            return
            [
                Describe(),
                .. nodes.Select(static node => $"{node.NodeEnum} {node.BattlePackage} {node.Event} {node.Reward}"),
                .. dice.GetAllUnlockedDiceCurrentCharacter().Concat(dice.GetAllUnlockedDiceAnyCharacter()).Select(static die => die.Name),
                .. blessings.Select(static blessing => blessing.Name),
            ];

            static IEnumerable<NodeData> BuildArea(int area)
            {
                var map = MapHandler.Instance;
                // A fresh tracker puts the player at the start of the wanted area and must be in
                // place before PopulateMap. The result is copied into a collection, since the next
                // area's map takes the place of this one.
                map.MapPlayerTracker = new() { CurrentAreaIndex = area };
                map.PopulateMap();
                return [.. map.Map.MapLevels.SelectMany(static level => level.NodeDatas)];
            }
        }
    }

    /// <summary>It has shown dice that the player's own levels still lock.</summary>
    [Fact]
    public void After_a_daily_run_the_compendium_shows_what_it_shows_after_a_restart()
    {
        // Replaces the constructor's profile after the title was opened with it, so the compendium
        // states are loaded again and the title is reopened before the baseline is counted.
        new Profile(OndrelLevel: 2) { CharacterLevel = 1 }.Save();
        var lists = DicesRewardsListsList.Instance;
        lists.LoadCompendiumStates();
        OpenTitle();
        var locked = CountLocked();
        Click("DailyRun", "Start");
        world.Step(5 * Clock.StepsPerSecond);
        Assert.True(Controller.IsDailyRun);
        var reward = AssetsReference.Asset<DiceReward>("BattleDiceReward");
        // Ten rewards of three dice are marked as discovered during the daily run. A die that
        // stayed unlocked because of it would make the second count smaller than the first.
        for (var i = 0; i < 10; i++)
            lists.DiceDiscovered(reward.GetDice(reward.DiceTiers, amount: 3, shop: false, shown: []), dontGetOtherTiersDiscover: false);
        OpenTitle();
        Assert.Equal(locked, CountLocked());

        static int CountLocked() =>
            AllPlayerDicesList.Instance.Dice.Count(static die => die.CompendiumItemState == CompendiumItemState.Locked);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Only_the_daily_run_offers_a_newcomer_the_tricky_dice(bool isDailyRun)
    {
        Click("NewGame", "Zarove", "Play");
        PlayerData.Instance.CurrentCharacterProgression.CharacterXP = 0;
        // Sets the flag on an ordinary new run, so the flag is the sole difference between the two
        // cases and the pool must react to it by itself.
        Controller.SetIsDailyRun(isDailyRun);
        var dice = DicesRewardsListsList.Instance.GetAllUnlockedDiceCurrentCharacter();
        DiceReward.RemoveCharactersAndChapterMutedDiceFromList(dice);
        // Comparing with the parameter checks both directions: the die must be there in the daily
        // run and must be missing otherwise.
        Assert.Equal(isDailyRun, dice.Exists(static die => die.DiceName.StartsWith("Brilliance", StringComparison.Ordinal)));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Only_in_the_daily_run_a_newcomer_fights_the_maps_first_battle_and_can_recycle_into_any_sentinel(bool isDailyRun)
    {
        Click("NewGame", "Vevuvu", "Play");
        PlayerData.Instance.CurrentCharacterProgression.CharacterXP = 0;
        Controller.SetIsDailyRun(isDailyRun);
        var map = MapHandler.Instance;
        map.PopulateMap();
        // Puts the player on the map's first battle and gives that node a known package, so the
        // expected enemies can be looked up by the same name.
        map.MapPlayerTracker.CurrentAreaLevelIndex = map.BattleIndexes[0];
        map.MapPlayerTracker.CurrentNodeIndex = 0;
        map.CurrentNodeData.BattlePackage = "Sanctuary";
        BattleHandler.Instance.RecallCorruptedAnimals();
        var ofMap = BattleCorruptedAnimalsList.Instance.GetEnemyPackage("Sanctuary")!.CorruptedAnimals;
        Assert.Equal(isDailyRun, BattleCorruptedAnimals.Current.CorruptedAnimals.SequenceEqual(ofMap));

        var recycle = AssetsReference.Asset<RecycleAction>();
        // Evaluated lazily: Contains draws until the first hit. The daily case may stop early,
        // while in the ordinary case all 200 draws have to miss.
        var sentinels = Enumerable.Range(0, 200).Select(_ => recycle.GetRandomCompanion(RandomCompanionEnum.RECYCLE)!.Name);
        Assert.Equal(isDailyRun, sentinels.Contains("UnknownDevice"));
    }

    [Fact]
    public void Looking_at_the_daily_run_and_at_the_virtues_leaves_the_saved_run_as_it_was()
    {
        SaveSystem.Instance.ChosenModifiers("Zarove").Save(["BrokenForge"]);
        Click("NewGame", "Zarove", "Play");
        // Differs from the 3 hearts with which Zarove begins when no modifier is chosen, so a run
        // that was silently started anew would be noticed.
        PlayerData.Instance.CurrentPlayerHearts = 1;
        SaveSystem.Instance.SaveRunData();
        var saved = Describe();

        OpenTitle();
        // Goes through another character's customizing and randomizes virtues there, then opens
        // and leaves the daily run. Both screens work on the state that Describe reads, and
        // ContinueGame must still bring back the saved values.
        Click("NewGame", "Duzuv", "Customize", "RandomSelection", "Virtues", "RandomizeSet", "Back", "Back");
        OpenTitle();
        Click("DailyRun", "Back", "ContinueGame");

        Assert.True(GameScenesUtils.IsBattleScene());
        Assert.Equal((saved, 1, false), (Describe(), PlayerData.Instance.CurrentPlayerHearts, Controller.IsDailyRun));
        Assert.Equal("BrokenForge", Assert.Single(RunModifiersHandler.Instance.ActiveRunModifiers).Name);
    }

    [Fact]
    public void A_look_at_the_daily_run_leaves_no_modifier_in_force()
    {
        Click("DailyRun");
        // Without this check the last assertion would also pass if opening the screen had never
        // put a modifier in force.
        Assert.NotEmpty(RunModifiersHandler.Instance.ActiveRunModifiers);
        Click("Back");
        Assert.Empty(RunModifiersHandler.Instance.ActiveRunModifiers);
    }

    [Fact]
    public void The_screen_says_before_the_start_what_the_run_does_not_earn()
    {
        Click("DailyRun");
        // One label has to equal the whole sentence; a label that merely contains it doesn't
        // count.
        Assert.Contains(
            "Runs with modifiers earn neither experience nor achievements.",
            Canvas.Object.AllBelow<Label>().Select(static label => label.Text)
        );
    }

    [Fact]
    public void A_daily_run_begins_with_the_hearts_that_its_screen_shows()
    {
        // Moves on at least one day and repeats the setup until the modifier is drawn. The clock
        // stays on that day, so the screen opened next shows the same run.
        do
        {
            clock.Now = clock.Now.AddDays(1);
            Daily.SetupDailyRun(randomizeSeedDebug: false);
        } while (!Daily.DailyRunRunModifiers.Any(static modifier => modifier is HeartlessOracleRunModifier));
        Click("DailyRun");
        // The row may hold more hearts than are lit, hence the count of active ones only.
        Assert.Single(Canvas.Object.GetBelow<HeartRow>()!.Hearts, static heart => heart.Object.IsActive);
        Click("Start");
        Assert.Equal(1, PlayerData.Instance.CurrentPlayerHearts);
    }

    /// <summary>
    /// Zarove begins with 3 hearts and Vadorezo with 2. HeartlessOracle brings either down to 1,
    /// and RestlessJourney lifts Vadorezo from 2 to 5.
    /// </summary>
    [Theory]
    [InlineData("Zarove", null, 3)]
    [InlineData("Zarove", "HeartlessOracle", 1)]
    [InlineData("Vadorezo", null, 2)]
    [InlineData("Vadorezo", "HeartlessOracle", 1)]
    [InlineData("Vadorezo", "RestlessJourney", 5)]
    public void A_run_begins_with_the_hearts_that_the_characters_page_shows(string character, string? modifier, int hearts)
    {
        SaveSystem.Instance.ChosenModifiers(character).Save(modifier is null ? [] : [modifier]);
        Click("NewGame", character);
        var page = world.Scenes.FindFirst<CharacterLorePanel>()!;
        Assert.Equal(hearts, page.Hearts.Count(static heart => heart.IsActive));
        // With no modifier chosen the panel is absent, the conditional access gives null, and that
        // equals the null parameter.
        Assert.Equal(modifier, page.ModifiersBlock.GetBelow<ModifierLevelIconModifiersPanel>()?.RunModifier.Name);
        Click("Play");
        world.Step(Clock.StepsPerSecond);
        Assert.Equal(hearts, PlayerData.Instance.CurrentPlayerHearts);
    }

    [Theory, InlineData(Key.Escape), InlineData(Key.UpArrow)]
    public void A_key_closes_the_preview_that_the_mouse_opened_and_no_more(Key key)
    {
        OpenDay(areDiceHidden: false);
        // The preview now covers the daily screen. If the key reached both, the daily screen would
        // close as well and could not be on top afterwards.
        Click(Canvas.Object.AllBelow<DailyRunDiceItem>()[1].Object);
        Assert.False(Canvas.Screen.IsOnTop);
        Press(key);
        Assert.True(Canvas.Screen.IsOnTop);
    }

    [Fact]
    public void Every_day_of_a_year_keeps_the_rules_of_the_virtues_and_offers_no_muted_die()
    {
        for (var day = 0; day < 365; day++)
        {
            clock.Now = clock.Now.AddDays(1);
            Daily.SetupDailyRun(randomizeSeedDebug: false);
            var modifiers = Daily.DailyRunRunModifiers;
            var virtues = PlayerCurrentRunes.Instance.Runes.Where(static rune => rune.BattleAction is not null).ToArray();
            var hasMasks = modifiers.Any(static other =>
                other is StartRunWithMultipleBlessingsRunModifier { MaskSalesmanRunModifier: true }
            );

            // Runes without an action are empty slots and were filtered out. Four or five virtues
            // are allowed, but exactly four when the mask modifier is drawn.
            Assert.InRange(virtues.Length, 4, hasMasks ? 4 : 5);
            // Relies on Runes being in slot order: the first virtue sits in slot 0 and the last in
            // slot 5 or later.
            Assert.True(virtues[0].Index == 0 && virtues[^1].Index >= 5);
            // The same action may fill two slots but not three.
            Assert.All(virtues.CountBy(static rune => rune.BattleAction!), static count => Assert.InRange(count.Value, 1, 2));
            Assert.Empty(
                modifiers.SelectMany(static other => other.VirtueActionsToMute).Intersect(virtues.Select(static rune => rune.BattleAction))
            );
            Assert.DoesNotContain(modifiers, static other => other is VirtuelessRunModifier);
            var offered = DicesRewardsListsList
                .Instance.GetAllUnlockedDiceAnyCharacter()
                .Concat(DicesRewardsListsList.Instance.GetAllUnlockedDiceCurrentCharacter());
            // Muted entries are parts of names, so one entry rules out each die whose name
            // contains it. On days that mute nothing the loop has no work.
            foreach (var muted in modifiers.SelectMany(static other => other.DiceToMute))
                Assert.DoesNotContain(offered, die => die.DiceName.Contains(muted));
        }
    }

    [Fact]
    public void A_slot_for_which_no_virtue_is_left_stays_empty()
    {
        // Seven slots share one virtue that can't repeat, and the range of 9 to 9 asks for more
        // than there are slots. One slot gets it and the others must come back without an action
        // instead of failing or repeating it.
        var only = new RandomVirtuesRune { Rune = RandomVirtuesPool.Instance.GetRandomVirtue(0), CantRepeat = true };
        var slots = Enumerable
            .Range(0, 7)
            .Select(slot => new DailyRunVirtuesPoolSlotIndex { SlotIndex = slot, RandomVirtuesRunes = [only] });
        var pool = new RandomVirtuesPool
        {
            AmountOfSlotsToAddVirtueRange = new(9, 9),
            RandomVirtuesPoolCharacter =
            [
                new() { Character = PlayerData.Instance.AnyCharacter, DailyRunVirtuesPoolSlotIndexes = [.. slots] },
            ],
        };
        Assert.Single(pool.GetRandomVirtues(runModifiers: null), static rune => rune.BattleAction is not null);
    }

    [Fact]
    public void Midnight_refreshes_the_open_screen_exactly_once_and_leaving_ends_the_daily_run()
    {
        Click("DailyRun");
        Assert.Equal(("18-12-2026", "05h 30m 00s"), (Canvas.DateText.Text, Canvas.TimeLeftText.Text));
        var refreshes = 0;
        // Subscribed after the screen has opened, so the first filling isn't counted.
        Canvas.OnPopulated.EventListeners += _ => refreshes++;

        // Half a second before midnight nothing may refresh. Two seconds more make it 00:00:01.5
        // on the 19th, and however many steps follow, one refresh is allowed.
        clock.Now = new(2026, 12, 18, 23, 59, 59, 500, TimeSpan.Zero);
        world.Step(130);
        Assert.Equal(0, refreshes);
        clock.Now += TimeSpan.FromSeconds(2);
        world.Step(300);
        Assert.Equal((1, "19-12-2026"), (refreshes, Canvas.DateText.Text));
        // Rows of the old day that were left behind would make this count too high.
        Assert.Equal(Daily.DailyRunRunModifiers.Count, Canvas.Object.AllBelow<ModifierHorizontalLayout>().Count);

        Press(Key.Escape);
        // Another midnight passes after the screen was left; the count stays at 1 only if the
        // closed screen no longer reacts.
        clock.Now += TimeSpan.FromDays(1);
        world.Step(130);
        Assert.Equal((1, false), (refreshes, Controller.IsDailyRun));
    }

    [Fact]
    public void Started_over_a_saved_run_it_is_the_same_as_ever_and_the_old_run_is_lost()
    {
        Click("DailyRun", "Start");
        var usual = Describe();
        OpenTitle();
        Click("NewGame", "Duzuv", "Play", "NewGame");
        OpenTitle();

        // KeepRun declines, so the statistics must still hold one entry. The second Start is
        // confirmed with DailyRun, and only that adds the lost Duzuv run as the last entry.
        Click("DailyRun", "Start", "KeepRun");
        Assert.Single(RunStatsData.Instance.Datas);
        Click("Start", "DailyRun");

        Assert.True(GameScenesUtils.IsBattleScene() && Controller.IsDailyRun);
        Assert.Equal(usual, Describe());
        var lost = RunStatsData.Instance.Datas[^1];
        Assert.Equal(("Duzuv", "Defeat", 0, RunTypeEnum.None), (lost.Character, lost.WinLose, lost.RunScoreXP, lost.RunType));
    }

    [Fact]
    public void Trying_again_after_midnight_brings_the_new_days_modifiers()
    {
        Click("DailyRun", "Start");
        // Copied, because the list of active modifiers can change when the run is begun again.
        var yesterday = RunModifiersHandler.Instance.ActiveRunModifiers.ToArray();
        clock.Now += TimeSpan.FromDays(1);
        Controller.TryAgain();
        world.Step(120);
        Assert.NotEqual(yesterday, Daily.DailyRunRunModifiers);
        Assert.Equal(Daily.DailyRunRunModifiers, RunModifiersHandler.Instance.ActiveRunModifiers);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Keys_walk_the_rows_and_pass_hidden_dice_by(bool areDiceHidden)
    {
        OpenDay(areDiceHidden);

        Press(Key.UpArrow, Key.UpArrow, Key.LeftArrow);
        // Lands on the last filled virtue slot, which is 5 or 6 depending on the day.
        Assert.InRange(Focused<RuneInstance>()!.Rune.Index, 5, 6);
        Assert.True(Focused<RuneInstance>()!.MouseOver);
        Press(Key.DownArrow);
        // The row below the virtues holds the dice; when they are hidden, the focus must skip it
        // and reach the modifiers.
        Assert.Equal(areDiceHidden, Focused<ModifierHorizontalLayout>() is not null);
        if (!areDiceHidden)
        {
            Press(Key.Return);
            Canvas.DailyRunPanelDicePreview.OnNextButton();
            Press(Key.Escape);
            // The preview was moved on from the first die to the second, and closing it leaves the
            // focus on the die last shown.
            Assert.Equal((true, 1), (Canvas.Screen.IsOnTop, Focused<DiceItem>()!.ElementIndex));
        }
        // Seven steps suffice from either row, and surplus presses must stay at the bottom, where
        // Return starts the run.
        Press([.. Enumerable.Repeat(Key.DownArrow, 7), Key.Return]);
        world.Step(90);
        Assert.True(GameScenesUtils.IsBattleScene());

        T? Focused<T>()
            where T : Component => world.Focus.Current!.Object.Get<T>();
    }

    private void OpenDay(bool areDiceHidden)
    {
        do
        {
            clock.Now += TimeSpan.FromDays(1);
            Daily.SetupDailyRun(randomizeSeedDebug: false);
        } while (Daily.DailyRunRunModifiers.Any(static modifier => modifier.HideDiceOnDailyRun) != areDiceHidden);
        Click("DailyRun");
    }

    /// <summary>
    /// Speaks of whichever world is entered when it is called. The day's modifiers are listed only
    /// while the daily flag is set, so an ordinary run isn't described by them. Empty virtue slots
    /// still add an entry, so a virtue that moves to another slot changes the string.
    /// </summary>
    private static string Describe() =>
        string.Join(
            ", ",
            [
                $"{PlayerRunData.Instance.GetSeed()} {PlayerData.Instance.CurrentCharacter}",
                .. (Controller.IsDailyRun ? Daily.DailyRunRunModifiers : []).Select(static modifier => modifier.Name),
                .. PlayerDiceHolder.Instance.DicePool.GetAllDices().Select(static die => die.Name),
                .. PlayerCurrentRunes.Instance.Runes.Select(static rune => $"{rune.BattleAction} {rune.ActionValue}"),
            ]
        );
}
