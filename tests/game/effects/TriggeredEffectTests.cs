/*
 * Checks effects that answer something else in a battle: dice thrown again, shields gained,
 * corruption taken or a sentinel breaking. Each test gives an effect, casts the action that should
 * set it off and compares corruption with a sum worked out by hand. The enemy starts from a known
 * value, so a missing, doubled or misdirected answer changes the result. Several tests repeat the
 * trigger, or check the amount left, to tell effects that last from effects that are spent.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class TriggeredEffectTests
{
    [Fact]
    public void Rolling_stars_count_every_die_and_every_point()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        // Three dice thrown again with 2 stars make 3 * 2 = 6, which leaves 14. The chosen dice
        // are copied out of the hand before the cast can change it.
        battle.Give(battle.Player, "RollingStarsEffect", 2).Cast("Reroll", 3, choosing: [.. battle.Hand.TakeLast(3)]);
        Assert.Equal(14, battle.Enemy.Corruption.CurrentCorruption);
    }

    [Fact]
    public void Rolling_stars_count_the_dice_that_an_enemy_is_made_to_throw_again()
    {
        using var battle = Arena.With("Vevuvu").Holding("DisturbingCosmolabe").AgainstDummy(20);
        battle.Give(battle.Player, "RollingStarsEffect", 2).Cast("Corrupt", 1, on: battle.Enemy);
        // The cast adds 1, and the one die that the enemy throws again takes off 2.
        Assert.Equal(20 + 1 - 2, battle.Enemy.Corruption.CurrentCorruption);
    }

    /// <summary>
    /// 16 means that the aura answered, 20 - 1 - 3, and 19 that the Purify 1 worked alone.
    /// </summary>
    [Theory]
    [InlineData("FavorableWindsEffect", "Needle", 16)]
    [InlineData("FavorableWindsEffect", "Safe", 19)]
    [InlineData("MoonlightEffect", "Risky", 19)]
    [InlineData("MoonlightEffect", "Hex", 16)]
    [InlineData("ScarletSigilEffect", "Risky", 16)]
    public void An_aura_answers_only_dice_of_its_tier_or_name(string effect, string kind, int left)
    {
        using var battle = Arena.With("Vevuvu");
        var die = battle
            .World.Assets.All<PlayerDice>()
            .First(die => die.DiceName == kind || die.DiceTier.Name == kind && die.DiceName != "Needle");
        battle.Carrying(die.Name, 8).AgainstDummy(20);
        // The sigil lies on the enemy that is purified, the other auras on the player.
        var bearer = effect == "ScarletSigilEffect" ? battle.Enemy : battle.Player;
        battle.Give(bearer, effect, 3).Cast("Purify", 1, on: battle.Enemy);
        Assert.Equal((left, 3), (battle.Enemy.Corruption.CurrentCorruption, battle.Amount(bearer, effect)));
    }

    [Fact]
    public void A_charged_body_strikes_nobody_whom_the_same_die_has_just_freed()
    {
        // Several seeds are tried because a spark that picks its target by chance could miss the
        // freed enemy by luck.
        for (var seed = 1; seed <= 4; seed++)
        {
            using var battle = Arena.With("Vadorezo", seed).AgainstDummy(3).AgainstDummy(20);
            battle.Give(battle.Player, "ChargedBodyEffect", 5);
            // The order of the two actions matters: Purify 3 frees the first enemy, then the
            // shield sets off the spark of 5, which has to find the second and leave it at 15.
            battle.Cast(new ShownFace("Purify", 3, "PlayerSelfLightShield", 1), on: battle.Enemy);
            Assert.Equal(15, battle.Enemies[1].Corruption.CurrentCorruption);
        }
    }

    [Fact]
    public void A_charged_body_sparks_weaker_with_each_shield_until_it_is_spent()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        battle.Give(battle.Player, "ChargedBodyEffect", 3);
        // The sparks are 3, 2, 1 and then nothing: 20 - 3 = 17, 17 - 2 = 15, 15 - 1 = 14.
        foreach (var left in (ReadOnlySpan<int>)[17, 15, 14, 14])
            Assert.Equal(left, battle.Cast("PlayerSelfLightShield", 1, on: battle.Player).Enemy.Corruption.CurrentCorruption);
    }

    [Theory]
    [InlineData("ChargedBodyEffect")]
    [InlineData("ApexInstinctEffect")]
    public void An_answer_that_frees_the_last_enemy_wins_the_battle(string effect)
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "PlayerSelfLightShield", 1).AgainstDummy(3);
        // The virtue itself merely shields, so the 3 that frees the enemy comes from the answer,
        // and the victory has to be noticed after it.
        battle.Give(battle.Player, effect, 3).Cast(battle.Virtue(0), on: battle.Player).Until(() => battle.IsWon);
        Assert.True(battle.IsWon);
    }

    [Fact]
    public void A_forceful_stream_costs_the_same_whatever_makes_corruption_worse()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20, rolls: new("EnemyStunned", 1));
        battle.Give(battle.Player, "TormentEffect", 2).Give(battle.Player, "ForcefulStreamEffect", 4).EndTurn();
        // The stream purifies 4 and costs the player 1. Torment of 2 would show here as a higher
        // cost. The enemy's stunned roll keeps its own turn out of the sum.
        Assert.Equal((16, 1), (battle.Enemy.Corruption.CurrentCorruption, battle.Player.Corruption.CurrentCorruption));
    }

    [Fact]
    public void A_negative_field_shields_the_player_only_while_a_sentinel_stands()
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("TinBeetle").AgainstDummy();
        // 30 is far more than the sentinel bears, so it breaks while keeping the player at 0, and
        // the next 2 reach the player in full.
        battle.Give(battle.Player, "NegativeFieldEffect", 2).Cast("Corrupt", 30, on: battle.Player);
        Assert.Equal(0, battle.Player.Corruption.CurrentCorruption);
        Assert.Equal(2, battle.Cast("Corrupt", 2, on: battle.Player).Player.Corruption.CurrentCorruption);
    }

    [Fact]
    public void A_corruption_blast_hits_everybody_once_when_its_sentinel_breaks()
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("BastionTurtle", gained: ("CorruptionBlastEffect", 2)).AgainstDummy(20);
        battle.Cast("Corrupt", 30, on: battle.Sentinels[0]);
        // 20 + 2 and 0 + 2: a blast that went off twice would leave 24 and 4.
        Assert.Equal((22, 2), (battle.Enemy.Corruption.CurrentCorruption, battle.Player.Corruption.CurrentCorruption));
    }

    [Fact]
    public void Welding_adds_only_what_is_new_to_the_meter()
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("TinBeetle").AgainstDummy(30);
        var sentinel = battle.Sentinels[0];
        // Read before the casts, which raise the maximum, and made whole so that the halves below
        // round down.
        var limit = (int)sentinel.Corruption.MaxCorruption;
        var before = battle.Enemy.Corruption.CurrentCorruption;
        battle.Cast("AugmentedWelding", 2, on: sentinel).Cast("AugmentedWelding", 1, on: sentinel);
        Assert.Equal((3, limit + 3), (sentinel.Corruption.CurrentCorruption, sentinel.Corruption.MaxCorruption));
        // The maximum grows by 2 and then by 1, and after each cast half of the new maximum is
        // purified. From a limit of 10 that would be 12 / 2 + 13 / 2 = 6 + 6.
        Assert.Equal(before - (limit + 2) / 2 - (limit + 3) / 2, battle.Enemy.Corruption.CurrentCorruption);
    }
}
