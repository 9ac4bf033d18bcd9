/*
 * Tests what happens when something is queued, cast or pressed while the battle is busy with
 * something else. AsDieIsCast answers in the middle of a cast, and Enqueue puts a step into the
 * actions queue that runs only when the queue reaches it. The tests then check that the
 * interrupted thing waits, is put down or is called off, and often cast once more to show that the
 * player has control again. Empty Do calls serve to let the battle play out before the next look
 * at it.
 */
using System.Collections;
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Blessings and effects answer at awkward moments: in a draw, in a search, or as the player picks something up.</summary>
public sealed class InterruptionTests
{
    private static GameStateManager States => GameStateManager.Instance;

    private static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    [Theory]
    [InlineData("Seek", 5)]
    [InlineData("BringBack", 4)]
    public void A_reroll_that_a_blessing_has_queued_waits_until_the_search_is_over(string search, int hand)
    {
        using var battle = Arena.With("Vevuvu").Holding("DisturbingCosmolabe").AgainstDummy().EndTurn();
        // The blessing is made to answer during the cast, so its reroll is queued before the
        // search opens.
        AsDieIsCast(() => MiscOmensHandler.Instance.OnPlayerCorruptEnemyOmenActions.Call(battle.Enemy, 1));
        var rerolls = 0;
        States.RerollingDiceState.OnStateChangeVoid.EventListeners += _ => rerolls++;
        battle.Cast(search).Play(static gestures => gestures.Wait(2 * Clock.StepsPerSecond));
        // Two seconds have passed with the pile open, and the reroll must still be waiting.
        Assert.Equal((true, 0), (battle.IsSearching, rerolls));
        // The elements of the tuple are evaluated from left to right, so the pick has been made
        // before rerolls is read.
        Assert.Equal((hand, 1), (battle.Pick().Hand.Count, rerolls));
    }

    [Theory]
    [InlineData("Seek")]
    [InlineData("BringBack")]
    public void No_pile_is_laid_open_once_the_last_enemy_has_fallen(string search)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(3).EndTurn();
        // Takes the enemy's whole corruption of 3 before the search can begin, so the battle is
        // won with nothing left to search for.
        AsDieIsCast(() => battle.Enemy.Corruption.Purify(3));
        Assert.True(battle.Cast(search).IsWon);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_shuffle_causes_is_played_once_the_turns_dice_lie(bool hasAurora)
    {
        using var battle = Arena.With("Vevuvu").Holding(hasAurora ? ["BottledAurora"] : Array.Empty<string>()).AgainstDummy();
        // Runs from the inside out: the opening turn, its question if there is one, the end of
        // that turn, and the question of the next.
        KeepHand(KeepHand(battle.Do(static () => { })).EndTurn());
        var diceInPlace = 0;
        // The shuffle only queues the count. All five dice must lie in the hand by the time it
        // runs; a count made during the draw would find fewer.
        RunModifiersManager.Instance.OnShuffleDicePoolRunModifierActions.Add(() =>
            Enqueue(() => diceInPlace = battle.Hand.Count(static die => die.DiceState == DiceState.OnHand))
        );
        battle.EndTurn();
        Assert.Equal((5, hasAurora), (diceInPlace, BottledAuroraBot.IsAsking));
        // The cast works in both cases only if the question has been closed and control is back
        // with the player.
        KeepHand(battle).Cast("Purify", 1, on: battle.Enemy);
    }

    [Fact]
    public void A_die_that_the_sands_bring_back_gives_no_choice_while_the_pile_is_shuffled()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy().Carrying("StarlightDie", 40);
        // Each stack of the pile flies by itself, so that the shuffle outlasts the throw.
        battle.Do(static () =>
        {
            // Moves 30 of the dice to the discard, each as a stack of its own.
            var dice = Holder.DrawPool.TakeRandomly(Holder.DrawPool.GetAllDices(), 30);
            Holder.Discard.InventoryItems.AddRange(dice.Select(static die => new InventoryItem(die, 1)));
        });
        battle.Give(battle.Player, "HourglassMasteryEffect", 1).Give(battle.Player, "SandsOfTimeEffect", 10);
        // The expected seven are a hand of five and the two dice of Replenish 2.
        Assert.Equal(5 + 2, battle.Cast("Replenish", 2).Hand.Count);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void What_was_picked_up_just_before_a_late_step_is_put_down_after_it(bool isVirtue, bool isReroll)
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 1).AgainstDummy();
        ActionInstance thing = isVirtue ? battle.Virtue(0) : battle.Hand[0];
        // Picking up and queueing share one call, so the step always finds the thing in hand.
        battle.Do(() =>
        {
            thing.StartFollowingMouse();
            Enqueue(() =>
            {
                // Without the reroll the step is empty, but it still passes through the queue and
                // interrupts the hold.
                if (isReroll)
                    AssetsReference
                        .Asset<RerollAction>("RerollAction")
                        .ExternalCast([battle.DieOf(battle.Enemy)], RollDiceActionType.EXTERNALREROLL, source: null);
            });
        });
        // Casting picks the thing up afresh, which shows that it was put down and can still be
        // used.
        battle.Cast(thing, on: battle.Enemy);
    }

    /// <summary>Quick players drag one die after the other, and don't wait until the last blow has landed.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_pressed_while_the_last_cast_plays_out_is_dragged_once_it_may_be_or_tells_that_it_was_too_early(bool isLetGo)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        var (first, next) = (battle.Hand[1], battle.Hand[3]);
        // The mouse is driven by hand here, because press, move and release must fall at separate
        // moments while the first cast is still playing.
        var mouse = new Mouse(battle.World);
        battle.Play(gestures => gestures.Drag(first.Object, () => Gestures.OnStage(battle.Enemy)));
        battle.Play(static gestures => gestures.Wait(4));
        mouse.MoveTo(Gestures.PlaceOf(next.Object));
        mouse.Press();
        battle.Play(static gestures => gestures.Wait(2));
        mouse.MoveTo(new(0, 0));
        var body = next.ActionInstanceOutlineHandler.TransformToShake;
        // Taken before the release, so any later difference from it is the shake that says it was
        // too early.
        var rest = body.LocalPosition;
        var hasShaken = false;
        // Makes sure that the press really came while the battle was busy; otherwise the test
        // would prove nothing.
        Assert.False(States.IsOnChooseActionState);
        if (isLetGo)
            mouse.Release();
        battle.Until(() =>
        {
            hasShaken |= body.LocalPosition != rest;
            // A die still held has to end up being dragged, while one let go is watched until
            // control returns, so a late drag would be noticed too.
            return next.Dragging || States.IsOnChooseActionState && isLetGo;
        });
        // One or the other must happen, never both: a released die shakes and a held one is
        // dragged.
        Assert.Equal((isLetGo, !isLetGo), (hasShaken, next.Dragging));
        if (isLetGo)
            return;
        mouse.MoveTo(Gestures.OnStage(battle.Enemy));
        battle.Play(static gestures => gestures.Wait(2));
        mouse.Release();
        battle.Do(static () => { });
        Assert.DoesNotContain(next, battle.Hand);
    }

    /// <summary>The moving of orbs takes long. The virtue above only lights up as the corruption lands.</summary>
    [Theory]
    [InlineData("MoveOrbs", "virtue")]
    [InlineData("MoveOrbs", "sentinel")]
    [InlineData("Corrupt", "virtue above")]
    public void A_click_while_the_last_cast_plays_out_picks_up_once_that_has_ended(string cast, string clicked)
    {
        using var battle = Arena
            .With("Duzuv")
            .WithVirtue(0, "Purify", 1)
            .WithVirtue(2, "Purify", 1)
            .WithSentinel("TinBeetle", rolls: Arena.PlainFace)
            .AgainstDummy();
        var die = battle.Show(battle.Hand[0], new(cast, 2));
        // The virtue above is in slot 2, and its case uses a Corrupt die on the player, since it
        // needs that corruption to light up.
        ActionInstance next = clicked switch
        {
            "virtue" => battle.Virtue(0),
            "virtue above" => battle.Virtue(2),
            _ => battle.DieOf(battle.Sentinels[0]),
        };
        battle.Play(gestures => gestures.Drag(die.Object, () => Gestures.OnStage(battle.Player)));
        battle.Play(static gestures => gestures.Wait(2)).Play(gestures => gestures.Click(next.Object));
        // The click came too early to take effect, so what is picked up below comes from the
        // remembered click.
        Assert.Null(BattleHandler.Instance.CurrentActionInstance);
        battle.Until(() => BattleHandler.Instance.CurrentActionInstance == next);
        battle.Play(gestures => gestures.Click(() => Gestures.OnStage(battle.Enemy))).Do(static () => { });
        // Being disabled shows that the click on the enemy has used up what was picked up.
        Assert.False(next.ActionEnabled);
    }

    /// <summary>The first key of the virtues is that of the highest, which only lights up as the corruption lands.</summary>
    [Theory]
    [InlineData(Key.Alpha2)]
    [InlineData(Key.F1)]
    public void A_key_that_is_pressed_while_the_last_cast_plays_out_picks_up_once_that_has_ended(Key key)
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 1).WithVirtue(2, "Purify", 1).AgainstDummy();
        var die = battle.Show(battle.Hand[0], new("Corrupt", 2));
        // Hand[0] is cast first, which makes Hand[2] the second of the dice left, and so the one
        // under key 2.
        ActionInstance next = key == Key.F1 ? battle.Virtue(2) : battle.Hand[2];
        battle.Play(gestures => gestures.Drag(die.Object, () => Gestures.OnStage(battle.Player)));
        battle.Play(static gestures => gestures.Wait(2)).Play(gestures => gestures.Tap(key));
        Assert.Null(BattleHandler.Instance.CurrentActionInstance);
        battle.Until(() => BattleHandler.Instance.CurrentActionInstance == next);
    }

    [Fact]
    public void A_click_that_has_waited_for_more_than_a_second_says_that_it_was_too_early()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        var next = battle.Hand[2];
        battle.Play(_ => States.ActionsQueueState.EnqueueAction(WaitLong()));
        battle.Play(static gestures => gestures.Wait(5)).Play(gestures => gestures.Click(next.Object));
        var body = next.ActionInstanceOutlineHandler.TransformToShake;
        var rest = body.LocalPosition;
        battle.Until(() => body.LocalPosition != rest);
        // The shake must come while the queue is still busy, not when control returns.
        Assert.False(States.IsOnChooseActionState);
        // A few more steps leave time for a wrongly remembered click to pick the die up.
        battle.Until(static () => States.IsOnChooseActionState).Play(static gestures => gestures.Wait(5));
        Assert.Null(BattleHandler.Instance.CurrentActionInstance);

        static IEnumerator WaitLong()
        {
            // Longer than the second for which a click is remembered, so the click expires before
            // the queue is done.
            yield return Wait.RealSeconds(1.5f);
        }
    }

    /// <summary>Another die that came home in the meantime has made the battle forget what is held.</summary>
    [Fact]
    public void A_die_that_is_held_unnoticed_does_not_keep_the_queue_from_giving_control_back()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        var die = battle.Hand[0];
        battle.Do(() =>
        {
            die.StartFollowingMouse();
            // The die goes on following the mouse while the battle no longer knows of it; the step
            // queued next must still hand control back.
            BattleHandler.Instance.SetCurrentActionInstance(null);
            Enqueue(static () => { });
        });
        battle.Cast(die, on: battle.Enemy);
    }

    /// <summary>
    /// The choice is interrupted before a die is chosen, after one is, and after one is chosen for
    /// a virtue.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void A_late_step_calls_off_the_choice_of_dice_that_it_interrupts(bool isVirtue, bool hasChosen)
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Amplify", 1).AgainstDummy();
        ActionInstance action = isVirtue ? battle.Virtue(0) : battle.Show(battle.Hand[0], new("Amplify", 1));
        var die = battle.Hand[1];
        // Dropping the action on a die chooses it as well; dropping it at the bare spot opens the
        // choice with nothing chosen.
        battle.Play(gestures => gestures.Drag(action.Object, () => hasChosen ? Gestures.PlaceOf(die.Object) : new(-5, -2)));
        battle.Play(static gestures => gestures.Wait(Clock.StepsPerSecond / 2));
        // Even with a die chosen the choice is still open, so there is something for the next step
        // to call off.
        Assert.True(States.IsOnChooseDiceState);
        battle.Do(static () => Enqueue(static () => { }));
        // The same action must be castable again, with 6 as the highest value after its Amplify of
        // 1.
        Assert.Equal(6, battle.Cast(action, choosing: die).Hand.Max(static die => die.ActionFace.ActionValue));
    }

    [Fact]
    public void A_hand_that_was_kept_before_the_boss_fell_does_not_lie_on_the_table_of_the_second()
    {
        using var battle = Arena.With("Vevuvu").Holding("PerpetualClock").AtBossOf(area: 2).Against("ReefWhale");
        battle.Do(static () => PlayerData.Instance.HiddenAnomalyLevelSecondBossPackageName = "BullGate");
        // These references are kept because the hand is a different one once the second boss has
        // arrived.
        var kept = battle.Hand;
        var visits = 0;
        // The state is entered anew after each of its steps, of which keeping the hand is among the first two.
        States.EndPlayerTurnState.OnStateChangeVoid.EventListeners += _ =>
        {
            // Equality with 3 lets the boss fall once only, however often the state is entered
            // afterwards.
            if (++visits == 3)
                battle.Enemy.Get<CorruptedAnimalCorruptionStats>()!.InstantlyDefeatEnemy(minionDefeatedByBossDefeat: false);
        };
        battle.EndTurn();
        // Confirms that the second battle has begun, without which the check below would mean
        // little.
        Assert.True(PlayerData.Instance.HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss);
        // A kept die may be hidden, belong to someone else or be in the new hand; an active die of
        // the player outside the hand would be a leftover.
        Assert.DoesNotContain(kept, die =>
            die is { Object.IsActive: true, DiceOwnerEnum: DiceOwnerEnum.PLAYER } && !battle.Hand.Contains(die)
        );
    }

    [Fact]
    public void A_hex_that_answers_an_enhancement_gives_no_choice_before_the_die_shows_its_new_value()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        var die = battle.Hand[1];
        AsDieIsCast(() => AssetsReference.Asset<HexAction>("WoundAction").CastAmount(1, battle.Enemy));
        DiceState? stateAtChoice = null;
        // Keeps the state at the first choice only, so a later and correct one cannot hide an
        // early one.
        States.ChooseActionState.OnStateChangeVoid.EventListeners += _ => stateAtChoice ??= die.DiceState;
        battle.Cast("Amplify", 1, choosing: die);
        Assert.Equal(DiceState.OnHand, stateAtChoice);
    }

    [Fact]
    public void An_effect_that_is_gained_after_the_battle_gives_no_choice_of_dice()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(2);
        battle.Cast("Purify", 2, on: battle.Enemy);
        // Cast directly after the win, when no turn is left in which dice could be chosen.
        AssetsReference.Asset<DefaultEffectAction>("PlayerSelfLightShieldAction").CastTargetAmount(battle.Player, 1, source: null);
        battle.Play(static gestures => gestures.Wait(Clock.StepsPerSecond));
        Assert.Equal(States.EndOfBattleState, States.CurrentState);
    }

    /// <summary>
    /// The handler stays subscribed, so the answer comes again with each further die that raises
    /// the event.
    /// </summary>
    private static void AsDieIsCast(System.Action answer) =>
        BattleHandler.Instance.OnSpecificDiceCastedBeforeActionCasted.EventListeners += _ => answer();

    private static void Enqueue(System.Action answer)
    {
        States.ActionsQueueState.EnqueueAction(Step());

        // As an iterator it does nothing when created; the answer runs at the queue's first step,
        // and the routine ends there.
        IEnumerator Step()
        {
            answer();
            yield break;
        }
    }

    /// <summary>
    /// Closes the question by its cancel button if it is being asked and otherwise returns the
    /// battle untouched, so callers need not know whether the blessing is held.
    /// </summary>
    private static Arena KeepHand(Arena battle) =>
        BottledAuroraBot.IsAsking
            ? battle.Play(static gestures => BottledAuroraBot.Press(gestures, BottledAuroraBot.Panel!.CancelButton)).Do(static () => { })
            : battle;
}
