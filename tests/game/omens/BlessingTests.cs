/*
 * Puts chosen blessings into an Arena, plays a few casts or turns and compares effects,
 * corruption, hearts or hand with numbers worked out by hand. Each test builds its own Arena,
 * whose calls chain from setting up to playing, and disposes it at the end. Steps that a cast or a
 * turn cannot express go through Do or Preparing, which run code inside the battle. The tests near
 * the end turn from battle values to what a blessing leaves behind, and use FilledHubMembers of
 * BlessingLifeTests to look for subscriptions in the hubs.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>What blessings do in a battle.</summary>
public sealed class BlessingTests
{
    private static PlayerCurrentOmens Held => PlayerCurrentOmens.Instance;

    /// <summary>
    /// The two rows with 0 show blessings whose condition is not met at the first choice. Their
    /// other side is tested with a bag of risky dice and with the fall to one heart.
    /// </summary>
    [Theory]
    [InlineData("SaviorPendant", "BarrierEffect", 2)]
    [InlineData("BrightfulStone", "EmpowerEffect", 1)]
    [InlineData("MoonMirror", "LightShieldEffect", 1)]
    [InlineData("BurningCrown", "TormentEffect", 1)]
    [InlineData("GamblersCube", "VorpalPlateEffect", 0)]
    [InlineData("CarapaceVorpalPlate", "VorpalPlateEffect", 0)]
    public void The_player_has_a_blessings_effect_by_the_first_choice(string blessing, string effect, int amount)
    {
        using var battle = Arena.With("Vevuvu").Holding(blessing);
        Assert.Equal(amount, battle.Amount(battle.Player, effect));
    }

    /// <summary>
    /// Five dice give 4 points, so the plate does not grow by a fixed whole number per die; dice
    /// that fall short of a full group add nothing.
    /// </summary>
    [Fact]
    public void Dice_of_a_tier_count_in_whole_groups()
    {
        using var battle = Arena.With("Vevuvu").Holding("GamblersCube");
        battle.Carrying(battle.World.Assets.All<PlayerDice>().First(static die => die.DiceTier.Name == DiceTier.Risky).Name, 5);
        Assert.Equal(4, battle.Amount(battle.Player, "VorpalPlateEffect"));
    }

    /// <summary>
    /// BrightfulStone is gained last, yet its Empower stands second, ahead of the Barrier from
    /// SaviorPendant, which was gained second. The group outranks the order of gaining, which
    /// decides among equals.
    /// </summary>
    [Fact]
    public void A_battle_starts_group_by_group_and_within_a_group_in_the_order_of_gaining()
    {
        using var battle = Arena.With("Vevuvu").Holding("LuckyClover", "SaviorPendant", "WardingMask", "BrambleCrown", "BrightfulStone");
        Assert.Equal(
            ["Protection", "Empower", "Barrier", "Dodge", "VorpalPlate"],
            battle.Player.Effects.ActiveEffectsList.Select(static instance => instance.Effect.EffectID)
        );
    }

    /// <summary>
    /// Casts one and two raise the counter to 1 and 2, and at 2 it blinks. The third pays 5 dodge
    /// and returns the counter to 0. The turn ends before the fifth cast with the counter at 1, and
    /// that cast brings it to 2, so neither the count nor the dodge is lost between turns.
    /// </summary>
    [Fact]
    public void A_counter_fires_on_every_third_call_and_blinks_before()
    {
        using var battle = Arena.With("Vevuvu").Holding("PearlScallop").AgainstDummy(60);
        List<(int Dodge, string Counter, bool Blinks)> seen = [];
        for (var cast = 1; cast <= 6; cast++)
        {
            if (cast == 5)
                battle.EndTurn();
            battle.Cast("Purify", 1, on: battle.Enemy);
            seen.Add(
                (battle.Amount(battle.Player, "DodgeEffect"), Held.ActiveOmens[0].OmenCounterText.Text, Held.ActiveOmens[0].IsBlinking)
            );
        }
        Assert.Equal([(0, "1", false), (0, "2", true), (5, "0", false), (5, "1", false), (5, "2", true), (10, "0", false)], seen);
    }

    /// <summary>
    /// The casts of 1 and 2 add up to the dummy's 3. Afterwards the first blessing is back at 0
    /// while the compass keeps 2, one for each cast.
    /// </summary>
    [Fact]
    public void The_end_of_a_battle_restarts_only_the_counters_that_ask_for_it()
    {
        using var battle = Arena.With("Vevuvu").Holding("NestEgg", "PilgrimsCompass").AgainstDummy(3);
        battle.Cast("Purify", 1, on: battle.Enemy).Cast("Purify", 2, on: battle.Enemy);
        BattleHandler.Instance.EndOfBattleInitialize();
        Assert.Equal([0, 2], Held.GetOmenDataList().Select(static omen => omen.Counter));
    }

    /// <summary>
    /// The first entry is read before any turn has ended. Turns two and four take 3 each, 20 to 17
    /// and 17 to 14, and turn three leaves the enemy as it was.
    /// </summary>
    [Fact]
    public void A_blessing_of_every_second_turn_only_counts_in_between()
    {
        using var battle = Arena.With("Vevuvu").Holding("TideVase").AgainstDummy(20);
        List<float> left = [battle.Enemy.Corruption.CurrentCorruption];
        for (var turn = 2; turn <= 4; turn++)
            left.Add(battle.EndTurn().Enemy.Corruption.CurrentCorruption);
        Assert.Equal([20, 17, 17, 14], left);
    }

    /// <summary>
    /// The cast is worth 2, so anything dealt beyond that is the bonus. ZenithRing adds 3 at a
    /// corruption of 6 but nothing at 5, and AzimuthRing adds 2 at one heart but nothing at two,
    /// which pins down both edges. The last two rows add 1 with full hearts and no corruption.
    /// </summary>
    [Theory]
    [InlineData("ZenithRing", 5, 3, 2)]
    [InlineData("ZenithRing", 6, 3, 5)]
    [InlineData("AzimuthRing", 0, 2, 2)]
    [InlineData("AzimuthRing", 0, 1, 4)]
    [InlineData("PhotonGlove", 0, 3, 3)]
    [InlineData("RisingStar", 0, 3, 3)]
    public void A_bonus_is_added_while_its_condition_holds(string blessing, int corruption, int hearts, int dealt)
    {
        using var battle = Arena.With("Vevuvu").Holding(blessing).Corrupted(corruption).AgainstDummy(20);
        battle.Preparing(() => PlayerData.Instance.CurrentPlayerHearts = hearts).Cast("Purify", 2, on: battle.Enemy);
        Assert.Equal(20 - dealt, battle.Enemy.Corruption.CurrentCorruption);
    }

    /// <summary>
    /// The heart is lost before the ring is gained, so the ring has to look at the hearts on
    /// arrival instead of waiting for a loss. The end of the battle must not stop the blinking; the
    /// signal of a gained heart must, and the test raises it without setting the hearts itself.
    /// </summary>
    [Fact]
    public void A_ring_that_is_gained_on_the_last_heart_blinks_until_another_comes_back()
    {
        using var battle = Arena.With("Vevuvu");
        battle
            .Preparing(static () =>
            {
                PlayerData.Instance.CurrentPlayerHearts = 1;
                World.Current.Scenes.FindFirst<OmensPanel>()!.Gain(OmensListsList.Instance.GetOmenData("AzimuthRingOmenData")!);
            })
            .Cast("Purify", 1, on: battle.Enemy);
        Assert.True(Held.ActiveOmens[0].IsBlinking);
        BattleHandler.Instance.EndOfBattleInitialize();
        Assert.True(Held.ActiveOmens[0].IsBlinking);
        HeartChannels.Current.OnPlayerGainHeart.Raise();
        Assert.False(Held.ActiveOmens[0].IsBlinking);
    }

    /// <summary>
    /// RisingStar makes each Purify of 1 into 2. Two casts take 4 and the third takes (1 + 1) * 2 =
    /// 4, which leaves 20 - 8 = 12. Doubling before the bonus would leave 13.
    /// </summary>
    [Fact]
    public void The_disk_doubles_the_third_purify_with_its_bonus_says_so_beforehand_and_dazes_afterwards()
    {
        using var battle = Arena.With("Vevuvu").Holding("BlazarDisk", "RisingStar").AgainstDummy(20);
        battle.Cast("Purify", 1, on: battle.Enemy).Cast("Purify", 1, on: battle.Enemy);
        // After two casts the one effect on the player is the announcement. After the third, a
        // single effect must be there again, now the daze, so the announcement has to be gone.
        Assert.Single(battle.Player.Effects.ActiveEffectsList);
        battle.Cast("Purify", 1, on: battle.Enemy);
        Assert.Equal(12, battle.Enemy.Corruption.CurrentCorruption);
        Assert.Equal("DazedEffect", Assert.Single(battle.Player.Effects.ActiveEffectsList).Effect.Name);
    }

    /// <summary>
    /// Two of five dice are cast. The three that stay cost one corruption each, 3 in all in spite
    /// of 2 torment, and five new ones bring the hand to 8.
    /// </summary>
    [Fact]
    public void The_clock_keeps_the_hand_at_one_corruption_a_die_that_torment_does_not_raise()
    {
        using var battle = Arena.With("Vevuvu").Holding("PerpetualClock");
        battle.Cast("Purify", 1, on: battle.Enemy).Cast("Purify", 1, on: battle.Enemy).Give(battle.Player, "TormentEffect", 2).EndTurn();
        Assert.Equal(3, battle.Player.Corruption.CurrentCorruption);
        Assert.Equal(8, battle.Hand.Count);
    }

    [Fact]
    public void What_can_wait_under_the_clock_wears_no_exclamation_mark()
    {
        using var battle = Arena.With("Vevuvu").Holding("PerpetualClock").WithVirtue(0, "MadnessSurge", 2);
        var die = battle.Show(battle.Hand[0], new("Corrupt", 3));
        // A second of steps gives a mark that comes in late the time to show itself before the
        // colours are read.
        battle.World.Step(Clock.StepsPerSecond);
        Assert.All(die.Object.AllBelow<DieMark>(), static mark => Assert.Equal(0, mark.Object.Get<SpriteRenderer>()!.Color.A));
        // The virtue is lit, so it can be used, but carries no mark that it must be.
        Assert.Equal((true, false), (battle.Virtue(0).LitDisc.Enabled, battle.Virtue(0).MustUseMark.Enabled));
    }

    /// <summary>
    /// The whole shield of 4 purifies first. The dummy's Corrupt of 1 then takes one point of it,
    /// and the 3 that are left purify again, which explains 20 - 4 - 3.
    /// </summary>
    [Fact]
    public void The_resonator_purifies_with_the_whole_shield_and_again_with_what_is_left_of_it()
    {
        using var battle = Arena.With("Vevuvu").Holding("BrightResonator").AgainstDummy(20, rolls: new("Corrupt", 1));
        battle.Give(battle.Player, "LightShieldEffect", 4).EndTurn();
        Assert.Equal(20 - 4 - 3, battle.Enemy.Corruption.CurrentCorruption);
    }

    /// <summary>
    /// The dummy's roll of 3 lands in full without a sentinel and as 1 with one, so the shield is
    /// worth 2. The maximum of hearts is 2 in both rows: the cost does not depend on the sentinel.
    /// </summary>
    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 1)]
    public void The_scepter_costs_a_heart_and_shields_while_a_sentinel_stands(bool hasSentinel, int corruption)
    {
        using var battle = Arena.With("Vevuvu").Holding("LacertianScepter").AgainstDummy(rolls: new("Corrupt", 3));
        if (hasSentinel)
            battle.WithSentinel("DartWren", rolls: Arena.PlainFace);
        battle.EndTurn();
        Assert.Equal((2, corruption), (PlayerData.Instance.CurrentPlayerMaxHearts, (int)battle.Player.Corruption.CurrentCorruption));
    }

    /// <summary>
    /// Two points of affliction take 4 from the enemy, so each is worth 2.
    /// </summary>
    [Fact]
    public void The_scarab_purifies_for_each_point_of_the_sentinels_affliction()
    {
        using var battle = Arena.With("Vevuvu").Holding("RoyalScarab").WithSentinel("DartWren", rolls: Arena.PlainFace).AgainstDummy(20);
        battle.Give(battle.Sentinels[0], "AfflictionEffect", 2).EndTurn();
        Assert.Equal(16, battle.Enemy.Corruption.CurrentCorruption);
    }

    [Fact]
    public void The_memento_lengthens_every_enemys_second_bar_once()
    {
        using var plain = Arena.With("Vevuvu").Against("TideCrab");
        // Read from a crab without the blessing, so the test does not depend on the crab's own
        // number. A bonus applied twice would show as 16 more instead of 8.
        var usual = plain.Enemy.Get<CorruptedAnimalCorruptionStats>()!.MaxOverCorruption;
        using var battle = Arena.With("Vevuvu").Holding("CrypticMemento").Against("TideCrab");
        Assert.Equal(usual + 8, battle.Enemy.Get<CorruptedAnimalCorruptionStats>()!.MaxOverCorruption);
    }

    /// <summary>
    /// Here the hearts fall through real corruption and with a second blessing in play; the next
    /// test sets them directly.
    /// </summary>
    [Fact]
    public void The_carapace_answers_the_fall_to_one_heart()
    {
        using var battle = Arena.With("Vevuvu").Holding("CarapaceVorpalPlate", "AeonTentacle");
        battle.Cast("Corrupt", 7, on: battle.Player);
        Assert.Equal((1, 5), (PlayerData.Instance.CurrentPlayerHearts, battle.Amount(battle.Player, "VorpalPlateEffect")));
    }

    [Fact]
    public void The_carapace_counts_the_hearts_and_not_the_looks_at_them()
    {
        using var battle = Arena.With("Vevuvu").Holding("CarapaceVorpalPlate");
        // The fall to one heart is worth 5 once. A preview that counted as another fall would pay
        // again, and one that took the plate back on hiding would leave less.
        battle.Preparing(static () =>
        {
            PlayerData.Instance.CurrentPlayerHearts = 1;
            DiceChannels.Current.OnShowHeartsPreview.Raise();
            World.Current.Step(20);
            DiceChannels.Current.OnHideHeartsPreview.Raise();
        });
        Assert.Equal(5, battle.Amount(battle.Player, "VorpalPlateEffect"));
    }

    /// <summary>
    /// The rows with 0 turns act as the battle opens, the others once a turn has ended. The dummy
    /// has 3 corruption and no die is cast, so the blessing alone can free it.
    /// </summary>
    [Theory]
    [InlineData("DawnHorn", 0)]
    [InlineData("AeonTentacle", 0)]
    [InlineData("TideVase", 1)]
    [InlineData("WinterAcorn", 1)]
    public void A_blessing_that_frees_the_last_enemy_wins_the_battle(string blessing, int turns)
    {
        using var battle = Arena.With("Vevuvu").Holding(blessing).AgainstDummy(3);
        // Only the reading matters, not the value: in the rows without a turn nothing else stands
        // between the setup and the check.
        _ = battle.Player;
        if (turns > 0)
            battle.EndTurn();
        Assert.True(battle.IsWon);
    }

    [Fact]
    public void A_die_that_is_held_as_a_late_blow_wins_the_battle_is_not_held_in_the_next()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(3);
        // The die is selected before the enemy's last 3 points go, so victory arrives with an
        // action in hand. It has to be dropped, or the next battle would begin with it.
        battle.Do(() =>
        {
            battle.Hand[0].ActionSelected();
            battle.Enemy.Corruption.Purify(3);
        });
        Assert.True(battle.IsWon);
        Assert.Null(BattleHandler.Instance.CurrentActionInstance);
    }

    [Fact]
    public void A_virtue_that_is_carried_as_a_late_blow_wins_the_battle_goes_home()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 1).AgainstDummy(3);
        // The drag starts before the blow, and the queue state is set after it, so the battle is
        // won with the virtue still on the pointer. Dragging must be over by the time victory is
        // seen.
        battle.Do(() =>
        {
            battle.Virtue(0).StartFollowingMouse();
            battle.Virtue(0).DiceDragInputComputed();
            battle.Enemy.Corruption.Purify(3);
            GameStateManager.Instance.SetActionsQueueState();
        });
        Assert.Equal((true, false), (battle.IsWon, battle.Virtue(0).Dragging));
    }

    /// <summary>
    /// The dummy with 3 corruption is freed by DawnHorn at the opening and the one with 20 stays,
    /// hence one enemy left. A hand of five shows that the draw still came in full, although
    /// several other blessings act at the same moment.
    /// </summary>
    [Fact]
    public void An_enemy_freed_as_the_battle_opens_gives_the_player_no_choice_before_the_draw()
    {
        using var battle = Arena
            .With("Vevuvu")
            .Holding("DawnHorn", "LuckyClover", "BrambleCrown", "WardingMask", "SaviorPendant", "HealersFlask", "ScholarsQuill");
        // The turn of the last battle is still the current one.
        battle
            .AgainstDummy(3)
            .AgainstDummy(20)
            .Preparing(static () => TurnManager.Instance.SetTurnWithNoActivations(TurnManager.Instance.PlayerTurn));
        Assert.Equal((5, 1), (battle.Hand.Count, CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Count));
    }

    /// <summary>
    /// The shield comes while the converted die is still on its way. Both values are read as soon
    /// as the cast returns, when the die must already be back on the hand.
    /// </summary>
    [Fact]
    public void A_shield_for_converting_does_not_hand_control_back_before_the_die_is_home()
    {
        using var battle = Arena.With("Vevuvu").Holding("FledglingMoon");
        var die = battle.Show(battle.Hand[1], new("Corrupt", 2));
        battle.Cast("Convert", 1, choosing: die);
        Assert.Equal((1, DiceState.OnHand), (battle.Amount(battle.Player, "LightShieldEffect"), die.DiceState));
    }

    /// <summary>
    /// The first cast deals 2 + 3 = 5, or 6 with one point of empower. After the turn the same
    /// virtue deals its plain 2 in both rows, so the strength and the empower have run out.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(1, 6)]
    public void The_toll_opens_virtues_and_strengthens_them_for_one_turn(int empower, int dealt)
    {
        using var battle = Arena.With("Vizuvodad").Holding("FerryToll").WithVirtue(2, "Purify", 2).AgainstDummy(20);
        if (empower > 0)
            battle.Give(battle.Player, "EmpowerEffect", empower);
        battle.Cast(battle.Virtue(2), on: battle.Enemy).EndTurn().Cast(battle.Virtue(2), on: battle.Enemy);
        Assert.Equal(20 - dealt - 2, battle.Enemy.Corruption.CurrentCorruption);
    }

    [Theory]
    [InlineData("GlowingReactor", "LightShieldEffect", "halves")]
    [InlineData("VacuumWings", "DodgeEffect", "twice")]
    [InlineData("EtherealPlume", "AfflictionEffect", "6", true)]
    [InlineData("RegalKhepresh", "ReliefEffect", "your turn", true)]
    public void An_effect_is_told_as_a_blessing_has_changed_it(string blessing, string effect, string words, bool isOnEnemy = false)
    {
        using var battle = Arena.With("Vevuvu").Holding(blessing).AgainstDummy();
        // The battle has to be under way, with dice dealt, before the effect is described.
        Assert.NotEmpty(battle.Hand);
        var bearer = isOnEnemy ? battle.Enemy : battle.Player;
        var text = AssetsReference.Asset<Effect>(effect).GetEffectDescription(3, bearer, isPlayers: !isOnEnemy);
        // The description is asked for an amount of 3, so the 6 of the EtherealPlume row is the
        // doubled number. Markup is stripped first, since tags could split the words.
        Assert.Contains(words, new RichText(text).Plain);
    }

    /// <summary>
    /// Looks for the same words as the test of the effects, but reads them from the tooltip of a
    /// die, so a change in the wording concerns both.
    /// </summary>
    [Theory]
    [InlineData("GlowingReactor", "PlayerSelfLightShield", "halves")]
    [InlineData("VacuumWings", "PlayerSelfDodge", "twice")]
    public void A_die_tells_its_effect_as_a_blessing_has_changed_it(string blessing, string action, string words)
    {
        using var battle = Arena.With("Vadorezo").Holding(blessing);
        Assert.Contains(words, battle.ReadTooltip(battle.Show(battle.Hand[0], new(action, 3))));
    }

    /// <summary>
    /// Both sides are summed because the target is random: 5 + 20 = 25 in total, wherever the
    /// points fall. RandomPurify 2 takes 4, and under DoubtDispellerEffect RandomConfuse 1 takes 2,
    /// so both are doubled.
    /// </summary>
    [Fact]
    public void The_lamp_dazes_two_dice_doubles_random_purifies_and_keeps_some_dodge()
    {
        using var battle = Arena.With("Vevuvu").Holding("ApianLamp").Corrupted(5).AgainstDummy(20);
        // The dazed dice are recognised by faces whose action name starts with Random.
        Assert.Equal(
            2,
            battle.Hand.Count(static die => die.Dice.GetDiceFaces().Any(static face => face.BattleAction!.Name.StartsWith("Random")))
        );

        battle.Cast("RandomPurify", 2);
        Assert.Equal(25 - 4, battle.Player.Corruption.CurrentCorruption + battle.Enemy.Corruption.CurrentCorruption);
        battle.Give(battle.Player, "DoubtDispellerEffect", 1).Cast("RandomConfuse", 1);
        Assert.Equal(21 - 2, battle.Player.Corruption.CurrentCorruption + battle.Enemy.Corruption.CurrentCorruption);

        battle.Do(() => EffectsList.Instance.DodgeEffect.DodgeTriggered(battle.Player.Effects, 15, normalDodge: true));
        Assert.Equal(10, battle.Amount(battle.Player, "DodgeEffect"));
    }

    /// <summary>
    /// One of the 3 points is the stone's and two are the match's. After the turn the stone's point
    /// is left, and no decrease may still be waiting to take it as well.
    /// </summary>
    [Fact]
    public void The_match_takes_back_only_its_own_empower()
    {
        using var battle = Arena.With("Vevuvu").Holding("FirstMatch", "BrightfulStone");
        Assert.Equal(3, battle.Amount(battle.Player, "EmpowerEffect"));
        battle.EndTurn();
        Assert.Equal((1, 0), (battle.Amount(battle.Player, "EmpowerEffect"), battle.Amount(battle.Player, "DecreaseEmpowerEffect")));
    }

    [Fact]
    public void Lost_blessings_leave_nothing_in_any_hub_and_nothing_in_the_save()
    {
        using var battle = Arena.With("Vevuvu");
        OmenData[] all = [.. battle.World.Assets.All<OmenData>().Where(static omen => !omen.DifficultyLevelOmenData)];
        // The reward animations are turned off first, then the blessings are gained in one go, so
        // that they share the hubs.
        battle.Do(() =>
        {
            GameplayHandler.Instance.OnDisableRewardAnimationsToggle(value: true);
            Array.ForEach(all, OmenChannels.Current.OnOmenRewardChosen.Raise);
        });
        Assert.NotEmpty(BlessingLifeTests.FilledHubMembers());

        // One raise more than there were blessings, so a loss is also asked for when none should
        // be left.
        for (var i = 0; i <= all.Length; i++)
            OmenChannels.Current.OnDestroyRandomOmen.Raise();
        Expect.None(BlessingLifeTests.FilledHubMembers());
        // Loading straight after saving shows that the empty row was written and no older one
        // comes back.
        SaveSystem.Instance.SaveOmen();
        SaveSystem.Instance.LoadOmen();
        Assert.Empty(Held.RuntimeOmens);
    }

    /// <summary>
    /// Nobody takes the blessing away here. The change of scene has to empty the hubs by itself,
    /// within one step.
    /// </summary>
    [Fact]
    public void No_hub_still_holds_a_blessing_when_the_title_tells_the_rules()
    {
        using var battle = Arena.With("Vevuvu").Holding("PerpetualClock");
        Assert.NotEmpty(battle.Hand);
        battle.World.Scenes.Load("MainMenu");
        battle.World.Step(1);
        Expect.None(BlessingLifeTests.FilledHubMembers());
    }

    /// <summary>
    /// Two casts are saved as 2, the live counter is set back, and loading must restore the 2, so
    /// one more cast shows 3. It would show 1 if the saved counter were ignored and 4 if the
    /// compass were subscribed twice.
    /// </summary>
    [Fact]
    public void A_new_scene_subscribes_each_blessing_once_with_its_saved_counter()
    {
        using var battle = Arena.With("Vevuvu").Holding("PilgrimsCompass");
        battle.Cast("Purify", 1, on: battle.Enemy).Cast("Purify", 1, on: battle.Enemy);
        var compass = Held.RuntimeOmens[0].OmenData;
        // Another screen shows the blessing.
        var elsewhere = OmenInstance.Template.Create();
        // A second icon on the same data must not make the compass count twice.
        elsewhere.Get<OmenInstance>()!.Initialize(compass);
        elsewhere.SetActive(false);
        SaveSystem.Instance.SaveOmen();
        compass.RestartCounter();
        SaveSystem.Instance.LoadOmen();
        // Sets the panel up again, as a new scene would, after the save has been loaded.
        Held.ActiveOmens[0].Object.GetAbove<OmensPanel>()!.OnInitializeOmensPanel();
        battle.Cast("Purify", 1, on: battle.Enemy);
        Assert.Equal("3", Assert.Single(Held.ActiveOmens).OmenCounterText.Text);
    }
}
