/*
 * Checks the soul heat counter, the enemy oracle's evil counterpart, and the effects, omens and
 * dice that depend on them, by playing small battles in an arena. A typical test builds an arena,
 * gives effects or sets the heat, casts by action name, and then compares counters and hand size
 * with numbers worked out by hand. Heat is read from a static instance and not from the arena, so
 * it tells of the battle that was set up last. The order of the calls in a chain matters, since
 * each one acts on the state that the one before it left.
 */
using System.Collections;
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class SoulHeatTests
{
    private const int Full = 100;

    private static int Heat => SoulHeat.Instance.SoulHeatCounter;

    /// <summary>
    /// Heat is added to what the counter holds, not set. The blessings are in place before that, so
    /// one that moves the limit already applies to the starting heat.
    /// </summary>
    private static Arena Ravavi(int heat = 0, params string[] blessings) =>
        Arena.With("Ravavi").AgainstDummy(Full).Holding(blessings).Do(() => SoulHeat.Instance.ModifySoulHeat(heat));

    /// <summary>
    /// The dummy starts at 100 corruption and a hit lowers it, so 98 left means 2 dealt. The cast
    /// cuts off a fraction of what is left, not of what was dealt.
    /// </summary>
    private static int Dealt(Arena battle) => Full - (int)battle.Enemy.Corruption.CurrentCorruption;

    /// <summary>
    /// 9 + 3 stops at 10 and 0 - 2 stops at 0, while the same 9 + 3 gives the full 12 with the
    /// sundial.
    /// </summary>
    [Theory]
    [InlineData(9, 3, 10)]
    [InlineData(0, -2, 0)]
    [InlineData(9, 3, 12, "FervorousSundialOmenData")]
    public void Heat_keeps_to_its_range_unless_the_sundial_lifts_it(int heat, int change, int expected, params string[] blessings)
    {
        using var battle = Ravavi(heat, blessings).Do(() => SoulHeat.Instance.ModifySoulHeat(change));
        Assert.Equal(expected, Heat);
    }

    [Fact]
    public void Inner_warmth_keeps_the_heat_with_its_last_point_and_concentration_adds_to_a_cold_turn()
    {
        using var battle = Ravavi(6);
        // The single point of warmth is spent to carry 6 heat over the turn. At the next turn's
        // end nothing protects the heat, so concentration adds its 2 to 0; had the heat stayed,
        // the result would be 8.
        battle.Give(battle.Player, "InnerWarmthEffect", 1).EndTurn();
        Assert.Equal((6, 0), (Heat, battle.Amount(battle.Player, "InnerWarmthEffect")));
        battle.Give(battle.Player, "ConcentrationEffect", 2).EndTurn();
        Assert.Equal(2, Heat);
    }

    /// <summary>
    /// The damage follows the heat before the cast: SoulBurst deals 2 × 7 = 14, not 2 × 8, and only
    /// then is the heat 8. SolarFlare changes its tier between 9 and 10, where its damage goes from
    /// 7 to 16 and the heat drops to 0 instead of rising. EffectsValues.NO_VALUE is passed for
    /// actions whose row gives them no number of their own.
    /// </summary>
    [Theory]
    [InlineData("SoulBurst", 2, 7, 14, 8)]
    [InlineData("SolarFlare", EffectsValues.NO_VALUE, 3, 2, 6)]
    [InlineData("SolarFlare", EffectsValues.NO_VALUE, 9, 7, 10)]
    [InlineData("SolarFlare", EffectsValues.NO_VALUE, 10, 16, 0)]
    [InlineData("SunRay", 20, 5, 0, 9)]
    [InlineData("SunRay", 20, 10, 20, 0)]
    [InlineData("Sandshaping", 3, 0, 3, 1)]
    [InlineData("Sandshaping", 3, 5, 0, 6)]
    [InlineData("ChainedChanting", EffectsValues.NO_VALUE, 7, 6, 0)]
    public void An_action_follows_the_heat(string action, int value, int heat, int dealt, int heatAfter)
    {
        using var battle = Ravavi(heat);
        battle.Cast(action, value, on: battle.Enemy);
        Assert.Equal((dealt, heatAfter), (Dealt(battle), Heat));
    }

    [Fact]
    public void A_gate_refuses_a_cold_soul_and_opens_for_a_hieroglyph_which_it_uses_up()
    {
        using var battle = Ravavi(2);
        // The same die is tried twice, so the refused cast must leave it castable. After the
        // second cast the heat is 0 as well: the hieroglyph opens the gate but does not save the 2
        // heat.
        var die = battle.Show(battle.Hand[0], new("HourglassMirage"));
        Assert.False(battle.TryCast(new(die, battle.Player, [])));

        battle.Give(battle.Player, "DistortionHieroglyph", 1).Cast(die, on: battle.Player);
        Assert.Equal((0, 0), (Heat, battle.Amount(battle.Player, "DistortionHieroglyph")));
    }

    /// <summary>
    /// 3 heat is enough for the tier and leaves the hieroglyph alone, 2 is not and costs it. The
    /// player ends with 2 relief in both rows, so only the price differs.
    /// </summary>
    [Theory]
    [InlineData(3, 1)]
    [InlineData(2, 0)]
    public void A_tier_uses_up_a_hieroglyph_only_if_the_soul_is_too_cold_for_it(int heat, int left)
    {
        using var battle = Ravavi(heat);
        battle
            .Give(battle.Enemy, "ReliefEffect", 2)
            .Give(battle.Player, "DistortionHieroglyph", 1)
            .Cast("SpreadEssence", 3, on: battle.Enemy);
        Assert.Equal((2, left), (battle.Amount(battle.Player, "ReliefEffect"), battle.Amount(battle.Player, "DistortionHieroglyph")));
    }

    [Fact]
    public void A_mirage_makes_the_enemies_miss_one_turn()
    {
        using var battle = Arena.With("Ravavi").AgainstDummy(Full, rolls: new("Corrupt", 2));
        // The enemy rolls Corrupt 2 on each turn. Two turns that both hit would leave 4
        // corruption, so 2 means that exactly one of them missed.
        battle.Give(battle.Player, "HourglassMirageEffect", 1).EndTurn().EndTurn();
        Assert.Equal(2, battle.Player.Corruption.CurrentCorruption);
    }

    /// <summary>
    /// A null tier means that no part of the text is bold. That is expected at 9 heat, although the
    /// next test finds the middle tier not faint there.
    /// </summary>
    [Theory]
    [InlineData(0, "Otherwise")]
    [InlineData(8, "With 4 or more Soul Heat")]
    [InlineData(9, null)]
    [InlineData(10, "With 10 or more Soul Heat")]
    public void The_tier_that_would_be_cast_is_bold(int heat, string? tier)
    {
        using var battle = Ravavi(heat);
        var text = AssetsReference.Asset<BattleAction>("SolarFlareAction").GetActionDescription(EffectsValues.NO_VALUE);
        // What follows the bold tag is cut at the colon and freed of its bullet, which leaves the
        // tier's label. SingleOrDefault gives null without a bold part and throws if there are
        // two, so a second bold tier fails as well.
        Assert.Equal(tier, text.Split("<b>").Skip(1).SingleOrDefault()?.Split(':')[0].TrimStart('•', ' '));
    }

    [Theory]
    [InlineData(0, "Otherwise")]
    [InlineData(9, "With 4 or more")]
    [InlineData(10, "With 10 or more")]
    public void All_other_tiers_are_faint(int heat, string tier)
    {
        using var battle = Ravavi(heat);
        var text = new RichText(AssetsReference.Asset<BattleAction>("SolarFlareAction").GetActionDescription(EffectsValues.NO_VALUE));
        foreach (var label in (string[])["With 10 or more", "With 4 or more", "Otherwise"])
        {
            // The last span that starts at or before the label is the one that colours it. Its
            // alpha must be below 1 for the two other tiers and not for the expected one.
            var place = text.Plain.IndexOf(label, StringComparison.Ordinal);
            Assert.Equal(label != tier, text.Spans.Last(span => span.Start <= place).Alpha < 1);
        }
    }

    [Fact]
    public void Fire_breath_is_added_between_the_two_doublings()
    {
        // (3 × 2 + 2) × 2 = 16. Adding the 2 before both doublings would give 20, and after both
        // 14, so the sum tells the three orders apart.
        using var battle = Ravavi(4);
        foreach (var (effect, amount) in new[] { ("FrenzyActiveEffect", 1), ("FireBreathEffect", 2), ("BloodySolsticeActiveEffect", 1) })
            battle.Give(battle.Player, effect, amount);
        battle.Cast("Purify", 3, on: battle.Enemy);
        Assert.Equal(16, Dealt(battle));
    }

    [Fact]
    public void Soul_stigma_answers_each_unit_that_is_afflicted()
    {
        using var battle = Arena.With("Ravavi").AgainstDummy(Full).AgainstDummy(Full);
        battle.Give(battle.Player, "SoulStigmaEffect", 3).Cast("AreaAffliction", 1);
        // Each of the two dummies loses 3 to the stigma, which makes 6 from a shared 200. An
        // answer given once per cast would take only 3.
        Assert.Equal(2 * Full - 6, battle.Enemies.Sum(static enemy => enemy.Corruption.CurrentCorruption));
    }

    /// <summary>
    /// The last number counts the dice that the action itself draws. The cast die leaves and
    /// returns, so the hand must grow by just that number; a second return would make it one
    /// larger.
    /// </summary>
    [Theory]
    [InlineData("Purify", 1, 0)]
    [InlineData("Relief", 1, 0)]
    [InlineData("Draw", 1, 1)]
    [InlineData("AuspiciousChanting", 2, 2)]
    [InlineData("Reroll", 1, 0)]
    [InlineData("Precision", 1, 0)]
    public void Full_sands_return_a_die_once_whatever_its_cast_begins(string action, int value, int drawn)
    {
        using var battle = Ravavi();
        var hand = battle.Hand.Count;
        var die = battle.Show(battle.Hand[0], new(action, value));
        // The first move found is taken, so the rows need not say which actions want a target.
        battle.Give(battle.Player, "SandsOfTimeEffect", 100).Cast(Move.Find(die).First());
        // A cast may stop to have a face picked, and the hand can only be counted once that is
        // done.
        if (battle.IsPickingFace)
            battle.Pick();
        Assert.Contains(die, battle.Hand);
        Assert.Equal(hand + drawn, battle.Hand.Count);
    }

    /// <summary>The arena's referee sees a battle that stands still, and a die that is lost or doubled.</summary>
    [Fact]
    public void No_face_that_she_can_find_is_upset_by_full_sands()
    {
        // Failures are gathered instead of thrown, so one run names all faces that go wrong. Only
        // an ArenaException is gathered; another exception ends the test at once.
        List<string> failed = [];
        foreach (var face in FacesSheCanFind())
        {
            using var battle = Arena.With("Ravavi").AgainstDummy(Full).WithSentinel("KilnLizard");
            battle.Do(static () => SoulHeat.Instance.ModifySoulHeat(6)).Give(battle.Player, "SandsOfTimeEffect", 100);
            try
            {
                // A face without a legal move is passed over and does not count as a failure.
                foreach (var move in Move.Find(battle.Show(battle.Hand[0], face)).Take(1))
                    battle.TryCast(move);
                // One pick can lead to another search or pick, hence a loop and not a single
                // check.
                while (battle.IsSearching || battle.IsPickingFace)
                    battle.Pick();
            }
            catch (ArenaException failure)
            {
                failed.Add($"{face}: {failure.Message}");
            }
        }
        Expect.None(failed);

        // Needs an arena of its own to reach the dice assets. The foreach calls it once, before
        // its first round, and the list is complete before this arena is disposed, so it does not
        // overlap with those of the loop.
        static List<ShownFace> FacesSheCanFind()
        {
            using var battle = Arena.With("Ravavi");
            var dice = battle.World.Assets.All<PlayerDice>().Where(static die => die.Character?.Name is "Ravavi" or Character.Any);
            // Faces that differ only in their value count as one, and the first found stands for
            // them, which keeps the number of battles down.
            return
            [
                .. dice.SelectMany(static die => die.GetDiceFaces())
                    .Select(ShownFace.Of)
                    .DistinctBy(static face => face with { Value = 0 }),
            ];
        }
    }

    /// <summary>
    /// A return by the sands lowers them from 100 to 90. With 30 sands the die comes back through
    /// the mastery, which is used up, or through RewindChanting, and the sands stay at 30.
    /// </summary>
    [Theory]
    [InlineData("Purify", 1, 100, 0, 90)]
    [InlineData("Purify", 1, 30, 1, 30)]
    [InlineData("RewindChanting", EffectsValues.NO_VALUE, 30, 0, 30)]
    public void Only_a_return_by_the_sands_themselves_costs_sand(string action, int value, int sands, int mastery, int sandsAfter)
    {
        using var battle = Ravavi();
        var hand = battle.Hand.Count;
        if (mastery > 0)
            battle.Give(battle.Player, "HourglassMasteryEffect", mastery);
        battle.Give(battle.Player, "SandsOfTimeEffect", sands).Cast(action, value, on: battle.Enemy);
        // Three more seconds of play go by before the counts are read, so a late second return or
        // payment would show.
        battle.World.Step(3 * Clock.StepsPerSecond);
        Assert.Equal(
            (hand, sandsAfter, 0),
            (battle.Hand.Count, battle.Amount(battle.Player, "SandsOfTimeEffect"), battle.Amount(battle.Player, "HourglassMasteryEffect"))
        );
    }

    [Fact]
    public void A_die_that_is_cast_on_nobody_does_not_return_with_the_luck_of_the_die_before()
    {
        using var battle = Ravavi();
        var hand = battle.Hand.Count;
        // The first die returns and uses up the mastery; the second has no target and must stay
        // away. Hence one die less: a full hand would mean that the luck was carried over.
        battle.Give(battle.Player, "HourglassMasteryEffect", 1).Cast("Purify", 1, on: battle.Enemy).Cast("RandomSentinelCorrupt", 1);
        Assert.Equal(hand - 1, battle.Hand.Count);
    }

    [Fact]
    public void The_khopesh_draws_at_its_mark_and_with_the_next_hand_if_concentration_reached_it()
    {
        using var battle = Ravavi(4, "BoneKhopeshOmenData");
        var hand = battle.Hand.Count;
        battle.Cast("Purify", 1, on: battle.Enemy);
        // One die is cast and one drawn, so the count is unchanged. The draw shows only in that,
        // and the player has 1 corruption afterwards.
        Assert.Equal((hand, 1f), (battle.Hand.Count, battle.Player.Corruption.CurrentCorruption));

        battle.Give(battle.Player, "ConcentrationEffect", 5).EndTurn();
        Assert.Equal(hand + 1, battle.Hand.Count);
    }

    [Fact]
    public void Her_first_battle_waits_at_the_brazier_until_the_player_clicks()
    {
        // Both are filled by ReadLesson while the arena is being prepared. They stay false if the
        // routine never gets to its checks, so the assertion below also proves that it ran.
        var (wasHeld, wasTold) = (false, false);
        using var battle = Arena.With("Ravavi").Preparing(() => RoutineHost.Instance.Run(ReadLesson()));
        Assert.NotEmpty(battle.Hand);
        Assert.Equal((true, true), (wasHeld, wasTold));

        IEnumerator ReadLesson()
        {
            var states = GameStateManager.Instance;
            states.CheckRavaviTutorial();
            yield return Wait.Seconds(5);
            wasHeld = states.CurrentState == states.NoInteractionState && World.Current.Scenes.FindFirst<SoulHeatHUD>()!.Hover.MouseOver;
            wasTold = World.Current.Scenes.FindFirst<GoOnHint>() is not null;
            var gestures = new Gestures(new Mouse(World.Current));
            gestures.Click(static () => default);
            // The gestures advance once per step of the world, so the game can see the button go
            // down and up. Without the yield the whole click would pass within one step.
            for (; !gestures.IsIdle; gestures.Step())
                yield return Wait.EndOfStep;
        }
    }

    /// <summary>
    /// The second row has no arm of its own in the switch: it takes the default one, where the
    /// player's turn is ended by hand after the enemy has been given relief.
    /// </summary>
    [Theory]
    [InlineData("by a die")]
    [InlineData("as the turn ends anyway")]
    [InlineData("with a calm")]
    public void The_oracle_ends_the_turn_once_when_its_heat_boils_over(string how)
    {
        using var battle = Arena.With("Vevuvu").Holding("RegalKhepreshOmenData").Against("CorruptedRavavi", rolls: new("Corrupt", 1));
        battle.Do(static () => EvilSoulHeat.Instance.ModifyEvilSoulHeat(9));
        var turn = Turn();
        _ = how switch
        {
            "by a die" => battle.Cast("Purify", 1, on: battle.Enemy),
            "with a calm" => battle.Cast(new ShownFace("Calm", 0, "AreaPurify", 1), on: battle.Player),
            _ => battle
                .Give(battle.Enemy, "ReliefEffect", 1)
                .Do(static () => GameStateManager.Instance.SetState(GameStateManager.Instance.EndPlayerTurnState)),
        };
        // Exactly one turn later: if the boiling over and the ordinary end both counted, it would
        // be turn + 2. The 1 corruption below says the same of the enemy's roll, which must land
        // once.
        Assert.Equal((turn + 1, 0), (Turn(), EvilSoulHeat.Instance.EvilSoulHeatCounter));
        Assert.Equal(1, battle.Player.Corruption.CurrentCorruption);

        static int Turn() => PlayerRunData.Instance.CurrentBattle!.BattleTurnCounter;
    }

    [Fact]
    public void Sunny_flares_are_as_many_as_the_die_says_however_few_stand()
    {
        using var battle = Arena.With("Ravavi").AgainstDummy();
        battle.Cast("SunnyFlares", 6);
        // Six flares fall on only two units, so some unit must take several. How they are shared
        // out is left open; only the sum is checked.
        Assert.Equal(6, battle.Amount(battle.Player, "ReliefEffect") + battle.Amount(battle.Enemy, "ReliefEffect"));
    }
}
