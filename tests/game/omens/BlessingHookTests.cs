/*
 * Runs a table of small battles, one per row, and compares a single number at the end of each. A
 * row names the blessings held, a Play that acts on the arena, a function that reads the outcome,
 * and the number expected. The theory sets up the same battle for all rows, adds the row's own
 * dice if it names any, runs the Play and then reads the outcome. The helpers below the tests
 * build Plays and outcome readers, and Then joins Plays into longer ones. A second test reads the
 * test sources themselves and demands that each class of blessing is named in them.
 */
using System.Text.RegularExpressions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>
/// A row for each family of blessings: what is held, what the player really casts, and what comes of it. The player begins
/// at 3, and faces a dummy at 20 whose die corrupts by 2.
/// </summary>
public sealed class BlessingHookTests
{
    /// <summary>
    /// Expected numbers are often written as sums to show where they come from. ThiefsDagger
    /// expects 24 - 4: casts of 1, 2 and 1 lift the enemy from 20 to 24, and the blessing takes 4
    /// off. Many blessings have a second row just short of their condition, such as AncientHelm,
    /// where two casts of 5 give no Empower. Keep such pairs together when a threshold changes,
    /// because one row alone can't show where it lies.
    /// </summary>
    private static readonly Row[] Rows =
    [
        new("PolishedLens", Purify(2), Enemy, 17),
        new("SharedTeapot", PurifySelf(1), Player, 1),
        new("DecimatorSkull", Corrupt(1), Enemy, 23),
        new("DecimatorSkull", static b => b.Cast("SharkRush", 1, on: b.Enemy), Enemy, 21),
        new("SyzygyStar", Purify(2), Enemy, 15),
        new("StaffCapacitor", Purify(2), Enemy, 15),
        new("ObsidianShackles", PurifySelf(3), Player, 2),
        new("ObsidianShackles", PurifySelf(1), Player, 3),
        new("ObsidianShackles", Then(Sentinels(1), OnSentinel("Corrupt", 1), OnSentinel("RestorationBurst", 1)), Sentinel, 1),
        new("DiademOfMadness", EndTurn, Player, 6),
        new("DicesmithHelmet", Purify(2), Enemy, 18),
        new("DicesmithHelmet", static b => Purify(2)(b.Do(static () => GrowPoolTo(36))), Enemy, 16),
        new("BarbedHook", Corrupt(1), EnemyHas("Wave"), 0),
        new("BarbedHook", Corrupt(2), EnemyHas("Wave"), 2),
        new("DisturbingCosmolabe TricksterCrossStaff", Then(Corrupt(1), Corrupt(1)), Enemy, 22 - 12),
        new("DisruptiveKnuckles BrambleCrown", Corrupt(1), Enemy, 21 - 6),
        new("DisruptiveKnuckles BurningCrown", Corrupt(1), Player, 3),
        new(
            "DisruptiveKnuckles",
            Then(
                Sentinels(1),
                static b => b.Give(b.Sentinels[0], "SentinelSkinLinkEffect", 1).Give(b.Player, "NegativeFieldEffect", 1),
                Corrupt(1)
            ),
            Sentinel,
            0
        ),
        new("DisruptiveKnuckles DenticleSuit", Corrupt(1), Player, 3),
        new("DisruptiveKnuckles", static b => Corrupt(1)(b.Give(b.Player, "AutoDodgeEffect", 1)), PlayerHas("AutoDodge"), 1),
        new(
            "DenticleSuit",
            static b => CorruptSelf(1)(b.Give(b.Player, "TormentEffect", 2).Give(b.Player, "AutoDodgeEffect", 1)),
            Player,
            3
        ),
        new(
            "DisruptiveKnuckles BrambleCrown BehenianHourglass",
            static b => b.Cast("Affliction", 1, on: b.Enemy),
            Enemy,
            20 - 6,
            Hero: "Ravavi"
        ),
        new("ForgottenLetter LuminaryBookmark", Corrupt(3), Enemy, 23 - 4),
        new("DetonationCoil", static b => Corrupt(3)(b.Give(b.Enemy, "LightShieldEffect", 2)), Enemy, 21 - 6),
        new("DentedBuckler", static b => b.Cast("Corrupt", 1, on: b.Player), PlayerHas("LightShield"), 1),
        new("PureBlock", Corrupt(1), Enemy, 21),
        new("PureBlock", static b => b.Give(b.Player, "LightShieldEffect", 3).Cast("Corrupt", 1, on: b.Player), Enemy, 16),
        new("ThiefsDagger", Then(Corrupt(1), Corrupt(2), Corrupt(1)), Enemy, 24 - 4),
        new("SpectralHarvester", Corrupt(9), static b => b.Hand.Count, 4 + 2),
        new("SpectralHarvester", Then(Corrupt(3), Corrupt(2)), Counter, 1),
        new("RunicOar", static b => b.Cast("TwinSmash", 1, on: b.Enemy), Enemy, 17),
        new("TridentofDepths", static b => b.Cast("Wave", 1, on: b.Enemy), EnemyHas("Wave"), 6),
        new("TridentofDepths", Purify(3), Enemy, 18),
        new("BookOfOneWord", static b => b.WithVirtue(0, "Reroll", 1).Cast(b.Virtue(0), on: b.Enemy), Enemy, 16),
        new("BarteredSpoon", static b => b.WithVirtue(0, "Reroll", 1).Cast(b.Virtue(0), on: b.Enemy), Enemy, 17),
        new("UncannyCandle", Purify(1), MostHearts, 2),
        new("UncannyCandle", Lose("UncannyCandle"), MostHearts, 3),
        new("UncannyCandle GlassHeart", Lose("UncannyCandle"), MostHearts, 2),
        new("DualityDegree", Then(Convert, Convert, Convert, Convert), Enemy, 16),
        new("DualityDegree", Then(Convert, Convert, EndTurn, Convert, Convert), Enemy, 12),
        new("HauntedChalk", AmplifyEnemyDie(1), Enemy, 12),
        new("HauntedChalk", AmplifyEnemyDie(2), Enemy, 20),
        new("HauntedChalk", Then(static b => b.Give(b.Enemy, "VortexBubbleEffect", 3), AmplifyEnemyDie(1)), Enemy, 9),
        new("LunarSingularity", Then(Amplify, static b => b.Cast(b.Hand[0], on: b.Enemy)), Enemy, 2, Bag: "WoundDie"),
        new("SafetyValve", OverCorrupt, Enemy, Full - 12),
        new(
            "PyramidalAnomaly",
            Then(static b => b.Do(static () => SoulHeat.Instance.MoreSoulHeat()), OverCorrupt),
            Enemy,
            Full - 3,
            Hero: "Ravavi"
        ),
        new("RedemptionFlail", Then(static b => b.Give(b.Enemy, "ReliefEffect", 4), OverCorrupt), Enemy, Full - 4),
        new("RedemptionFlail", Then(static b => b.Give(b.Enemy, "ReliefEffect", 4), OverCorrupt), EnemyHas("Relief"), 3),
        new("AstriumSoul", PurifySelf(8), Enemy, 18),
        new("AstriumVessel", PurifySelf(15), PlayerHas("LightShield"), 4),
        new("SpinningTop", Reroll(3), Enemy, 17),
        new("BrassOrrery", Reroll(4), static b => b.Hand.Count, 5),
        new("OldUmbrella", Then(Purify(1), Purify(1), Purify(1)), PlayerHas("LightShield"), 3, Bag: DiceTier.Safe),
        new("OldUmbrella", Then(Purify(1), Purify(1)), PlayerHas("LightShield"), 0),
        new("LuckyHorseshoe", Purify(1), Enemy, 17, Bag: DiceTier.Risky),
        new("PurgingIncense", Then(Purify(1), Purify(1), Purify(1)), Vanished, 1, Bag: "WoundDie"),
        new("PurgingIncense", Then(Purify(1), static b => b.Cast("Purge"), Purify(1)), Vanished, 2, Bag: "WoundDie"),
        new("DenticleSuit", EndTurn, Player, 6),
        new("DenticleSuit", CorruptSelf(3), Player, 5),
        new("DenticleSuit", static b => b.Cast("PlayerSelfLightShield", 1, on: b.Player), PlayerHas("LightShield"), 6),
        new("MartyrPuppet", CorruptSelf(4), Player, 6),
        new("MartyrPuppet", CorruptSelf(3), Player, 6),
        new("DivinePrism", Then(CorruptSelf(1), EndTurn), Enemy, 19),
        new("DivinePrism", Then(Sentinels(1), OnSentinel("Corrupt", 2)), Enemy, 16),
        new(
            "TamedRemoras",
            static b => b.AgainstDummy(9).Give(b.Enemies[1], "WaveEffect", 2).Cast("Purify", 9, on: b.Enemies[1]),
            EnemyHas("Wave"),
            2
        ),
        new(
            "EnergyAbsorber",
            Then(Sentinels(2), OnSentinel("Corrupt", 9), OnSentinel("Corrupt", 9, place: 1)),
            PlayerHas("PlayerBoost"),
            2
        ),
        new("EnergyAbsorber", Then(Sentinels(2), static b => b.Cast("Recycle", on: b.Sentinels[0])), PlayerHas("PlayerBoost"), 2),
        new(
            "EnergyAbsorber",
            Then(Sentinels(2), OnSentinel("Corrupt", 9), EndTurn, static b => b.Cast("Recycle", on: b.RemainsOf(b.Sentinels[0]))),
            PlayerHas("PlayerBoost"),
            0
        ),
        new("ShiningApparatus", Then(Sentinels(1), OnSentinel("Corrupt", 1)), SentinelHas("RandiantBomb"), 2),
        new(
            "DrifterCatcher",
            static b => b.Give(b.Enemy, "CorruptedDodgeEffect", 100).Cast("Purify", 1, on: b.Enemy),
            Enemy,
            20 - 12,
            Hero: "Zarove"
        ),
        new(
            "BondDuplicator",
            Then(Sentinels(2), OnSentinel("SentinelLinkVorpalPlate", 2, place: 1)),
            SentinelHas("SentinelThornLink"),
            1 + 2
        ),
        new("BondDuplicator", Then(Sentinels(1), OnSentinel("SentinelLinkVorpalPlate", 2)), SentinelHas("SentinelThornLink"), 1 + 2),
        new("GlowingReactor", CorruptSelf(1), Player, 4),
        new("GlowingReactor", EndTurn, PlayerHas("LightShield"), (12 - 2) / 2),
        new(
            "GlowingReactor",
            static b => b.Cast("PlayerSelfBarrier", 1, on: b.Player).Cast("PlayerSelfIncorruptible", 1, on: b.Player),
            PlayerHas("LightShield"),
            12 + 4 + 6
        ),
        new("SingingUrn", Purify(1), Enemy, 20 - 1 - 2 * 2, Bag: DiceTier.Balanced, Hero: "Ravavi"),
        new(
            "HourglassModule",
            Then(Sentinels(1), static b => b.Give(b.Player, "SandsOfTimeEffect", 80), CastSentinelDie, CastSentinelDie),
            Enemy,
            16,
            Hero: "Ravavi"
        ),
        new("ThornedRose", Purify(1), Enemy, 17),
        new("BottomlessCask", Then(Sentinels(1), CastSentinelDie), Enemy, 16),
        new("AncientHelm", Then(Purify(4), PurifySelf(2), Purify(3)), PlayerHas("Empower"), 1),
        new("AncientHelm", Then(Purify(5), Purify(5)), PlayerHas("Empower"), 0),
        new("AncientHelm", Then(Purify(10), EndTurn, Purify(9)), PlayerHas("Empower"), 1),
        new("GoldenTooth", Virtues(4), Enemy, 20 - 4 - 2),
        new("IlluminatingCompass", Then(Purify(1), Purify(1), Purify(1), Purify(1)), Enemy, 20 - 4 - 5, Bag: DiceTier.Balanced),
        new("DaydreamsMask", Then(Purify(1), Purify(1)), Enemy, 20 - 2 - 5, Bag: "WoundDie"),
        new("MidnightInk", static b => b, PlayerHas("LightShield"), 5 * 3, Bag: "WoundDie"),
        new("QuanticFungus", static b => b, PlayerHas("Empower"), 2, Bag: "WoundDie"),
        new("QuanticFungus", static b => b.Do(static () => { }), Counter, 1, Bag: "WoundDie"),
        new("StarChart", Then(Purify(1), Purify(1), Purify(1)), static _ => PlayerDiceHolder.Instance.Discard.GetDicesAmount(), 2),
        new(
            "StarChart",
            Then(static b => b.Cast("Forge", 1, choosing: b.Hand[1]), Purify(1)),
            static _ => PlayerDiceHolder.Instance.Discard.GetDicesAmount(),
            0
        ),
        new("StarSieve", Gain("Astrium", 10), PlayerHas("LightShield"), 4, Hero: "Duzuv"),
        new("GravitationalReagent", Gain("Astrium", 10), static b => b.Hand.Count + PlayerHas("Karma")(b), 6 + 1, Hero: "Duzuv"),
        new("CrystallizedMemory", MoveOrbs(-2), Enemy, 20 - 8, Hero: "Duzuv"),
        new("MirrorOfThought", MoveOrbs(-2), PlayerHas("PenitenceBurst"), 4, Hero: "Duzuv"),
        new("MirrorOfThought", MoveOrbs(-3), PlayerHas("PenitenceBurst"), 0, Hero: "Duzuv"),
        new("HeartFragment", Purify(1), HasAura, 1, Hero: "Duzuv"),
        new("HeartFragment", MoveOrbs(1), HasAura, 0, Hero: "Duzuv"),
        new("HeartFragment", MoveOrbs(2), HasAura, 1, Hero: "Duzuv"),
        new("ShootingStar", MoveOrbs(-2), static _ => PlayerDiceHolder.Instance.CosmicOrbCastedAmount, 2, Hero: "Duzuv"),
        new("PlatinumStar", Then(Fission, Conjure), Enemy, 20 - 4 * 2, Hero: "Duzuv"),
        new("PlatinumStar", Then(Fission, Gain("CosmicExpansion", 1), Conjure), Enemy, 20 - 4 * 2, Hero: "Duzuv"),
        new("GhostlyLamp", Corrupt(1), static _ => SoulHeat.Instance.SoulHeatCounter, 1, Hero: "Ravavi"),
        new("SoothingAsh", Corrupt(1), EnemyHas("Relief"), 2),
        new("KilnMask", Then(Corrupt(1), CorruptSelf(1)), PlayerHas("LightShield"), 1),
        new("EtherealPlume", Then(static b => b.Give(b.Enemy, "AfflictionEffect", 3), EndTurn), Enemy, 26),
        new("GoddessCartouche", Then(Sentinels(1), OnSentinel("Relief", 1)), EnemyHas("Relief"), 2),
        new("RegalKhepresh", static b => b.Cast("Relief", 3, on: b.Enemy), EnemyHas("Relief"), 4),
        new("SlateOfPlenty", Then(Gain("Relief", 5), EndTurn), Enemy, 20 - 2 * 2),
        new("BalanceOfReckoning", EndTurn, Enemy, 21, Hero: "Ravavi"),
        new("BalanceOfReckoning", EndTurn, static b => b.Hand.Count, 5 + 2, Hero: "Ravavi"),
        new("BalanceOfReckoning", Then(Purify(1), EndTurn), Enemy, 20 - 1 - 2, Hero: "Ravavi"),
        new("MisersChest", EndTurn, Player, 3),
        new("HermitsLantern", static b => b, static b => b.Hand.Count, 5 - 1),
        new("MultiverseCube", static b => b.Do(static () => { }), CanShuffleOffers, 1),
    ];

    /// <summary>The dummy's meter holds no more.</summary>
    private const int Full = 40;

    /// <summary>
    /// Takes an arena and hands one back, so that plays can be chained and a row can pass the
    /// result straight to its outcome reader.
    /// </summary>
    private delegate Arena Play(Arena battle);

    /// <summary>
    /// Hands xUnit only a number and a string, which it can list and show as separate cases. The
    /// row itself holds delegates, so the test fetches it again by its index.
    /// </summary>
    public static TheoryData<int, string> Cases => [.. Rows.Index().Select(static row => (row.Index, row.Item.Held))];

    [Theory]
    [MemberData(nameof(Cases))]
    public void A_held_blessing_answers_the_real_cast(int index, string held)
    {
        var row = Rows[index];
        // Sets the common ground on which all the expected numbers rest: changing the 3, the 20 or
        // the die's 2 would shift the results of most rows. Held may name several blessings,
        // parted by single spaces, and they are held in that order.
        using var battle = Arena.With(row.Hero).Holding(held.Split(' ')).Corrupted(3).AgainstDummy(20, of: Full, rolls: new("Corrupt", 2));
        // Bag may name one die or a whole tier. For a tier the first die found in it stands for
        // all, and ten of it are carried. A name that fits neither makes First throw, so a
        // misspelt bag can't pass unnoticed. This has to come before the row's play, which draws
        // on these dice.
        if (row.Bag is { } bag)
            battle.Carrying(battle.World.Assets.All<PlayerDice>().First(die => die.Name == bag || die.DiceTier.Name == bag).Name, 10);
        // The play runs first, as the argument, and the outcome is read from the arena it returns
        // while the battle is still open.
        Assert.Equal(row.Expected, row.Outcome(row.Happens(battle)));
    }

    /// <summary>Blessings that share a class share their hooks, and differ in their content only.</summary>
    [Fact]
    public void Every_class_of_blessing_is_held_in_a_test()
    {
        using var world = Game.NewWorld(1);
        // Gathers every whole word in the test sources, whether it stands in code or in a string,
        // into a set for quick lookup. A name joined to others by spaces, as in
        // "DisruptiveKnuckles BrambleCrown", therefore counts for each of them.
        var words = SourceTree
            .Files("tests/game", "*.cs")
            .SelectMany(static file => Regex.Matches(File.ReadAllText(file), @"\w+"))
            .Select(static word => word.Value)
            .ToHashSet();
        // Blessings are grouped by their exact class, and one named member is enough for the whole
        // group. Those of the plain OmenData class are passed over. Names are compared with and
        // without the OmenData ending, since rows leave it out while other tests may write it;
        // cutting it off relies on each asset's name ending that way.
        Expect.None(
            from kin in world.Assets.All<OmenData>().GroupBy(static blessing => blessing.GetType())
            where kin.Key != typeof(OmenData)
            let names = kin.Select(static blessing => blessing.Name[..^nameof(OmenData).Length]).ToList()
            where !names.Exists(name => words.Contains(name) || words.Contains(name + nameof(OmenData)))
            select $"No test holds {names[0]}: add a row to BlessingHookTests that says what comes of it"
        );
    }

    /// <summary>
    /// Runs the plays from left to right, each on the arena the one before returned. Order matters:
    /// a sentinel has to be there before a play can act on it.
    /// </summary>
    private static Play Then(params Play[] plays) => battle => plays.Aggregate(battle, static (b, play) => play(b));

    /// <summary>
    /// Without help a cast of 2 takes the enemy from 20 to 18. PolishedLens expects 17, so it adds
    /// one, and DicesmithHelmet expects a plain 18 until the pool has grown.
    /// </summary>
    private static Play Purify(int amount) => b => b.Cast("Purify", amount, on: b.Enemy);

    /// <summary>
    /// The player has only 3 to lose, so large amounts such as AstriumVessel's 15 go far past zero
    /// on purpose: the blessing answers to the size of the cast.
    /// </summary>
    private static Play PurifySelf(int amount) => b => b.Cast("Purify", amount, on: b.Player);

    /// <summary>
    /// Without help a cast of 1 takes the enemy from 20 to 21, which is what the first PureBlock
    /// row expects, while DecimatorSkull makes it 23.
    /// </summary>
    private static Play Corrupt(int amount) => b => b.Cast("Corrupt", amount, on: b.Enemy);

    private static Play CorruptSelf(int amount) => b => b.Cast("Corrupt", amount, on: b.Player);

    /// <summary>
    /// Place counts from zero and is looked up when the play runs, so enough sentinels must have
    /// been added by an earlier play.
    /// </summary>
    private static Play OnSentinel(string action, int amount, int place = 0) => b => b.Cast(action, amount, on: b.Sentinels[place]);

    /// <summary>
    /// Repeats one play as many times as sentinels are wanted. The type argument is needed, because
    /// the lambda has nothing else to take its delegate type from.
    /// </summary>
    private static Play Sentinels(int amount) =>
        Then([.. Enumerable.Repeat<Play>(static b => b.WithSentinel("DartWren", rolls: Arena.PlainFace), amount)]);

    /// <summary>
    /// Fills all the slots before casting any, so the first cast already happens with every virtue
    /// in place. GoldenTooth's four casts take 4 from 20, and the blessing a further 2.
    /// </summary>
    private static Play Virtues(int amount) =>
        b =>
        {
            for (var slot = 0; slot < amount; slot++)
                b.WithVirtue(slot, "Purify", 1);
            for (var slot = 0; slot < amount; slot++)
                b.Cast(b.Virtue(slot), on: b.Enemy);
            return b;
        };

    /// <summary>
    /// Raises the event for a destroyed blessing and leaves the rest to its listeners, so the row
    /// tests the game's own way of losing one. UncannyCandle then leaves 3 hearts at most, or 2
    /// with GlassHeart held.
    /// </summary>
    private static Play Lose(string blessing) =>
        b => b.Do(() => OmenChannels.Current.OnDestroyOmen.Raise(AssetsReference.Asset<OmenData>(blessing + "OmenData")));

    /// <summary>
    /// The name is given without its ending: "Astrium" looks up "AstriumEffect".
    /// </summary>
    private static Play Gain(string effect, int amount) => b => b.Give(b.Player, effect + "Effect", amount);

    /// <summary>
    /// The sign picks the action and the size becomes its amount, so -2 casts Retrograde with 2.
    /// CrystallizedMemory and MirrorOfThought use negative steps, HeartFragment positive ones.
    /// </summary>
    private static Play MoveOrbs(int steps) => b => b.Cast(steps > 0 ? "MoveOrbs" : "Retrograde", Math.Abs(steps));

    private static Arena Conjure(Arena b) => b.Cast("Conjure", 1);

    private static Arena Fission(Arena b) => b.Give(b.Enemy, "FissionExpertiseEffect", 2);

    /// <summary>
    /// Turns the answer into 1 or 0, because a row can compare only whole numbers. HeartFragment
    /// needs this to tell a move of one step, which gives no aura, from a move of two.
    /// </summary>
    private static int HasAura(Arena b) =>
        b.Player.Effects.IsEffectActive(AssetsReference.Asset<Effect>("HypersensitiveAuraEffect")) ? 1 : 0;

    /// <summary>
    /// Uses the die of the first sentinel, so a Sentinels play must come earlier in the same row.
    /// </summary>
    private static Arena CastSentinelDie(Arena b) => b.Cast(b.DieOf(b.Sentinels[0]), on: b.Enemy);

    private static Arena EndTurn(Arena b) => b.EndTurn();

    /// <summary>
    /// Leaves out the first die in the hand and chooses the ones after it. Take gives fewer without
    /// complaint if the hand is short, so the hand must hold at least one die more than the number
    /// asked for.
    /// </summary>
    private static Play Reroll(int dice) => b => b.Cast("Reroll", dice, choosing: [.. b.Hand.Skip(1).Take(dice)]);

    /// <summary>
    /// The enemy's die is turned to a known Purify face first, as the argument, and only then
    /// amplified. Fixing the face is what makes the result repeatable: HauntedChalk leaves the
    /// enemy at 12 for a value of 1, but at 20 for a value of 2.
    /// </summary>
    private static Play AmplifyEnemyDie(int value) => b => b.Cast("Amplify", 1, choosing: b.Show(b.DieOf(b.Enemy), new("Purify", value)));

    /// <summary>
    /// Forces the second die in the hand to show Corrupt 1, so each call has a known face to
    /// convert. DualityDegree plays it four times, with and without a turn's end in the middle, and
    /// expects 12 and 16.
    /// </summary>
    private static Arena Convert(Arena b) => b.Cast("Convert", 1, choosing: b.Show(b.Hand[1], new("Corrupt", 1)));

    /// <summary>
    /// Works on the second die in the hand and leaves the first alone. LunarSingularity then casts
    /// whichever die is first in the hand.
    /// </summary>
    private static Arena Amplify(Arena b) => b.Cast("Amplify", 1, choosing: b.Show(b.Hand[1], new("Purify", 1)));

    /// <summary>
    /// Works out the amount when played: what is missing up to Full, plus the excess the dummy can
    /// take. At 20 that is 20 plus the excess. A fixed number would miss the limit whenever an
    /// earlier play had changed the enemy's corruption.
    /// </summary>
    private static Arena OverCorrupt(Arena b) =>
        Corrupt(Full - Enemy(b) + (int)b.Enemy.Get<CorruptedAnimalCorruptionStats>()!.MaxOverCorruption)(b);

    /// <summary>
    /// Adds the difference between the wanted size and the present one, as more dice of the first
    /// kind in the pool. The pool must already hold at least one die and be no larger than the size
    /// wanted.
    /// </summary>
    private static void GrowPoolTo(int dice)
    {
        var pool = PlayerDiceHolder.Instance.DicePool;
        pool.IncreaseDiceAmount(pool.GetAllDices()[0], dice - pool.GetDicesAmount(), insertAsFirst: false, updateDicePoolText: true);
    }

    /// <summary>
    /// The cast to int drops any fraction, so a row can't see a change smaller than one.
    /// OverCorrupt reads it too, to learn how far the enemy still is from Full.
    /// </summary>
    private static int Enemy(Arena b) => (int)b.Enemy.Corruption.CurrentCorruption;

    private static int Player(Arena b) => (int)b.Player.Corruption.CurrentCorruption;

    /// <summary>
    /// Reads the first sentinel only, and throws if the row never added one.
    /// </summary>
    private static int Sentinel(Arena b) => (int)b.Sentinels[0].Corruption.CurrentCorruption;

    /// <summary>
    /// Takes the arena only to fit the shape of an outcome reader; the number comes from the
    /// player's shared data.
    /// </summary>
    private static int MostHearts(Arena _) => PlayerData.Instance.CurrentPlayerMaxHearts;

    /// <summary>
    /// Reads the first blessing held, so the one whose counter matters has to be named first in the
    /// row. SpectralHarvester shows 1 after casts of 3 and 2.
    /// </summary>
    private static int Counter(Arena _) => PlayerCurrentOmens.Instance.RuntimeOmens[0].OmenData.Counter;

    /// <summary>
    /// Turns the shared switch into 1 or 0 so that it fits the column of expected numbers.
    /// </summary>
    private static int CanShuffleOffers(Arena _) => OmenChannels.Current.ShuffleOmenActiveBoolReference.Value ? 1 : 0;

    private static int Vanished(Arena _) => PlayerDiceHolder.Instance.VanishedDiceAmount;

    /// <summary>
    /// Builds a reader that looks up the amount only once the play is over. BarbedHook uses it to
    /// show that a cast of 1 gives no Wave and a cast of 2 gives 2.
    /// </summary>
    private static Func<Arena, int> EnemyHas(string effect) => b => b.Amount(b.Enemy, effect + "Effect");

    /// <summary>
    /// Can also be called on the spot inside another reader: GravitationalReagent adds its result
    /// to the size of the hand, 6 dice and 1 Karma, to check both in one row.
    /// </summary>
    private static Func<Arena, int> PlayerHas(string effect) => b => b.Amount(b.Player, effect + "Effect");

    /// <summary>
    /// Always looks at the first sentinel, even where the cast was on another. BondDuplicator
    /// relies on this: the link is cast on the second sentinel, and the first is expected to hold 1
    /// + 2.
    /// </summary>
    private static Func<Arena, int> SentinelHas(string effect) => b => b.Amount(b.Sentinels[0], effect + "Effect");

    /// <param name="Bag">A die or a tier: the bag holds nothing else.</param>
    private sealed record Row(
        string Held,
        Play Happens,
        Func<Arena, int> Outcome,
        int Expected,
        string? Bag = null,
        string Hero = "Vevuvu"
    );
}
