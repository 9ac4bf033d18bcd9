/*
 * Checks actions whose bonus depends on the Wave on their target: they add Wave while it is low
 * and spend it once it is high enough. Each test sets up the Wave or the corruption first, casts,
 * and compares what is left.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class WaveTests
{
    /// <summary>The action purifies 2 at an enemy of 30 that has some Wave.</summary>
    [Theory]
    [InlineData("GeyserUppercut", 1, 28, 3, 0)]
    [InlineData("GeyserUppercut", 2, 28, 1, 2)]
    [InlineData("TidalJet", 2, 28, 4, 0)]
    [InlineData("TidalJet", 3, 24, 1, 0)]
    public void A_low_wave_grows_and_a_high_one_pays_for_the_bonus(string action, int wave, int left, int waveAfter, int drawn)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(30);
        var hand = battle.Hand.Count - 1;
        battle.Give(battle.Enemy, "WaveEffect", wave).Cast(action, 2, on: battle.Enemy);
        // GeyserUppercut pays at 2 and draws two dice, TidalJet pays at 3 and deals 6 instead of
        // 2. Below that, both add 2 Wave.
        Assert.Equal(
            (left, waveAfter, hand + drawn),
            (battle.Enemy.Corruption.CurrentCorruption, battle.Amount(battle.Enemy, "WaveEffect"), battle.Hand.Count)
        );
    }

    [Fact]
    public void A_headbutt_on_a_high_wave_gives_a_used_virtue_back()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 1).AgainstDummy(30);
        battle.Cast(battle.Virtue(0), on: battle.Enemy).Give(battle.Enemy, "WaveEffect", 3);
        battle.Cast("RefreshingHeadbutt", 2, on: battle.Enemy).Cast(battle.Virtue(0), on: battle.Enemy);
        // 30 less 1, 2 and 1 again: the second 1 shows that the virtue could be used twice.
        Assert.Equal(26, battle.Enemy.Corruption.CurrentCorruption);
    }

    [Theory]
    [InlineData("GeyserUppercut")]
    [InlineData("RefreshingHeadbutt")]
    [InlineData("TidalJet")]
    public void The_wave_of_a_blow_that_frees_its_enemy_breaks_once(string action)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(3).AgainstDummy(20);
        battle.Cast(action, 3, on: battle.Enemy);
        // One break takes 2 from the other enemy; a second would leave 16.
        Assert.Equal(18, battle.Enemies[1].Corruption.CurrentCorruption);
    }
}
