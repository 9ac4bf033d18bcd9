/*
 * Plays scripted battles against the real game objects and checks which achievements they unlock.
 * Most goals are rows of one table, which names a character, a setup, the steps that come just
 * short of the goal and the step that meets it. A single theory walks that table: it builds the
 * battle, plays the approach, expects the goal to be locked, plays the finish and expects it to be
 * unlocked. Bosses, the delayed volley and the win by outlasting have tests of their own, since
 * they look at the whole set of earned goals or need another kind of script.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The goals of a battle can be met with faces that the game's dice have, and are not met one step short.</summary>
public sealed class BattleAchievementTests
{
    /// <summary>
    /// Gauge size for units that have to survive a script. It is far above the sums of the casts
    /// here, so that a battle doesn't end before the goal is tested.
    /// </summary>
    private const int Plenty = 900;

    /// <summary>
    /// A roll that corrupts by 0, so a boss can take its turn without changing the player's gauge.
    /// </summary>
    private static readonly ShownFace Harmless = new("Corrupt", 0);

    /// <summary>
    /// The key is the name of the achievement asset without its "AchievementData" suffix, so a
    /// misspelt key finds no such asset. The numbers sit close to the threshold on purpose: in
    /// "HeavyPurger" the approach strikes the dummy at 150 and must not count, while the finish
    /// strikes the one at 155 and must. In "CantTouchThis" seven dodges are too few and the eighth
    /// is enough. When a threshold changes, move both the approach and the finish, or one of the
    /// two assertions fails.
    /// </summary>
    private static readonly Dictionary<string, Way> Ways = new()
    {
        ["EndlessTricks"] = new("Vevuvu", Sturdy, UseFourteenDice, static b => b.Cast("Purify", 2, b.Enemy)),
        ["DenyingDestiny"] = new("Vevuvu", Sturdy, static b => Repeat(2, () => RerollLastDie(b)), RerollLastDie),
        ["HeavyPurger"] = new(
            "Vizuvodad",
            static b => b.AgainstDummy(155, of: Plenty).AgainstDummy(150, of: Plenty),
            static b => b.Cast("AnchorJudgement", on: b.Enemies[1]),
            static b => b.Cast("AnchorJudgement", on: b.Enemy)
        ),
        ["Prestidigitation"] = new(
            "Vevuvu",
            static b => b.AgainstDummy(rolls: new("Corrupt", 1)),
            static b => b.Cast("Amplify", 1, choosing: b.Hand[^1]).Cast("Manipulate", 1, choosing: b.DieOf(b.Enemy)),
            static b => b.Cast("Amplify", 1, choosing: b.DieOf(b.Enemy))
        ),
        ["SadisticPlan"] = new(
            "Vevuvu",
            static b => b.AgainstDummy(3, rolls: new("EnemySelfCorruptAction", 2)).AgainstDummy(),
            static b => b.Cast("Manipulate", 1, choosing: b.DieOf(b.Enemy)).EndTurn(),
            static b => b.Cast("Manipulate", 1, choosing: b.DieOf(b.Enemy)).EndTurn()
        ),
        ["PlagueDoctor"] = new(
            "Vevuvu",
            static b => b.Corrupted(1, of: Plenty).AgainstDummy(45),
            static b => Repeat(3, () => b.Cast("BloodyMoonStorm", 12, b.Enemy)),
            static b => b.Cast("Purify", 9, b.Enemy)
        ),
        ["VirtuousWarrior"] = new(
            "Vizuvodad",
            static b => Enumerable.Range(0, 4).Aggregate(Sturdy(b).Corrupted(6), static (b, slot) => b.WithVirtue(slot, "Purify", 2)),
            static b => UseVirtues(b, 4).Cast("Refresh"),
            static b => UseVirtues(b, 3)
        ),
        ["WaveBender"] = new(
            "Vizuvodad",
            static b => b.Against("ThornPuffer", corruption: 4).Corrupted(6),
            static b => b.Cast("Wave", 2, b.Enemy),
            static b => b.Cast("Purify", 2, b.Enemy)
        ),
        ["BoundlessasOcean"] = new(
            "Vizuvodad",
            static b => b.Against("Voidsmith"),
            static b => b.Cast("Purify", 9, b.Enemy),
            static b => b.Cast("AnchorJudgement", on: b.Enemy)
        ),
        ["AstralTinkerer"] = new("Vadorezo", WithSentinels, static b => Repeat(4, () => Rearm(b)), Rearm),
        ["MechanicIntegration"] = new(
            "Vadorezo",
            WithSentinels,
            static b =>
                b.Cast("SentinelLinkVorpalPlate", 2, b.Sentinels[0])
                    .Cast("SentinelLinkVorpalPlate", 2, b.Sentinels[1])
                    .Cast("SentinelLinkRockPlate", 1, b.Sentinels[0]),
            static b => b.Cast("SentinelLinkRockPlate", 1, b.Sentinels[1])
        ),
        ["CantTouchThis"] = new(
            "Zarove",
            static b => b.AgainstDummy(rolls: new("Corrupt", 1)),
            static b => Repeat(7, () => Dodge(b)),
            Dodge
        ),
        ["BettingHigh"] = new("Zarove", Sturdy, static b => b.Cast("Confuse", 10, b.Enemy), static b => b.Cast("Confuse", 12, b.Enemy)),
        ["CriticalTwist"] = new(
            "Zarove",
            static b => Sturdy(b).Carrying("BrillianceDie", 10),
            static b =>
                b.Cast("PlayerSelfCritical", 10, b.Player).Cast("PlayerSelfIridescentLight", 2, b.Player).Cast("Confuse", 5, b.Enemy),
            static b => b.Cast("Confuse", 6, b.Enemy)
        ),
        ["RoyalChoir"] = new(
            "Ravavi",
            Sturdy,
            static b => b.Cast("GainChanting", 4, b.Player),
            static b => b.Cast("Chanting", on: b.Enemy)
        ),
        ["ThisisFine"] = new(
            "Ravavi",
            static b => Sturdy(Sturdy(Sturdy(b))),
            static b => Repeat(2, () => b.Cast("AreaAffliction", 1)),
            static b => b.Cast("AreaAffliction", 1)
        ),
        ["BlazingPrince"] = new(
            "Ravavi",
            static b => Sturdy(b).Holding("FervorousSundialOmenData"),
            static b => Repeat(7, () => b.Cast("Purify", 2, b.Enemy).Cast("Purify", 2, b.Enemy).Cast("Draw", 3)),
            static b => b.Cast("Purify", 2, b.Enemy)
        ),
        ["AstriumSpecialist"] = new(
            "Duzuv",
            Sturdy,
            static b => Repeat(2, () => b.Cast("GainAstrium", 7, b.Player)),
            static b => Repeat(2, () => b.Cast("GainAstrium", 7, b.Player))
        ),
        ["Theworldgoesround"] = new(
            "Duzuv",
            static b => Sturdy(b).Corrupted(1, of: Plenty),
            static b => Repeat(4, () => b.Cast("MoveOrbs", 3)),
            static b => b.Cast("MoveOrbs", 3)
        ),
        ["ReflexiveMind"] = new(
            "Duzuv",
            static b => b.AtBossOf(area: 2).Against("ShardCondor", corruption: 12),
            static b => b.Cast("Purify", 3, b.Enemy),
            static b => b.Cast("Purify", 9, b.Enemy)
        ),
        ["StellarHaste"] = new(
            "Vizuvodad",
            static b => b.AtBossOf(area: 1).Against("CorruptedAssembler"),
            static b => b.Cast("AnchorJudgement", on: b.Enemy).Cast("AbyssalShatter", 40, b.Enemy).Cast("AbyssalShatter", 30, b.Enemy),
            static b => b.Cast("Purify", 37, b.Enemy)
        ),
    };

    /// <summary>
    /// Taken from the keys, so a new entry in the table becomes a test case without further wiring.
    /// Plain strings also give the cases readable names in the test run.
    /// </summary>
    public static TheoryData<string> Goals => [.. Ways.Keys];

    /// <summary>
    /// The first assertion catches a goal that unlocks too early, the second one that can't be
    /// reached. Without the first, a way whose approach already does everything would still pass.
    /// </summary>
    [Theory]
    [MemberData(nameof(Goals))]
    public void A_goal_is_met_by_its_last_step_and_not_before(string goal)
    {
        var way = Ways[goal];
        using var battle = way.Meet(Arena.With(way.Character));
        way.Approach(battle);
        Assert.False(IsEarned(goal));
        way.Finish(battle);
        Assert.True(IsEarned(goal));
    }

    /// <summary>
    /// There is one cast and nothing after it, so the critical hit has to be credited by the time
    /// that cast has played out, although the volley strikes later than the die is used.
    /// </summary>
    [Fact]
    public void A_safe_volley_earns_the_twist_though_it_lands_after_its_cast()
    {
        using var battle = Sturdy(Arena.With("Zarove")).Carrying("StarlightDie", 10);
        battle.Cast("SteadyVolley", 2, battle.Enemy);
        Assert.True(AssetsReference.Asset<AchievementData>("CriticalTwistAchievementData").IsUnlocked());
    }

    /// <summary>
    /// The goals listed with a boss are the complete set expected. An extra achievement fails the
    /// test just as a missing one does.
    /// </summary>
    [Theory]
    [InlineData("ReefWhale", "WhaleSong", "PurificationPioneer")]
    [InlineData("SanctuaryParasite", "UninvitedGuest", "PurificationPioneer")]
    [InlineData("GateBull", "ByTheHorns")]
    [InlineData("CorruptedAssembler", "Disassembled")]
    [InlineData("ShardCondor", "ClearSkies")]
    [InlineData("CorruptedVadorezo", "IfIHadFailed")]
    [InlineData("Veduzu", "VeduzusSavior")]
    public void A_boss_that_falls_after_the_first_turn_earns_only_its_own(string boss, params string[] goals)
    {
        // Ending a turn first moves the fall past the first turn, which keeps a goal for a quick
        // win out of the result.
        using var battle = Arena.With("Vevuvu").AtBossOf(area: 1).Against(boss, corruption: 10, rolls: Harmless).EndTurn();
        // The boss starts at 10, so 3 leaves it standing and 40 is far more than the rest.
        battle.Cast("Purify", 3, battle.Enemy).Cast("Purify", 40, battle.Enemy);
        // Both sides are sorted because neither order matters, and joined into one string so that
        // a failure shows the two lists in full.
        Assert.Equal(string.Join(", ", goals.Order()), string.Join(", ", Earned().Order()));
    }

    [Fact]
    public void Outlasting_the_voidsmith_counts_as_a_win_against_the_boss()
    {
        using var battle = Arena.With("Vevuvu").AtBossOf(area: 2).Against("Voidsmith", rolls: Harmless);
        // The boss is never purified here. Its decline is cut to a single point, and the end of
        // the turn has to use up that last one. The amount is read from the battle, so the test
        // holds whatever number the boss starts with.
        var decline = CorruptedAnimalEffectsList.Instance.DeclineEffect;
        var allButOne = battle.Amount(battle.Enemy, decline.Name) - 1;
        battle.Do(() => battle.Enemy.Effects.DecreaseEffect(decline, allButOne, activateFeedback: false)).EndTurn();
        Assert.Contains("TheForgeGoesCold", Earned());
    }

    /// <summary>
    /// Ids carry no suffix, which is why they can be compared with the names in the boss test
    /// directly.
    /// </summary>
    private static IEnumerable<string> Earned() =>
        AchievementsList.Instance.All.Where(static goal => goal.IsUnlocked()).Select(static goal => goal.Id);

    /// <summary>
    /// Looks the goal up by its asset name, such as "WaveBenderAchievementData" for "WaveBender".
    /// </summary>
    private static bool IsEarned(string goal) => AssetsReference.Asset<AchievementData>(goal + nameof(AchievementData)).IsUnlocked();

    /// <summary>
    /// Adds a dummy at 450 of 900, with equal room to be purified or corrupted. Calls add up:
    /// "ThisisFine" nests three of them to face three enemies.
    /// </summary>
    private static Arena Sturdy(Arena battle) => battle.AgainstDummy(Plenty / 2, of: Plenty);

    /// <summary>
    /// The order matters to the scripts, which address the wren as sentinel 0 and the turtle as
    /// sentinel 1.
    /// </summary>
    private static Arena WithSentinels(Arena battle) => Sturdy(battle).WithSentinel("DartWren").WithSentinel("BastionTurtle");

    private static void Repeat(int times, Action step)
    {
        for (var i = 0; i < times; i++)
            step();
    }

    /// <summary>
    /// Seven rounds of two casts make fourteen dice, and the Purify that finishes the goal is the
    /// fifteenth. Each round draws two dice for the two it spends, so the hand doesn't run dry.
    /// </summary>
    private static void UseFourteenDice(Arena battle) => Repeat(7, () => battle.Cast("Purify", 2, battle.Enemy).Cast("Draw", 2));

    private static void RerollLastDie(Arena battle) => battle.Cast("Reroll", 1, choosing: battle.Hand[^1]);

    /// <summary>
    /// The sentinel's own die has to be spent first, or there would be nothing to rearm. The two
    /// casts that follow cost two dice of the hand, and the draw brings two back, so the round can
    /// be repeated within one turn.
    /// </summary>
    private static void Rearm(Arena battle) =>
        battle
            .Cast(battle.Show(battle.DieOf(battle.Sentinels[0]), new("Purify", 1)), battle.Enemy)
            .Cast("Rearm", on: battle.Sentinels[0])
            .Cast("Draw", 2);

    /// <summary>
    /// The turn has to end, because a dodge needs an attack to answer and the dummy attacks in its
    /// own turn.
    /// </summary>
    private static void Dodge(Arena battle) => battle.Cast("PlayerSelfAutoDodge", on: battle.Player).EndTurn();

    /// <summary>
    /// Casts the virtues in slots 0 to amount - 1 and hands the battle back, so that
    /// "VirtuousWarrior" can cast Refresh right after the four and then use three of them again.
    /// </summary>
    private static Arena UseVirtues(Arena battle, int amount)
    {
        for (var slot = 0; slot < amount; slot++)
            battle.Cast(battle.Virtue(slot), battle.Enemy);
        return battle;
    }

    /// <summary>
    /// Meet returns the arena because the test goes on with what the setup hands back. Approach and
    /// Finish act on that same arena, and whatever their lambdas return is dropped.
    /// </summary>
    private sealed record Way(string Character, Func<Arena, Arena> Meet, Action<Arena> Approach, Action<Arena> Finish);
}
