/*
 * Saves runs, closes them, changes the saved JSON where a test needs it, and continues in a new
 * world to see what comes back. Begin starts a run, Close disposes the world and returns its file,
 * Reopen puts a file into a new world at the main menu, and Continue also presses on into the run.
 * The field world is swapped on the way, so objects taken from the game before a Continue belong
 * to the old one. Tests therefore keep texts and numbers and compare those with readings from the
 * new world.
 */
using System.Text.Json.Nodes;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A run that is closed, and taken up in a fresh world from nothing but its file.</summary>
public sealed class ContinueTests : IDisposable
{
    /// <summary>
    /// Used where a boss fight has a second stage. The expected score also counts 150 for each
    /// level, 1800 in all.
    /// </summary>
    private const int HiddenAnomalyLevel = 12;

    /// <summary>
    /// Reopen replaces it. Saves and Player are properties and not fields, so that they look up the
    /// instance of the current world each time.
    /// </summary>
    private World world = Game.NewWorld(1);

    private static SaveSystem Saves => SaveSystem.Instance;

    private static PlayerData Player => PlayerData.Instance;

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_new_run_is_saved_under_the_names_that_players_have_in_their_files()
    {
        Begin("Vevuvu");
        // One visited node is added by hand, so that the file has an entry whose exact form can be
        // checked below.
        MapHandler.Instance.MapHistory.VisitedArea[0].VisitedNodes.Add(new(0, 1, "View"));
        Saves.SaveMapHistory(saveAndStoreCache: true);
        var file = Close();
        // These names are the format of the players' files. If one were renamed, the value under
        // it would no longer be found in an older save.
        var keys = """
            RunSeedSave MapPlayerTrackerSave LastRunTotalTimeSave CurrentHeartsSave CurrentMaxHeartsSave CurrentGoldSave
            SentinelShopRewardTimesVisitedSave DestroyDiceShopItemBoughtCounterSave DuplicateDiceShopItemBoughtSave CharacterSave
            HeartsSacrificedCounterSave HeartsLostOnBattleCounterSave CurrentRunAnomalyLevelSave CurrentRunOndrelLevelSave
            HighestPurification DiceFacesForgedAmount DiceDestroyedAmount DiceDuplicatedAmount VirtuesUsedAmount IsDailyRunSave
            StarShardsSpentAmountSave OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhaseSave HiddenAnomalyLevelSecondBossPackageName
            HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss DiceInventorySave CompanionsSave OmensSave RunesSave OnBattleSave RunWonSave
            VevuvuModifiersRunCustomizationBattleString
            """;
        Expect.None(keys.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).Where(key => !file.ContainsKey(key)));
        // The orb belongs to another character, so a run of Vevuvu does not write it.
        Assert.False(file.ContainsKey("DuzuvCurrentActiveOrb"));
        Assert.Contains(
            """{"levelIndex":0,"nodeIndex":1,"infoNode":"View"}""",
            file["MapHistorySave"]!["VisitedAreas"]![0]!["visitedNodes"]!.ToJsonString()
        );
        // Empty lists are still written as records with an empty array, not as null or a missing
        // key.
        Assert.Equal("""{"value":[]}""", file["repeatedEvents"]!.ToJsonString());
        Assert.Equal("""{"ScoreXPItemDataRuntimeSave":[]}""", file["ScoreXPItemDatasSave"]!.ToJsonString());
    }

    [Fact]
    public void Every_number_of_a_run_comes_back_under_its_own_key()
    {
        Begin("Duzuv");
        var file = Close();
        // What Vevuvu has reached is not of this run.
        string[] counted =
        [
            .. file.Where(static key => key.Value is JsonValue value && value.TryGetValue<int>(out _))
                .Select(static key => key.Key)
                .Where(static key => !key.StartsWith("Vevuvu", StringComparison.Ordinal)),
        ];
        // Hearts and levels get small numbers, 5 down to 2 in this order. The maximum comes first,
        // so the current hearts, 4, stay below it.
        string[] narrow = ["CurrentMaxHeartsSave", "CurrentHeartsSave", "CurrentRunAnomalyLevelSave", "CurrentRunOndrelLevelSave"];
        // Each key gets a number of its own, 100, 101 and so on. Two keys that were swapped in
        // loading or saving would show, which equal numbers would hide.
        foreach (var (index, key) in counted.Except([.. narrow, "DuzuvCurrentActiveOrb", "LastRunTotalTimeSave"]).Index())
            file[key] = 100 + index;
        foreach (var (index, key) in narrow.Index())
            file[key] = 5 - index;
        file["DuzuvCurrentActiveOrb"] = 3;
        Reopen(file);
        // The run is loaded and saved at once, with no steps in between that could change the
        // numbers in play.
        Assert.True(GameController.Instance.LoadRun());
        Saves.SaveRunData();
        var again = Close();
        // Makes sure that the orb was among the keys compared. Otherwise the last check could pass
        // without looking at it.
        Assert.Contains("DuzuvCurrentActiveOrb", counted);
        Expect.None(counted.Where(key => !JsonNode.DeepEquals(file[key], again[key])));
    }

    /// <summary>All of them at once, as only a damaged or edited file has them. The run can still be won and counted.</summary>
    [Theory, InlineData(int.MaxValue), InlineData(int.MinValue)]
    public void Numbers_that_no_run_can_have_cost_no_run(int number)
    {
        Begin("Duzuv");
        var sentinel = world.Assets.All<CompanionData>()[0].Name;
        var file = Close();
        // A new run may have nothing in these lists. The entries added here give the replacement
        // below some numbers inside lists to work on.
        Prepend(
            file["CompanionsSave"]!["RuntimeCompanions"],
            $$"""{"CompanionDataName":"{{sentinel}}","StartingEffectSaves":[{"EffectName":"EmpowerEffect","EffectAmount":1}]}"""
        );
        Prepend(
            file["DiceInventorySave"]!["DiceSaves"]![0]!["DiceFaceForged"],
            """{"FaceIndex":0,"BattleActionName":"PurifyAction","ActionValue":1}"""
        );
        Prepend(
            file["ScoreXPItemDatasSave"]!["ScoreXPItemDataRuntimeSave"],
            """{"scoreXPItemDataName":"ReefBattlesScore","scoreXPItemAmount":1}"""
        );
        // The place on the map is left alone, as it has a test of its own below. ToArray is needed
        // because the loop writes to the object it goes through.
        foreach (var (key, value) in file.Where(static key => key.Key != "MapPlayerTrackerSave").ToArray())
            file[key] = Replace(value);
        Continue(file);
        Assert.Equal("BattleScene", world.Scenes.Active.Name);
        EndRun();
        world.Step();
        Assert.Null(world.Log.FirstFailure);
        // The bounds catch a score that has overflowed to a negative number as well as one that
        // took the damaged numbers at their word.
        Assert.InRange(Player.CurrentCharacterProgression.CharacterXP, 0, 20_000);
        Assert.Single(world.Storage.Load(SaveSystem.SaveFileName).Get<RunStatsData>("RunStatsSave").Datas);

        // Builds a new tree with each number replaced, leaving texts, booleans and nulls as they
        // are. A JsonNode can have just one parent, so nodes that stay the same are cloned instead
        // of moved.
        JsonNode? Replace(JsonNode? node) =>
            node switch
            {
                JsonObject record => new JsonObject(record.Select(member => KeyValuePair.Create(member.Key, Replace(member.Value)))),
                JsonArray list => new JsonArray([.. list.Select(Replace)]),
                JsonValue value when value.TryGetValue<double>(out _) => number,
                _ => node?.DeepClone(),
            };
    }

    /// <summary>Such as after an update that has shortened the area.</summary>
    [Theory]
    [InlineData("""{"CurrentNodeIndex":7,"CurrentAreaLevelIndex":99,"CurrentAreaIndex":0}""", true, "boss")]
    [InlineData("""{"CurrentNodeIndex":7,"CurrentAreaLevelIndex":99,"CurrentAreaIndex":0}""", false, "before the boss")]
    [InlineData("""{"CurrentNodeIndex":7,"CurrentAreaLevelIndex":0,"CurrentAreaIndex":0}""", true, "first")]
    [InlineData("""{"CurrentNodeIndex":-1,"CurrentAreaLevelIndex":-1,"CurrentAreaIndex":0}""", true, "foot")]
    [InlineData("-1", true, "first")]
    public void A_place_that_the_map_lacks_costs_no_run(string place, bool isEntered, string expected)
    {
        Begin("Vevuvu");
        // A visited node gives the map a past, so that the saved place is what decides where the
        // player stands.
        MapHandler.Instance.MapHistory.SetVisitedNode(0, 0, "", isOndrelSecondPhase: false);
        Saves.SaveMapHistory(saveAndStoreCache: true);
        var file = Close();
        file["MapPlayerTrackerSave"] = JsonNode.Parse(place);
        // Tells whether the node had been entered when the run was closed. Level 99 leads to the
        // boss if it had, and to the level before it if not, so that the boss is still ahead.
        file["OnBattleSave"] = isEntered;
        Continue(file);
        Assert.Null(world.Log.FirstFailure);
        var map = MapHandler.Instance;
        // Counted from the map itself, whose length may change. With ten levels the boss is at 9
        // and the level before it at 8; -1 is the foot, below the first.
        var places = new Dictionary<string, int>
        {
            ["foot"] = -1,
            ["first"] = 0,
            ["before the boss"] = map.Map.MapLevels.Count - 2,
            ["boss"] = map.Map.MapLevels.Count - 1,
        };
        Assert.Equal(("BattleScene", places[expected]), (world.Scenes.Active.Name, map.CurrentAreaLevelIndex));
        // An entered place has to open its node instead of the map. At the foot there is no node
        // to enter, so the map is shown there even though the file says otherwise.
        Assert.Equal(isEntered && expected != "foot", GameStateManager.Instance.CurrentState != GameStateManager.Instance.MapState);
    }

    [Fact]
    public void What_the_game_lacks_is_left_out_of_the_run_but_stays_in_its_save()
    {
        // Things the game doesn't know are put in front of the known ones: a die, an omen, an
        // effect on a real sentinel, a sentinel and a modifier. The run must go on without them,
        // but their entries must survive the next save, in their old place.
        Begin("Vevuvu");
        var dice = PlayerDiceHolder.Instance.DicePool.GetDicesAmount();
        var sentinel = world.Assets.All<CompanionData>()[0].Name;
        var file = Close();
        const string face =
            """{"FaceIndex":2,"FaceName":"","BattleActionName":"DrawAction","ActionValue":1,"EnableSecondAction":false,"SecondBattleActionName":"","SecondActionValue":0}""";
        Prepend(file["DiceInventorySave"]!["DiceSaves"], $$"""{"DiceName":"gone","DiceAmount":3,"DiceFaceForged":[{{face}}]}""");
        Prepend(file["OmensSave"]!["RuntimeOmenDataSaveList"], """{"OmenDataName":"Gone","OmenCounter":2}""");
        Prepend(
            file["CompanionsSave"]!["RuntimeCompanions"],
            $$"""{"CompanionDataName":"{{sentinel}}","CompanionLevel":2,"StartingEffectSaves":[{"EffectName":"Gone","EffectAmount":1}]}"""
        );
        Prepend(
            file["CompanionsSave"]!["RuntimeCompanions"],
            """{"CompanionDataName":"Gone","CompanionLevel":3,"CurrentCorruption":4,"StartingEffectSaves":[{"EffectName":"BoostEffect","EffectAmount":1}]}"""
        );
        file["VevuvuModifiersRunCustomizationBattleString"] = new JsonArray("Gone");
        Continue(file);
        Assert.Equal(("BattleScene", dice), (world.Scenes.Active.Name, PlayerDiceHolder.Instance.DicePool.GetDicesAmount()));
        Assert.Equal(["FledglingMoonOmenData"], PlayerCurrentOmens.Instance.ActiveOmens.Select(static icon => icon.OmenData.Name));
        var kept = Assert.Single(CurrentCompanions.Instance.RuntimeCompanions);
        // The sentinel with the unknown effect is kept at level 2 and loses just that effect. The
        // unknown sentinel is not among the active ones.
        Assert.Equal((2, 0, 1), (kept.CompanionLevel, kept.StartingEffectsAdded.Count, CurrentCompanions.Instance.ActiveCompanions.Count));
        Assert.Null(world.Log.FirstFailure);

        // Saving twice shows whether the entries that were kept aside get lost or doubled by the
        // second write.
        Saves.SaveDiceInventoryCompanionOmenPlayerRun();
        Saves.SaveDiceInventoryCompanionOmenPlayerRun();
        var again = Close();
        Assert.Equal($"{file["DiceInventorySave"]}", $"{again["DiceInventorySave"]}");
        Assert.Equal($"{file["OmensSave"]}", $"{again["OmensSave"]}");
        var sentinels = again["CompanionsSave"]!["RuntimeCompanions"]!.AsArray();
        // Both sentinels are still in the file, and the unknown one is in front with its level,
        // corruption and effects unchanged.
        Assert.Equal((2, $"{file["CompanionsSave"]!["RuntimeCompanions"]![0]}"), (sentinels.Count, $"{sentinels[0]}"));

        // Once the player takes another sentinel, the list has really changed, and the unknown one
        // is no longer carried along.
        Continue(again);
        CurrentCompanions.Instance.AddCompanion(new(world.Assets.All<CompanionData>()[1], 0));
        Saves.SaveDiceInventoryCompanionOmenPlayerRun();
        Assert.DoesNotContain("Gone", Close()["CompanionsSave"]!.ToJsonString());
    }

    /// <summary>
    /// Each case damages something a run can't do without: its character, the shape of a list or
    /// record, or the area it is in. The player has to land in the main menu with a notice.
    /// </summary>
    [Theory]
    [InlineData("CharacterSave", "\"Nobody\"")]
    [InlineData("CharacterSave", "\"Any\"")]
    [InlineData("OmensSave", "\"none\"")]
    [InlineData("DiceInventorySave", """{"DiceSaves":[null]}""")]
    [InlineData("MapHistorySave", "7")]
    [InlineData("MapPlayerTrackerSave", """{"CurrentNodeIndex":0,"CurrentAreaLevelIndex":0,"CurrentAreaIndex":9}""")]
    public void A_run_that_cannot_be_restored_leads_back_to_the_title_and_says_so(string key, string json)
    {
        Begin("Zarove");
        var file = Close();
        file[key] = JsonNode.Parse(json);
        Continue(file);
        Assert.Equal("MainMenu", world.Scenes.Active.Name);
        Assert.Equal(
            LocalizationManager.Instance.GetLocalizedString("NoticeRunLost"),
            world.Scenes.Find("Notice")!.GetBelow<Label>()!.Text
        );
        // The loss is handled and told to the player, so it must not be logged as a failure.
        Assert.Null(world.Log.FirstFailure);
    }

    [Fact]
    public void A_new_run_inherits_neither_the_sentinels_collected_nor_the_choices_of_the_last()
    {
        // These are remains of an earlier run, written before the new one begins. The selection
        // for sentinels is different: it is a choice for the coming run and has to be taken over.
        Saves.SaveKey<List<string>>("VarideruvidivuzoCompanionsCollectedListSave", ["Old"]);
        Saves.VirtuesOfRun("Vevuvu").Save(new());
        Saves.ModSetBattle(ModSetKind.Blessings, "Vevuvu").Save(new("mod", "old"));
        Saves.ModSetSelection(ModSetKind.Sentinels, "Vevuvu").Save(new("mod", "new"));
        Begin("Vevuvu");
        Continue(Close());
        Assert.Empty(Player.VarideruvidivuzoAchievementData.VarideruvidivuzoCompanionsCollectedList);
        Assert.False(Saves.VirtuesOfRun("Vevuvu").Exists || Saves.HasKey("VevuvuModBlessingsSetBattleString"));
        // The battle key holds the new selection. Blessings had a battle entry but no selection,
        // so their key is gone.
        Assert.Equal(new("mod", "new"), Saves.LoadKey<ModSetSave>("VevuvuModSentinelsSetBattleString"));
    }

    /// <summary>
    /// Just the first case may offer to continue: the tutorial was done before, and the run is
    /// still open.
    /// </summary>
    [Theory]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    [InlineData(false, false, false)]
    public void Only_a_real_run_that_has_not_ended_can_be_continued(bool isTutorialPlayed, bool hasEnded, bool isOffered)
    {
        Begin("Vevuvu", isTutorialPlayed);
        // In the tutorial case this confirms that a tutorial battle had really been saved. Without
        // it the missing button would prove nothing.
        Assert.True(isTutorialPlayed || MapHandler.Instance.IsTutorialSetup && Saves.OnBattle.Load());
        if (hasEnded)
            EndRun();
        Reopen(Close());
        var wasOffered = false;
        // The listener has to be there before the button is set up, because the offer is made by
        // raising this event.
        GameController.Instance.OnTurnContinueGameButtonOn.EventListeners += _ => wasOffered = true;
        GameController.Instance.SetupContinueButton();
        Assert.Equal(isOffered, wasOffered);
    }

    /// <summary>
    /// The map of the open run must not change when the shop has been seen; the choice of the first
    /// area is made when the next run begins.
    /// </summary>
    [Theory]
    [InlineData(true, "HighReef")]
    [InlineData(false, "FirstHighReef")]
    public void The_first_reef_gives_way_only_once_a_run_has_ended_that_saw_the_sentinel_shop(bool seesShop, string nextArea)
    {
        // Saved before the run begins, so the character has its XP when the map is made.
        Saves.SaveKey("VevuvuXPSave", 5000);
        Begin("Vevuvu");
        var left = Nodes();
        // The map already exists at this point, so continuing with the new value must still give
        // the same nodes.
        Saves.SentinelShopTutorialShowed.Save(seesShop);
        Continue(Close());
        Assert.Equal(left, Nodes());
        EndRun();
        Reopen(Close());
        Begin("Vevuvu");
        Assert.Equal(nextArea, MapHandler.Instance.CurrentArea.Name);

        // Describes each node by kind, battle, reward and event, so that two maps from different
        // worlds can be compared as texts.
        static string[] Nodes() =>
            [
                .. MapHandler
                    .Instance.Map.MapLevels.SelectMany(static level => level.NodeDatas)
                    .Select(static node => $"{node.NodeEnum} {node.BattlePackage} {node.Reward} {node.Event}"),
            ];
    }

    [Fact]
    public void Continuing_ten_times_with_every_blessing_makes_nothing_grow()
    {
        Begin("Vadorezo");
        var bar = world.Scenes.FindFirst<OmensPanel>()!;
        // Omens that belong to a difficulty level are not gained as blessings. Those the player
        // already has are passed over, so that none is held twice from the start.
        foreach (var blessing in world.Assets.All<OmenData>().Where(static omen => !omen.DifficultyLevelOmenData))
            if (!PlayerCurrentOmens.Instance.PlayerHasBlessing(blessing))
                bar.Gain(blessing);
        // At one heart, healing on loading would show. At full hearts it could go unnoticed.
        Player.CurrentPlayerHearts = 1;
        var before = SaveAndDescribe();
        for (var i = 0; i < 10; i++)
        {
            // Each round is compared with the state before the first, so a small gain per loading
            // can't hide by being taken as the new normal.
            Continue(Close());
            Assert.Equal(before, SaveAndDescribe());
        }

        static Dictionary<string, string> SaveAndDescribe()
        {
            Saves.SaveDiceInventoryCompanionOmenPlayerRun();
            Saves.SaveRunes();
            Saves.PerformSave();
            return new(RunMemory.Belongings()) { ["hubs"] = string.Join(", ", BlessingLifeTests.FilledHubMembers()) };
        }
    }

    [Fact]
    public void A_run_that_goes_on_in_a_shop_shows_its_hearts()
    {
        Begin("Vevuvu");
        var map = MapHandler.Instance;
        // Goes straight to the first level whose first node is a shop, without walking the levels
        // before it.
        map.NodePressed(0, map.Map.MapLevels.FindIndex(static level => level.NodeDatas[0].NodeEnum == NodeEnum.SHOP));
        Continue(Close());
        Assert.True(MapHandler.Instance.IsShopSetup);
        Assert.True(world.Scenes.FindFirst<HeartPreviewIcon>()!.HeartButton.Interactable);
    }

    [Fact]
    public void Loading_a_profile_shares_the_open_ladders_and_mends_the_lowest_level()
    {
        // A profile with two ladders and no run. Zarove's level 2 has to rise to Duzuv's 4, while
        // the current character, without an entry, keeps -1. Duzuv's defeated levels must also
        // lead to the entry [0] under the second key.
        Reopen(
            JsonNode
                .Parse("""{"ZaroveUnlockedAnomalyLevelSave":2,"DuzuvUnlockedAnomalyLevelSave":4,"DuzuvAnomalyLevelsDefeated":[0,1]}""")!
                .AsObject()
        );
        Assert.Equal(-1, Player.CurrentCharacterProgression.Anomaly.UnlockedLevel);
        var file = Close();
        Assert.Equal((4, "[0]"), ((int)file["ZaroveUnlockedAnomalyLevelSave"]!, file["DuzuvOndrelLevelsDefeated"]!.ToJsonString()));
    }

    [Theory, InlineData(0), InlineData(1)]
    public void A_telescope_or_a_chest_shows_the_same_offer_and_shuffle_after_a_restart(int row)
    {
        new Profile().Save();
        Begin("Vevuvu");
        Whereabouts.WalkTo(area: 0, row);
        MapHandler.Instance.NodePressed(0, row);
        // The shuffle is pressed before the run is closed. The continued run therefore has to show
        // the first offer again, and the same one after it, and not go on from the shuffled state.
        var before = OfferAndShuffle();

        Continue(Close());

        // Three things offered and three after the shuffle, all different. If the shuffle did
        // nothing, the comparison below would say little.
        Assert.Equal(6, before.Distinct().Count());
        Assert.Equal(before, OfferAndShuffle());

        List<string> OfferAndShuffle()
        {
            // The node needs time to open before its cards can be read. A chest shows a dice panel
            // and a telescope a blessing panel; whichever is there is shuffled.
            world.Step(8 * Clock.StepsPerSecond);
            var offer = NodeTest.Shown();
            (NodeTest.DicePanel?.Buttons ?? NodeTest.BlessingPanel!.Buttons).Shuffle.Click();
            return [.. offer, .. NodeTest.Shown()];
        }
    }

    [Fact]
    public void An_event_that_is_drawn_anew_is_the_same_after_a_restart_also_after_others_were()
    {
        new Profile().Save();
        Begin("Vevuvu");
        var first = Redraw();
        Continue(Close());
        Assert.Equal(first, Redraw());
        // Ends the first event without a reward, so that the second drawing happens later in the
        // same run.
        MapHandler.Instance.SetClearingReward(null, goToEndOfBattleState: true);
        world.Step(2 * Clock.StepsPerSecond);
        var second = Redraw();

        Continue(Close());

        Assert.Equal(second, Redraw());
        // The list of events to avoid has changed since the first drawing. This shows that the
        // second restart had a history to restore.
        Assert.NotEqual(first.Avoided, second.Avoided);

        // A new run has no sentinel for the laboratory.
        static (string Event, string Avoided) Redraw()
        {
            // The first node of the map is turned into an event that this run can't use, so that
            // setting up the scene has to draw another one. Event and avoided list are read after
            // that.
            var map = MapHandler.Instance;
            map.MapPlayerTracker.CurrentNodeIndex = 0;
            map.MapPlayerTracker.CurrentAreaLevelIndex = 0;
            var node = map.CurrentNodeData;
            node.NodeEnum = NodeEnum.EVENT;
            node.Event = "TinkeringLab";
            map.SetBattleScene();
            return (node.Event, string.Join(' ', RepeatedEventsList.Instance.Data.Value));
        }
    }

    [Fact]
    public void A_bot_that_closes_the_game_again_and_again_finds_its_run_as_it_left_it()
    {
        var run = new BotRun(seed: 4, "careful", "Vevuvu") { Reloads = true, MostSittings = 5 }.Play();
        Assert.Null(run.Failure);
        // A bot that never closed the game would pass the check above without testing anything.
        Assert.True(run.TimesReloaded > 0);
    }

    [Theory, InlineData("ForgeShop"), InlineData("EpicShop"), InlineData("SentinelShop")]
    public void A_run_closed_in_a_shop_finds_the_same_stock_and_the_same_shuffles(string shop)
    {
        Saves.SentinelShopTutorialShowed.Save(value: true);
        Begin("Vevuvu");
        var map = MapHandler.Instance;
        // The last area before the Heart always begins with all three shops.
        map.ResetMapToNewArea();
        map.ResetMapToNewArea();
        world.Step(10 * Clock.StepsPerSecond);
        // The inner Index gives the place in the row, the outer one the level. First throws if the
        // map has no such shop, so a test can't pass without one.
        var (level, place) = map
            .Map.MapLevels.SelectMany(
                (row, level) => row.NodeDatas.Index().Where(node => node.Item.Reward == shop).Select(node => (level, node.Index))
            )
            .First();
        map.NodePressed(place, level);
        // Reading the stock uses shuffles. The continued run must start again from the first stock
        // and not from the one last seen.
        var stocks = Stocks();

        Continue(Close());

        Assert.Equal(stocks, Stocks());
        // Three different stocks prove that the shuffles did something.
        Assert.Distinct(stocks);

        List<string> Stocks()
        {
            world.Step(6 * Clock.StepsPerSecond);
            var panel = ShopBot.Panel!;
            List<string> seen = [];
            // The stock is noted before each shuffle: the first one, the one after one shuffle and
            // the one after two. What the last shuffle brings is not looked at.
            for (var shuffles = 0; shuffles < 3; shuffles++)
            {
                // The shop's kinds of wares are shown by different components. A shop lacks some
                // of them, and those just add nothing to the list.
                string[] wares =
                [
                    .. panel
                        .Object.AllBelow<ShopItemInstance>()
                        .Select(static item => $"{item.ShopItem?.Name} {item.ShopItemCostText.Text}"),
                    .. panel.Object.AllBelow<DiceRewardInstance>().Select(static card => card.Dice!.Name),
                    .. panel.Object.AllBelow<OmenRewardInstance>().Select(static card => card.OmenData.Name),
                    .. panel.Object.AllBelow<CompanionRewardInstance>().Select(static card => card.RuntimeCompanion!.CompanionData.Name),
                ];
                seen.Add(string.Join(", ", wares));
                panel.OnShuffleRandomShopItems();
                world.Step(2);
            }
            return seen;
        }
    }

    /// <summary>The boss is named at the gate, and the Heart is healed.</summary>
    [Theory, InlineData(2, 0), InlineData(MapHandler.OndrelsHeartIndex, 1)]
    public void A_victory_that_is_taken_up_again_looks_as_it_did(int area, int goddess)
    {
        new Profile().Save();
        Begin("Vevuvu");
        Player.CurrentRunOndrelLevel = goddess;
        Whereabouts.WalkTo(area, levels: 0);
        MapHandler.Instance.NodePressed(0, MapHandler.Instance.Map.MapLevels.Count - 1);
        // One pass purifies the enemies of one stage. A boss that rises again needs another pass,
        // so the loop asks whether the run is won instead of counting.
        while (!Player.IsRunWon)
        {
            BattleSamples.StepUntil(static _ => BattleBot.IsFree);
            GoddessSamples.PurifyAll();
            world.Step(Clock.StepsPerSecond);
        }
        var uninterrupted = Looks();
        Continue(Close());
        Assert.Equal(uninterrupted, Looks());

        // Waits for either the end of the run or a reward to collect, as the two areas end
        // differently. The panel or the heart may be missing, and then adds no lines.
        string Looks()
        {
            BattleSamples.StepUntil(static _ => RunEndBot.IsRunOver || NodeTest.Collect() is not null);
            world.Step(2 * Clock.StepsPerSecond);
            var words = RewardReferences.Instance.BattleVictoryPanel.Value?.AllBelow<Label>().Select(static label => label.Text) ?? [];
            var heart = world.Scenes.FindFirst<OndrelsHeartScenario>()?.Object.AllBelow<SpriteRenderer>() ?? [];
            return string.Join('\n', words.Concat(heart.Select(static part => part.Object.Name)));
        }
    }

    [Theory]
    [InlineData(MapHandler.OndrelsHeartIndex, true)]
    [InlineData(MapHandler.OndrelsHeartIndex, false)]
    [InlineData(1, false)]
    public void A_run_that_is_cut_off_as_a_first_stage_is_won_goes_on_in_the_second_with_all_that_it_had(int area, bool isShown)
    {
        new Profile().Save();
        // The two settings are switched together, so the change of stage is tried both with its
        // effects and without them.
        Saves.DisableVFXSetting.Save(!isShown);
        Saves.ScreenShakeSetting.Save(isShown);
        Begin("Vadorezo");
        Player.CurrentRunAnomalyLevel = HiddenAnomalyLevel;
        Player.CurrentRunOndrelLevel = 1;
        Whereabouts.WalkTo(area, levels: 0);
        var map = MapHandler.Instance;
        map.NodePressed(0, map.Map.MapLevels.Count - 1);
        BattleSamples.StepUntil(static _ => BattleBot.IsFree);
        // Kept to prove later that the second stage has other enemies and that the fight had
        // really moved on.
        var first = RunMemory.Enemies;
        // With one heart left, a second stage that restored the player on loading would be
        // noticed.
        Player.CurrentPlayerHearts = 1;
        GoddessSamples.PurifyAll();
        BattleSamples.StepUntil(static _ => RunMemory.IsInSecondStage);
        // As a crash would leave it: without what the game writes when its window is closed.
        world.Step();
        // The file is read while the world is still running, because Close would dispose it and so
        // write once more. The old world then plays on to give the result to compare with.
        var file = JsonNode.Parse(world.Storage.Load(SaveSystem.SaveFileName).ToString())!.AsObject();
        var uninterrupted = SecondStage();

        Continue(file);

        Assert.Equal(string.Join('\n', uninterrupted), string.Join('\n', SecondStage()));
        Assert.NotEqual(first, uninterrupted["enemies"]);
        // If no sentinel had a die in play, equal counts would not show that their dice were
        // restored.
        Assert.NotEqual("0", uninterrupted["sentinels' dice"]);

        Dictionary<string, string> SecondStage()
        {
            BattleSamples.StepUntil(static _ => BattleBot.IsFree);
            Assert.Null(world.Log.FirstFailure);
            Assert.Equal(isShown, VFXHandler.Instance.IsVFXEnabled());
            var sentinels = CurrentCompanions.Instance.ActiveCompanions;
            var dice = PlayerDiceHolder.Instance;
            // Adds to the run's belongings what exists only in battle. Hand, bag and discard are
            // summed up, since the draw may differ between the two worlds.
            return new(RunMemory.Belongings())
            {
                ["enemies"] = RunMemory.Enemies,
                ["turn"] = $"{PlayerRunData.Instance.CurrentBattle!.BattleTurnCounter}",
                ["dice in play"] = $"{dice.HandDices.Count + dice.DrawPool.GetDicesAmount() + dice.Discard.GetDicesAmount()}",
                ["sentinels' dice"] = $"{sentinels.Count(static unit => unit.DiceActivation.BasicDiceInstance is not null)}",
                ["bodies"] =
                    $"{world.Scenes.Active.Objects.Count(static thing => thing.IsActive && thing.Get<UnitSkeleton>() is not null)}",
            };
        }
    }

    /// <summary>
    /// The run is finished once without a break, and once more from every file that a crash on the way could have left. From the last
    /// blow on, nobody has to fight again.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 2 * 1000)]
    [InlineData(MapHandler.OndrelsHeartIndex, 1, 1000 + 2000 + 200)]
    public void The_last_bosses_count_once_wherever_the_run_is_cut_off(int area, int goddess, int forBosses)
    {
        new Profile().Save();
        Begin("Vadorezo");
        // Starting from 0 and saving it makes the XP at the end equal to the score of this one
        // run. A score counted twice would be seen there.
        Player.CurrentCharacterProgression.CharacterXP = 0;
        Saves.SaveCharacterProgression(Player.CurrentCharacter);
        Player.CurrentRunAnomalyLevel = HiddenAnomalyLevel;
        Player.CurrentRunOndrelLevel = goddess;
        // Without shards, the expected score is made up of the bosses and the anomaly levels
        // alone.
        Player.CurrentGold = 0;
        Whereabouts.WalkTo(area, levels: 0);
        // The number of levels is known only after the area's map has been made, hence the two
        // walks: into the area, then up to its boss.
        var levels = MapHandler.Instance.Map.MapLevels.Count;
        Whereabouts.WalkTo(area, levels - 1);
        Saves.SaveDiceInventoryCompanionOmenPlayerRun();
        // For area 2 this gives 2000 + 12 * 150 = 3800, and for the Heart 3200 + 1800 = 5000.
        var score = forBosses + HiddenAnomalyLevel * 150;
        var expected = $"Victory for {score}, {levels + 1} nodes; {score} xp; 1 victories";
        // Many steps leave the file unchanged. The set keeps each different one once, along with
        // whether the last blow had been struck.
        HashSet<(string File, bool IsWon)> files = [];
        var hasFought = false;
        var isWon = false;

        Assert.Equal(expected, Finish(eachStep: KeepFile));

        // There have to be files from before the last blow and from after it, or one half of the
        // rule would go untested.
        Assert.Equal([false, true], files.Select(static file => file.IsWon).Distinct());
        foreach (var (file, wasWon) in files)
        {
            Continue(JsonNode.Parse(file)!.AsObject());
            Assert.Equal(expected, Finish(eachStep: null));
            // From a file before the last blow the bot has to fight, and from one after it no
            // battle may become free again.
            Assert.NotEqual(wasWon, hasFought);
        }

        void KeepFile()
        {
            // Files without an open battle are passed over: before the fight there is nothing to
            // cut off, and once the run is closed nothing to continue.
            var file = world.Storage.Load(SaveSystem.SaveFileName);
            if (file.Has("RunSeedSave") && file.Get<bool>("OnBattleSave"))
                files.Add((file.ToString(), isWon));
        }

        string Finish(Action? eachStep)
        {
            // The flags are shared with the test and with KeepFile, so they are cleared for each
            // run through.
            Bot bot = new(world, Skill.Named("careless", new(1)), isHurried: true, character: "Vadorezo");
            (hasFought, isWon) = (false, false);
            for (var steps = 0; !RunEndBot.IsRunClosed; steps++)
            {
                // A run that hangs fails here with a message instead of looping forever.
                Assert.True(steps < 30_000, "The run has not ended");
                if (BattleBot.IsFree)
                {
                    // The battle is won at once instead of being played. The blow counts as the
                    // last one if it falls in the second stage, and KeepFile notes that from the
                    // next step on.
                    GoddessSamples.PurifyAll();
                    (hasFought, isWon) = (true, RunMemory.IsInSecondStage);
                }
                else
                    bot.Step();
                world.Step();
                eachStep?.Invoke();
            }
            // The write that the closing step has asked for follows it.
            world.Step();
            Assert.Null(world.Log.FirstFailure);
            var file = world.Storage.Load(SaveSystem.SaveFileName);
            // Single fails if the finished run was recorded twice or not at all.
            var run = Assert.Single(file.Get<RunStatsData>("RunStatsSave").Datas);
            // This value is a text that holds a store of its own, so it is parsed a second time.
            var victories = KeyStore.Parse(file.Get<string>("TotalVictoryData")).Get<int>("value");
            return $"{run.WinLose} for {run.RunScoreXP}, {run.Path.Count} nodes; {file.Get<int>("VadorezoXPSave")} xp; {victories} victories";
        }
    }

    /// <summary>
    /// New entries go to the front, so the tests find them at index 0 and the known ones have to be
    /// loaded after them.
    /// </summary>
    private static void Prepend(JsonNode? list, string entry) => list!.AsArray().Insert(0, JsonNode.Parse(entry));

    /// <summary>Wins the run, and presses on until it is closed.</summary>
    private static void EndRun()
    {
        GameStateManager.Instance.EndOfBattleState.RunPlayerFinalVictoryRoutine(ondrelsGate: true);
        // Several screens may follow one another, so the button is pressed at each step for as
        // long as one is there.
        BattleSamples.StepUntil(static _ =>
        {
            RunEndBot.Button?.Button.Click();
            return RunEndBot.IsRunClosed;
        });
    }

    private void Begin(string character, bool isTutorialPlayed = true)
    {
        // The tutorial flag and the character are read when the scene starts, so both are set
        // before it loads.
        Saves.PlayedTutorial.Save(isTutorialPlayed);
        Player.CurrentCharacter = CharactersList.Instance.GetCharacter(character)!;
        Enter("BattleScene");
    }

    private JsonObject Close()
    {
        // Disposing makes the game write its save, as closing the window does. The storage can
        // still be read afterwards, but playing on needs Reopen or Continue.
        world.Dispose();
        return JsonNode.Parse(world.Storage.Load(SaveSystem.SaveFileName).ToString())!.AsObject();
    }

    private void Reopen(JsonObject file)
    {
        // After Close the world has already been disposed, so this may be the second time. It
        // matters when a test reopens without having closed.
        world.Dispose();
        // Another seed than the first world's, so that equal draws after a restart have to come
        // from the file.
        world = Game.NewWorld(2);
        // The file has to be in the storage before the menu loads and reads it.
        world.Storage.Save(SaveSystem.SaveFileName, KeyStore.Parse(file.ToJsonString()));
        Enter("MainMenu");
    }

    private void Continue(JsonObject file)
    {
        Reopen(file);
        GameController.Instance.ContinueGame();
        // Leaves time for the change of scene, be it into the battle or back to the title with a
        // notice.
        world.Step(2 * Clock.StepsPerSecond);
    }

    private void Enter(string scene)
    {
        world.Scenes.Load(scene);
        world.Step(Clock.StepsPerSecond / 2);
    }
}
