/*
 * Plays whole battles to check what the effects and dice of enemies do to both sides. Arena builds
 * a battle step by step, with enemies standing in the order in which they are added, and the
 * battle's own calls then give effects, cast dice and end turns. Results are read through the
 * helpers at the end of the class, through the amounts of effects, and through singletons such as
 * CurrentCorruptedAnimals.Instance, which show the battle now running. Enemies mostly roll a
 * scripted face, so that the expected numbers can be worked out by hand. Where chance remains, a
 * test checks a sum or a range, or tries repeatedly.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>What enemies carry and cast, in whole battles.</summary>
public sealed class EnemyEffectTests
{
    /// <summary>
    /// Short for an effect or face without a number. It must stay a constant, because the
    /// attributes of the theories use it.
    /// </summary>
    private const int None = EffectsValues.NO_VALUE;

    /// <summary>
    /// Rolled by enemies whose own blow would blur the numbers, so that a change comes from the
    /// effect under test.
    /// </summary>
    private static readonly ShownFace Miss = new("Miss", None);

    /// <summary>
    /// Read anew at each use, and an enemy that is freed drops out, so later indexes shift. Keep a
    /// unit in a variable if it is needed after another one falls. The Enemies of a battle keep
    /// their places instead.
    /// </summary>
    private static List<SceneObject> Standing => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    [Fact]
    public void Doom_is_refilled_higher_each_turn_until_decline_ends_its_owner()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(50, rolls: Miss);
        var enemy = battle.Enemy;
        // Aphotic Instinct acts as soon as it is gained: it fills Doom to its own 10 and then
        // grows by 4 to 14, which Until waits for.
        battle.Give(enemy, "DeclineEffect", 3).Give(enemy, "AphoticInstinctEffect", 10).Until(() => Amounts() == (10, 14));
        battle.Cast("Purify", 6, on: enemy);
        Assert.Equal(
            AnimationType.Idle1,
            CorruptedAnimalEffectsList.Instance.AphoticInstinctEffect.GetAnimationType(enemy.Effects, "Idle")
        );
        battle.EndTurn();
        // Doom becomes the 14 that Aphotic Instinct showed before, and is not piled up to 24. One
        // turn later it is 18 and Aphotic Instinct is gone, and the third turn of Decline wins the
        // battle.
        Assert.Equal((14, 18), Amounts());
        battle.EndTurn();
        Assert.Equal((18, 0), Amounts());
        Assert.True(battle.EndTurn().IsWon);

        (int, int) Amounts() => (battle.Amount(enemy, "DoomEffect"), battle.Amount(enemy, "AphoticInstinctEffect"));
    }

    [Fact]
    public void While_the_Voidsmith_has_no_doom_the_turn_can_end_and_dice_no_longer_deny_it()
    {
        using var battle = Arena.With("Vevuvu").Against("Voidsmith", rolls: Miss);
        var die = battle.Show(battle.Hand[1], new("Corrupt", 1));
        // The rule is read in two places that have to agree: the words in the tooltip of the die
        // and the state that decides whether the turn may end. The cast of 24 has to turn both
        // around.
        Assert.Equal((true, false), Read());
        battle.Cast("Purify", 24, on: battle.Enemy);
        Assert.Equal((false, true), Read());

        (bool IsDenied, bool CanEnd) Read() =>
            (battle.ReadTooltip(die).Contains("You can’t end your turn"), !GameStateManager.Instance.ChooseActionState.IsAnyMustUseDice());
    }

    [Fact]
    public void A_wave_breaks_once_when_the_corruption_falls_to_it()
    {
        using var battle = Arena.With("Vevuvu").Corrupted(6).AgainstDummy(9).AgainstDummy(20);
        // The first cast brings 9 down to 6, still above the wave of 5, so nothing happens. The
        // next one reaches 5 and the wave takes 5 from everyone: the player goes from 6 to 1, the
        // other enemy from 20 to 15, and the owner is freed.
        battle.Give(battle.Enemy, "WaveEffect", 5).Cast("Purify", 3, on: battle.Enemy);
        Assert.Equal(6, Corruption(battle.Player));
        battle.Cast("Purify", 1, on: battle.Enemy);
        Assert.Equal((1, 15, 1), (Corruption(battle.Player), Corruption(battle.Enemies[1]), Standing.Count));
    }

    [Fact]
    public void A_crashed_wave_hits_with_its_larger_half_and_stays()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        battle.Give(battle.Enemy, "WaveEffect", 7).Cast("WaveCrasher", on: battle.Enemy);
        // Half of 7 is rounded up, so 20 - 4 = 16. The wave itself is not used up but falls by 1
        // to 6.
        Assert.Equal((16, 6), (Corruption(battle.Enemy), battle.Amount(battle.Enemy, "WaveEffect")));
    }

    [Theory]
    [InlineData("RandiantBombEffect", 0, 17)]
    [InlineData("CorruptionBlastEffect", 6, 23)]
    public void A_bomb_goes_off_when_its_sentinel_breaks(string bomb, int player, int enemy)
    {
        // The bomb of 3 belongs to the sentinel, and the cast of 30 is far more than needed to
        // break it. Both sides are hit alike: 3 and 20 become 0 and 17 by purifying, or 6 and 23
        // by corrupting.
        using var battle = Arena.With("Vevuvu").Corrupted(3).WithSentinel("BastionTurtle", gained: (bomb, 3)).AgainstDummy(20);
        battle.Cast("Corrupt", 30, on: battle.Sentinels[0]);
        Assert.Equal((player, enemy), (Corruption(battle.Player), Corruption(battle.Enemy)));
    }

    [Theory]
    [InlineData("DeathBombEffect", 2, 22, 0)]
    [InlineData("CursedSpiritEffect", 2, 20, 0)]
    [InlineData("BlightedSoulEffect", 0, 20, 2)]
    [InlineData("CursedBubbleEffect", 2, 20, 0)]
    public void A_freed_enemy_leaves_something_behind(string effect, int player, int other, int doom)
    {
        // The second enemy keeps the battle from being won at once, so that what is left behind
        // can still land. Only the Death Bomb reaches both the player and the other enemy;
        // Blighted Soul leaves Doom on the survivor.
        using var battle = Arena.With("Vevuvu").AgainstDummy(3).AgainstDummy(20);
        battle.Give(battle.Enemy, effect, 2).Cast("Purify", 3, on: battle.Enemy);
        var survivor = battle.Enemies[1];
        Assert.Equal((player, other, doom), (Corruption(battle.Player), Corruption(survivor), battle.Amount(survivor, "DoomEffect")));
    }

    [Fact]
    public void The_last_enemy_casts_nothing_as_it_leaves()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(3);
        // The same Cursed Spirit that deals 2 while another enemy stands deals nothing here,
        // because its owner's fall wins the battle.
        battle.Give(battle.Enemy, "CursedSpiritEffect", 2).Cast("Purify", 3, on: battle.Enemy);
        Assert.Equal((true, 0), (battle.IsWon, Corruption(battle.Player)));
    }

    [Fact]
    public void A_dodge_is_answered_wears_off_and_is_whole_again_after_the_round()
    {
        using var battle = Arena.With("Vevuvu").Corrupted(0, of: 30).AgainstDummy(20, rolls: new("Corrupt", 1));
        var enemy = battle.Enemy;
        // The dodge keeps all 5 off and costs 25, leaving 75. The order of the two gifts matters,
        // because the dodge is later taken from the first place of the list.
        battle.Give(enemy, "CorruptedDodgeEffect", 100).Give(enemy, "CorruptedRiposteEffect", 2).Cast("Purify", 5, on: enemy);
        Assert.Equal((20, 75), (Corruption(enemy), battle.Amount(enemy, "CorruptedDodgeEffect")));
        Assert.Equal(10, battle.Amount(enemy, "CorruptedCriticalEffect"));
        // The answer is 2 when plain and 4 when doubled by the critical effect just gained, which
        // is left to chance.
        Assert.InRange(Corruption(battle.Player), 2, 4);
        // Takes the remaining 75 away but keeps the effect at zero. If it were removed there,
        // nothing would be left to fill up again to 100 at the end of the round.
        battle.Do(() =>
            enemy.Effects.IsEffectActiveAndDecreaseEffect(
                enemy.Effects.ActiveEffectsList[0].Effect,
                75,
                activateFeedback: false,
                removeOnZero: false
            )
        );
        Assert.Equal(100, battle.EndTurn().Amount(enemy, "CorruptedDodgeEffect"));
    }

    [Fact]
    public void A_dodge_of_fifty_is_spent_by_two_dodges_and_comes_back_with_its_number()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: Miss);
        var dodge = CorruptedAnimalEffectsList.Instance.CorruptedDodgeEffect;
        var effects = battle.Give(battle.Enemy, dodge.Name, 50).Enemy.Effects;
        var icon = effects.IsEffectActiveGetEffectInstance(dodge)!;
        // Even at 100 there is no dodge when the source is missing or is the owner itself, and
        // neither check may cost anything, or the amounts below would be off.
        Assert.False(dodge.CheckDodgePurify(100, effects, source: null) || dodge.CheckDodgePurify(100, effects, battle.Enemy));
        // A dodge depends on chance, so it is tried up to 99 times. Assert.Contains stops at the
        // first success, so each round pays for one dodge: 50, 25, 0.
        foreach (var shown in (ReadOnlySpan<string>)["25", " "])
        {
            battle.Do(() =>
                Assert.Contains(Enumerable.Range(0, 99), _ => dodge.CheckDodgePurify(icon.EffectAmount, effects, battle.Player))
            );
            Assert.Equal(shown, icon.EffectAmountText!.Text);
        }
        // At zero the icon is blank but stays, and the same instance shows 50 again after the
        // turn.
        Assert.Equal(0, icon.EffectAmount);
        battle.EndTurn();
        Assert.Equal("50", icon.EffectAmountText!.Text);
    }

    [Fact]
    public void Composure_keeps_as_many_corruptions_off_the_second_bar_as_there_is_of_it()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        var stats = battle.Give(battle.Enemy, "DontOvercorruptEffect", 2).Enemy.Get<CorruptedAnimalCorruptionStats>()!;
        // The dummy's first bar is already full, so each Corrupt 1 would go to the second.
        // Composure 2 swallows the first two, and the third gets through.
        foreach (var taken in (ReadOnlySpan<int>)[0, 0, 1])
        {
            battle.Cast("Corrupt", 1, on: battle.Enemy);
            Assert.Equal(taken, stats.CurrentOverCorruption);
        }
    }

    [Theory]
    [InlineData("BlightedSoulEffect", 1, true)]
    [InlineData("ObscureEffect", None, false)]
    public void A_bar_is_hidden_from_the_second_turn_on(string effect, int amount, bool isFirstBar)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: Miss).AgainstDummy(rolls: Miss);
        battle.Give(battle.Enemy, effect, amount);
        Assert.Equal((false, false), HiddenBars(battle.Enemy));
        // The first enemy has had the effect since turn one and is hidden only now. The second
        // gets it during turn two and is hidden at once, so what counts is the turn and not how
        // long the effect has been there.
        battle.EndTurn().Give(battle.Enemies[1], effect, amount);
        Assert.All(battle.Enemies, enemy => Assert.Equal((isFirstBar, !isFirstBar), HiddenBars(enemy)));

        // A hidden amount is shown with a question mark. The pair is the first bar, then the
        // second.
        static (bool, bool) HiddenBars(SceneObject enemy)
        {
            var gauge = enemy.Get<CorruptedAnimalEffects>()!.CorruptedAnimalCorruptionGauge;
            return (gauge.CorruptionAmountText.Text.Contains('?'), gauge.OverCorruptedAmountText.Text.Contains('?'));
        }
    }

    /// <summary>An enemy that rolls a blow of 1 has the effect for some turns.</summary>
    [Theory]
    [InlineData("CorruptedCriticalEffect", 100, 1, 2)]
    [InlineData("FreezeEnemyEffect", 1, 2, 1)]
    [InlineData("GrimAwakeningEffect", 2, 3, 7)]
    [InlineData("HatchingChrysalisEffect", 2, 3, 1)]
    public void An_effect_changes_what_its_owner_deals(string effect, int amount, int turns, int dealt)
    {
        using var battle = Arena.With("Vevuvu").Corrupted(0, of: 30).AgainstDummy(rolls: new("Corrupt", 1));
        battle.Give(battle.Enemy, effect, amount);
        // Without an effect each turn deals 1. Freeze 1 therefore loses one blow of two, a
        // chrysalis of 2 loses two of three, and a sure critical turns 1 into 2.
        for (var i = 0; i < turns; i++)
            battle.EndTurn();
        Assert.Equal(dealt, Corruption(battle.Player));
    }

    [Fact]
    public void An_outbreak_comes_at_half_with_the_fraction_dropped()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(15, of: 15);
        var enemy = battle.Enemy;
        // Half of 15 is 7.5 and counts as 7. After Purify 7 the enemy is at 8, so the outbreak
        // waits; one more brings it to 7, and it turns into Doom 2 and is spent.
        Assert.Equal(0, battle.Give(enemy, "OutbreakEffect", 2).Cast("Purify", 7, on: enemy).Amount(enemy, "DoomEffect"));
        battle.Cast("Purify", 1, on: enemy);
        Assert.Equal((2, 0), (battle.Amount(enemy, "DoomEffect"), battle.Amount(enemy, "OutbreakEffect")));
    }

    [Fact]
    public void A_disruption_strikes_as_often_as_its_amount_and_grows()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20, rolls: Miss);
        battle.Give(battle.Enemy, "RealityDisruptionEffect", 2).EndTurn().EndTurn();
        // Who is struck is not fixed, so both sides are added up. The strikes are 2 in the first
        // turn and 3 in the second, 20 + 5 = 25, and the amount has then grown from 2 to 4.
        Assert.Equal(25, Corruption(battle.Enemy) + Corruption(battle.Player));
        Assert.Equal(4, battle.Amount(battle.Enemy, "RealityDisruptionEffect"));
    }

    [Theory]
    [InlineData("UnpredictableEffect")]
    [InlineData("VengefulStabEffect")]
    public void Each_owner_begins_its_own_count_anew_also_when_its_effects_are_cleared(string effect)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: Miss).AgainstDummy(rolls: Miss);
        var enemy = battle.Enemy;
        // The other enemy has the same effect with 5. If the count were kept on the effect and not
        // for each owner, the first enemy would begin again at 5 instead of 2.
        battle.Give(enemy, effect, 2).Give(battle.Enemies[1], effect, 5);
        // The count falls to 1, runs out and begins again at 2, then falls to 1. Clearing the
        // effects at that point brings it back to 2.
        foreach (var left in (ReadOnlySpan<int>)[1, 2, 1])
            Assert.Equal(left, battle.Cast("Purify", 1, on: enemy).Amount(enemy, effect));
        Assert.Equal(2, battle.Do(enemy.Effects.RemoveAllEffectsWithCallbacks).Amount(enemy, effect));
    }

    [Fact]
    public void A_gorger_eats_only_so_many_dice_a_round()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: Miss);
        battle.Give(battle.Enemy, "DiceGorgerEffect", 1).Cast("Purify", 1, on: battle.Enemy).Cast("Purify", 1, on: battle.Enemy);
        // The first die is eaten and never reaches the discard; the second exceeds the limit of 1
        // and lands there. The limit is whole again after the turn.
        Assert.Equal(1, PlayerDiceHolder.Instance.Discard.GetDicesAmount());
        Assert.Equal(1, battle.EndTurn().Amount(battle.Enemy, "DiceGorgerEffect"));
    }

    [Fact]
    public void Cursed_sands_bring_hex_dice_throw_them_back_and_wear_off()
    {
        using var battle = Arena.With("Vevuvu").Corrupted(0, of: 30).Carrying("WoundDie");
        // The enemy is added in a second statement because its effect has to be looked up in the
        // world of the battle that the first one creates.
        battle.AgainstDummy(brings: new(battle.World.Assets.Find<Effect>("CursedSandsEffect"), 150));
        var hand = battle.Hand.Count;
        // One cast lowers the sands by 20, from 150 to 130. Waiting for that number lets the die
        // return to the hand before the count is compared.
        battle.Cast("Purify", 1, on: battle.Enemy).Until(() => battle.Amount(battle.Enemy, "CursedSandsEffect") == 130);
        Assert.Equal((3, 3), (hand, battle.Hand.Count));
    }

    [Theory]
    [InlineData("Draw", 1)]
    [InlineData("Reroll", 0)]
    public void A_hex_die_that_draws_or_rerolls_comes_back_with_those_dice(string action, int gained)
    {
        using var battle = Arena.With("Vevuvu").Corrupted(0, of: 30).Carrying("WoundDie", 20);
        battle.AgainstDummy(brings: new(battle.World.Assets.Find<Effect>("CursedSandsEffect"), 150));
        var hand = battle.Hand.Count;
        // A gain of 0 marks the reroll, which needs a chosen die; drawing needs none. The used die
        // comes back in both cases, so only the drawn die makes the hand larger.
        battle.Cast(action, 1, choosing: gained == 0 ? [battle.Hand[1]] : []);
        Assert.Equal(hand + gained, battle.Hand.Count);
    }

    [Theory]
    [InlineData("Safe", 0)]
    [InlineData("Risky", 2)]
    public void A_necrotic_presence_answers_only_risky_dice(string tier, int hexes)
    {
        using var battle = Arena.With("Vevuvu");
        battle.Carrying(battle.World.Assets.All<PlayerDice>().First(die => die.DiceTier.Name == tier).Name, 8).AgainstDummy();
        battle.Give(battle.Enemy, "NecroticPresenceEffect", 2).Cast("Purify", 1, on: battle.Enemy);
        var holder = PlayerDiceHolder.Instance;
        // Dice move between hand, draw pool and discard as they are used, so the three are added
        // up. The total stays 8 unless hex dice have joined.
        Assert.Equal(8 + hexes, holder.DrawPool.GetDicesAmount() + holder.Discard.GetDicesAmount() + battle.Hand.Count);
    }

    [Fact]
    public void A_stunning_aura_forbids_the_players_rerolls_until_its_owner_is_freed()
    {
        // The first enemy has 1 corruption, so a single Purify 1 frees it, while the second keeps
        // the battle going for another try.
        using var battle = Arena.With("Vevuvu").AgainstDummy(1).AgainstDummy();
        battle.Give(battle.Enemy, "StunningAuraEffect", None);
        Assert.False(TryReroll());
        battle.Cast("Purify", 1, on: battle.Enemy);
        Assert.True(TryReroll());

        // Answers whether the battle accepts the cast. The hand is read anew each time, since the
        // Purify in between has used a die.
        bool TryReroll() => battle.TryCast(new(battle.Show(battle.Hand[0], new("Reroll", 1)), null, [battle.Hand[1]]));
    }

    [Theory]
    [InlineData("Purify", 1)]
    [InlineData("Corrupt", 0)]
    public void An_eldritch_influence_dooms_somebody_for_a_virtue_that_was_not_forced(string virtue, int doom)
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, virtue, 1).AgainstDummy();
        battle.Give(battle.Enemy, "EldritchInfluenceEffect", None).Cast(battle.Virtue(0), on: battle.Enemy);
        // Either side may get the Doom, so the two amounts are added up.
        Assert.Equal(doom, battle.Amount(battle.Player, "DoomEffect") + battle.Amount(battle.Enemy, "DoomEffect"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Veduzus_fall_is_reported_once_with_whose_doing_it_was(bool isByPlayer)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(2).AgainstDummy();
        List<bool> reports = [];
        battle.Player.When(EnemyChannels.Current.OnVeduzuPurifiedByPlayer, reports.Add);
        battle.Give(battle.Enemy, "UncontrollableVeduzuEffect", 9).Cast("Purify", 1, on: battle.Enemy);
        // The cast of 1 leaves the enemy at 1, and being purified without falling must not be
        // reported.
        Assert.Empty(reports);
        battle.Do(() =>
        {
            // The first blow frees the enemy and the second hits one that has already fallen, both
            // within the same action. Only one report may come of it.
            for (var blow = 0; blow < 2; blow++)
                battle.Enemy.Corruption.Purify(1, isByPlayer ? battle.Player : battle.Enemies[1]);
        });
        Assert.Equal([isByPlayer], reports);
    }

    [Fact]
    public void Blades_answer_every_die_that_the_player_rerolls()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        battle.Give(battle.Enemy, "BladesOfPainEffect", None).Cast("Reroll", 2, choosing: [battle.Hand[1], battle.Hand[2]]);
        // Each of the two rerolled dice costs the player 1; the die that casts the reroll does not
        // count.
        Assert.Equal(2, Corruption(battle.Player));
    }

    [Fact]
    public void Auras_hinder_the_player_until_their_owner_is_freed()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 1).AgainstDummy(2, rolls: Miss).AgainstDummy(rolls: Miss);
        var hand = battle.Hand.Count;
        var bag = AssetsReference.Asset<DrawPoolDescriptionData>("DiceBagButton");
        Assert.Empty(bag.GetEffects());
        // Both auras show their result in the new turn: one die fewer is drawn, the bag names the
        // paralyzing aura alone, and the virtue in place 0 counts as used.
        battle.Give(battle.Enemy, "ParalyzingAuraEffect", None).Give(battle.Enemy, "SilencingAuraEffect", None).EndTurn();
        Assert.Equal("ParalyzingAuraEffect", Assert.Single(bag.GetEffects()).Name);
        Assert.Equal(hand - 1, battle.Hand.Count);
        Assert.Contains(0, PlayerCurrentRunes.Instance.UsedRuneIndexes);
        battle.Cast("Purify", 2, on: battle.Enemy);
        // The virtue is free again as soon as the owner falls, but the missing die comes back only
        // with the next draw.
        Assert.Empty(PlayerCurrentRunes.Instance.UsedRuneIndexes);
        Assert.Empty(bag.GetEffects());
        Assert.Equal(hand, battle.EndTurn().Hand.Count);
    }

    [Fact]
    public void The_deep_lends_a_virtue_traps_at_six_and_takes_only_its_own_virtue_back()
    {
        // The player's own virtue has the value 2 and the lent one 1, so the values alone tell
        // which of them is left once the enemy is freed.
        using var battle = Arena
            .With("Vevuvu")
            .Corrupted(2)
            .WithVirtue(3, "SelfPurify", 2)
            .AgainstDummy(2, rolls: new("CorruptedAnchor", None));
        battle.Give(battle.Enemy, "DeepnessPresenceEffect", None);
        Assert.Equal([1, 2], Virtues());
        battle.EndTurn();
        Assert.Equal((6, 1), (Corruption(battle.Player), battle.Amount(battle.Player, "CorruptedBubbleEffect")));
        battle.Cast("Purify", 2, on: battle.Enemy);
        Assert.Equal([2], Virtues());

        // Empty places have no action and are left out; the others keep the order of their places.
        static int[] Virtues() =>
            [
                .. PlayerCurrentRunes
                    .Instance.NonShuffledRunes.Where(static rune => rune.BattleAction is not null)
                    .Select(static rune => rune.ActionValue),
            ];
    }

    [Fact]
    public void Corrupted_astrium_fires_when_it_is_full()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: new("EnemySelfCorruptedAstrium", 2));
        Assert.Equal(0, Corruption(battle.EndTurn().Player));
        // The two entries are worked out from left to right, so the amount is read after this
        // second turn has ended. Filling up costs the player 3 and empties the astrium.
        Assert.Equal((3, 0), (Corruption(battle.EndTurn().Player), battle.Amount(battle.Enemy, "CorruptedAstriumEffect")));
    }

    [Fact]
    public void A_devour_grows_each_time_its_caster_overcorrupts()
    {
        using var battle = Arena.With("Vevuvu").Corrupted(0, of: 30).AgainstDummy(rolls: new("Devour", 3));
        var enemy = battle.Enemy.Enemy;
        // With room for only 1 on the second bar, the next Corrupt 1 is enough to overcorrupt the
        // enemy.
        battle.EndTurn().Do(() => enemy.CorruptedAnimalCorruptionStats.ModifyMaxOverCorruptionExactlyNewAmountAndZero(1));
        battle.Cast("Corrupt", 1, on: battle.Enemy);
        // The numbers fit a growth of 2 each time: 3 in the turn and 5 on overcorrupting make 8,
        // and 7 comes next.
        Assert.Equal((8, 7), (Corruption(battle.Player), enemy.CorruptedAnimalOverCorruption.OverCorruptionAction.ActionAmount));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_full_blob_overfills_and_pops(bool areEffectsOff)
    {
        using var battle = Arena.With("Vevuvu").Against("DesecratorBlob").AgainstDummy();
        var blob = battle.Enemy;
        // Read before the blob pops, because the player's corruption is compared with it
        // afterwards.
        var bomb = battle.Amount(blob, "DeathBombEffect");
        VFXHandler.Instance.SetVFXDisabled(areEffectsOff);
        blob.Get<CorruptedAnimalCorruptionStats>()!.ModifyOverCorruption(99);
        // Steps one at a time until the clip is seen, for at most 600 steps. The second search
        // goes on where the first stopped, so Die must come before DieIdle, with visual effects on
        // or off.
        foreach (var clip in (ReadOnlySpan<AnimationType>)[AnimationType.Die, AnimationType.DieIdle])
            Assert.Contains(Enumerable.Range(0, 600), _ =>
            {
                battle.World.Step(1);
                return blob.Get<SpriteControl>()!.IsAnimationPlaying(clip);
            });
        battle.Until(static () => BattleBot.IsFree);
        Assert.Equal((1, bomb), (Standing.Count, Corruption(battle.Player)));
    }

    [Fact]
    public void An_unstable_enemy_frees_itself()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: new("Instability", None));
        // No die is cast by the player, so the win comes from the enemy's own roll.
        Assert.True(battle.EndTurn().IsWon);
    }

    [Theory]
    [InlineData("PurifyAction", 1)]
    [InlineData("InvokeAction", 0)]
    public void A_reshaped_face_of_a_sentinel_stays_for_the_battle_unless_its_die_begins_by_invoking(string firstFace, int reshaped)
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("BastionTurtle");
        var faces = battle.World.Assets.Find<CompanionData>("BastionTurtle")!.CompanionLevels[0].CompanionDice.DiceFaces;
        // The face is put into the sentinel's data before the enemy is added and the turn is
        // played, so that the reshaping meets a die that begins with the given action.
        faces[0] = new("", 1, BattleActions.BattleActionsList.Instance.GetBattleAction(firstFace));
        var dice = battle.AgainstDummy(rolls: new("AreaSentinelReshape", None)).EndTurn().Sentinels[0].DiceActivation;
        // Only faces that corrupt and are also marked to last for the battle count as reshaped.
        Assert.Equal(
            reshaped,
            dice.BasicDice.GetDiceFaces().Count(static face => face is { KeepChangesForBattle: true, BattleAction.Name: "CorruptAction" })
        );
    }

    [Fact]
    public void A_reborn_body_is_half_corrupted_and_has_its_effects_again()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(5, rolls: new("SolarRebirth", None));
        var enemy = battle.Enemy;
        var rebirth = battle.World.Assets.Find<BattleActions.SolarRebirthAction>("SolarRebirthAction")!;
        // The list of effects to return is taken while Thorn is 3. The 4 given afterwards make it
        // 7, yet the reborn body has 3 again, which shows that the recorded state is used and not
        // the latest.
        battle.Give(enemy, "ThornEffect", 3).Do(() => rebirth.PopulateOndrelReturnPreviewEffects(enemy, enemy.Effects.ActiveEffectsList));
        battle.Give(enemy, "ThornEffect", 4).EndTurn();
        Assert.Equal((rebirth.GetOndrelOneStartingMaxCorruption() / 2, 3), (Corruption(enemy), battle.Amount(enemy, "ThornEffect")));
    }

    [Fact]
    public void Links_add_up_on_the_source_and_go_with_their_minions()
    {
        using var battle = WhaleAmongMinions();
        // The three are kept in variables, because the places in Standing shift as soon as the
        // left minion is freed.
        var left = Standing[0];
        var whale = Standing[1];
        var right = Standing[2];
        foreach (var minion in (ReadOnlySpan<SceneObject>)[left, right])
            battle.Give(minion, "EnemySkinLinkEffect", 2).Give(minion, "EnemyBoostLinkEffect", None);
        battle.EndTurn();
        // The two links of 2 add up to 4 on the whale. Each minion takes its own 2 with it, while
        // the boost lasts until the last link is gone.
        Assert.Equal((4, true), Linked());
        battle.Cast("Purify", 5, on: left);
        Assert.Equal((2, true), Linked());
        battle.Cast("Purify", 5, on: right);
        Assert.Equal((0, false), Linked());

        (int, bool) Linked() => (battle.Amount(whale, "SkinCorruptionSourceLinkEffect"), whale.DiceActivation.IsBoosted);
    }

    [Fact]
    public void A_connected_minion_passes_on_the_larger_half()
    {
        using var battle = WhaleAmongMinions();
        battle.Give(Standing[0], "EldritchConnectionEffect", None).Cast("Purify", 3, on: Standing[0]);
        // Of the 3 taken from the minion, half rounded up is passed on: 50 - 2 = 48.
        Assert.Equal(48, Corruption(Standing[1]));
    }

    [Fact]
    public void Each_side_is_rebuilt_with_its_own_welding()
    {
        using var battle = WhaleAmongMinions();
        battle.Give(Standing[1], "CorruptedRepairEffect", None).Cast("Purify", 5, on: Standing[2]).EndTurn();
        // The places are left, whale, right. Only the right minion has been rebuilt so far, and it
        // has a welding of 4.
        Assert.Equal([0, 0, 4], Weldings());
        foreach (var minion in CurrentCorruptedAnimals.Instance.GetCorruptedAnimalsNotCorruptionSource())
            battle.Do(() => minion.Get<CorruptedAnimalCorruptionStats>()!.InstantlyDefeatEnemy(minionDefeatedByBossDefeat: false));
        battle.EndTurn();
        // It is the left one's first rebuilding and the right one's second, hence 4 and 8. A count
        // shared by both sides would give them the same number.
        Assert.Equal([4, 0, 8], Weldings());

        int[] Weldings() => [.. Standing.Select(enemy => battle.Amount(enemy, "CorruptedWeldingEffect"))];
    }

    [Fact]
    public void A_scrapped_minion_shields_the_others_and_is_replaced()
    {
        using var battle = WhaleAmongMinions(new("CorruptedScrapping", 2));
        var whale = Standing[1];
        battle.Give(whale, "FabricateSentinelsEffect", None).EndTurn();
        // Three standing means that the scrapped minion's place was filled within the same turn.
        Assert.Equal((10, 3), (battle.Amount(whale, "ShadowMantleEffect"), Standing.Count));
    }

    /// <summary>Many effects act as soon as they are gained, which for these is while the battle is still being set up.</summary>
    [Theory]
    [InlineData("AphoticInstinctEffect", 5)]
    [InlineData("DeepnessPresenceEffect", None)]
    [InlineData("CorruptedMoonlightEffect", 1)]
    [InlineData("DuskyConversion", 1)]
    [InlineData("SilencingAuraEffect", None)]
    [InlineData("ParalyzingAuraEffect", None)]
    [InlineData("HatchingChrysalisEffect", 2)]
    [InlineData("BlightedSoulEffect", 1)]
    [InlineData("ObscureEffect", None)]
    [InlineData("EldritchInfluenceEffect", None)]
    [InlineData("UnpredictableEffect", 1)]
    [InlineData("EnemyHiddenLinkEffect", None)]
    [InlineData("EnemyThornLinkEffect", 1)]
    public void A_battle_against_an_enemy_that_brings_the_effect_can_be_played_to_its_end(string name, int amount)
    {
        using var battle = Arena.With("Vevuvu").Corrupted(0, of: 90).WithVirtue(0, "Purify", 1);
        var effect = battle.World.Assets.Find<Effect>(name);
        // The effect comes with the enemy instead of through Give, so it is gained before the
        // first turn. The whale stands second and takes all spare dice.
        battle.AgainstDummy(9, rolls: new("Corrupt", 1), brings: new(effect, amount)).Against("ReefWhale", 50, rolls: Miss);
        Assert.True(battle.Enemy.Effects.IsEffectActive(effect!));
        var whale = battle.Enemies[1];
        battle.Do(() => whale.Effects.RemoveEffect(EffectsList.Instance.ReinforcedEffect, activateFeedback: false));
        for (var turn = 0; turn < 3; turn++)
        {
            // A silenced virtue counts as used, and casting it then would not work, so it is
            // skipped for that turn.
            if (!PlayerCurrentRunes.Instance.UsedRuneIndexes.Contains(0))
                battle.Cast(battle.Virtue(0), on: whale);
            battle.Cast("Purify", 1, on: battle.Enemy);
            // Ends only because each cast uses up a die. Emptying the hand lets effects that react
            // to every die have their turn.
            while (battle.Hand.Count > 0)
                battle.Cast("Purify", 1, on: whale);
            battle.EndTurn();
        }
        // The bearer has lost only a little each turn so that its effect could act in all three;
        // now both are finished with more than enough.
        battle.Cast("Purify", 9, on: battle.Enemy).Cast("Purify", 99, on: whale);
        Assert.True(battle.IsWon);
    }

    [Fact]
    public void Every_effect_of_the_catalogues_has_an_icon_and_words_and_is_found_by_its_name()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy().EndTurn();
        object[] catalogues =
        [
            EffectsList.Instance,
            PlayerEffectsList.Instance,
            CompanionEffectsList.Instance,
            CorruptedAnimalEffectsList.Instance,
        ];
        // Reads the public properties of the catalogues, so a new effect is covered as soon as it
        // gets one there. Entries of other types and nulls are dropped.
        var effects = catalogues
            .SelectMany(static list => list.GetType().GetProperties().Select(entry => entry.GetValue(list)))
            .OfType<Effect>();
        Assert.All(effects, static effect =>
        {
            Assert.NotNull(effect.EffectSprite);
            // A brace left in the text would be a placeholder that nothing has filled in, and an
            // empty text fails as well.
            Assert.Matches("^[^{}]+$", effect.GetEffectDescription(None, owner: null));
            // One catalogue must find the effects of all four by name, and give the same instance.
            Assert.Same(effect, EffectsList.Instance.GetEffect(effect.Name));
        });
    }

    /// <summary>
    /// The order of the calls sets the places: a minion at 0, the whale at 1 and a minion at 2. The
    /// whale's own effects are removed last, when it is in its place, so that the tests begin with
    /// only what they give. Without a face of its own it rolls Miss.
    /// </summary>
    private static Arena WhaleAmongMinions(ShownFace? rolls = null) =>
        Arena
            .With("Vevuvu")
            .Corrupted(0, of: 60)
            .AgainstDummy(5, rolls: Miss)
            .Against("ReefWhale", 50, rolls: rolls ?? Miss)
            .AgainstDummy(5, rolls: Miss)
            .Do(static () => Standing[1].Effects.RemoveAllEffectsWithCallbacks());

    /// <summary>
    /// The cast gives a whole number that fits into the compared tuples; a fraction would be
    /// dropped.
    /// </summary>
    private static int Corruption(SceneObject unit) => (int)unit.Corruption.CurrentCorruption;
}
