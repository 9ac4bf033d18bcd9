/*
 * Compares what the game does without a modifier, with it, and with it after the run is continued.
 * The table Rows holds for each modifier a reading and the two results expected of it; OnMap and
 * InBattle wrap the reading in a run or an arena battle of its own. The small helpers further down
 * take the readings from the game's singletons. Separate tests cover what a single reading can't:
 * a scepter's heart limit, one boss battle, forged copies in the save, clashes between modifiers
 * and the order of rewards.
 */
using System.Reflection;
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>What each modifier changes: read in a run without it, in a new run with it, and in that run once it is continued.</summary>
public sealed class RunModifierTests
{
    /// <summary>
    /// The names of the rewards in the order the game gives them, joined by spaces as Names does
    /// it. A reordering therefore counts as a difference.
    /// </summary>
    private const string PlainBattle = "NormalStarShards BattleDiceReward BattleDiceReward",
        PlainBoss = "BossStarShards EpicDiceReward BlackHoleBlessingReward RecoverAllHeartsReward";

    /// <summary>
    /// The keys are the names of the modifier assets, and each row gives the reading, then the
    /// value without and with the modifier. Readings of several values use tuples, which compare by
    /// value even when boxed. VeduzusCommission, for instance, asks for the price of three wares
    /// with a base of 200 and expects 260, 250 and 240 in place of 200 each. RegularCustomer lowers
    /// the first two to 150 and leaves the third alone.
    /// </summary>
    private static readonly Dictionary<string, Row> Rows = new()
    {
        ["BlessedPath"] = OnMap(Battle, PlainBattle, $"{PlainBattle} StarBlessingReward"),
        ["OnlySafeChests"] = OnlyChests("SafeDiceReward", "SafeChest"),
        ["OnlyBalancedChests"] = OnlyChests("BalancedDiceReward", "BalancedChest"),
        ["OnlyRiskyChests"] = OnlyChests("RiskyDiceReward", "RiskyChest"),
        ["OnlyEpicChests"] = OnlyChests("EpicDiceReward", "GoldenChest"),
        ["TheChosenPool"] = OnMap(
            static () => (Battle(), Boss(), Node("SafeChest"), Starters() > 0),
            (PlainBattle, PlainBoss, "SafeChest", true),
            ("NormalStarShards", PlainBoss, "StarShards", false)
        ),
        ["CustomizedOpening"] = OnMap(static () => Found(), 0, 10),
        ["SealedPool"] = OnMap(static () => (Found(), Starters() > 0), (0, true), (8, false)),
        ["GrabBag"] = OnMap(static () => (Found(), Starters() > 0), (0, true), (10, false)),
        ["DaredevilsBag"] = OnMap(static () => (Pool.GetDiceAmountFromSpecificTier(Risky), Starters() > 0), (0, true), (10, false)),
        ["ReliableEight"] = OnMap(static () => (Found(), KindsFound(), Starters() > 0), (0, 0, true), (8, 1, true)),
        ["StellarParadox"] = OnMap(static () => Gain(() => Asset<Reward>("RandomDiceReward").GetReward(), Pool.GetDicesAmount), 1, 2),
        ["DicesmithFever"] = OnMap(static () => Offer("BattleDiceReward").Sum(static die => die.GetForgedFaces().Count), 0, 3),
        ["FatalJinx"] = OnMap(
            static () => Names(Offer("BattleDiceReward").Where(EndsWithLostHeart).Select(static die => die.DiceTier)),
            "",
            "Risky"
        ),
        ["DiceHoarder"] = OnMap(
            static () => Asset<DiceReward>("BattleDiceReward").SpawnDiceRewardPanel().Buttons.Skip.Object.IsSwitchedOn,
            true,
            false
        ),
        ["CursedForging"] = OnMap(ForgedDiceToDuplicate, 1, 0),
        ["StarShower"] = OnMap(EarnTen, 10, 20),
        ["StellarHeritage"] = OnMap(
            static () => (Player.CurrentGold == 600, EarnTen(), Node("StarShards").EndsWith("Chest")),
            (false, 10, false),
            (true, 0, true)
        ),
        ["BrokenForge"] = OnMap(static () => (Node("ForgeShop"), Node("EpicShop")), ("ForgeShop", "EpicShop"), ("StarShards", "EpicShop")),
        ["MysteriousAdventure"] = OnMap(
            static () => (Node("StarShards"), Node("SafeChest")),
            ("StarShards", "SafeChest"),
            ("EVENT", "SafeChest")
        ),
        ["VeduzusCommission"] = OnMap(Prices, (200, 200, 200), (260, 250, 240)),
        ["RegularCustomer"] = OnMap(Prices, (200, 200, 200), (150, 150, 200)),
        ["SecondThoughts"] = OnMap(static () => OmenChannels.Current.ShuffleOmenActiveBoolReference.Value, false, true),
        ["DarkDowry"] = OnMap(static () => PlayerCurrentOmens.Instance.GetBlackHoleBlessingsAmount(), 0, 1),
        ["MaskSalesman"] = OnMap(Virtues, 4, 6),
        ["Virtueless"] = OnMap(Virtues, 4, 0),
        ["EventHorizon"] = OnMap(
            static () =>
                (
                    OmenReward.StarBlessing.GetOmens(3, shown: []).Count(static omen => omen.OmenTier.Boss),
                    OmenReward.StarBlessing.GetRewardName()
                ),
            (0, "Gain a star blessing"),
            (3, "Gain a black hole blessing")
        ),
        ["DicelessAnomaly"] = OnMap(static () => BlackHoles().Exists(static omen => omen.DrawAdditionalDieOmen), true, false),
        ["Overclocked"] = OnMap(static () => CompanionReward.Instance.GetRuntimeCompanions(3, shown: []).Count(IsBoostedForGood), 0, 3),
        ["FaintHeart"] = OnMap(Hearts, (3, 3, "Shrine", true), (2, 2, "BrokenShrine", false)),
        ["HeartlessOracle"] = OnMap(Hearts, (3, 3, "Shrine", true), (1, 1, "BarrenShrine", false)),
        ["RestlessJourney"] = OnMap(
            static () => (Hearts(), Boss().Contains("Hearts")),
            ((3, 3, "Shrine", true), true),
            ((5, 5, "BarrenShrine", false), false)
        ),
        ["GoddessShowdown"] = OnMap(GoddessLevelOfDailyRun, 0, 1),
        ["MonstrousVitality"] = InBattle(CrabsStart, 8, 10),
        ["GrimExchange"] = InBattle(static battle => (CrabsStart(battle), battle.Amount(battle.Enemy, "ReinforcedEffect")), (8, 2), (6, 3)),
        ["DawnWard"] = InBattle(static battle => battle.Amount(battle.Player, "BarrierEffect"), 0, 2),
        ["GatheringGloom"] = InBattle(static battle => battle.Amount(battle.Enemy, "ShadowMantleEffect"), 0, 5),
        ["CursedInventory"] = InBattle(Wounds, 0, 2),
        ["SecondWind"] = InBattle(static battle => Reshuffled(battle).Amount(battle.Player, "LightShieldEffect"), 0, 4),
        ["TaintedBag"] = InBattle(static battle => (int)Reshuffled(battle).Player.Corruption.CurrentCorruption, 0, 1),
        ["TimeDistortion"] = InBattle(KeepsHand, false, true),
        ["GoddessTrickery"] = InBattle(CanLeaveMandatoryDie, false, true),
        ["MalfunctioningSentinels"] = InBattle(BrokenAfterFourTurns, 0, 1),
    };

    /// <summary>
    /// The names come from the game's own list and not from Rows, so a modifier added to the game
    /// gets a test at once. Plain strings are handed out because the world they were read in is
    /// disposed on return.
    /// </summary>
    public static TheoryData<string> Modifiers
    {
        get
        {
            using var world = Game.NewWorld(1);
            using var _ = world.Enter();
            return [.. RunModifiersHandler.Instance.AllRunModifiersList.Select(static modifier => modifier.Name)];
        }
    }

    private static PlayerData Player => PlayerData.Instance;

    private static PlayerDiceInventoryData Pool => PlayerDiceHolder.Instance.DicePool;

    private static DiceTier Risky => Asset<DiceTier>("Risky");

    [Theory]
    [MemberData(nameof(Modifiers))]
    public void A_modifier_does_what_it_says_also_in_a_continued_run(string modifier)
    {
        // A modifier without a row fails here with a KeyNotFoundException, which tells its author
        // to add one.
        var row = Rows[modifier];
        // The three readings are taken in separate runs. Comparing them as one list shows all
        // three values when one of them is wrong.
        Assert.Equal(
            [row.Without, row.With, row.With],
            [row.Read([], isContinued: false), row.Read([modifier], isContinued: false), row.Read([modifier], isContinued: true)]
        );
    }

    /// <summary>
    /// The scepter raises the most hearts under HeartlessOracle from 1 to 2 without healing, while
    /// RestlessJourney keeps its 5 of 5.
    /// </summary>
    [Theory]
    [InlineData("HeartlessOracle", 1, 2)]
    [InlineData("RestlessJourney", 5, 5)]
    public void Vadorezos_scepter_leaves_its_owner_two_hearts_on_all_but_the_restless_journey(string modifier, int hearts, int most)
    {
        using var run = new ModifiedRun(modifier).ToMap();
        var scepter = Asset<OmenData>("LacertianScepterOmenData");
        scepter.Initialize(null);
        Assert.Equal((hearts, most), (Player.CurrentPlayerHearts, Player.CurrentPlayerMaxHearts));
        // The description has to name the limit that really applies, 2 or 5, and not a fixed
        // number.
        Assert.Contains($"at most {most} hearts", scepter.OmenConvertedDescription());
    }

    [Fact]
    public void The_Voidsmith_is_reinforced_every_turn_and_only_in_his_own_battle()
    {
        // The enemy's roll is fixed to an action with the amount 0, so that the growth from 3 to 6
        // comes from the modifier's reinforcement at the new turn.
        using var battle = Arena.With("Vevuvu").Under("GrimExchange").Against("Voidsmith", rolls: new("EnemySelfPurifyAction", 0));
        Assert.Equal(3, battle.Amount(battle.Enemy, "ReinforcedEffect"));
        Assert.Equal(6, battle.EndTurn().Amount(battle.Enemy, "ReinforcedEffect"));
        // If the action outlived the battle, the next enemy would be reinforced each turn as well.
        RunModifiersManager.Instance.EndOfBattleInitialize();
        Assert.Empty(RunModifiersManager.Instance.StartOfTurnRunModifierActions);
    }

    [Fact]
    public void The_fever_forges_beside_the_jinx_on_a_copy_that_the_save_remembers()
    {
        using var run = new ModifiedRun("FatalJinx", "DicesmithFever").ToMap();
        var die = Offer("RiskyDiceReward")[0];
        Assert.True(EndsWithLostHeart(die));
        // The sixth face is the jinx's lost heart and the fifth the fever's forging, so neither
        // has overwritten the other.
        Assert.Equal([false, false, false, false, true, true], die.GetDiceFaces().Select(static face => face.KeepChanges));
        // The asset of the same name must stay unforged, or the change would show on other dice
        // made from it.
        Assert.False(Asset<Dice>(die.Name).DiceHasKeepChangesFlag());
        // Discovery is reported with the forged copy, yet it has to be noted on the asset, which
        // the compendium reads.
        DicesRewardsListsList.Instance.DiceDiscovered([die], dontGetOtherTiersDiscover: true);
        Assert.Equal(CompendiumItemState.Discovered, Asset<PlayerDice>(die.Name).CompendiumItemState);
        Pool.IncreaseDiceAmount(die, 1, insertAsFirst: false, updateDicePoolText: false);
        // The die was put into the pool by hand, so the save is asked for here before the run is
        // closed.
        SaveSystem.Instance.SaveDiceInventoryCompanionOmenPlayerRun();
        var before = RunMemory.Belongings()["dice"];
        run.Continue().ToMap();
        Assert.Equal(before, RunMemory.Belongings()["dice"]);
    }

    /// <summary>Also every developer's next modifier: the run forgets whatever another one takes the place of.</summary>
    [Fact]
    public void Two_that_set_the_same_hook_can_t_be_combined()
    {
        using var run = new ModifiedRun().ToMap();
        var manager = RunModifiersManager.Instance;
        // Properties with a public setter are the ones a modifier can assign, and so overwrite.
        PropertyInfo[] hooks = [.. typeof(RunModifiersManager).GetProperties().Where(static hook => hook.SetMethod?.IsPublic == true)];
        // The values before any modifier is applied serve both to reset the manager and to tell
        // which hooks a modifier has touched.
        var unset = hooks.ToDictionary(static hook => hook, hook => hook.GetValue(manager));
        var all = RunModifiersHandler.Instance.AllRunModifiersList;
        var alone = all.ToDictionary(static one => one, one => Set(one));
        // The pairs are ordered, so both A then B and B then A are tried. A pair is skipped only
        // if the first mutes the second, which is why two that clash have to mute each other.
        var combined = all.SelectMany(_ => all, static (first, then) => (First: first, Then: then))
            .Where(static pair => pair.First != pair.Then && !pair.First.RunModifiersToMute.Contains(pair.Then));
        // A hook is reported if both modifiers change it, to different values, and the second
        // one's value alone remains when they are combined. If A sets x and B sets y, a result of
        // y is reported, whereas a result that joins x and y passes. Two that set an equal value
        // pass too.
        Expect.None(
            from pair in combined
            from hook in hooks
            where !Equals(alone[pair.First][hook], unset[hook]) && !Equals(alone[pair.Then][hook], unset[hook])
            where !Equals(alone[pair.First][hook], alone[pair.Then][hook])
            where Equals(Set(pair.First, pair.Then)[hook], alone[pair.Then][hook])
            select $"{pair.Then} overwrites {hook.Name} of {pair.First}: make it a Hook, or let them mute each other"
        );

        Dictionary<PropertyInfo, object?> Set(params RunModifier[] modifiers)
        {
            // The hooks are reset first, since otherwise the settings of the previous pair would
            // be read as this one's.
            foreach (var (hook, value) in unset)
                hook.SetValue(manager, value);
            foreach (var modifier in modifiers)
            {
                modifier.Initialize();
                modifier.InitializeNewRunBeforeResetAssetsToDefaultState();
            }
            return hooks.ToDictionary(static hook => hook, hook => hook.GetValue(manager));
        }
    }

    /// <summary>
    /// G stands for a reward without dice and other letters for dice rewards. With no dice in the
    /// battle nothing changes. A lone D between two G gives way to both chest rewards, the second
    /// going in front of the first. Two D become A B, or just A if the chest has no more. With
    /// three D and nothing else, only the first is replaced, by A, and B is left out.
    /// </summary>
    [Theory]
    [InlineData("G", "A B", "G")]
    [InlineData("G D G", "A B", "G B A G")]
    [InlineData("D D G", "A B", "A B G")]
    [InlineData("D D G", "A", "A G")]
    [InlineData("D D D", "A B", "A D D")]
    public void A_chest_takes_the_place_of_a_battles_dice(string battle, string chest, string expected)
    {
        var modifier = new OnlySpecificChestRunModifier
        {
            DiceClearingReward = new() { ChestFigure = "", Rewards = Rewards(chest) },
            DiceTier = null!,
        };
        Assert.Equal(expected, Names(modifier.GetBattleModifiedRewards(Rewards(battle))));

        // The type matters here, not just the letter: what is to be replaced is found by being a
        // DiceReward.
        static Reward[] Rewards(string names) =>
            [
                .. names
                    .Split(' ')
                    .Select(static Reward (name) => name == "G" ? new ShrineReward { Name = name } : new DiceReward { Name = name }),
            ];
    }

    /// <summary>
    /// Each reading gets a new run that is disposed afterwards, so that a reading may spend shards
    /// or change the pool. T ties both expected values to the type that is read.
    /// </summary>
    private static Row OnMap<T>(Func<T> read, T without, T with)
        where T : notnull => new(without, with, (modifiers, isContinued) =>
        {
            using var run = new ModifiedRun(modifiers).ToMap();
            // After continuing, it waits for the map without a bot. A run that came back in a
            // battle would thus run into the time limit instead of being played out of it.
            if (isContinued)
                run.Continue().Until(static () => ModifiedRun.IsOnMap);
            return read();
        });

    /// <summary>
    /// The reading receives the arena and may still choose the enemy, as CrabsStart does. A
    /// continued battle is passed on in place of the first.
    /// </summary>
    private static Row InBattle<T>(Func<Arena, T> read, T without, T with)
        where T : notnull => new(without, with, (modifiers, isContinued) =>
        {
            using var battle = Arena.With("Vevuvu").Under(modifiers);
            return read(isContinued ? battle.Continued() : battle);
        });

    /// <summary>
    /// The modified battle offers one dice reward where the plain one has two. Both a safe and a
    /// risky chest have to turn into the same kind.
    /// </summary>
    private static Row OnlyChests(string offer, string chest) =>
        OnMap(
            static () => (Battle(), Node("SafeChest"), Node("RiskyChest")),
            (PlainBattle, "SafeChest", "RiskyChest"),
            ($"NormalStarShards {offer}", chest, chest)
        );

    private static T Asset<T>(string name)
        where T : DataAsset => AssetsReference.Asset<T>(name);

    private static string Names(IEnumerable<DataAsset> assets) => string.Join(' ', assets.Select(static asset => asset.Name));

    private static string Battle() => Names(MapHandler.Instance.NormalBattleReward.GetRewards());

    private static string Boss()
    {
        // The rewards depend on the place where the player stands, so this comes before they are
        // asked for.
        Whereabouts.StandOn(NodeEnum.BATTLEBOSS);
        return Names(MapHandler.Instance.BossBattleReward.GetRewards());
    }

    /// <summary>
    /// An event is reported as EVENT and not by its reward, because what it holds is drawn. A
    /// missing node would read the same.
    /// </summary>
    private static string Node(string location) =>
        Asset<Location>(location).GetNodeData() is { NodeEnum: not NodeEnum.EVENT } node ? node.Reward : "EVENT";

    private static int Starters() => Pool.GetDiceAmountFromSpecificTier(DiceTier.StarterDieTier);

    /// <summary>
    /// Dice beyond the starters, so the result is the same whether or not a modifier has taken the
    /// starters away.
    /// </summary>
    private static int Found() => Pool.GetDicesAmount() - Starters();

    /// <summary>
    /// Counts the entries of the inventory and not the dice in them: eight dice of one kind are 1
    /// here and 8 in Found.
    /// </summary>
    private static int KindsFound() => Pool.InventoryItems.Count(static item => item.Dice.DiceTier.Name != DiceTier.Starter);

    /// <summary>
    /// Slots without a battle action are empty and are not counted.
    /// </summary>
    private static int Virtues() => PlayerCurrentRunes.Instance.NonShuffledRunes.Count(static virtue => virtue.BattleAction is not null);

    /// <summary>
    /// The difference is taken around the call, so what the player already had does not matter.
    /// </summary>
    private static int Gain(Action give, Func<int> count)
    {
        var before = count();
        give();
        return count() - before;
    }

    /// <summary>
    /// Also checks that the reward's text promises what is really paid. The spaces around the
    /// number keep a gain of 10 from being found in 100. Under StellarHeritage the gain and the
    /// promise are both 0.
    /// </summary>
    private static int EarnTen()
    {
        var reward = new GoldReward { GoldAmount = 10, GettingGoldOnMap = true };
        var promised = reward.GetRewardName();
        var gain = Gain(reward.GetReward, static () => Player.CurrentGold);
        Assert.Contains($" {gain} ", promised);
        return gain;
    }

    /// <summary>
    /// Draws dice the way the reward itself would, but without opening a panel or adding them to
    /// the pool.
    /// </summary>
    private static List<Dice> Offer(string name)
    {
        var reward = Asset<DiceReward>(name);
        return reward.GetDice(reward.DiceTiers, reward.Amount, shop: false, shown: []);
    }

    /// <summary>
    /// Both conditions are needed: a die may lose a heart on its last face by nature, without the
    /// change being kept for the run.
    /// </summary>
    private static bool EndsWithLostHeart(Dice die) => die.GetDiceFaces()[^1] is { BattleAction: LoseHeartAction, KeepChanges: true };

    /// <summary>
    /// Puts one forged die into the pool and counts the forged ones that the duplication panel
    /// offers. The first die is copied before it is forged, so its asset stays as it was. The panel
    /// gets a second to open before it is read.
    /// </summary>
    private static int ForgedDiceToDuplicate()
    {
        var forged = Pool.InventoryItems[0].Dice.Copy();
        forged.DiceFaces[0].KeepForRun();
        Pool.IncreaseDiceAmount(forged, 1, insertAsFirst: false, updateDicePoolText: false);
        Asset<Reward>("DuplicateDieReward").GetReward();
        World.Current.Step(Clock.StepsPerSecond);
        return PoolEditBot.Panel!.Dices.Count(static die => die.DiceHasKeepChangesFlag());
    }

    /// <summary>
    /// One ware for each kind of price, all starting from 200, so the numbers show the modifier's
    /// change directly.
    /// </summary>
    private static (int Forge, int Sentinel, int Epic) Prices()
    {
        return (Price("ForgePurify9"), Price("SentinelShopItem"), Price("OmenShopItem"));

        static int Price(string item) => Asset<ShopItem>(item).GetCostWithDiscountsAndPriceIncreaseCheck(200);
    }

    private static List<OmenData> BlackHoles() =>
        OmensListsList.Instance.GetCurrentCharacterUnlockedOmenTierOmenDataList(OmenTier.BlackHole)!.OmenDatas;

    /// <summary>
    /// An effect of infinite amount never wears off, unlike the boosts a sentinel may have for some
    /// turns.
    /// </summary>
    private static bool IsBoostedForGood(RuntimeCompanion sentinel) =>
        sentinel.GetCombinedEffects().Any(static start => start is { Effect: BoostEffect, EffectAmount: EffectsValues.INFINITY });

    /// <summary>
    /// The last value tells whether blessings that set hearts are still among the black holes.
    /// Modifiers that fix the hearts have to take them out of the offer.
    /// </summary>
    private static (int Now, int Most, string Shrine, bool BlessingsChangeThem) Hearts() =>
        (Player.CurrentPlayerHearts, Player.CurrentPlayerMaxHearts, Node("Shrine"), BlackHoles().Exists(SetsHearts));

    private static bool SetsHearts(OmenData blessing) =>
        blessing is ModifyHeartWithEffectOmenData or UncannyCandleOmenData or AeonTentacleOmenData;

    /// <summary>
    /// The daily flag is set first, since the reset that follows works out the level from it.
    /// </summary>
    private static int GoddessLevelOfDailyRun()
    {
        GameController.Instance.SetIsDailyRun(true);
        Player.OnResetToStartRunStateBeforeMapPopulate();
        return Player.CurrentRunOndrelLevel;
    }

    private static int CrabsStart(Arena battle) => (int)battle.Against("TideCrab").Enemy.Corruption.MaxCorruption;

    /// <summary>
    /// Which dice have been drawn is random, so hand and bag are counted together.
    /// </summary>
    private static int Wounds(Arena battle) =>
        battle
            .Hand.Select(static die => die.Dice)
            .Concat(PlayerDiceHolder.Instance.DrawPool.GetAllDices())
            .Count(static die => die.Name == "WoundDie");

    /// <summary>Plays up to the turn whose draw has emptied the bag.</summary>
    private static Arena Reshuffled(Arena battle)
    {
        // The discard is empty before the first turn ends, too, so a turn is ended before the
        // check.
        do battle.EndTurn();
        while (PlayerDiceHolder.Instance.Discard.GetDicesAmount() > 0);
        return battle;
    }

    /// <summary>
    /// A new hand alone would be no larger than the old one. More dice than before mean that the
    /// old ones stayed.
    /// </summary>
    private static bool KeepsHand(Arena battle)
    {
        var before = battle.Hand.Count;
        return battle.EndTurn().Hand.Count > before;
    }

    /// <summary>
    /// The die shown would have to be used first. No such duty is left when the modifier is active.
    /// </summary>
    private static bool CanLeaveMandatoryDie(Arena battle)
    {
        battle.Show(battle.Hand[0], new("MandatoryConfuseAction", 1));
        return !GameStateManager.Instance.ChooseActionState.IsAnyMustUseDice();
    }

    /// <summary>
    /// The sentinel is broken by far more corruption than it can bear. Four turns later it is whole
    /// again in a plain battle, giving 0, and still counted as decayed with the modifier, giving 1.
    /// </summary>
    private static int BrokenAfterFourTurns(Arena battle)
    {
        battle.Preparing(static () => NodeVisit.AddSentinels("CogAnt"));
        battle.Cast("Corrupt", 99, on: battle.Sentinels[0]).EndTurn().EndTurn().EndTurn().EndTurn();
        return CurrentCompanions.Instance.DecayedCompanions.Count;
    }

    /// <summary>
    /// Returning object lets rows with numbers, texts and tuples share one table.
    /// </summary>
    private delegate object Reading(string[] modifiers, bool isContinued);

    private sealed record Row(object Without, object With, Reading Read);
}
