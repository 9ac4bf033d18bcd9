/*
 * Plays small battles to pin down how criticals, dodges, lightning and blessings change the
 * numbers. Arena builds a battle step by step, AgainstDummy adds an enemy with a known corruption,
 * Give hands out effects and Cast plays an action; the test then compares corruption, effect
 * amounts or hand size with figures worked out by hand. Purified turns the enemy's corruption into
 * the total removed since the battle began, so later checks in one test add to earlier ones.
 * Effects must be given before the cast that they are meant to change.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Criticals, and what answers dodges and meteors.</summary>
public sealed class OddsTests
{
    /// <summary>
    /// Purified subtracts from this number, so a test that calls it has to start its enemy with
    /// exactly this corruption.
    /// </summary>
    private const int Full = 60;

    /// <summary>
    /// The Purify is 3 throughout. A critical with the multiplier makes it 9 and keeps the
    /// multiplier; a critical of 1 is made certain by spending one of two divinations and gives 6;
    /// with no critical at all it stays 3 and neither divination is spent.
    /// </summary>
    [Theory]
    [InlineData(100, "CriticalMultiplierEffect", 1, 9, 1)]
    [InlineData(1, "EolicDivinationEffect", 2, 6, 1)]
    [InlineData(0, "EolicDivinationEffect", 2, 3, 2)]
    public void A_purify_is_multiplied_by_what_the_player_carries(int critical, string effect, int amount, int purified, int left)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Full);
        // The row with 0 gives no CriticalEffect at all instead of giving an amount of zero.
        if (critical > 0)
            battle.Give(battle.Player, "CriticalEffect", critical);
        battle.Give(battle.Player, effect, amount).Cast("Purify", 3, battle.Enemy);
        Assert.Equal((purified, left), (Purified(battle), battle.Amount(battle.Player, effect)));
    }

    [Fact]
    public void A_hurricane_makes_the_critical_and_spares_the_divination()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Full);
        Give(battle, ("CriticalEffect", 1), ("EolicDivinationEffect", 1), ("HurricaneActiveEffect", 1));
        battle.Cast("Purify", 3, battle.Enemy);
        // 3 doubled is 6 although the critical is just 1, and the divination is still there
        // because the hurricane had already made the cast critical.
        Assert.Equal((6, 1), (Purified(battle), battle.Amount(battle.Player, "EolicDivinationEffect")));
    }

    [Fact]
    public void An_epiphany_counts_for_one_critical_confusing_cast_and_for_nothing_else()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Full);
        Give(battle, ("BrillianceEffect", 50), ("CriticalMultiplierConfuseEffect", 1));
        battle.Cast("Confuse", 5, battle.Enemy);
        Give(battle, ("CriticalEffect", 100));
        battle.Cast("Purify", 1, battle.Enemy).Cast("Confuse", 5, battle.Enemy).Cast("Confuse", 5, battle.Enemy);
        // The first Confuse is not critical and gives 5. Purify 1 is doubled to 2 without the
        // epiphany, the next Confuse uses it for 3 * 5 = 15, and the last is back to 2 * 5 = 10.
        // The brilliance of 50 makes the confusing casts purify, without which the sum would
        // depend on luck.
        Assert.Equal(5 + 2 + 15 + 10, Purified(battle));
    }

    /// <summary>
    /// Both rows have a critical of 100, so the 3 and the 6 differ by the second effect alone: the
    /// multiplier leaves a Corrupt of 3 as it is and the squall doubles it.
    /// </summary>
    [Theory]
    [InlineData("CriticalMultiplierEffect", 3)]
    [InlineData("FierceSquallEffect", 6)]
    public void Only_a_squall_makes_the_players_corruption_critical(string effect, int corrupted)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        Give(battle, ("CriticalEffect", 100), (effect, 1));
        battle.Cast("Corrupt", 3, battle.Enemy);
        Assert.Equal(20 + corrupted, battle.Enemy.Corruption.CurrentCorruption);
    }

    [Fact]
    public void The_divination_serves_a_squall_too()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        Give(battle, ("CriticalEffect", 1), ("FierceSquallEffect", 1), ("EolicDivinationEffect", 1));
        battle.Cast("Corrupt", 3, battle.Enemy);
        // A critical of 1 would rarely double the 3, so reaching 20 + 6 shows that the divination
        // was spent on a corrupting cast.
        Assert.Equal((26, 0), (battle.Enemy.Corruption.CurrentCorruption, battle.Amount(battle.Player, "EolicDivinationEffect")));
    }

    [Fact]
    public void Iridescent_light_makes_a_confusing_cast_critical_either_way_and_no_other()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        Give(battle, ("CriticalEffect", 1), ("IridescentLightEffect", 1));
        battle.Cast("Confuse", 3, battle.Enemy);
        var before = battle.Enemy.Corruption.CurrentCorruption;
        // The cast may purify or corrupt, so the test takes the distance from 20: 14 and 26 both
        // pass, while an uncritical 17 or 23 fails.
        Assert.Equal(6, Math.Abs(before - 20));

        battle.Cast("Corrupt", 1, battle.Enemy);
        // Compared with the value read after the Confuse, since that may be 14 or 26. Adding 1 and
        // not 2 shows that the light left Corrupt alone.
        Assert.Equal(before + 1, battle.Enemy.Corruption.CurrentCorruption);
        Assert.Equal(0, battle.EndTurn().Amount(battle.Player, "IridescentLightEffect"));
    }

    /// <summary>
    /// Without brilliance the light leaves the chance at 90%, so the dispeller is spent to make it
    /// certain. With 50 of brilliance nothing is in doubt and the dispeller remains.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(50, 1)]
    public void Doubt_is_dispelled_only_where_there_is_any(int brilliance, int left)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        Give(battle, ("IridescentLightEffect", 1), ("DoubtDispellerEffect", 1));
        if (brilliance > 0)
            Give(battle, ("BrillianceEffect", brilliance));
        battle.Cast("Confuse", 3, battle.Enemy);
        // The light doubles nothing here because the player has no CriticalEffect, so the
        // purifying is a plain 3.
        Assert.Equal((3, left), (20 - battle.Enemy.Corruption.CurrentCorruption, battle.Amount(battle.Player, "DoubtDispellerEffect")));
    }

    /// <summary>
    /// The text shows the total first, then the base of 50 and what the effect adds to it: 50 + 40
    /// = 90 and 50 + 50 = 100.
    /// </summary>
    [Theory]
    [InlineData("IridescentLightEffect", "90(50+40)%")]
    [InlineData("DoubtDispellerEffect", "100(50+50)%")]
    public void A_confusing_die_tells_the_chance_that_its_cast_will_have(string effect, string chance)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        Give(battle, (effect, 1));
        // The description is worked out for this owner, so it has to be set before the text is
        // asked for.
        BattleReferences.Instance.ActionDescriptionActionOwner.Set(battle.Player);
        Assert.Contains(chance, BattleActionsList.Instance.GetBattleAction("Confuse")!.GetActionDescription(3));
        // Reading the description must not use up the effect, which belongs to the cast.
        Assert.Equal(1, battle.Amount(battle.Player, effect));
    }

    [Fact]
    public void Antennas_give_dodge_to_whom_a_meteor_strikes_and_are_halved_by_the_turn()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        // The field on the enemy settles whom the single meteor strikes, so the 9 dodge has one
        // possible receiver.
        battle.Give(battle.Player, "ChargingAntennasEffect", 9).Give(battle.Enemy, "ElectrostaticFieldEffect", 1).Cast("MeteorRain", 1);
        Assert.Equal((9, 0), (battle.Amount(battle.Enemy, "DodgeEffect"), battle.Amount(battle.Player, "DodgeEffect")));
        // Half of 9 is rounded down to 4.
        Assert.Equal(4, battle.EndTurn().Amount(battle.Player, "ChargingAntennasEffect"));
    }

    [Theory]
    [InlineData("VacuumWings", "DodgeEffect", 50)]
    [InlineData("GlassHeart", "EmpowerEffect", 6)]
    public void A_heart_buys_an_effect_and_comes_back_empty_when_the_blessing_is_lost(string blessing, string effect, int amount)
    {
        using var battle = Arena.With("Vevuvu").Holding(blessing).AgainstDummy(Full);
        Assert.Equal(amount, battle.Amount(battle.Player, effect));
        var player = PlayerData.Instance;
        Assert.Equal((2, 2), (player.CurrentPlayerHearts, player.CurrentPlayerMaxHearts));

        battle.Do(() => OmenChannels.Current.OnDestroyOmen.Raise(AssetsReference.Asset<OmenData>(blessing + "OmenData")));
        // Losing the blessing restores the maximum but does not heal: current hearts stay at 2
        // while the maximum returns to the character's starting number.
        Assert.Equal((2, player.CurrentCharacter.StartingHearts), (player.CurrentPlayerHearts, player.CurrentPlayerMaxHearts));
    }

    /// <summary>All dice are Safe, and every purification is critical. A volley lands when its picture does.</summary>
    [Theory]
    [InlineData("Purify", 10, true, 30)]
    [InlineData("SteadyVolley", 1, false, 30)]
    [InlineData("SteadyVolley", 1, true, 30)]
    [InlineData("PurifiedLightning", 3, true, 9)]
    [InlineData("RandomEnemyLightning", 3, true, 9)]
    public void The_dew_raises_the_critical_of_every_safe_die(string action, int amount, bool isSeen, int purified)
    {
        using var battle = Arena.With("Zarove").Holding("CelestialDew").Carrying("StarlightDie", 10).AgainstDummy(Full);
        battle.Give(battle.Player, "CriticalEffect", 100).Do(() => VFXHandler.Instance.SetVFXDisabled(!isSeen));
        // The random lightning looks for its own target, so it is cast without one.
        battle.Cast(action, amount, on: action == "RandomEnemyLightning" ? null : battle.Enemy);
        Assert.Equal(purified, Purified(battle));
    }

    [Fact]
    public void The_dew_counts_each_word_of_a_face_and_ends_with_its_cast()
    {
        using var battle = Arena.With("Vevuvu").Holding("CelestialDew").AgainstDummy(Full);
        Give(battle, ("CriticalEffect", 100), ("BrillianceEffect", 50));
        battle.Give(battle.Enemy, "ElectrostaticFieldEffect", 1).Cast("RandomConfuse", 2).Cast("Purify", 1, battle.Enemy);
        // RandomConfuse 2 counts fourfold and gives 8, while the Purify 1 after it gives the usual
        // double. A raise that outlived its cast would make that second part larger.
        Assert.Equal(2 * 4 + 2, Purified(battle));
    }

    [Fact]
    public void The_hive_lends_the_players_critical_to_a_sentinel_and_betters_it()
    {
        using var battle = Arena.With("Vevuvu").Holding("HiveModule").WithSentinel("DartWren", rolls: new("Purify", 2)).AgainstDummy(Full);
        Give(battle, ("CriticalEffect", 55));
        battle.Cast(battle.DieOf(battle.Sentinels[0]), battle.Enemy);
        // The 2 is counted fourfold, twice what a usual critical gives. The critical belongs to
        // the player alone, so the sentinel's die has to borrow it.
        Assert.Equal(8, Purified(battle));
    }

    [Fact]
    public void The_pollen_carries_half_of_a_sentinels_purifying_and_never_less_than_its_value()
    {
        using var battle = Arena.With("Vevuvu").Holding("TempestPollen").WithSentinel("DartWren").AgainstDummy(Full);
        battle.Cast("Purify", 9, battle.Sentinels[0]).Cast("Purify", 1, battle.Sentinels[0]);
        // Half of 9 is rounded down to 4. Half of 1 would be nothing, so the pollen's own value of
        // 2 takes its place.
        Assert.Equal(4 + 2, Purified(battle));
    }

    [Fact]
    public void Two_dodges_at_once_strike_twice_as_the_first_did_and_each_raises_the_critical()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Full);
        Give(battle, ("ThunderingRiposteEffect", 2));
        battle.Do(() =>
        {
            Dodge(battle.Player, 3);
            Dodge(battle.Player, 1);
        });
        // The riposte of 2 answers a dodged 3 with 6. The second dodge avoided just 1 but strikes
        // for 6 as well, because it came in the same step.
        Assert.Equal(2 * 6, Purified(battle));

        Give(battle, ("WindReadingEffect", 50));
        battle.Do(() =>
        {
            Dodge(battle.Player, 1);
            Dodge(battle.Player, 1);
        });
        // The 12 from before still counts. Each dodge of 1 now strikes for 2, and both are doubled
        // to 4, since two times 50 has brought the critical to 100.
        Assert.Equal(12 + 2 * 4, Purified(battle));
    }

    [Fact]
    public void The_cocoon_shields_before_a_rain_and_the_piercer_answers_each_meteor()
    {
        using var battle = Arena.With("Vevuvu").Holding("CocoonCharm").AgainstDummy(Full);
        Give(battle, ("SkyPiercerEffect", 2), ("ElectrostaticFieldEffect", 1));
        battle.Cast("MeteorRain", 3);
        // Three meteors are answered with 2 each, which makes 6. The shield is read after the
        // rain, so the 7 is what still stands then.
        Assert.Equal((6, 7), (Purified(battle), battle.Amount(battle.Player, "LightShieldEffect")));
    }

    /// <summary>
    /// RandomEnemyLightning 6 strikes six times for 1. The first hits the old bearer and the other
    /// five follow the field, hence -5; the meteors stay with the old bearer, hence 0.
    /// </summary>
    [Theory]
    [InlineData("MeteorRain", 0)]
    [InlineData("RandomEnemyLightning", -5)]
    public void Only_purifying_strikes_follow_a_field_that_moves(string lightning, int changeOfNewBearer)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20).AgainstDummy(20);
        var field = EffectsList.Instance.ElectrostaticFieldEffect;
        battle.Give(battle.Enemy, field.Name, 1);
        battle.Do(() =>
        {
            BattleActions.BattleActionsList.Instance.GetBattleAction(lightning)!.CastAmount(6, battle.Player);
            // The field has to move while strikes are still on their way, so the test waits for
            // the first hit and not for the whole cast.
            battle.Until(() => battle.Enemy.Corruption.CurrentCorruption != 20);
            battle.Enemies[1].Effects.AddEffect(field, 1);
        });
        Assert.Equal(20 + changeOfNewBearer, battle.Enemies[1].Corruption.CurrentCorruption);
    }

    /// <summary>
    /// The bearer is tried in both places, because an area cast could otherwise pass by looking at
    /// the first enemy alone. 2 from the cast and 3 from the dust leave 20 - 5 = 15.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_purify_of_all_enemies_finds_the_dust_wherever_it_lies_and_ends_it(int bearer)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20).AgainstDummy(20);
        var enemy = battle.Enemies[bearer];
        battle.Give(enemy, "HornetDustEffect", 3).Cast("AreaPurify", 2);
        Assert.Equal((15, 0), (enemy.Corruption.CurrentCorruption, battle.Amount(enemy, "HornetDustEffect")));
    }

    [Fact]
    public void The_buzz_passes_a_random_purify_on_once()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Full);
        Give(battle, ("ResonantBuzzEffect", 1), ("ElectrostaticFieldEffect", 1));
        battle.Cast("Purify", 5, battle.Player).Cast("RandomPurify", 3).Cast("RandomPurify", 3);
        // The field on the player draws the random purifies there, so the enemy's 6 comes from the
        // buzz. The aimed Purify 5 adds nothing to it.
        Assert.Equal(6, Purified(battle));
    }

    [Fact]
    public void The_drone_draws_once_for_two_dodges_and_the_catcher_nets_only_enemies()
    {
        using var battle = Arena.With("Vevuvu").Holding("ApianDrone", "DrifterCatcher").WithSentinel("DartWren").AgainstDummy(Full);
        // Read before the dodges, so that the two dice expected later are counted on top of the
        // opening hand.
        var held = battle.Hand.Count;
        var sentinel = battle.Sentinels[0];
        battle.Do(() =>
        {
            Dodge(sentinel, 1);
            Dodge(sentinel, 1);
            Dodge(battle.Enemy, 1);
        });
        Assert.Equal((held + 2, 10, 12), (battle.Hand.Count, battle.Amount(sentinel, "DodgeEffect"), Purified(battle)));
    }

    [Fact]
    public void Counted_lightning_strikes_as_often_as_the_battle_says()
    {
        using var battle = Arena.With("Vevuvu").Corrupted(3).WithSentinel("DartWren").AgainstDummy(Full);
        battle.Give(battle.Enemy, "AfflictionEffect", 1).Cast("PurgingEruption", 1, battle.Enemy);
        // Totals in this test run on: 3 here, 3 + 6 after the rupture of 2, which strikes three
        // times, and 9 + 10 after the beam of 5, which strikes once for each of the two linked
        // plates.
        Assert.Equal(3, Purified(battle));

        battle.Cast("SharkRupture", 2, battle.Enemy);
        Assert.Equal(3 + 6, Purified(battle));

        battle.Cast("SentinelLinkVorpalPlate", 1, battle.Sentinels[0]).Cast("SentinelLinkRockPlate", 1, battle.Sentinels[0]);
        battle.Cast("LacertianBeam", 5, battle.Enemy);
        Assert.Equal(9 + 10, Purified(battle));
    }

    [Fact]
    public void The_codex_gives_a_die_and_allows_one_virtue_a_turn()
    {
        using var battle = Arena
            .With("Vevuvu")
            .Holding("CodexOfBurdens")
            .WithVirtue(0, "Purify", 1)
            .WithVirtue(1, "Purify", 1)
            .Corrupted(2)
            .AgainstDummy(Full);
        Assert.Equal(6, battle.Hand.Count);
        battle.Cast(battle.Virtue(0), battle.Enemy);
        // TryCast reports a refusal, where the test needs to go on and show that the same virtue
        // works after the turn has ended.
        Assert.False(battle.TryCast(new(battle.Virtue(1), battle.Enemy, [])));

        battle.EndTurn().Cast(battle.Virtue(1), battle.Enemy);
        Assert.Equal(2, Purified(battle));
    }

    [Fact]
    public void The_staff_boosts_the_sentinels_endlessly_and_costs_a_die()
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("DartWren").Holding("ArtisanStaff").AgainstDummy(Full);
        Assert.Equal((4, EffectsValues.INFINITY), (battle.Hand.Count, battle.Amount(battle.Sentinels[0], "BoostEffect")));
    }

    /// <summary>
    /// The total since the start of the battle, not since the last cast. It holds for battles whose
    /// enemy began with Full.
    /// </summary>
    private static int Purified(Arena battle) => Full - (int)battle.Enemy.Corruption.CurrentCorruption;

    /// <summary>
    /// Triggers the dodge directly, with the corruption that it avoided, so a test needs neither an
    /// attack nor luck.
    /// </summary>
    private static void Dodge(SceneObject unit, int corruption) =>
        EffectsList.Instance.DodgeEffect.DodgeTriggered(unit.Effects, corruption, normalDodge: false);

    /// <summary>
    /// Gives to the player alone and in the order listed. Effects for an enemy go through the
    /// battle's own Give.
    /// </summary>
    private static void Give(Arena battle, params (string Effect, int Amount)[] effects)
    {
        foreach (var (effect, amount) in effects)
            battle.Give(battle.Player, effect, amount);
    }
}
