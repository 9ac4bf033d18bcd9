/*
 * Tests the ring of orbs that belongs to Duzuv and the effects tied to it: astrium, catalyst,
 * karma and guilt. Each test sets up an arena, gives effects or casts actions, and then reads
 * amounts, corruption and the orb that stands in the star. Constellation.Own is the player's ring
 * and Constellation.Evil the enemy oracle's, and both can exist in the same battle. The expected
 * numbers follow from thresholds that several tests share, so changing one threshold touches more
 * than one test.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class OrbTests
{
    /// <summary>
    /// Null when the star holds no ability.
    /// </summary>
    private static string? OrbInStar => Constellation.Own.StarAbilityReference.Value?.Name;

    [Fact]
    public void Two_steps_back_wake_the_knowledge_orb_and_then_the_karmic_one()
    {
        using var battle = Arena.With("Duzuv").AgainstDummy(20);
        battle.Cast("RetrogradeAction", 2);
        Assert.Equal("KarmicOrb", OrbInStar);
        Assert.Equal(3, battle.Amount(battle.Player, "AstriumEffect"));
        Assert.Equal(1, battle.Amount(battle.Player, "KarmaEffect"));
        // Down from 20: the two steps together take 3 off the dummy.
        Assert.Equal(17, battle.Enemy.Corruption.CurrentCorruption);
    }

    [Fact]
    public void No_orb_acts_after_the_last_enemy_is_purified()
    {
        // The dummy's 3 is just what two steps take off in the test above. The battle is therefore
        // won with KarmicOrb in the star, and the other two of the four steps must not turn the
        // ring.
        using var battle = Arena.With("Duzuv").AgainstDummy(3);
        battle.Cast("RetrogradeAction", 4);
        Assert.True(battle.IsWon);
        Assert.Equal("KarmicOrb", OrbInStar);
    }

    [Fact]
    public void A_battle_begins_with_the_first_orb_and_wakes_none_on_the_way()
    {
        using var battle = Arena.With("Duzuv").Holding("AquarianOrbsOmenData").AgainstDummy(20);
        // Leaves the ring on another star before the battle begins. The start must bring it back
        // to 0 without waking the orbs in between, so there is no astrium and the dummy keeps its
        // 20.
        battle.Preparing(static () => Constellation.Own.ActiveStarIndexIntReference.SetValue(2));
        Assert.Equal(0, battle.Amount(battle.Player, "AstriumEffect"));
        Assert.Equal(0, DuzuvZizadudav.Instance.ActiveStarIndex);
        Assert.Equal(20, battle.Enemy.Corruption.CurrentCorruption);
    }

    [Fact]
    public void A_sacrament_turns_the_devotion_orb_on_the_player_once()
    {
        using var battle = Arena.With("Duzuv");
        // The sacrament must be in place before the orb moves. One move yields 6 light shield and
        // 6 verdict, and uses up the whole sacrament although 2 were given.
        battle
            .Give(battle.Player, "ProtectiveSacramentEffect", 2)
            .Give(battle.Player, "VowReinforcementEffect", 1)
            .Cast("MoveOrbsAction", 1);
        Assert.Equal(6, battle.Amount(battle.Player, "LightShieldEffect"));
        Assert.Equal(6, PlayerDiceHolder.Instance.GoddessVerdictAmount);
        Assert.Equal(0, battle.Amount(battle.Player, "ProtectiveSacramentEffect"));
    }

    [Fact]
    public void A_catalyst_can_set_astrium_off_again()
    {
        using var battle = Arena.With("Duzuv").AgainstDummy(20);
        // Astrium goes off at 10 and takes 5 from the enemy. Of 17, 7 are left; the catalyst adds
        // 3, which makes 10 and sets it off again. The enemy falls from 20 to 10, and the
        // catalyst's second 3 remain.
        battle.Give(battle.Player, "CatalystEffect", 3).Cast("GainAstriumAction", 17, on: battle.Player);
        Assert.Equal(10, battle.Enemy.Corruption.CurrentCorruption);
        Assert.Equal(3, battle.Amount(battle.Player, "AstriumEffect"));
    }

    [Fact]
    public void Karma_pays_all_its_debts_and_guilt_calls_in_the_rest()
    {
        using var battle = Arena.With("Duzuv").Corrupted(0, of: 20);
        battle.Give(battle.Player, "KarmaEffect", 11);
        // Each full 4 karma costs 2 corruption: 11 pays twice, for 4 corruption, and leaves 3.
        Assert.Equal((4, 3), (battle.Player.Corruption.CurrentCorruption, battle.Amount(battle.Player, "KarmaEffect")));
        battle.Give(battle.Player, "GuiltEffect", 1);
        // One guilt lowers the price from 4 to 3, so the remaining 3 karma fall due at once and
        // corruption rises from 4 to 6.
        Assert.Equal((6, 0), (battle.Player.Corruption.CurrentCorruption, battle.Amount(battle.Player, "KarmaEffect")));
    }

    [Theory]
    [InlineData("MoveOrbs")]
    [InlineData("Conjure")]
    public void An_orb_that_waits_behind_the_last_blow_stays_still(string second)
    {
        using var battle = Arena.With("Duzuv").Holding("ShootingStarOmenData").AgainstDummy(1);
        // The first action already purifies the dummy's single point, so the second one on the
        // same face must not wake an orb.
        battle.Cast(new ShownFace("Purify", 1, second, 1), on: battle.Enemy);
        Assert.True(battle.IsWon);
        Assert.Equal(0, PlayerDiceHolder.Instance.CosmicOrbCastedAmount);
    }

    [Fact]
    public void A_gate_refuses_too_little_astrium_and_gives_before_it_takes()
    {
        using var battle = Arena.With("Duzuv").AgainstDummy(20);
        var gate = AssetsReference.Asset<BattleAction>("StarburstAction");
        var generous = new BattleActionWithMinimumAstriumAction
        {
            BattleAction = AssetsReference.Asset<BattleAction>("PurifyAction"),
            GainAstriumEffectAction = AssetsReference.Asset<DefaultEffectAction>("GainAstriumAction"),
            GainAstriumAmount = 2,
            AstriumCost = 3,
        };
        battle.Give(battle.Player, "AstriumEffect", 2);
        // Two astrium are too few, so the cast is refused and the amount stays as it was.
        Assert.False(battle.TryCast(new(battle.Show(battle.Hand[0], new(gate.Name, 4)), battle.Enemy, [])));
        battle.Give(battle.Player, "AstriumEffect", 1).Do(() => generous.CastTargetAmount(battle.Enemy, 4, battle.Player));
        // One more makes 3. The action takes 4 off the enemy, adds 2 astrium and charges 3: 3 + 2
        // - 3 = 2.
        Assert.Equal((16, 2), (battle.Enemy.Corruption.CurrentCorruption, battle.Amount(battle.Player, "AstriumEffect")));
    }

    [Fact]
    public void Guilt_and_catalyst_keep_to_their_limits_from_the_first_gain_on()
    {
        using var battle = Arena.With("Duzuv").Corrupted(0, of: 20).AgainstDummy(50);
        battle.Give(battle.Player, "KarmaEffect", 3).Give(battle.Player, "GuiltEffect", 4);
        battle.Give(battle.Player, "CatalystEffect", 10).Give(battle.Player, "AstriumEffect", 10);
        // Guilt 4 lowers the karma price no further than 2, so 3 karma leave 1. Catalyst 10
        // returns no more than 6 astrium after the 10 have gone off.
        Assert.Equal((1, 6), (battle.Amount(battle.Player, "KarmaEffect"), battle.Amount(battle.Player, "AstriumEffect")));
    }

    [Fact]
    public void Astrium_that_is_gained_while_it_goes_off_only_gathers()
    {
        using var battle = Arena.With("Duzuv").AgainstDummy(20);
        var player = battle.Player;
        // Adds 1 astrium in the middle of the discharge. It must neither be lost nor start another
        // one: the enemy loses 5 once and 1 astrium stays.
        DuzuvOmensHandler.Instance.AstriumActivatedOmenActions.Add(() =>
            player.Effects.AddEffect(PlayerEffectsList.Instance.AstriumEffect, 1)
        );
        battle.Give(player, "AstriumEffect", 10);
        Assert.Equal((15, 1), (battle.Enemy.Corruption.CurrentCorruption, battle.Amount(player, "AstriumEffect")));
    }

    [Fact]
    public void Calm_counts_the_other_dice_and_keeps_them()
    {
        using var battle = Arena.With("Duzuv").AgainstDummy(rolls: new("Corrupt", 9));
        // The first die is the one that Calm is cast with. The others are copied beforehand,
        // because the hand changes with the cast.
        var others = battle.Hand.Skip(1).ToArray();
        battle.Cast("Calm", 2, on: battle.Player);
        // Worked out from the size of the hand: with four other dice, 9 - 2 * 4 = 1.
        Assert.Equal(9 - 2 * others.Length, battle.Player.Corruption.CurrentCorruption);
        Assert.All(others, die => Assert.Contains(die, battle.Hand));
    }

    [Fact]
    public void The_oracle_turns_a_ring_of_his_own_which_goes_with_him()
    {
        using var battle = Arena
            .With("Duzuv")
            .WithVirtue(0, "Purify", 1)
            .Against("CorruptedDuzuv", 30, rolls: new("CorruptedRevolution", 2));
        // Moves only the enemy's ring. After the virtue is cast, each ring must still show its own
        // orb.
        Constellation.Evil.ActiveStarIndexIntReference.SetValue(3);
        battle.Cast(battle.Virtue(0), on: battle.Enemy);
        Assert.Equal(("CorruptedDevotionOrb", "CosmicOrb"), (Constellation.Evil.StarAbilityReference.Value?.Name, OrbInStar));

        battle.EndTurn();
        Assert.Equal("CorruptedKnowledgeOrb", Constellation.Evil.StarAbilityReference.Value?.Name);
        Assert.Equal((1, 2), (battle.Amount(battle.Enemy, "CorruptedKarmaEffect"), battle.Amount(battle.Enemy, "CorruptedAstriumEffect")));
        // The enemy's turn moved his ring, and that must not count as the player's moves.
        Assert.Equal(0, PlayerDiceHolder.Instance.OrbsMovedWholeBattleAmount);

        // Fetched before the final blow, since the enemy it hangs below is purified by it.
        // Afterwards the ring must be destroyed and Instance must be the player's again.
        var ring = battle.Enemy.GetBelow<DuzuvZizadudav>()!;
        battle.Cast("Purify", 99, on: battle.Enemy);
        Assert.True(ring.IsDestroyed);
        Assert.False(DuzuvZizadudav.Instance.EvilConstellation);
    }
}
