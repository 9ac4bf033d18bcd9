/*
 * Casts actions that read the faces of other dice and then change them, and checks both the
 * corruption left and the face each die shows afterwards. ShowTwo first gives the whole hand known
 * faces, so that no rolled face is counted by chance, and Shown reads a die back as its action and
 * its value with effects such as Doom included.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Actions that count the dice in play, and rewrite them.</summary>
public sealed class RewritingTests
{
    /// <summary>Two dice of the hand show the first face and the others a shield; the action is cast at an enemy of 30.</summary>
    [Theory]
    [InlineData("ClarityWhirlwind", 2, "RandomPurify", 24, "Purify", 4)]
    [InlineData("ClarityWhirlwind", 2, "Purify", 28, "RandomPurify", 4)]
    [InlineData("DazzlingLight", 3, "Confuse", 21, "Confuse", 8)]
    [InlineData("ShadowMastery", 2, "Corrupt", 22, "Corrupt", 4 + 5)]
    [InlineData("ShadowMastery", 2, "Purify", 30, "Purify", 4)]
    [InlineData("LunarAlignment", 2, "Purify", 26, "Purify", 3)]
    [InlineData("LowTide", EffectsValues.NO_VALUE, "Corrupt", 18, "Corrupt", 1)]
    [InlineData("CosmicWisdom", EffectsValues.NO_VALUE, "AreaCorrupt", 30, "Purify", 1)]
    public void An_action_on_the_whole_hand(string action, int value, string shown, int left, string becomes, int worth)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(30, rolls: new("Corrupt", 1));
        var dice = ShowTwo(battle, new(shown, 4));
        battle.Cast(Move.Find(battle.Show(battle.Hand[0], new(action, value))).Last());
        // LunarAlignment 2 finds two Purify dice and gives 2 for each, 30 down to 26, and each die
        // drops from 4 to 3. ShadowMastery finds no Corrupt among Purify dice, so enemy and dice
        // stay as they were.
        Assert.Equal(left, battle.Enemy.Corruption.CurrentCorruption);
        Assert.All(dice, die => Assert.Equal((becomes + "Action", worth), Shown(die)));
    }

    [Fact]
    public void A_reduction_counts_doom_and_keeps_it_off_the_reduced_dice()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(30);
        var dice = ShowTwo(battle, new("Corrupt", 3));
        battle.Give(battle.Player, "DoomEffect", 1).Cast("Reduction", 2, choosing: dice).Give(battle.Player, "DoomEffect", 1);
        // With one Doom each Corrupt 3 counts as 4 and falls to 1, so two dice give up 3 each: 30
        // down to 24.
        Assert.Equal(24, battle.Enemy.Corruption.CurrentCorruption);
        Assert.All(dice, static die => Assert.Equal(("CorruptAction", 1), Shown(die)));
    }

    [Fact]
    public void An_undertow_purifies_each_enemy_by_its_own_die()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20, rolls: new("Corrupt", 4)).AgainstDummy(20, rolls: new("Corrupt", 3));
        battle.Cast("Undertow", 2, choosing: [.. battle.Enemies.Select(battle.DieOf)]);
        // The die of 4 gives 3 and the die of 3 gives 2, each keeping 1. Those two ones are the 2
        // that the player takes at the end of the turn.
        Assert.Equal([17, 18], battle.Enemies.Select(static enemy => enemy.Corruption.CurrentCorruption));
        Assert.Equal(2, battle.EndTurn().Player.Corruption.CurrentCorruption);
    }

    [Fact]
    public void A_die_that_is_changed_to_purify_trades_doom_for_empower()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        var dice = ShowTwo(battle, new("Corrupt", 3));
        battle.Give(battle.Player, "DoomEffect", 4).Give(battle.Player, "EmpowerEffect", 2).Cast("ChangeToPurify", 2, choosing: dice);
        // Doom and Empower differ in size, so a die that still counted the wrong one would not
        // read 3.
        Assert.All(dice, static die => Assert.Equal(("PurifyAction", 3), Shown(die)));
    }

    private static DiceInstance[] ShowTwo(Arena battle, ShownFace face)
    {
        foreach (var die in battle.Hand)
            battle.Show(die, new("PlayerSelfLightShield", 1));
        // Takes the last two, which leaves the first die free to carry the action.
        return [.. battle.Hand.TakeLast(2).Select(die => battle.Show(die, face))];
    }

    private static (string, int) Shown(DiceInstance die) => (die.ActionFace.BattleAction!.Name, die.ActionFace.ModifiedActionValue);
}
