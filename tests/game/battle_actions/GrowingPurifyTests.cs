/*
 * Pins down the exact numbers of purifying actions, and of some that cost something, mark units or
 * bring dice. Each test begins its own arena, sets the counters or effects that an action depends
 * on, casts it by name or builds it by hand, and then compares meters, effects, hearts or piles.
 * Purified reads the result as the distance from Start, so it fits only enemies that began there.
 * The arena has to stand before Holder or Of is used, as both go through static instances.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Purifies whose amount comes from a count or from an effect, and those with a price or a second step.</summary>
public sealed class GrowingPurifyTests
{
    private const int Start = 50;

    /// <summary>
    /// Looked up on each use and not kept in a field, since each test begins an arena of its own.
    /// </summary>
    private static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    /// <summary>
    /// In order: 3 × 2 + 4 = 10; with the base as a factor 3 × 2 × 4 = 24; a count of zero still
    /// leaves the base of 4; a multiplier replaces the face, 3 × 5 + 4 = 19; without a face value
    /// the base takes its place, 3 × 4 + 4 = 16.
    /// </summary>
    [Theory]
    [InlineData(3, 2, null, false, 10)]
    [InlineData(3, 2, null, true, 24)]
    [InlineData(0, 2, null, true, 4)]
    [InlineData(3, 2, 5, false, 19)]
    [InlineData(3, EffectsValues.NO_VALUE, null, false, 16)]
    public void The_count_is_multiplied_and_meets_the_base(int count, int face, int? multiplier, bool multiplyByBase, int purified)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Start);
        var action = new ScholarChargeAction
        {
            PurifyCorruptAction = Of<PurifyAction>(battle, "PurifyAction"),
            PurifyMultiplier = multiplier,
            BasePurifyAmount = 4,
            MultiplyByBase = multiplyByBase,
        };
        Holder.EnhancedDiceAmount = count;
        battle.Do(() =>
        {
            // NO_VALUE stands for a face without a number, so it goes through the cast that takes
            // no amount.
            if (face == EffectsValues.NO_VALUE)
                action.CastTarget(battle.Enemy, battle.Player);
            else
                action.CastTargetAmount(battle.Enemy, face, battle.Player);
        });
        Assert.Equal(purified, Purified(battle.Enemy));
    }

    [Theory]
    [InlineData("SharkPayback", 2)]
    [InlineData("ApianSkyfall", 4)]
    [InlineData("TinkererLunge", 17)]
    [InlineData("OwllightCharge", 12)]
    [InlineData("ScholarCharge", 14)]
    [InlineData("AquarianFlux", 14)]
    [InlineData("GoddessVerdict", 16)]
    [InlineData("Transcendence", 21)]
    [InlineData("EngineAssault", 6)]
    [InlineData("ShieldBash", 10)]
    [InlineData("SoothingRelease", 8)]
    [InlineData("DeathritePurify", 4)]
    public void The_preview_tells_what_the_cast_then_does(string name, int purified)
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("CogAnt", level: 2).AgainstDummy(Start);
        battle.Give(battle.Player, "LightShieldEffect", 3).Give(battle.Player, "ReliefEffect", 4);
        battle.Show(battle.Hand[1], new("DissolveLifeCorrupt", 1));
        // The counters all differ, so an action that read the wrong one would give itself away by
        // its amount. SharkPayback, for one, deals 1 × 2 = 2.
        Holder.CorruptedTimesAmount = 1;
        Holder.ApianSkyFallAmount = 2;
        Holder.RepairedSentinelAmount = 3;
        Holder.BrokenSentinelAmount = 4;
        Holder.ConvertedDiceAmount = 5;
        Holder.EnhancedDiceAmount = 6;
        Holder.OrbsMovedAmount = 7;
        Holder.GoddessVerdictAmount = 8;
        Holder.ShuffledPoolAmount = 9;

        // Read before the cast, while the counters still stand as set above.
        Assert.EndsWith($"Now: Deal {purified} purification.", Of<BattleAction>(battle, name).GetActionDescription(2));
        // AquarianFlux is cast without a target, yet its blow is still looked for on the only
        // enemy.
        battle.Cast(name, 2, on: name == "AquarianFlux" ? null : battle.Enemy);
        Assert.Equal(purified, Purified(battle.Enemy));
    }

    [Fact]
    public void A_cast_that_waits_counts_when_its_blow_lands_and_one_with_nothing_to_count_is_refused()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Start);
        var payback = Of<SharkPaybackAction>(battle, "SharkPayback");
        // Nobody has been corrupted yet in this battle, so the count is zero and the hand may not
        // cast it.
        Assert.False(payback.CheckConditionToBeCasted(2, playerHand: true, DiceOwnerEnum.PLAYER));
        // The count is raised after the cast is called but within the same step. The expected 6 is
        // 3 × 2, so the action must read the count when the blow lands and not when it's called.
        battle.Do(() =>
        {
            payback.CastTargetAmount(battle.Enemy, 2, battle.Player);
            Holder.CorruptedTimesAmount = 3;
        });
        Assert.Equal(6, Purified(battle.Enemy));
    }

    /// <summary>Even if a mod has given it a number, which it doesn't need.</summary>
    [Theory]
    [InlineData(true, EffectsValues.NO_VALUE)]
    [InlineData(false, EffectsValues.NO_VALUE)]
    [InlineData(false, 2)]
    public void The_fire_trail_is_worth_the_heat_times_half_the_chant_that_it_has_just_raised(bool isVFXDisabled, int number)
    {
        // The expected 8 is the heat of 4 times half a chant of 4. The chant of 2 given here would
        // make only 4 × 1, so the raise has to come before the reckoning, in the preview as well
        // as in the cast.
        using var battle = Arena.With("Ravavi").AgainstDummy(Start);
        battle.Give(battle.Player, "ChantingEffect", 2).Do(static () => SoulHeat.Instance.ModifySoulHeat(4));
        VFXHandler.Instance.SetVFXDisabled(isVFXDisabled);
        var description = Of<BattleAction>(battle, "FieryProjection").GetActionDescription(EffectsValues.NO_VALUE);
        Assert.EndsWith("Now: Deal 8 purification.", description);
        battle.Cast("FieryProjection", number, on: battle.Enemy);
        Assert.Equal(8, Purified(battle.Enemy));
    }

    [Fact]
    public void The_surge_strikes_once_for_each_hex_as_hard_as_its_face_says()
    {
        using var battle = Arena.With("Vevuvu").Corrupted(0, of: 30).AgainstDummy(20);
        battle.Do(() => Of<HexAction>(battle, "Wound").CastAmount(3, battle.Player)).Cast("MadnessSurge", 2);
        // Three hexes at 2 each make 6. Enemy and player are added up, less the 20 that the enemy
        // began with, so it doesn't matter which of them a strike hits.
        Assert.Equal(6, battle.Enemy.Corruption.CurrentCorruption - 20 + battle.Player.Corruption.CurrentCorruption);
    }

    /// <summary>
    /// The affliction is halved and rounded up, multiplied by the cast's 3 and added to the base of
    /// 2: both 3 and 4 give 2 × 3 + 2 = 8, and 5 gives 3 × 3 + 2 = 11. Without affliction only the
    /// base is left, unless the flag is set, which makes it 2 + 3 = 5.
    /// </summary>
    [Theory]
    [InlineData(3, false, 8)]
    [InlineData(4, false, 8)]
    [InlineData(5, false, 11)]
    [InlineData(0, false, 2)]
    [InlineData(0, true, 5)]
    public void A_begun_step_of_the_targets_effect_counts(int affliction, bool isAtLeastAmount, int purified)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Start);
        var action = new PurifyEffectBasedAction
        {
            PurifyAction = Of<PurifyAction>(battle, "PurifyAction"),
            Effect = EffectsList.Instance.AfflictionEffect,
            EffectAmountDivider = 2,
            BasePurifyAmount = 2,
            BasePurifyAmountIsAmount = isAtLeastAmount,
        };
        // Zero means that the enemy doesn't have the effect at all, not that it's given an amount
        // of 0.
        if (affliction > 0)
            battle.Give(battle.Enemy, "AfflictionEffect", affliction);
        battle.Do(() => action.CastTargetAmount(battle.Enemy, 3, battle.Player));
        Assert.Equal(purified, Purified(battle.Enemy));
    }

    /// <summary>
    /// Only the first enemy is afflicted. Its 2 at a face of 2 make the 4 of
    /// CleansingConflagration, and the same 4 is what sets the two enemies apart under SharedPain.
    /// </summary>
    [Theory]
    [InlineData("CleansingConflagration", 4, 0)]
    [InlineData("SharedPain", 12, 8)]
    public void Each_enemy_is_purified_by_its_own_affliction(string name, int first, int second)
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("CogAnt").AgainstDummy(Start).AgainstDummy(Start);
        battle.Give(battle.Enemy, "AfflictionEffect", 2).Give(battle.Sentinels[0], "AfflictionEffect", 3);
        battle.Cast(name, 2);
        Assert.Equal([first, second], battle.Enemies.Select(Purified));
    }

    [Fact]
    public void The_price_is_paid_after_the_blow()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Start);
        // The blows add up to 7 + 5 = 12, so neither price may change them. The prices are one hex
        // die and one affliction on the player.
        battle.Cast("BloodyMoonRay", 7, battle.Enemy).Cast("RecklessBlow", 5, battle.Enemy);
        Assert.Equal(12, Purified(battle.Enemy));
        Assert.Equal(1, Holder.GetDiceByTypeAmount()[DiceTier.Hex]);
        Assert.Equal(1, battle.Amount(battle.Player, "AfflictionEffect"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_shatter_costs_a_heart_whether_or_not_it_is_seen(bool isVFXDisabled)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Start);
        var enemy = battle.Enemy;
        // Remembered before the cast, since the loss is judged against it.
        var hearts = PlayerData.Instance.CurrentPlayerHearts;
        VFXHandler.Instance.SetVFXDisabled(isVFXDisabled);
        battle.Cast("AbyssalShatter", 30, enemy);
        Assert.Equal((30, hearts - 1), (Purified(enemy), PlayerData.Instance.CurrentPlayerHearts));
    }

    [Fact]
    public void The_anchor_takes_its_share_rounded_down()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Start);
        battle.Cast("AnchorJudgement", on: battle.Enemy);
        // A share of 50 that falls between 16 and 17 has to come out as 16.
        Assert.Equal(16, Purified(battle.Enemy));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_anchor_on_endless_corruption_changes_no_meter_and_gives_the_choice_back(bool isVFXDisabled)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Start);
        var meter = (CorruptedAnimalCorruptionStats)battle.Enemy.Corruption;
        meter.SetInfinityCorruption(value: true);
        VFXHandler.Instance.SetVFXDisabled(isVFXDisabled);
        // Half of the test lies in this call: the arena throws if the choice doesn't come back to
        // the player.
        battle.Cast("AnchorJudgement", on: battle.Enemy);
        Assert.Equal(0, Purified(battle.Enemy));
    }

    [Fact]
    public void Every_third_whetting_gives_empower()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Start);
        // All four casts share one battle, so their order matters. The third empties the counter
        // and gives Empower, and the fourth begins a new count while the Empower stays.
        foreach (var expected in new[] { (1, 0), (2, 0), (0, 1), (1, 1) })
        {
            battle.Cast("SharpenFin", 1, battle.Enemy);
            Assert.Equal(expected, (battle.Amount(battle.Player, "SharpenFinEffect"), battle.Amount(battle.Player, "EmpowerEffect")));
        }
    }

    [Fact]
    public void The_rite_adds_a_soul_that_saves_a_heart_once_everybody_is_marked()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(Start);
        battle.Cast("IndigoRite", 1, battle.Enemy).World.Step(60);
        // Only the enemy is marked so far, so there must be no soul yet.
        Assert.False(BattleHandler.Instance.PlayerEffects!.IsPlayerIndigoSoulWithoutDecrease());

        // One soul is given by hand, and marking the player completes the rite, which clears both
        // marks and adds a second soul.
        battle.Give(battle.Player, "IndigoSoulEffect", 1).Cast("IndigoRite", 1, battle.Player).World.Step(60);
        Assert.Equal(0, battle.Amount(battle.Enemy, "IndigoRiteEffect") + battle.Amount(battle.Player, "IndigoRiteEffect"));
        var hearts = PlayerData.Instance.CurrentPlayerHearts;
        // Two souls save two of the three hearts, so exactly one is lost. Had the rite replaced
        // the soul or added none, two would be gone.
        battle.Cast("LoseHeart").Cast("LoseHeart").Cast("LoseHeart");
        Assert.Equal(hearts - 1, PlayerData.Instance.CurrentPlayerHearts);
    }

    [Fact]
    public void A_purged_die_comes_to_no_pile_and_stays_the_runs()
    {
        using var battle = Arena.With("Vevuvu");
        var inHand = battle.Hand.Count;
        var owned = Holder.GetTotalDiceAmount();
        battle.Cast("Purge");
        // The hand is one die short and the discard pile is empty, yet the run's total is as
        // before: the die is out of the battle but still owned.
        Assert.Equal((inHand - 1, 0, owned), (battle.Hand.Count, Holder.Discard.GetDicesAmount(), Holder.GetTotalDiceAmount()));
    }

    /// <summary>
    /// The numbers are the face, the dice that come to the hand and the dice that the run gains.
    /// StellarParadox leaves one in the hand but makes the run gain two.
    /// </summary>
    [Theory]
    [InlineData("Invoke", 3, 3, 0)]
    [InlineData("InvokeRisky", 2, 2, 0)]
    [InlineData("AerialNeedle", 2, 2, 0)]
    [InlineData("LastingInvoke", EffectsValues.NO_VALUE, 1, 1)]
    [InlineData("LastingInvoke", EffectsValues.NO_VALUE, 1, 2, "StellarParadox")]
    public void Invoked_dice_are_copies_of_one_die_and_only_lasting_ones_join_the_run(
        string name,
        int face,
        int copies,
        int kept,
        params string[] modifiers
    )
    {
        using var battle = Arena.With("Vevuvu").Under(modifiers);
        // The cast die leaves the hand, so this is what remains of the old dice. Whatever stands
        // after them is taken as invoked, which relies on new dice joining at the end.
        var others = battle.Hand.Count - 1;
        var owned = Holder.GetTotalDiceAmount();
        battle.Cast(name, face);
        var invoked = battle.Hand.Skip(others).Select(static die => die.Dice).ToList();
        Assert.Equal(copies, invoked.Count);
        Assert.Single(invoked.DistinctBy(static die => die.DiceName));
        // Written as "not this action, or it holds", so the check binds only the action that it
        // names.
        Assert.True(name != "InvokeRisky" || invoked[0].DiceTier.Name == DiceTier.Risky);
        Assert.True(name != "AerialNeedle" || invoked[0].DiceName == "Needle");
        // Dice that the run doesn't keep have to be marked for removal after the battle, and kept
        // ones must not be.
        Assert.All(invoked, die => Assert.Equal(kept == 0, die.RemoveAfterBattle));
        Assert.Equal(owned + kept, Holder.GetTotalDiceAmount());
    }

    [Fact]
    public void An_invoke_of_an_unknown_die_brings_nothing()
    {
        using var battle = Arena.With("Vevuvu");
        var before = (battle.Hand.Count, Holder.GetTotalDiceAmount());
        // Cast directly and not from a die, so the hand shouldn't even lose the one that would
        // have been used.
        battle.Do(() => new InvokeAction { SpecificDiceName = "No Such Die" }.Cast(battle.Player));
        Assert.Equal(before, (battle.Hand.Count, Holder.GetTotalDiceAmount()));
    }

    [Fact]
    public void An_invoke_of_a_tier_without_dice_gives_the_choice_back()
    {
        using var battle = Arena.With("Vevuvu");
        var others = battle.Hand.Count - 1;
        var risky = Of<InvokeAction>(battle, "InvokeRisky").SpecificDiceTier!;
        // Both the character's own list and the common one are emptied, since dice left in either
        // could still be invoked.
        DicesRewardsListsList.Instance.GetCurrentCharacterUnlockedDiceTierDiceList(risky)!.DiceList.Clear();
        DicesRewardsListsList.Instance.GetAnyCharacterUnlockedDiceTierDiceList(risky)!.DiceList.Clear();
        battle.Cast("InvokeRisky", 1);
        // The cast die is gone and none has come in its place.
        Assert.Equal(others, battle.Hand.Count);
    }

    /// <summary>
    /// Negative if the unit has been corrupted instead. It's wrong for a unit that didn't begin at
    /// Start.
    /// </summary>
    private static int Purified(SceneObject enemy) => Start - (int)enemy.Corruption.CurrentCorruption;

    /// <summary>
    /// The name is looked up in the static list and not in the battle passed in, which is only
    /// checked for a player. An action of another type than T fails at the cast.
    /// </summary>
    private static T Of<T>(Arena battle, string name)
        where T : BattleAction
    {
        Assert.NotNull(battle.Player);
        return (T)BattleActionsList.Instance.GetBattleAction(name)!;
    }
}
