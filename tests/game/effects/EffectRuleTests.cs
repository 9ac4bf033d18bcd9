/*
 * Plays short battles with scripted enemy rolls and reads the outcome from corruption, effect
 * amounts or the running animation. A battle is built with Arena, and its calls chain, so their
 * order is the order of play. The enemy acts during EndTurn, which is why effects are given and
 * dice are cast before it. What is asserted afterwards then holds both the player's cast and the
 * enemy's blow.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The effects of the content, as a player meets them.</summary>
public sealed class EffectRuleTests
{
    /// <summary>The player has the effect, casts a die at an enemy of 20, and takes a blow of 3.</summary>
    [Theory]
    [InlineData("RockPlateEffect", 2, "Purify", 4, 16, 1)]
    [InlineData("IncorruptibleEffect", EffectsValues.NO_VALUE, "Purify", 4, 16, 0)]
    [InlineData("MinimizeEffect", 1, "Purify", 4, 19, 3)]
    [InlineData("HypersensitiveAuraEffect", EffectsValues.NO_VALUE, "Purify", 4, 12, 6)]
    [InlineData("CorruptedEnhanceEffect", 1, "Corrupt", 1, 23, 3)]
    public void An_effect_of_the_player_changes_what_lands(string effect, int amount, string action, int value, int enemy, int player)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20, rolls: new("Corrupt", 3));
        battle.Give(battle.Player, effect, amount).Cast(action, value, on: battle.Enemy).EndTurn();
        // Unchanged, Purify 4 would leave 16 and the blow 3. Hypersensitive Aura doubles both, 20
        // - 8 = 12 and 6, while Minimize lets only 1 of the 4 through.
        Assert.Equal((enemy, player), (battle.Enemy.Corruption.CurrentCorruption, battle.Player.Corruption.CurrentCorruption));
    }

    [Fact]
    public void Hollow_skin_keeps_off_one_shield_and_fortify_keeps_the_next_for_a_turn()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: new("Corrupt", 1));
        battle.Give(battle.Player, "FortifyEffect", 1).Give(battle.Player, "HollowSkinEffect", 1);
        // Hollow Skin is spent on the shield of 9, so only the 4 lands, and the enemy's blow of 1
        // leaves 3. Fortify carries that 3 over one turn only.
        battle.Cast("PlayerSelfLightShield", 9, on: battle.Player).Cast("PlayerSelfLightShield", 4, on: battle.Player).EndTurn();
        Assert.Equal(3, battle.Amount(battle.Player, "LightShieldEffect"));
        Assert.Equal(0, battle.EndTurn().Amount(battle.Player, "LightShieldEffect"));
    }

    [Fact]
    public void A_virtue_eater_acts_whenever_the_player_has_used_enough_virtues()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 1).AgainstDummy(rolls: new("Corrupt", 2));
        battle.Give(battle.Enemy, "VirtueEaterEffect", 2);
        var virtue = battle.Virtue(0);
        // With an amount of 2, every second virtue makes the enemy use its die of 2.
        foreach (var corruption in (ReadOnlySpan<int>)[0, 2, 2, 4])
        {
            battle.Do(() => battle.Enemy.Get<CorruptedAnimalEffects>()!.OnRuneCasted(virtue));
            Assert.Equal(corruption, battle.Player.Corruption.CurrentCorruption);
        }
    }

    [Fact]
    public void A_fox_lies_low_for_as_long_as_it_is_hidden()
    {
        using var battle = Arena.With("Vevuvu").Against("DuneFox", corruption: 50, rolls: new("Corrupt", 1));
        var body = battle.Enemy.Get<SpriteControl>()!;
        battle.Cast("Purify", 1, on: battle.Enemy).World.Step(60);
        Assert.True(body.IsAnimationPlaying(AnimationType.Skill));
        battle.EndTurn().EndTurn().EndTurn();
        Assert.True(body.IsAnimationPlaying(AnimationType.Idle));
    }
}
