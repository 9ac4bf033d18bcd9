/*
 * Plays dice actions in a whole battle and checks what they leave on the dice, the piles, the
 * souls and the game state. A test builds an Arena, casts, and lets the arena run its steps before
 * it compares. An action cast by name is played from the first die of the hand, so the dice chosen
 * as targets mostly start at index 1. Actions that open the faces stop halfway: the battle stays
 * in picking until Pick is called, and several tests look at the state in between. The battle, the
 * dice holder and the state manager are reached through shared instances, so a battle is disposed
 * at the end of its test.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Actions that turn, copy, give up and keep dice, and those that bring hexes.</summary>
public sealed class HandActionTests
{
    private const int NoValue = EffectsValues.NO_VALUE;

    private static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    /// <summary>
    /// A tier with no dice has no entry, so it counts as 0 and tests without hexes can compare with
    /// a plain number.
    /// </summary>
    private static int Hexes => Holder.GetDiceByTypeAmount().GetValueOrDefault(DiceTier.Hex);

    [Fact]
    public void The_way_back_to_the_faces_is_not_covered_by_a_long_bar_of_blessings()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        // Each blessing is a copy of its own, so the bar really holds 36 entries.
        battle.Holding([.. Enumerable.Range(0, 36).Select(static _ => OmensListsList.Instance.GetOmenData("VeduzusGiftOmenData")!.Copy())]);
        battle.Cast("Precision", choosing: battle.Hand[1]);
        // The order matters: the panel has to be put aside before the second button can bring it
        // back. A button hidden under the bar would not get its click, and the state would stay as
        // it was.
        foreach (var button in (Button[])[PrecisionBot.Panel.HideButton, PrecisionBot.Panel.UnhideButton])
        {
            battle.Play(static gestures => gestures.Wait(Clock.StepsPerSecond)).Play(gestures => gestures.Click(button.Object));
            battle.Play(static gestures => gestures.Wait(2));
            // One check serves both rounds: true is expected after HideButton and false after
            // UnhideButton.
            Assert.Equal(button == PrecisionBot.Panel.HideButton, PrecisionBot.Panel.IsPutAside);
        }
    }

    [Fact]
    public void A_reroll_that_a_blessing_has_queued_waits_until_the_face_is_picked()
    {
        using var battle = Arena.With("Vevuvu").Holding("DisturbingCosmolabe", "TricksterCrossStaff").AgainstDummy(20);
        var die = battle.Hand[1];
        // Hooks in before the action of the thrown die runs, so the blessings' answer to a
        // corrupted enemy is already waiting when the faces open.
        BattleHandler.Instance.OnSpecificDiceCastedBeforeActionCasted.EventListeners += _ =>
            MiscOmensHandler.Instance.OnPlayerCorruptEnemyOmenActions.Call(battle.Enemy, 1);
        battle.Cast("Precision", choosing: die).Play(static gestures => gestures.Wait(Clock.StepsPerSecond));
        // A full second has passed with the faces open. If the queued action had run in that time,
        // the state would no longer be the one of Precision.
        Assert.Equal(GameStateManager.Instance.PrecisionActionState, GameStateManager.Instance.CurrentState);
        // The loss of 6 is read only after Pick, which lets the waiting actions go on.
        Assert.Equal(20 - 6, battle.Pick().Enemy.Corruption.CurrentCorruption);
    }

    [Theory]
    [InlineData("Precision", NoValue, false, 0)]
    [InlineData("Precision", NoValue, true, 0)]
    [InlineData("CursedPrediction", 2, false, 2)]
    public void A_die_comes_home_with_the_face_that_was_picked(string action, int value, bool isEnemys, int hexes)
    {
        using var battle = NewBattle();
        var die = isEnemys ? battle.DieOf(battle.Enemy) : battle.Hand[1];
        // Two faces further on is never the face that shows now, and the remainder wraps round the
        // six faces: from index 5 it picks 1.
        var picked = (die.RolledDiceFaceIndex + 2) % 6;
        battle.Cast(action, value, choosing: die);
        Assert.True(battle.IsPickingFace);
        // The price is checked while the faces are still open, so the hexes must not wait for the
        // pick.
        Assert.Equal(hexes, Hexes);
        battle.Pick(picked);
        // The die has to be usable again too, not just turned: back on the hand and with its
        // action enabled.
        Assert.Equal((picked, DiceState.OnHand, true), (die.RolledDiceFaceIndex, die.DiceState, die.ActionEnabled));
        Assert.False(PlayerEffectsList.Instance.SandsOfTimeEffect.PrecisionActionPlayed);
    }

    [Fact]
    public void A_mantra_warms_a_cold_soul_and_turns_a_die_for_a_warm_one()
    {
        using var battle = Arena.With("Ravavi").AgainstDummy();
        battle.Cast("PrecisionMantra", 2);
        // From a cold soul the first cast only adds its 2 to the heat and opens no faces. That
        // heat is what lets the same cast below open them.
        Assert.Equal((2, false), (SoulHeat.Instance.SoulHeatCounter, battle.IsPickingFace));
        battle.Cast("PrecisionMantra", 2, choosing: battle.Hand[1]);
        Assert.True(battle.IsPickingFace);
    }

    [Fact]
    public void A_precision_that_the_sands_keep_is_thrown_after_the_pick()
    {
        using var battle = NewBattle();
        var precision = battle.Hand[0];
        battle.Give(battle.Player, "HourglassMasteryEffect", 1).Give(battle.Player, "SandsOfTimeEffect", 10);
        battle.Cast("Precision", choosing: battle.Hand[1]);
        // The thrown Precision must not return while the faces are open. It waits here, and only
        // the pick below lets it be rolled back into the hand.
        Assert.Equal(DiceState.WaitingToBeRolled, precision.DiceState);
        battle.Pick();
        Assert.Contains(precision, battle.Hand);
        Assert.Equal(DiceState.OnHand, precision.DiceState);
    }

    [Fact]
    public void A_precision_whose_enemy_falls_first_opens_no_faces_and_the_sands_still_throw_it()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(1, rolls: new("Corrupt", 1)).AgainstDummy(50);
        var precision = battle.Hand[0];
        battle.Give(battle.Player, "HourglassMasteryEffect", 1).Give(battle.Player, "SandsOfTimeEffect", 10);
        // The face carries AreaPurify 5 beside Precision, and the enemy that owns the chosen die
        // has just 1 left. It is freed before the pick, so there is no die left to turn, yet the
        // thrown die still has to come back.
        battle.Cast(new ShownFace("Precision", NoValue, "AreaPurify", 5), choosing: battle.DieOf(battle.Enemy));
        Assert.Equal((false, DiceState.OnHand), (battle.IsPickingFace, precision.DiceState));
    }

    [Fact]
    public void A_fling_that_is_called_off_frees_the_queue()
    {
        using var battle = NewBattle();
        var fling = battle.Show(battle.Hand[0], new("ViolentFling", 7));
        battle.Play(gestures =>
        {
            // Dragged by hand rather than cast through the arena, so the choice is left open and
            // not confirmed.
            gestures.Drag(fling.Object, () => Gestures.PlaceOf(battle.Hand[1].Object));
            gestures.Wait(30);
        });
        Assert.True(GameStateManager.Instance.ActionQueueLock);
        battle.Do(DiceTargetCastSpacePanel.Instance.CancelActionButtonPressed);
        // All five dice are still there: calling off costs neither the fling nor the die it was
        // dragged to. A lock that stayed on would hold up every later action.
        Assert.Equal((false, 5), (GameStateManager.Instance.ActionQueueLock, battle.Hand.Count));
    }

    /// <summary>The moons still fly while the player goes on, and strike when no step of the battle may run.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_blow_that_lands_while_a_fling_is_chosen_waits_for_the_end_of_the_choice(bool isCast)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(90);
        battle.Give(battle.Enemy, "UnpredictableEffect", 3);
        var moons = battle.Show(battle.Hand[0], new("LunarAlignment", 1, "PlayerSelfLightShield", 1));
        var fling = battle.Show(battle.Hand[1], new("ViolentFling", 7));
        battle.Show(battle.Hand[2], new("Purify", 2));
        battle.Play(hand =>
        {
            hand.Drag(moons.Object, () => Gestures.OnStage(battle.Enemy));
            hand.Wait(20);
            // The place is given as a function, so Hand[1] is looked up when the drag needs it, by
            // which time it may be another die than the one shown as the fling.
            hand.Drag(fling.Object, () => Gestures.PlaceOf(battle.Hand[1].Object));
            hand.Wait(180);
        });
        // The blow has landed, 90 down to 87, while the choice is still open. Both must hold here,
        // or the rest of the test would not meet the case it is about.
        Assert.Equal((87, true), (battle.Enemy.Corruption.CurrentCorruption, GameStateManager.Instance.IsOnChooseDiceState));
        var panel = DiceTargetCastSpacePanel.Instance;
        battle.Do(isCast ? panel.CastButtonPressed : panel.CancelActionButtonPressed);
        // Either button has to lead back to choosing an action. If the blow's remaining steps were
        // lost or stuck, this state would not come or the queue below would not be empty.
        battle.Until(static () => GameStateManager.Instance.IsOnChooseActionState);
        Assert.False(GameStateManager.Instance.ActionsQueueState.IsAnyActionOnQueuesOrAnyActionsExecuting());
    }

    [Fact]
    public void A_fling_passes_enemies_that_the_same_cast_has_freed()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(1).AgainstDummy(1).AgainstDummy(50);
        // Freeing and flinging happen within one call, so no step of the battle runs in between
        // that could tidy up the freed enemies.
        battle.Do(() =>
        {
            foreach (var freed in battle.Enemies.Take(2))
                freed.Corruption.Purify(1);
            Find("ViolentFling").CastAmount(7, battle.Player);
        });
        // Freed enemies keep their place in the list, so index 2 is still the one that began at
        // 50, and the whole 7 went to it.
        Assert.Equal(43, battle.Enemies[2].Corruption.CurrentCorruption);
    }

    [Fact]
    public void The_faces_can_be_put_aside_and_brought_back()
    {
        using var battle = NewBattle();
        var die = battle.Hand[1];
        battle.Cast("Precision", choosing: die);
        Press(PrecisionBot.Panel.HideButton);
        // Putting the panel aside takes the die off the stage with it, so the panel must be
        // brought back before a face can be picked.
        Assert.False(die.Object.IsActive);
        Press(PrecisionBot.Panel.UnhideButton);
        battle.Pick(3);
        Assert.Equal(3, die.RolledDiceFaceIndex);
        battle.Cast(battle.Show(die, new("Purify", 4)), on: battle.Enemy);
        // The turned die must still work as a normal die after the detour: 50 less its 4.
        Assert.Equal(46, battle.Enemy.Corruption.CurrentCorruption);

        void Press(Button button) =>
            battle.Play(gestures =>
            {
                gestures.Wait(30);
                gestures.Click(button.Object);
                gestures.Wait(30);
            });
    }

    [Fact]
    public void A_copycat_stays_in_the_hand_with_faces_of_its_own()
    {
        using var battle = NewBattle();
        var copycat = battle.Hand[0];
        var model = battle.Show(battle.Hand[1], new("AreaPurify", 9));
        var original = copycat.OriginalDice;
        battle.Cast("Copycat", choosing: model);
        Assert.Contains(copycat, battle.Hand);
        // Compared by what the faces show, so equal values are enough here. The next check asks
        // the opposite of the objects themselves.
        Assert.Equal(model.Dice.GetDiceFaces().Select(ShownFace.Of), copycat.Dice.GetDiceFaces().Select(ShownFace.Of));
        // No face object is shared, so a later change to one die cannot show up on the other.
        Assert.Empty(model.Dice.GetDiceFaces().Intersect(copycat.Dice.GetDiceFaces()));
        // The 9 marks the copied face. It must not reach the die the copycat was before, or the
        // copy would outlast its use.
        Assert.DoesNotContain(original.GetDiceFaces(), static face => face.ActionValue == 9);
    }

    [Theory]
    [InlineData("Cleromancy", 2, 2, "hand -1, pile 3, enemy 50, shield 2")]
    [InlineData("Inventive", 3, 2, "hand -3, pile 3, enemy 44, shield 0")]
    [InlineData("MarineOffering", 4, 1, "hand -2, pile 2, enemy 46, shield 0")]
    [InlineData("ViolentFling", 7, 1, "hand -2, pile 1, enemy 43, shield 0")]
    [InlineData("Timeless", 2, 2, "hand -1, pile 1, enemy 50, shield 2")]
    public void Chosen_dice_pay_for_the_action(string action, int value, int chosen, string after)
    {
        using var battle = NewBattle();
        var before = battle.Hand.Count;
        // The first die is skipped because it carries the action itself.
        battle.Cast(action, value, choosing: [.. battle.Hand.Skip(1).Take(chosen)]);
        // Cleromancy throws itself and two dice and draws two, so the hand is one shorter and the
        // pile holds three. Inventive deals its 3 for each of two dice, 50 down to 44. After a
        // fling two dice have left the hand but only one lies on the pile, and Timeless leaves its
        // chosen dice in the hand.
        Assert.Equal(
            after,
            $"hand {battle.Hand.Count - before}, pile {Holder.Discard.GetDicesAmount()}, "
                + $"enemy {battle.Enemy.Corruption.CurrentCorruption}, shield {battle.Amount(battle.Player, "LightShieldEffect")}"
        );
        Assert.False(GameStateManager.Instance.ActionQueueLock);
    }

    [Theory]
    [InlineData("Cleromancy", 3, 3)]
    [InlineData("PredictionConvergence", 2, 0)]
    public void Traded_dice_are_replaced_in_full_though_the_bag_is_empty(string action, int value, int chosen)
    {
        using var battle = Arena.With("Duzuv").Carrying("GalaxyDie", 5).AgainstDummy(20);
        battle.Cast("Retrograde", 1);
        battle.Cast(action, value, choosing: [.. battle.Hand.TakeLast(chosen)]);
        // With nothing in the bag, the new dice can only come from those already thrown. A draw
        // that stopped at the empty bag would leave the hand short.
        Assert.Equal(3, battle.Hand.Count);
    }

    /// <summary>An action made of two gives control back twice.</summary>
    [Fact]
    public void A_late_return_of_control_leaves_the_player_aiming()
    {
        using var battle = NewBattle();
        var next = battle.Show(battle.Hand[0], new("Purify", 4));
        var states = GameStateManager.Instance;
        // Asked for before the click and with a wait attached, so it can fall due when the die is
        // already being aimed.
        states.TryEnterChooseActionState(WaitForFramesType.WaitToUpdateCorruptionFrames);
        battle.Play(gestures =>
        {
            gestures.Click(next.Object);
            gestures.Wait(20);
        });
        Assert.Same(next.GetDiceActionLogic()!.ActionGameState, states.CurrentState);
    }

    [Fact]
    public void A_kept_die_shows_its_face_in_the_next_turn()
    {
        using var battle = NewBattle();
        var kept = battle.Show(battle.Hand[1], new("Purify", 17));
        battle.Cast("Timeless", 1, choosing: kept).EndTurn();
        // The kept die is looked for by its value of 17, which tells it from the newly rolled
        // dice.
        Assert.Contains(battle.Hand, static die => die.ActionFace.ActionValue == 17);
    }

    [Fact]
    public void A_kept_die_stays_though_it_is_rolled_again()
    {
        using var battle = NewBattle();
        var (hand, kept) = (battle.Hand.Count, battle.Hand[1]);
        battle.Cast("Timeless", 1, choosing: kept).Cast("Reroll", 1, choosing: kept).EndTurn();
        // The kept die comes on top of a full new hand, 5 + 1, so a reroll that dropped the mark
        // would show as 5.
        Assert.Equal(hand + 1, battle.Hand.Count);
    }

    [Theory]
    [InlineData("Wound", 47)]
    [InlineData("Paralyzed", 44)]
    public void A_moon_bath_takes_a_hex_out_of_the_battle(string hex, int left)
    {
        using var battle = NewBattle();
        var bath = battle.Show(battle.Hand[0], new("MoonBath", 3));
        // Without a hex in the hand the bath has no move at all, so it cannot be thrown for
        // nothing.
        Assert.Empty(Move.Find(bath));
        // The hex goes into the bag first and is then drawn, since the bath takes it from the
        // hand.
        battle.Do(() => Find(hex).Cast(null)).Do(static () => Find("DrawHex").CastAmount(1, null));
        battle.Cast(Assert.Single(Move.Find(bath)));
        // A Wound gives 3, 50 down to 47, and Paralyzed twice that, down to 44. Zero hexes means
        // that the hex left the holder and did not just go to the discard pile.
        Assert.Equal((0, left), (Hexes, battle.Enemy.Corruption.CurrentCorruption));
    }

    [Theory]
    [InlineData("Dampen", 1, 50)]
    [InlineData("SelenicDomination", 0, 49)]
    public void An_enemy_does_what_its_die_was_changed_to_for_one_turn(string action, int taken, int left)
    {
        using var battle = NewBattle();
        battle.Give(battle.Enemy, "DoomEffect", 3).Cast(action, 1, choosing: battle.DieOf(battle.Enemy));
        // Doom is given once before the change and once after it, so the new action is tried
        // against both orders.
        battle.Give(battle.Enemy, "DoomEffect", 1).EndTurn();
        Assert.Equal((taken, left), (battle.Player.Corruption.CurrentCorruption, battle.Enemy.Corruption.CurrentCorruption));
        // All faces read 2 again, the value the battle began with: neither the change nor Doom has
        // been written into the die for good.
        Assert.All(battle.DieOf(battle.Enemy).Dice.GetDiceFaces(), static face => Assert.Equal(2, face.ActionValue));
    }

    [Theory]
    [InlineData("Expand", 200, 99)]
    [InlineData("Shrink", 200, 1)]
    [InlineData("AreaShrink", 200, 1)]
    public void The_lower_bar_keeps_within_its_bounds(string action, int value, int size)
    {
        using var battle = NewBattle();
        battle.Cast(action, value, on: battle.Enemy);
        // The bar keeps between 1 and 99, so a change of 200 stops at the nearer end instead of
        // passing it.
        Assert.Equal(size, battle.Enemy.Get<CorruptedAnimalCorruptionStats>()!.MaxOverCorruption);
    }

    [Fact]
    public void An_enemy_whose_lower_bar_is_full_by_being_shortened_strikes_before_the_player_goes_on()
    {
        using var battle = NewBattle();
        var bar = battle.Enemy.EnemyCorruption;
        // Sets the bar to 0 of 7. Corrupt 6 then leaves it one short of full, and Shrink 1 makes
        // it 6 of 6 without adding anything, so the length alone sets off the strike.
        battle.Do(() => bar.ModifyMaxOverCorruptionExactlyNewAmountAndZero(7));
        battle.Cast("Corrupt", 6, on: battle.Enemy).Cast("Shrink", 1, on: battle.Enemy);
        // The strike has emptied the bar, kept its new length of 6 and dealt the 2 of the enemy's
        // die.
        Assert.Equal((0, 6, 2), (bar.CurrentOverCorruption, bar.MaxOverCorruption, battle.Player.Corruption.CurrentCorruption));
    }

    [Theory]
    [InlineData("PenumbraGlare", 2, 2)]
    [InlineData("DarkBargain", 2, 4)]
    [InlineData("CursedWard", 5, 2)]
    [InlineData("DuskVeil", 5, 1)]
    [InlineData("GloomyEnlightenment", 3, 6)]
    public void Two_casts_cost_so_many_hexes(string action, int value, int hexes)
    {
        using var battle = NewBattle();
        battle.Cast(action, value, on: battle.Player).Cast(action, value, on: battle.Player);
        // The total covers both casts, which tells a price per cast from one that is not paid
        // twice: DarkBargain brings 2 + 2, while DuskVeil ends with 1 in all.
        Assert.Equal(hexes, Hexes);
    }

    [Fact]
    public void All_hexes_are_in_the_bag_before_the_first_has_flown_and_an_unknown_one_holds_nothing_up()
    {
        using var battle = NewBattle();
        var ended = 0;
        battle.Do(() =>
        {
            ((HexAction)Find("Plague")).CastAmountAction(3, null, () => ended++, dontEnterChooseActionState: false);
            // Read in the same call that casts them: all three are counted already, though the
            // callback has not come yet.
            Assert.Equal((3, 0), (Hexes, ended));
            // The name matches no die, so nothing is added, but the callback must still come or
            // whoever waits for it would hang.
            new HexAction { DiceName = "NoSuchDie" }.CastAmountAction(1, null, () => ended++, dontEnterChooseActionState: false);
        });
        battle.Until(() => ended == 2);
        Assert.Equal(3, Hexes);
    }

    private static BattleAction Find(string name) => BattleActionsList.Instance.GetBattleAction(name)!;

    /// <summary>
    /// The enemy starts halfway, at 50 of 100, so it can be both purified and corrupted without
    /// reaching an end. Its die deals 2, the number behind the blows expected above.
    /// </summary>
    private static Arena NewBattle() => Arena.With("Vevuvu").Corrupted(0, of: 50).AgainstDummy(50, of: 100, rolls: new("Corrupt", 2));
}
