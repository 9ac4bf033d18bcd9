/*
 * Builds area maps from seeds and compares them as text, one word for each node and a bar between
 * rows. Build sets the seed, clears the events met so far, places the player at the start of an
 * area and populates the map; Rows and Word turn the result into the text. The constructor sets up
 * an experienced player who has passed the sentinel shop, and tests of a first run lower the
 * experience before they build. Other tests replace an area, a saved place or the event bands to
 * reach the fallbacks.
 */
namespace Ondrel.Tests;

/// <summary>What a seed makes of the areas, and what happens where their content runs short.</summary>
public sealed class MapGenerationTests : WholeGameTest
{
    private readonly List<string> log = [];

    /// <summary>
    /// Runs before each test case, since xUnit makes a new instance for each. The character must be
    /// set before Experience, which writes to the current character.
    /// </summary>
    public MapGenerationTests()
    {
        world.Log.Sink = log.Add;
        new SceneObject("Managers").Add<RunModifiersManager>();
        PlayerData.Instance.CurrentCharacter = CharactersList.Instance.GetCharacter("Vevuvu")!;
        Experience = 100_000;
        SaveSystem.Instance.PassedSentinelShop.Save(value: true);
    }

    private static MapHandler Map => MapHandler.Instance;

    private static int Experience
    {
        set => PlayerData.Instance.CurrentCharacter.CharacterProgression.CharacterXP = value;
    }

    /// <summary>
    /// Evaluated anew at each use, so after a Build it reads the new map.
    /// </summary>
    private static IEnumerable<NodeData> Nodes => Map.Map.MapLevels.SelectMany(static level => level.NodeDatas);

    /// <summary>Saved runs and the daily run depend on these. Whoever moves them on purpose writes the new ones down.</summary>
    [Theory]
    [InlineData(
        1,
        0,
        "Telescope | BalancedChest RiskyChest SafeChest | KelpForest | StarShards Crater | ShellBank | Sentinel | "
            + "DestroyDice NormalAmbush:TidePools ForgeShop | MoonlitLagoon GulpersRock | "
            + "StarShards MessageBottle BalancedChest | SentinelShop ForgeShop | SeaGrassMeadow UrchinBed | Shrine | Sanctuary"
    )]
    [InlineData(
        -77,
        1,
        "SafeChest StarShards NormalAmbush:Aqueduct | SunkenCourt | Sentinel DestroyDice StraySentinel | "
            + "SentinelShop ForgeShop | RoofGarden RiddleCourt | DiceCage DustyAmphitheater DuplicateDie SafeChest | SnakeStairs | "
            + "HermitsScales BrokenShrine StarShards | ForgeShop EpicShop | MosaicHall Abbey | Shrine | Foundry"
    )]
    [InlineData(
        int.MaxValue,
        2,
        "SentinelShop EpicShop ForgeShop | SaltPan | DestroyDice ForsakenPlanetarium BalancedChest | AshLake HatchingGround | "
            + "StarShards AncestralForge CorruptedChestBattle DuplicateDie | ElderDicesmith SentinelUpgrade BrokenShrine | "
            + "Burrows | ForgeShop EpicShop SentinelShop | EmberPit QueensNest | Shrine | CondorPeak"
    )]
    [InlineData(20261226, 3, "SentinelShop ForgeShop EpicShop | OracleRavavi OracleVevuvu | OndrelsThrone")]
    public void A_seed_builds_the_map_that_it_has_always_built(int seed, int area, string rows)
    {
        var built = Build(seed, area);
        Assert.True(
            rows == built,
            $"If the maps are meant to change, put this in place of the whole attribute:\n[InlineData({seed}, {area}, \"{built}\")]"
        );
    }

    /// <summary>A letter for the map of each seed, since a change may spare any one of them.</summary>
    [Theory]
    [InlineData(0, "zioliqbmvpxludorgqkkxzqscgidbykxfwuaggqgbaydbuszuuawgzrgrgkpbzrkesrfhrntmngjlgzckzrcojofxkvynfmfopvt")]
    [InlineData(1, "zdrbkvcjujgtgcozbmfxinmvvcuhaoemislmhjczdhyauephifvegpaueyuiddcacrjvgrflzjgwafomknbikbcorqpqzgojynzq")]
    [InlineData(2, "stbsdsupihfyljthfefafmelhxnfrcpelvxrsyovxyvalizdngtfpbddueviffjwwsswvsgmreebwhlwwyiyxprktfjyjtczkkxo")]
    [InlineData(3, "pypkhjatrggesqhfncpytljqsmmotaqunnxpdjwdetndeeqchvntetiphkkkdfgxlprmqlegfkcqxggeomupbpmmuwwxqknpnpfr")]
    public void No_change_moves_the_maps_of_saved_runs(int area, string letters)
    {
        // The place of a letter is its seed, counted from 0, so the length of the string sets how
        // many maps are built.
        var built = string.Concat(Enumerable.Range(0, letters.Length).Select(seed => LetterOf(Build(seed, area))));
        var moved = letters.Zip(built).Count(static pair => pair.First != pair.Second);
        Assert.True(
            moved == 0,
            $"""
            {moved} of {letters.Length} maps of area {area} have changed. Saved runs build theirs again, so their players would find another.
            Seeds draw from the lists in content/maps, locations, event_rarities and battles: a new entry moves what comes after it.
            If the maps are meant to change, put this in place of the attribute:
            [InlineData({area}, "{built}")]
            """
        );

        // Hashes the text with factor 31, drops the lowest eight bits and maps the rest to a
        // letter. "AB" gives 65 * 31 + 66 = 2081, then 2081 / 256 = 8, which is 'i'. Changing
        // this, or the text that Rows writes, changes the letters although no map has moved.
        static char LetterOf(string map) => (char)('a' + map.Aggregate(0u, static (sum, letter) => sum * 31 + letter) / 256 % 26);
    }

    [Theory]
    [InlineData(100_000, false)]
    [InlineData(0, true)]
    public void No_two_battles_or_ambushes_of_an_area_meet_the_same_enemies(int experience, bool isMysteriousAdventure)
    {
        Experience = experience;
        if (isMysteriousAdventure)
            RunModifiersManager.Instance.MysteriousAdventureRunModifier = world.Assets.Find<MysteriousAdventureRunModifier>(
                "MysteriousAdventure"
            );
        var ambushes = 0;
        for (var seed = 0; seed < 200; seed++)
        {
            // The remainder spreads the 200 seeds evenly, 50 to each of the four areas.
            Build(seed, area: seed % 4);
            var packages = Nodes.Select(static node => node.BattlePackage).Where(static name => name != "").ToList();
            // Distinct keeps the order, so the lists are equal only if no enemy package comes
            // twice.
            Assert.Equal(packages.Distinct(), packages);
            // An event and enemies on the same node mean an ambush, and an ambush needs both.
            Assert.All(Nodes, static node => Assert.Equal(node.Event.Contains("Ambush"), node.Event != "" && node.BattlePackage != ""));
            // Rows listed as battles must begin with a plain battle, so an ambush among other
            // nodes does not count as one.
            Assert.DoesNotContain(Map.BattleIndexes, static level => Map.Map.MapLevels[level].NodeDatas[0].Event != "");
            ambushes += Nodes.Count(static node => node.Event.Contains("Ambush"));
        }
        // Without a single ambush in all those maps, the checks above would have tested battles
        // alone.
        Assert.True(ambushes > 0);
    }

    [Fact]
    public void A_later_area_is_built_again_from_the_events_that_were_saved_before_it()
    {
        Build(seed: 5, area: 0);
        Map.MapHistory.OnResetToStartRunState();
        Map.ResetMapToNewArea();
        // Kept as text, because the map itself is built again below.
        var left = Rows();
        // Events met and place are wiped from memory before loading, so the same map can come only
        // from what the save holds.
        RepeatedEventsList.Instance.OnResetToStartRunState();
        Map.MapPlayerTracker = new();
        SaveSystem.Instance.LoadMapPlayerTrackerAndMapHistoryAndRepeatedEvents();
        Map.PopulateMap();
        Assert.Equal(left, Rows());
    }

    /// <summary>
    /// A character without experience skips the first two rows, which turns 13 into 11. The reward
    /// after the second battle depends on the shop flag instead, as the last two cases show.
    /// </summary>
    [Theory]
    [InlineData(100_000, true, 13, "Telescope", "Sentinel")]
    [InlineData(0, true, 11, "NormalBattleReward", "Sentinel")]
    [InlineData(0, false, 11, "NormalBattleReward", "SentinelShop")]
    public void A_new_character_starts_at_the_third_row_and_a_new_player_meets_the_sentinel_shop(
        int experience,
        bool knowsShop,
        int rows,
        string first,
        string afterSecondBattle
    )
    {
        Experience = experience;
        SaveSystem.Instance.PassedSentinelShop.Save(knowsShop);
        Build(seed: 1, area: 0);
        var levels = Map.Map.MapLevels;
        Assert.Equal((rows, first), (levels.Count, levels[0].NodeDatas[0].Reward));
        // Single also demands that this row offers no other node.
        Assert.Equal(afterSecondBattle, levels[Map.BattleIndexes[1] + 1].NodeDatas.Single().Reward);
        // Holds in both directions: the lone star shards after the first battle are there without
        // experience and are not there with it.
        Assert.Equal(experience == 0, levels[Map.BattleIndexes[0] + 1].NodeDatas is [{ Reward: "StarShards" }]);
    }

    /// <summary>
    /// Area 2 has eleven rows, 0 to 10. A player inside a node is put on the last, 10, and one
    /// between nodes on 9, so that a row is still ahead. Area 3 has three rows, so row 1 is the one
    /// before the last, and node 7 becomes 1, the second of its two nodes.
    /// </summary>
    [Theory]
    [InlineData(2, false, 9, 0)]
    [InlineData(2, true, 10, 0)]
    [InlineData(3, false, 1, 1)]
    public void A_place_saved_beyond_the_map_is_brought_back_onto_it(int area, bool isInNode, int level, int node)
    {
        SaveSystem.Instance.OnBattle.Save(isInNode);
        Map.MapPlayerTracker = new()
        {
            CurrentAreaIndex = area,
            CurrentAreaLevelIndex = 40,
            CurrentNodeIndex = 7,
        };
        Map.PopulateMap();
        Assert.Equal((level, node), (Map.CurrentAreaLevelIndex, Map.CurrentNodeIndex));
    }

    [Fact]
    public void An_area_that_runs_out_of_battles_and_places_repeats_them_and_says_so()
    {
        var battle = world.Assets.Find<BattleCorruptedAnimals>("SandyCove")!;
        var onlyShards = new RandomLocation { Locations = [world.Assets.Find<Location>("StarShards")!] };
        // The area has one battle for two shuffled places and a boss, and one location for two
        // nodes of the same row, so both supplies run out at once. The environment is taken over
        // from the area that this replaces.
        Map.AreaOrder[1] = new()
        {
            AreaEnviromentData = Map.AreaOrder[1].AreaEnviromentData,
            ShuffleBattleCorruptedAnimals = [battle],
            AreaLevels =
            [
                new() { AreaLevelEnum = AreaLevelEnum.SHUFFLE, BattleNormalAmount = 2 },
                new() { Locations = [onlyShards, onlyShards] },
                new() { AreaLevelEnum = AreaLevelEnum.BOSS, BattleCorruptedAnimals = [battle] },
            ],
        };
        Assert.Equal("SandyCove SandyCove | StarShards StarShards | SandyCove", Build(seed: 1, area: 1));
        // Repeats must be reported as well as made. The constructor sends the world's log to this
        // list.
        Assert.Contains(log, static line => line.Contains("one is met twice"));
        Assert.Contains(log, static line => line.Contains("stands in this level already"));
    }

    [Fact]
    public void Events_repeat_only_when_none_is_left_and_a_muted_or_missing_band_gives_way()
    {
        CustomEventSetup[] events = [.. CustomEventSetupsList.Instance.CustomEventSetups.Take(3)];
        RunModifiersHandler.Instance.ActiveRunModifiers.Add(new() { EventsToMute = [events[0]] });
        // The first band holds just the muted event and the second the two others. Their shares
        // add up to 60, which also leaves draws that fall to neither band.
        var location = new EventLocation { EventRarityDatas = new() { EventRarityDataList = [Band(events[..1]), Band(events[1..])] } };
        var drawn = Enumerable.Range(0, 40).Select(_ => location.GetCustomEventSetup(ignoreAmbush: false)).ToList();
        // The first two draws use up both events, so repeats may begin only with the third. All 40
        // must still come from the second band.
        Assert.NotEqual(drawn[0], drawn[1]);
        Assert.Equal(events[1..].ToHashSet(), drawn.ToHashSet());

        static EventRarityData Band(CustomEventSetup[] setups) =>
            new()
            {
                EventRarityEnum = EventRarityEnum.COMMON,
                AppearancePercentage = 30,
                CustomEventSetups = setups,
            };
    }

    [Fact]
    public void The_forced_battles_of_a_first_run_exist_and_stand_on_rows_of_their_kind()
    {
        Experience = 0;
        Build(seed: 1, area: 0);
        var forced = FirstRunBattles.Instance;
        var rows = Map.CurrentArea.AreaLevels;
        // Indexes in the built map, which lacks the first two rows of the area. Rows 0, 2 and 5
        // here are therefore levels 2, 4 and 7 of AreaLevels below.
        Assert.Equal([0, 2, 5], Map.BattleIndexes.Take(3));
        Assert.Contains(rows[2].BattleCorruptedAnimals, battle => battle.Name == forced.FirstBattleOverrideCorruptedAnimalPackageName);
        Assert.Contains(rows[4].BattleCorruptedAnimals, battle => battle.Name == forced.SecondBattleOverrideCorruptedAnimalPackageName);
        Assert.Contains(rows[7].BattleCorruptedAnimals, battle => battle.Name == forced.ThirdBattleOverrideCorruptedAnimalPackageName);
    }

    private static string Build(int seed, int area)
    {
        // Seed, events and place must all be set before PopulateMap reads them. Without the reset,
        // events met in an earlier Build of the same test would change what this one draws.
        PlayerRunData.Instance.RunSeedIntReference.SetValue(seed);
        RepeatedEventsList.Instance.OnResetToStartRunState();
        Map.MapPlayerTracker = new() { CurrentAreaIndex = area };
        Map.PopulateMap();
        return Rows();
    }

    private static string Rows() =>
        string.Join(" | ", Map.Map.MapLevels.Select(static level => string.Join(' ', level.NodeDatas.Select(Word))));

    /// <summary>
    /// A reward stands alone when the node has neither event nor battle, and an ambush shows both,
    /// as in "NormalAmbush:TidePools". In the last arm one of the two is empty, so joining them
    /// gives the other.
    /// </summary>
    private static string Word(NodeData node) =>
        node switch
        {
            { Event: "", BattlePackage: "" } => node.Reward,
            { Event: not "", BattlePackage: not "" } => $"{node.Event}:{node.BattlePackage}",
            _ => node.Event + node.BattlePackage,
        };
}
