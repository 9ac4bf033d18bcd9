/*
 * Checks how much of a purify or corrupt gets through the effects on the target and its source,
 * and how the meter and the reactions follow. Cases write effects as text such as "ThickSkinEffect
 * 3, ReinforcedEffect 9", which Effects turns into objects that Give puts on a unit. The expected
 * sums build on a new beast that stands at 50. The return value of Purify and Corrupt is the
 * amount that landed, which can be less than what was sent.
 */
namespace Ondrel.Tests;

public sealed class CorruptionTests : BattleTest
{
    public enum Act
    {
        Purify,
        Corrupt,
    }

    /// <summary>The effects are those of the target, before and after. In another order they would let another amount through.</summary>
    [Theory]
    [InlineData(Act.Purify, 2, 0, "ReinforcedEffect 3", "ReinforcedEffect 2")]
    [InlineData(Act.Purify, 3, 0, "ReinforcedEffect 3", "")]
    [InlineData(Act.Purify, 5, 2, "ThickSkinEffect 3", "ThickSkinEffect 3")]
    [InlineData(Act.Purify, 5, 1, "ShadowMantleEffect 4", "")]
    [InlineData(
        Act.Purify,
        5,
        5,
        "ThickSkinEffect 3, ReinforcedEffect 9",
        "ThickSkinEffect 3, ReinforcedEffect 9",
        CorruptionPurifyModifierEnum.PIERCE
    )]
    [InlineData(Act.Purify, EffectsValues.INFINITY_PURIFY, EffectsValues.INFINITY_PURIFY, "SerenityEffect 3", "SerenityEffect 3")]
    [InlineData(Act.Purify, CorruptionStats.NOT_LANDED, CorruptionStats.NOT_LANDED, "SerenityEffect 3", "SerenityEffect 3")]
    [InlineData(Act.Corrupt, 7, 2, "RockPlateEffect 2, LightShieldEffect 3", "RockPlateEffect 2")]
    [InlineData(
        Act.Corrupt,
        7,
        7,
        "RockPlateEffect 2, LightShieldEffect 3, BarrierEffect 1",
        "RockPlateEffect 2, LightShieldEffect 3, BarrierEffect 1",
        CorruptionPurifyModifierEnum.PIERCE
    )]
    [InlineData(Act.Corrupt, 5, 0, "LightShieldEffect 3, BarrierEffect 2", "BarrierEffect 1")]
    [InlineData(Act.Corrupt, 2, 0, "LightShieldEffect 5, BarrierEffect 2", "LightShieldEffect 3, BarrierEffect 2")]
    [InlineData(
        Act.Corrupt,
        5,
        5,
        "RockPlateEffect 2, TormentEffect 4",
        "RockPlateEffect 2, TormentEffect 4",
        CorruptionPurifyModifierEnum.ANOMALY
    )]
    [InlineData(
        Act.Corrupt,
        5,
        0,
        "IncorruptibleEffect -2, LightShieldEffect 3",
        "IncorruptibleEffect -1, LightShieldEffect 3",
        CorruptionPurifyModifierEnum.ANOMALY
    )]
    [InlineData(Act.Corrupt, 2, 5, "TormentEffect 3", "TormentEffect 3", CorruptionPurifyModifierEnum.PIERCE)]
    [InlineData(Act.Corrupt, 4, CorruptionStats.NOT_LANDED, "DodgeEffect 95", "DodgeEffect 91")]
    public void A_target_changes_what_lands(
        Act act,
        int amount,
        int landed,
        string before,
        string after,
        CorruptionPurifyModifierEnum modifier = default
    )
    {
        var beast = NewBeast();
        foreach (var (effect, stacks) in Effects(before))
            Give(beast.Object, effect, stacks);
        Assert.Equal(landed, act == Act.Purify ? beast.Purify(amount, null, modifier) : beast.Corrupt(amount, null, modifier));
        // Names, amounts and order are compared as one text, so a used-up effect must be gone from
        // the list and not stay at 0. Corrupting by 5 against a shield of 3 and a barrier of 2
        // uses up the shield, and the barrier stops the other 2 for one of its own, which leaves
        // "BarrierEffect 1".
        Assert.Equal(
            after,
            string.Join(", ", beast.UnitEffects.ActiveEffectsList.Select(instance => $"{instance.Effect.Name} {instance.EffectAmount}"))
        );
        // A result below zero must not move the meter, hence the Math.Max. Purify 5 that lands as
        // 2 expects 50 - 2 = 48, Corrupt 7 that lands as 2 expects 52.
        var change = Math.Max(0, landed) * (act == Act.Purify ? -1 : 1);
        Assert.Equal(50 + change, beast.CurrentCorruption);
    }

    [Theory]
    [InlineData("TormentEffect 2, RockPlateEffect 1, LightShieldEffect 3")]
    [InlineData("LightShieldEffect 9")]
    [InlineData("BarrierEffect 1")]
    [InlineData("IncorruptibleEffect -2")]
    public void A_blow_on_the_player_lands_as_foreseen(string carried)
    {
        foreach (var (effect, stacks) in Effects(carried))
            Give(Player, effect, stacks);
        // The forecast has to be asked for first, because Corrupt can use up the very effects it
        // reckons with.
        var foreseen = PlayerStats.Foresee(5);
        Assert.Equal(foreseen, PlayerStats.Corrupt(5));
    }

    [Fact]
    public void Auras_double_for_each_unit_that_carries_one_after_serenity_is_added()
    {
        var beast = NewBeast();
        var other = NewBeast();
        Give(beast.Object, Shared.SerenityEffect, 1);
        Give(other.Object, Shared.HypersensitiveAuraEffect, 1);
        Give(Player, Shared.HypersensitiveAuraEffect, 1);
        // Serenity adds first, 3 + 1 = 4, and then the two carriers double it twice to 16.
        // Doubling first would give 3 * 4 + 1 = 13.
        Assert.Equal(16, beast.Purify(3, Player));
    }

    [Fact]
    public void A_minimized_player_purifies_with_one_whatever_he_casts()
    {
        var beast = NewBeast();
        Give(Player, Shared.MinimizeEffect, 2);
        // What counts is who casts: the player's 9 and even his endless amount shrink to 1, a blow
        // that has not landed stays that way, and the beast's own 9 lands in full.
        Assert.Equal(1, beast.Purify(9, Player));
        Assert.Equal(1, beast.Purify(EffectsValues.INFINITY_PURIFY, Player));
        Assert.Equal(CorruptionStats.NOT_LANDED, beast.Purify(CorruptionStats.NOT_LANDED, Player));
        Assert.Equal(9, beast.Purify(9, beast.Object));
    }

    /// <summary>
    /// Positive blows corrupt, negative ones purify, and 0 only lets time pass.
    /// </summary>
    [Theory]
    [InlineData("corrupted", 3, -3)]
    [InlineData("corrupted", 5, -3)]
    [InlineData("purified", -5, 3)]
    [InlineData("purified", -200)]
    [InlineData("corrupted", 200)]
    [InlineData("corrupted, purified", 3, 0, -3)]
    public void Blows_of_one_moment_give_one_reaction(string reactions, params int[] blows)
    {
        var beast = NewBeast();
        foreach (var blow in blows)
        {
            if (blow > 0)
                beast.Corrupt(blow);
            else if (blow < 0)
                beast.Purify(-blow);
            // Four steps keep two blows within one moment, so 3 and -3 give a single reaction. A 0
            // between them adds 20 steps, and each gets its own.
            World.Step(blow == 0 ? 20 : 4);
        }
        World.Step(20);
        Assert.Equal(reactions, string.Join(", ", beast.Reactions));
        Assert.Equal(Math.Clamp(50 + blows.Sum(), 0, 100), beast.CurrentCorruption);
    }

    /// <summary>
    /// Empty text gives no effects, since empty entries are removed. An entry that is not a name
    /// and a number parted by one space is passed over silently, while a name that is no property
    /// of EffectsList throws. Amounts may be negative, as in "IncorruptibleEffect -2".
    /// </summary>
    private static IEnumerable<(Effect Effect, int Amount)> Effects(string text)
    {
        foreach (var entry in text.Split(", ", StringSplitOptions.RemoveEmptyEntries))
            if (entry.Split(' ') is [var name, var amount])
                yield return ((Effect)typeof(EffectsList).GetProperty(name)!.GetValue(Shared)!, int.Parse(amount));
    }
}
