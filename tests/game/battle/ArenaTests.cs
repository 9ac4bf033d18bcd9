/*
 * Plays short battles die by die and compares gauges, hearts and the hand with sums worked out by
 * hand. Each test sets starting values through the arena, casts a few faces and ends turns where
 * the enemy has to act.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Rules as a player meets them: from the die in the hand to the gauge.</summary>
public sealed class ArenaTests
{
    [Fact]
    public void Affliction_corrupts_its_bearer_in_the_next_turn()
    {
        using var battle = Arena.With("Vevuvu").Against("TideCrab", corruption: 20, rolls: new("Corrupt", 2));
        // The enemy goes from 20 to 23 by its affliction, and still attacks the player for 2.
        battle.Cast("Affliction", 3, on: battle.Enemy).EndTurn();
        Assert.Equal(23, battle.Enemy.Corruption.CurrentCorruption);
        Assert.Equal(2, battle.Player.Corruption.CurrentCorruption);
    }

    [Fact]
    public void A_second_action_comes_after_the_first_on_the_same_target()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20).AgainstDummy(30);
        // Both actions of the die strike the second dummy, 30 - 2 - 3 = 25, and the first keeps
        // its 20.
        battle.Cast(new ShownFace("Serenity", 2, "Purify", 3), on: battle.Enemies[1]);
        Assert.Equal([20, 25], battle.Enemies.Select(static enemy => enemy.Corruption.CurrentCorruption));
    }

    [Fact]
    public void A_shield_holds_off_what_it_can_and_a_full_meter_costs_a_heart()
    {
        using var battle = Arena.With("Vevuvu").Corrupted(4).AgainstDummy(rolls: new("Corrupt", 3));
        // The attack of 3 loses 2 to the shield, so 4 becomes 5. Unshielded, the next one fills
        // the meter, which empties at the price of a heart.
        battle.Cast("PlayerSelfLightShield", 2, on: battle.Player).EndTurn();
        Assert.Equal((5, 3), (battle.Player.Corruption.CurrentCorruption, PlayerData.Instance.CurrentPlayerHearts));
        battle.EndTurn();
        Assert.Equal((0, 2), (battle.Player.Corruption.CurrentCorruption, PlayerData.Instance.CurrentPlayerHearts));
    }

    [Fact]
    public void An_enemy_casts_its_converted_die_on_the_player_s_behalf()
    {
        using var battle = Arena.With("Vevuvu").Corrupted(5).AgainstDummy(rolls: new("Corrupt", 3));
        // The converted 3 is taken off the player's 5 instead of being added.
        battle.Cast("Manipulate", 1, choosing: battle.DieOf(battle.Enemy)).EndTurn();
        Assert.Equal(2, battle.Player.Corruption.CurrentCorruption);
    }

    [Fact]
    public void A_die_aimed_at_the_wrong_side_comes_back_and_the_right_one_wins()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(2);
        var die = battle.Show(battle.Hand[0], new("Serenity", 1));
        // A refused die must be back in the hand, not spent.
        Assert.False(battle.TryCast(new(die, battle.Player, [])));
        Assert.Contains(die, battle.Hand);
        Assert.True(battle.Cast("Purify", 2, on: battle.Enemy).IsWon);
    }
}
