/*
 * Picks up dice with simulated mouse and keys, casts them on units or on other dice, and checks
 * where dice, states and messages end up. A test usually puts an action and a value on a die with
 * Show, moves it with Drop, Press or ClickOn, and lets the game run before it reads the result.
 * Actions that work on dice go through DiceTargetCastSpacePanel, where the chosen dice lie on
 * slots until Cast or Cancel is clicked; Choose and ChooseTheSecondOfThree play that course. The
 * order of clicks and waits matters, because dice need time to travel and the hand closes up when
 * one leaves it.
 */
using System.Numerics;
using Ondrel.BattleActions;

namespace Ondrel.Tests;

/// <summary>Dice are cast on units, and on the dice of others.</summary>
public sealed class CastTests : TableTest
{
    /// <summary>
    /// Looked up on first use and then kept. Objects without such a panel and panels that don't
    /// serve the search are passed over, and if none is left First throws.
    /// </summary>
    private DicePoolPanel Panel =>
        field ??= World
            .Scenes.Active.Objects.Select(static top => top.Get<DicePoolPanel>())
            .First(static panel => panel?.DicePreviewSearchDiceAction == true)!;

    /// <summary>Over nobody, over the wrong kind of unit, and over one that the action refuses.</summary>
    [Theory]
    [InlineData("Purify", 0, 3)]
    [InlineData("Affliction", -6.3f, .3f)]
    [InlineData("PurgingAnchor", -6.3f, .3f)]
    [InlineData("Ignite", -6.3f, .3f)]
    public void A_die_that_can_not_be_cast_there_is_home_before_the_player_goes_on(string action, float x, float y)
    {
        Enemies[0].Effects.AddEffect(EffectsList.Instance.AfflictionEffect, 2);
        Show(Hand[2], action, 3);
        Drop(Hand[2], new(x, y));
        // Right after the drop the choice must still be closed. Control that came back while the
        // die is on its way would fail here and not later.
        Assert.False(States.IsOnChooseActionState);
        Until(() => Hand[2].DiceState == DiceState.OnHand);
        UntilChoice();
        Assert.Null(BattleHandler.Instance.CurrentActionInstance);
        // Six is the full hand, so the refused die has not been spent.
        Assert.Equal(6, Hand.Count);
    }

    /// <summary>Nobody is kept from it, for it may still be of use, but nobody does it unawares.</summary>
    [Fact]
    public void Whoever_has_nothing_to_be_purified_says_so_as_soon_as_a_purifying_die_is_held_there()
    {
        Show(Hand[2], "Purify", 3);
        var name = Player.Get<TargetInstance>()!.TooltipNameInstance!;
        ClickOn(Hand[2].Object);
        MoveTo(PlaceOf(Player.Get<TargetInstance>()!));
        // The note has to be there while the die is merely held over the unit, before anything is
        // cast, and to be gone once the mouse points at somebody else.
        Wait(.2);
        Assert.Equal((1, "Already pure"), (name.CanvasGroup.Alpha, name.NameTooltipText.Text));
        MoveTo(PlaceOf(Enemies[0].Get<TargetInstance>()!));
        Wait(.2);
        Assert.Equal(0, name.CanvasGroup.Alpha);
    }

    /// <summary>It is let go over another die, which then isn't meant.</summary>
    [Fact]
    public void What_the_mouse_was_not_pressed_on_is_not_picked_up_with_its_release()
    {
        // The button goes down over an empty place and is still down when the mouse reaches the
        // die, so the release there belongs to a press that was made elsewhere.
        MoveTo(new(0, 4));
        World.Devices.Press(MouseButton.Left);
        World.Step();
        MoveTo(PlaceOf(Hand[2]));
        Click();
        Assert.Null(BattleHandler.Instance.CurrentActionInstance);
        // A proper click on the same die does pick it up, which shows that the first one failed
        // because of where it began and not because of the die.
        ClickOn(Hand[2].Object);
        Assert.Equal(Hand[2], BattleHandler.Instance.CurrentActionInstance);
    }

    [Theory]
    [InlineData("PurgingAnchor", true, "Purging Anchor: only enemies")]
    [InlineData("SelfPurify", false, "Purify (self): only Vevuvu")]
    [InlineData("Ignite", true, "Ignite: no effect on Vevuvu")]
    [InlineData("DrawDiscard", true, "Recall: no effect right now")]
    public void Whoever_can_not_be_hit_is_refused_with_the_reason(string action, bool isPlayer, string reason)
    {
        Enemies[0].Effects.AddEffect(EffectsList.Instance.AfflictionEffect, 2);
        Show(Hand[2], action, 3);
        Drop(Hand[2], PlaceOf((isPlayer ? Player : Enemies[0]).Get<TargetInstance>()!));
        // The banner is read twice: after the first wait the reason must stand there, and after
        // two more it must have gone by itself.
        Wait(1);
        var banner = DiceTargetCastSpacePanel.Instance.Object.Find("Banner")!;
        Assert.Equal((true, reason), (banner.IsActive, banner.GetBelow<Label>()!.Text));
        Wait(2);
        Assert.False(banner.IsActive);
    }

    /// <summary>A sentinel's die may well corrupt, but is not the player's to convert.</summary>
    [Fact]
    public void A_die_that_finds_no_other_to_work_on_says_where_it_looks()
    {
        // The third die is given Purify as well and gets Convert right after, so that no die in
        // the hand shows Corrupt, which is what Convert could work on.
        foreach (var die in Hand)
            Show(die, "Purify", 1);
        Show(Hand[2], "Convert", 1);
        ClickOn(Hand[2].Object);
        var banner = DiceTargetCastSpacePanel.Instance.Object.Find("Banner")!;
        Assert.Equal((true, "No die in your hand fits right now."), (banner.IsActive, banner.GetBelow<Label>()!.Text));
    }

    [Fact]
    public void A_die_that_is_dropped_on_that_of_an_enemy_hits_the_enemy()
    {
        var before = Enemies[0].Corruption.CurrentCorruption;
        Show(Hand[2], "Purify", 2);
        // Purify doesn't choose dice, so the enemy's die stands for its owner here and the owner
        // loses exactly the value of 2.
        Drop(Hand[2], PlaceOf(Enemies[0].DiceActivation.BasicDiceInstance!));
        UntilChoice();
        Assert.Equal(before - 2, Enemies[0].Corruption.CurrentCorruption);
    }

    [Fact]
    public void What_is_only_for_its_owner_stays_in_the_hand_over_anybody_else()
    {
        Show(Hand[2], "SelfPurify", 2);
        Drop(Hand[2], PlaceOf(Enemies[0].Get<TargetInstance>()!));
        Wait(1);
        // Unlike a die that is refused, this one stays held. A click on its owner is then enough
        // to cast it, and the hand goes from six to five.
        Assert.Equal(DiceState.Dragged, Hand[2].DiceState);
        ClickOn(Player);
        UntilChoice();
        Assert.Equal(5, Hand.Count);
    }

    /// <summary>But not a player who has nothing to be purified.</summary>
    [Fact]
    public void Whoever_a_held_die_could_hit_is_lit_until_it_is_cast_and_whoever_is_pointed_at()
    {
        Show(Hand[2], "Purify", 1);
        Press(Hand[2], new(0, 1));
        MoveTo(PlaceOf(Enemies[0].Get<TargetInstance>()!));
        Wait(.3);
        // Three degrees of light are told apart: 1 for the unit pointed at with a die that can hit
        // it, something between for one that could be hit, and 0 for one that can't.
        Assert.Equal(1, LightOf(Enemies[0]));
        Assert.InRange(LightOf(Enemies[1]), .1f, .9f);
        Assert.Equal(0, LightOf(Player));
        Click();
        // The mouse is taken off the units first, because pointing alone lights them too, as the
        // last lines show without any held die.
        MoveTo(new(0, 4));
        Wait(.3);
        Assert.Equal((0, 0), (LightOf(Enemies[0]), LightOf(Enemies[1])));
        MoveTo(PlaceOf(Enemies[1].Get<TargetInstance>()!));
        Wait(.3);
        Assert.InRange(LightOf(Enemies[1]), .1f, .9f);
    }

    [Fact]
    public void What_hits_nobody_lights_its_owner_and_is_cast_with_a_click_there()
    {
        Show(Hand[2], "Draw", 1);
        ClickOn(Hand[2].Object);
        Wait(.3);
        // The action has no target, so its owner takes the place of one: partly lit while the die
        // is held, and fully once the mouse is there.
        Assert.InRange(LightOf(Player), .1f, .9f);
        Assert.Equal(0, LightOf(Enemies[0]));
        MoveTo(PlaceOf(Player.Get<TargetInstance>()!));
        Wait(.3);
        Assert.Equal(1, LightOf(Player));
        ClickOn(Player);
        UntilChoice();
        MoveTo(new(0, 4));
        Wait(.3);
        // Six again, since one die was cast and one was drawn for it.
        Assert.Equal((6, 0), (Hand.Count, LightOf(Player)));
    }

    /// <summary>One of the nine dice lies on the pile already; the one that is cast follows it.</summary>
    [Theory]
    [InlineData("Draw", 2, 6, 1, 2)]
    [InlineData("Draw", 9, 8, 0, 1)]
    [InlineData("FillHand", EffectsValues.NO_VALUE, 8, 0, 1)]
    [InlineData("DrawDiscard", 3, 5, 3, 1)]
    [InlineData("Replenish", 1, 5, 3, 1)]
    public void Dice_come_into_the_hand(string action, int value, int hand, int bag, int pile)
    {
        // The nine dice start as six in the hand and three in the bag. One is put on the pile and
        // one is cast, which leaves four in the hand. Draw 2 then gives six, one in the bag and
        // two on the pile. Draw 9 takes the three from the bag and the earlier one from the pile,
        // which makes eight, and only the cast die stays on the pile.
        Show(Hand[2], action, value);
        Hand[0].DisposeAction();
        Wait(1);
        // With the first die gone the others have moved up, so the one prepared as Hand[2] is now
        // Hand[1].
        Drop(Hand[1], new(0, 1));
        // The choice has to be seen closing first. It may still be open right after the drop, and
        // the next wait would then be over before the cast has begun.
        Until(() => !States.IsOnChooseActionState);
        UntilChoice();
        Wait(1);
        Assert.Equal((hand, bag, pile), (Hand.Count, Holder.DrawPool.GetDicesAmount(), Holder.Discard.GetDicesAmount()));
    }

    [Fact]
    public void What_an_enemy_is_about_to_do_can_be_turned_to_the_good()
    {
        var die = Hand[2];
        var enemys = Enemies[0].DiceActivation.BasicDiceInstance!;
        Wait(1);
        // Noted only after a wait, when the enemy's die lies still. The last line demands that it
        // returns to this very place.
        var home = PlaceOf(enemys);
        Show(die, "Manipulate", 1);
        Show(enemys, "Corrupt", 3);
        Press(die, default);
        Click();
        Press(enemys, default);
        Click();
        Assert.Equal(DiceState.OnDiceTargetCastSpace, enemys.DiceState);
        Wait(.5);
        ClickOn(DiceTargetCastSpacePanel.Instance.Object.Find("Cast")!);
        UntilChoice();
        // Only the action is turned round: Corrupt 3 has become Purify with the same value of 3.
        Assert.Equal(("PurifyAction", 3, home), (enemys.ActionFace.BattleAction!.Name, enemys.ActionFace.ActionValue, PlaceOf(enemys)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1.36f)]
    public void A_dragged_die_takes_the_first_free_slot_wherever_on_the_panel_it_is_let_go(float besideTheButton)
    {
        // Both dice are fetched before any is chosen, since an index into the hand means another
        // die as soon as one has left it.
        var chosen = Hand[2];
        var dragged = Hand[4];
        ChooseTheSecondOfThree(slots: 2);
        var button = DiceTargetCastSpacePanel.Instance.Object.Find("Cast")!;
        Drop(dragged, button.Transform.Position.ConvertToVector2() + new Vector2(besideTheButton, 0));
        // The order counts: the die chosen first stays on the first slot and the dragged one
        // follows, whether it is let go on the button or beside it.
        Assert.Equal([chosen, dragged], DiceTargetCastSpacePanel.Instance.Chosen);
        Wait(.5);
        ClickOn(button);
        UntilChoice();
        Assert.Equal(("PurifyAction", "PurifyAction"), (chosen.ActionFace.BattleAction!.Name, dragged.ActionFace.BattleAction!.Name));
    }

    [Fact]
    public void A_click_or_a_key_chooses_a_die_and_a_second_click_takes_it_back()
    {
        var panel = DiceTargetCastSpacePanel.Instance;
        var (chosen, next) = (Hand[2], Hand[4]);
        ChooseTheSecondOfThree(slots: 2);
        ClickOn(next.Object);
        Assert.Equal([chosen, next], panel.Chosen);
        // The die gets time to reach its slot before it is clicked again, so that the second click
        // meets it there.
        Wait(.5);
        ClickOn(next.Object);
        Assert.Equal([chosen], panel.Chosen);
        Wait(.5);
        // Two dice are on the panel, and this one is the third of those that are left.
        World.Devices.Press(Key.Alpha3);
        World.Step();
        World.Devices.Release(Key.Alpha3);
        World.Step();
        Assert.Equal([chosen, next], panel.Chosen);
    }

    /// <summary>Clicked or dragged, before the action lies on its slot or after.</summary>
    [Fact]
    public void What_an_action_does_not_take_stays_and_the_banner_says_why()
    {
        var panel = DiceTargetCastSpacePanel.Instance;
        var purifying = Hand[1];
        var last = Hand[4];
        var enemys = Enemies[0].DiceActivation.BasicDiceInstance!;
        Show(purifying, "Purify", 3);
        // A value of 1 gives Convert a single slot, which the later steps fill and then try to
        // overfill.
        Show(Hand[0], "Convert", 1);
        Show(Hand[2], "Corrupt", 3);
        Show(last, "Corrupt", 3);
        Wait(1);
        ClickOn(Hand[0].Object);
        ClickOn(enemys.Object);
        Assert.Equal("Convert: only dice in your hand", Hint());
        ClickOn(Hand[2].Object);
        Assert.Single(panel.Chosen);
        Wait(.5);
        // The only slot is taken by now, and still the message is about the die itself: that it
        // doesn't fit goes before the lack of room. The next die would fit, and so it gets the
        // message that there is no more room.
        ClickOn(purifying.Object);
        Assert.Equal("Convert does nothing to this die", Hint());
        Drop(last, PlaceOf(panel));
        Assert.Equal("Convert: no more dice", Hint());
        Assert.Single(panel.Chosen);

        string Hint() => panel.Object.Find("Banner")!.GetBelow<Label>()!.Text;
    }

    [Fact]
    public void A_die_dropped_on_one_that_it_does_not_take_goes_home_and_the_reason_can_still_be_read()
    {
        var panel = DiceTargetCastSpacePanel.Instance;
        var die = Hand[0];
        Show(die, "Convert", 1);
        Show(Hand[2], "Corrupt", 3);
        Wait(1);
        Drop(die, PlaceOf(Enemies[0].DiceActivation.BasicDiceInstance!));
        Wait(1);
        var banner = panel.Object.Find("Banner")!;
        // The die is home and the choice is open again, but the banner is still up. It must not
        // vanish with the die that caused it, only after its own time.
        Assert.Equal((DiceState.OnHand, true, true), (die.DiceState, States.IsOnChooseActionState, banner.IsActive));
        Assert.Equal("Convert: only dice in your hand", banner.GetBelow<Label>()!.Text);
        Wait(2);
        Assert.False(banner.IsActive);
    }

    /// <summary>The others have closed up meanwhile.</summary>
    [Fact]
    public void A_die_dragged_to_where_the_outermost_lay_works_on_that()
    {
        var (die, outermost) = (Hand[0], Hand[^1]);
        Show(die, "Convert", 1);
        Show(outermost, "Corrupt", 3);
        Wait(1);
        // Noted before the first die is lifted. After that the hand closes up, and the outermost
        // die lies somewhere else than where the held one is dropped.
        var place = PlaceOf(outermost);
        Press(die, new(0, 2));
        Wait(1);
        MoveTo(place + new Vector2(.3f, 0));
        Click();
        Wait(1);
        Assert.Equal([outermost], DiceTargetCastSpacePanel.Instance.Chosen);
    }

    /// <summary>The hand closes up where the chosen die was clicked.</summary>
    [Fact]
    public void The_next_die_that_comes_under_a_resting_mouse_is_not_pointed_at_until_the_mouse_moves()
    {
        // This is the place as it was before the choice, which another die may since have reached.
        var place = PlaceOf(Hand[2]);
        ChooseTheSecondOfThree(slots: 1);
        Wait(1);
        Assert.DoesNotContain(Hand, static die => die.MouseOver);
        // A tenth of a unit is enough to count as movement, and then exactly one die is pointed
        // at.
        MoveTo(place + new Vector2(.1f, 0));
        Wait(.1);
        Assert.Single(Hand, static die => die.MouseOver);
    }

    [Fact]
    public void An_action_without_any_die_to_choose_is_not_picked_up()
    {
        // The player's own hand holds a die with Corrupt, but the enemies show nothing except
        // Purify. Manipulate must not count the former, so it finds nothing to choose and the
        // choice stays open.
        Show(Hand[0], "Manipulate", 1);
        Show(Hand[1], "Corrupt", 3);
        foreach (var enemy in Enemies)
            Show(enemy.DiceActivation.BasicDiceInstance!, "Purify", 1);
        ClickOn(Hand[0].Object);
        Assert.True(States.IsOnChooseActionState);
    }

    /// <summary>While it is held, an effect makes it purify.</summary>
    [Fact]
    public void A_face_that_has_stopped_choosing_dice_takes_none()
    {
        var held = Hand[0];
        Show(held, "Convert", 1);
        Show(Hand[2], "Corrupt", 3);
        ClickOn(held.Object);
        // Makes sure that the die was picked up for choosing at all; otherwise the empty panel at
        // the end would prove nothing.
        Assert.Equal(held, BattleHandler.Instance.CurrentActionInstance);
        // The face changes while the die is held. The click that follows is on a die that Convert
        // would have taken, and it must neither log a failure nor put anything on the panel.
        Show(held, "Purify", 3);
        ClickOn(Hand[2].Object);
        Assert.Null(World.Log.FirstFailure);
        Assert.Empty(DiceTargetCastSpacePanel.Instance.Chosen);
    }

    /// <summary>It comes home a moment later than the first, which gave control back.</summary>
    [Fact]
    public void A_chosen_die_that_is_still_on_its_way_does_not_make_the_player_lose_the_next()
    {
        var late = Hand[2];
        // Sends a die home without its having been picked up, and without a callback, so that it
        // is still on its way when the next one is taken.
        late.GoBackToOriginalPositionAnimation(returningToHandAfterDrag: true, null);
        PlayerDiceManager.Instance.UpdateDiceInHandPosition();
        Press(Hand[4], new(0, 1));
        Until(() => late.DiceState == DiceState.OnHand);
        // The late die has landed by now, and the wait lets whatever follows its landing happen.
        // The other die must still be the current action, with the game still aiming.
        Wait(.3);
        Assert.Equal((Hand[4], true), (BattleHandler.Instance.CurrentActionInstance, States.IsAiming));
    }

    /// <summary>Onto the action or onto the first die: neither is in the way.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_die_dragged_onto_what_lies_on_the_panel_takes_the_free_slot(int lying)
    {
        // With 0 this is the die whose action was picked up, with 2 the one already chosen. It is
        // fetched before both leave the hand.
        var below = Hand[lying];
        var dragged = Hand[4];
        ChooseTheSecondOfThree(slots: 2);
        Drop(dragged, PlaceOf(below));
        Assert.Contains(dragged, DiceTargetCastSpacePanel.Instance.Chosen);
    }

    /// <summary>The second time it was already in its place, but not yet free.</summary>
    [Fact]
    public void A_die_that_is_put_back_twice_can_be_picked_up_at_once()
    {
        ClickOn(Hand[2].Object);
        Hand[2].StopFollowingMouse();
        Until(() => Hand[2].DiceState == DiceState.OnHand);
        // Sent back a second time although it is home already. When that return ends, it must not
        // take away the action that is started right after it.
        Hand[2].StopFollowingMouse();
        UntilChoice();
        Hand[2].StartFollowingMouse();
        // Leaves time for a late end of the second return, which would otherwise show only after
        // the check.
        Wait(1);
        Assert.Equal(
            (Hand[2], DiceState.Dragged, false),
            (BattleHandler.Instance.CurrentActionInstance, Hand[2].DiceState, States.IsOnChooseActionState)
        );
    }

    [Fact]
    public void An_enemy_s_die_that_is_caught_on_its_way_home_still_knows_the_way()
    {
        var die = Hand[2];
        var enemys = Enemies[0].DiceActivation.BasicDiceInstance!;
        Wait(1);
        var home = PlaceOf(enemys);
        Show(die, "Reroll", 2);
        ClickOn(die.Object);
        ClickOn(enemys.Object);
        Wait(.5);
        Assert.True(enemys.StartFollowingMouse());
        enemys.StopFollowingMouse();
        // The pause is so short that the die is likely caught between its slot and its home. The
        // place it returns to must be the one noted at the start and not the one where it was
        // caught.
        Wait(.1);
        Assert.True(enemys.StartFollowingMouse());
        enemys.StopFollowingMouse();
        Wait(1);
        Assert.Equal((home, DiceState.OnHand), (PlaceOf(enemys), enemys.DiceState));
    }

    [Fact]
    public void A_choice_that_is_called_off_is_over_once_the_action_is_home()
    {
        var die = Hand[2];
        var enemys = Enemies[0].DiceActivation.BasicDiceInstance!;
        Show(die, "Reroll", 2);
        Press(die, default);
        Click();
        ClickOn(enemys.Object);
        Wait(.5);
        ClickOn(DiceTargetCastSpacePanel.Instance.Object.Find("Cancel")!);
        UntilChoice();
        // Nothing that is still on its way takes it out of the player's hand again.
        Assert.True(die.StartFollowingMouse());
        Wait(1);
        Assert.Equal(
            (States.DiceTargetCastState, DiceState.Dragged, DiceState.OnHand),
            (States.CurrentState, die.DiceState, enemys.DiceState)
        );
    }

    /// <summary>One of the hand, one of an enemy, and one that is gone before it lands.</summary>
    [Fact]
    public void Dice_are_thrown_again_and_come_back_to_whom_they_belong()
    {
        var die = Hand[1];
        var enemys = Enemies[0].DiceActivation.BasicDiceInstance!;
        var lost = Hand[4];
        Wait(1);
        var home = PlaceOf(enemys);
        Action<RerollAction>("Reroll").ExternalCast([die, enemys, lost], RollDiceActionType.REROLL, Player);
        // The third die has to be in the air before it is destroyed, for the test is about a throw
        // that loses one of its dice on the way.
        Until(() => lost.DiceState == DiceState.Rolling);
        Assert.Equal(DiceState.Rolling, enemys.DiceState);
        lost.DestroyDiceDisposeAction();
        UntilChoice();
        // The destroyed die is missing from the hand, which goes from six to five, but it still
        // counts among the three that were thrown.
        Assert.Equal(
            (DiceState.OnHand, DiceState.OnHand, home, 5, 3),
            (die.DiceState, enemys.DiceState, PlaceOf(enemys), Hand.Count, Holder.RerolledDiceAmount)
        );
    }

    [Theory]
    [InlineData(9, 9)]
    [InlineData(99, 10)]
    public void There_is_a_slot_for_every_die_that_can_be_chosen_and_the_turn_can_not_be_ended_meanwhile(int value, int slots)
    {
        Draw();
        Show(Hand[0], "Reroll", value);
        var end = World.Scenes.FindFirst<EndTurnButton>()!;
        end.OnNoCorruptionOnPlayersHand(true);
        ClickOn(Hand[0].Object);
        // The value limits the slots only up to the number of dice that can be chosen: 9 gives
        // nine, while 99 gives no more than ten.
        Assert.Equal(slots, DiceTargetCastSpacePanel.Instance.Object.AllBelow<DiceTargetCastSpaceInstance>().Count());
        Assert.False(end.Button.Interactable);
    }

    [Fact]
    public void A_throw_of_nothing_ends_at_once()
    {
        // No die is in the throw, so none can report that it has landed. The choice closes at once
        // all the same, and has to come back by itself.
        Action<RerollAction>("Reroll").ExternalCast([], RollDiceActionType.EXTERNALREROLL, null);
        Assert.False(States.IsOnChooseActionState);
        Wait(.5);
        Assert.True(States.IsOnChooseActionState);
    }

    [Fact]
    public void A_search_draws_the_die_that_is_clicked()
    {
        // The panel shows the bag in its own order, so the die at index 1 is the one on the
        // preview at index 1, which is clicked below.
        var wanted = Holder.DrawPool.GetAllDices()[1];
        Show(Hand[2], "Seek", EffectsValues.NO_VALUE);
        Drop(Hand[2], new(0, 1));
        Until(static () => States.CurrentState == States.ChooseDiceOnPoolState);
        Wait(.5);
        Until(() => Panel.IsOpened);
        ClickOn(Panel.DicePreviews[1].Object);
        UntilChoice();
        // The found die joins the hand at its end, at index 5. The hand is back at six, one cast
        // and one gained, and the bag has gone from three to two.
        Assert.Equal((wanted, 6, 2), (Hand[5].OriginalDice, Hand.Count, Holder.DrawPool.GetDicesAmount()));
        Assert.False(Panel.IsOpened);
    }

    [Fact]
    public void Dice_in_a_bag_are_described_as_the_player_casts_them()
    {
        Player.Effects.AddEffect(PlayerEffectsList.Instance.BrillianceEffect, 20);
        // Another owner is set on purpose before the bag is shown. The 20 from the player's effect
        // can only be in the text if showing the bag makes the player the owner again.
        BattleReferences.Instance.ActionDescriptionActionOwner.Set(Enemies[0]);
        DiceChannels.Current.OnShowPoolCanvas.Raise(Holder.DrawPool);
        Assert.Contains("70(50+20)%", BattleActionsList.Instance.GetBattleAction("Confuse")!.GetActionDescription(2));
    }

    /// <summary>The die that searches the pile is on it by then.</summary>
    [Fact]
    public void A_search_never_offers_the_die_that_searches()
    {
        var other = Hand[0].OriginalDice;
        Hand[0].DisposeAction();
        Wait(1);
        Show(Hand[2], "VoidSeek", EffectsValues.NO_VALUE);
        Drop(Hand[2], new(0, 1));
        Until(() => Panel.IsOpened);
        // Only the cards that are switched on count, and there may be just one: the die that was
        // put on the pile before, not the one that is searching.
        Assert.Equal([other], Panel.DicePreviews.Where(static card => card.Object.IsSwitchedOn).Select(static card => card.Dice));
        BattleReferences.Instance.SearchDiceOnPoolAction!.DiceChosen(other);
        UntilChoice();
        // Two dice have left the hand of six and one has come back, which makes five. The
        // searching die is the one that remains on the pile.
        Assert.Equal((5, 1), (Hand.Count, Holder.Discard.GetDicesAmount()));
    }

    [Fact]
    public void A_search_whose_die_went_to_the_bag_offers_its_twin_on_the_pile()
    {
        var twin = Hand[2].OriginalDice;
        // The pile holds one die of the same kind as the one that searches. If the searcher were
        // left out by its kind alone, the twin would vanish from the offer too and the panel would
        // have nothing to show.
        Holder.Discard.SetInventoryItems([new(twin, 1)]);
        Player.Effects.AddEffect(PlayerEffectsList.Instance.AstralReboundEffect, 1);
        Wait(2);
        UntilChoice();
        Show(Hand[2], "VoidSeek", EffectsValues.NO_VALUE);
        Drop(Hand[2], new(0, 1));
        Until(() => Panel.IsOpened);
        Assert.Equal([twin], Holder.Discard.GetAllDices());
    }

    [Fact]
    public void Certain_dice_come_from_the_bag_first_and_then_from_the_pile()
    {
        var tier = World.Assets.Find<DiceTier>(DiceTier.Epic)!;
        Dice[] epic = [.. World.Assets.All<PlayerDice>().Where(die => die.DiceTier == tier).Take(2)];
        // The third die is removed again and again, since the next one moves up into its place.
        // Two dice remain in front of those that are drawn.
        while (Hand.Count > 2)
            Hand[2].DisposeAction();
        Wait(1);
        // Both stores are filled anew, after the discarded dice have landed. Of the three epic
        // dice that are asked for, the bag has one among five others, and the pile provides the
        // remaining two of its four. That leaves five in the bag and two on the pile.
        Holder.DrawPool.SetInventoryItems([new(epic[0], 1), new(World.Assets.All<PlayerDice>()[0], 5)]);
        Holder.Discard.SetInventoryItems([new(epic[1], 4)]);
        new DrawAction { DiceSpecificTiers = [tier] }.CastAmount(3, Player);
        Wait(.5);
        UntilChoice();
        Assert.Equal([epic[0], epic[1], epic[1]], Hand.Skip(2).Select(static die => die.OriginalDice));
        Assert.Equal((5, 2), (Holder.DrawPool.GetDicesAmount(), Holder.Discard.GetDicesAmount()));
    }

    [Fact]
    public void An_anchor_that_frees_its_target_is_stronger_for_the_rest_of_the_run()
    {
        var anchor = World.Assets.Find<PlayerDice>("PurgingAnchorDie")!;
        // The anchor is entered in the collection of all dice with an amount of one, so that the
        // end of the test can tell whether the stronger die has replaced it there.
        Holder.DicePool.IncreaseDiceAmount(anchor, 1, insertAsFirst: false, updateDicePoolText: false);
        Hand[2].SetOriginalDice(anchor);
        // The faces are copies, so that the value shown on the next line belongs to this die and
        // not to the shared asset.
        Hand[2].Dice.SetDiceFaces(anchor.CopyDiceFacesAsNewInstances());
        Show(Hand[2], "PurgingAnchor", 99);
        Drop(Hand[2], PlaceOf(Enemies[0].Get<TargetInstance>()!));
        Until(static () => Holder.Discard.GetDicesAmount() == 1);
        var forged = Holder.Discard.GetAllDices()[0];
        Assert.Equal(
            [4, 4, 4, 3, 3],
            forged.DiceFaces.Where(static face => face.BattleAction is PurgingAnchorAction).Select(static face => face.ActionValue)
        );
        // The collection must have changed along with the pile, for it is what holds the stronger
        // die beyond this throw.
        Assert.Equal((true, false), (Holder.DicePool.HasDice(forged), Holder.DicePool.HasDice(anchor)));
    }

    [Fact]
    public void A_requiem_only_frees_who_is_nearly_free_and_swells_with_each_die()
    {
        // Kept by reference, because the list of enemies moves up when the first one falls.
        var others = Enemies[1].Corruption;
        // One short of what the second enemy needs: with a corruption of 10 the value would be 9,
        // which is refused. The smallest growth that the other cast can bring is then enough.
        Show(Hand[1], "SeaRequiem", (int)others.CurrentCorruption - 1);
        Show(Hand[2], "SeaRequiem", 99);
        var next = Hand[1];
        Assert.False(next.ActionFace.BattleAction!.CheckCondition(others.Object, next.ActionFace.ModifiedActionValue));
        Drop(Hand[2], PlaceOf(Enemies[0].Get<TargetInstance>()!));
        UntilChoice();
        Wait(1);
        Assert.True(next.ActionFace.BattleAction.CheckCondition(others.Object, next.ActionFace.ModifiedActionValue));
    }

    /// <summary>Some actions need a value, others have none.</summary>
    [Theory]
    [InlineData("Purify", EffectsValues.NO_VALUE)]
    [InlineData("AreaPurify", EffectsValues.NO_VALUE)]
    [InlineData("Ignite", 3)]
    [InlineData("Seek", 2)]
    public void A_die_from_which_nothing_comes_is_used_up_and_the_player_goes_on(string action, int value)
    {
        Enemies[0].Effects.AddEffect(EffectsList.Instance.AfflictionEffect, 1);
        Show(Hand[2], action, value);
        Drop(Hand[2], PlaceOf(Enemies[0].Get<TargetInstance>()!));
        UntilChoice();
        Wait(1);
        // The die is spent like any other, which leaves five in the hand and one on the pile,
        // although the wrong kind of value made it do nothing.
        Assert.Equal((5, 1), (Hand.Count, Holder.Discard.GetDicesAmount()));
        // An open choice is not enough; the next die must really let itself be picked up.
        Assert.True(Hand[2].StartFollowingMouse());
    }

    [Fact]
    public void An_enemy_from_whom_nothing_comes_ends_his_turn()
    {
        foreach (var enemy in Enemies)
            Show(enemy.DiceActivation.BasicDiceInstance!, "Purify", EffectsValues.NO_VALUE);
        States.SetState(States.EndPlayerTurnState);
        // The turn has to leave the player first, or the open choice of his own turn could be
        // mistaken for the next. The test has no assertion besides these waits.
        Until(static () => !TurnManager.IsPlayerTurn);
        UntilChoice();
    }

    [Fact]
    public void Dice_chosen_for_nothing_come_home()
    {
        var die = Hand[2];
        var chosen = Hand[0];
        Show(die, "Purify", 1);
        // Show has prepared the die with an ordinary action, which is now replaced by one that
        // chooses dice and does nothing with them.
        die.ActionFace.BattleAction = new Idle();
        // Choose takes the first die of the hand that the action accepts, which is the one the
        // test has kept as chosen.
        Choose(die, (Idle)die.ActionFace.BattleAction);
        UntilChoice();
        Wait(1);
        Assert.Equal((5, DiceState.OnHand), (Hand.Count, chosen.DiceState));
        Assert.True(chosen.StartFollowingMouse());
    }

    /// <summary>
    /// Whatever can stand on a die, alone and with a second action that takes its time. <see cref="EveryActionTests"/> gives each
    /// action a new battle; here all follow one another in the same, so that each meets what the others have left.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("Draw")]
    [InlineData("RandomEnemyLightning")]
    public void All_actions_can_be_dragged_and_cast_in_a_row_and_each_spends_its_die_once(string? second)
    {
        GameplayHandler.Instance.OnBattleSpeedChanged(3);
        List<string> failed = [];
        var casts = 0;
        // Counts how often a die is handed over as used. The counter starts from zero for each
        // action, and more than one call means that a die was spent twice.
        DiceChannels.Current.OnDiscardUsedDices.EventListeners += _ => casts++;
        foreach (var action in World.Assets.All<BattleAction>())
        {
            if (action.GetDiceActionLogic(2) is not { } logic)
                continue;
            Wait(1);
            UntilChoice();
            // Four dice are the one to be cast and three others, which gives both kinds of face
            // below something to stand on.
            while (Hand.Count < 4)
                Draw();
            // The battle must outlast all actions.
            foreach (var enemy in Enemies)
                enemy.Corruption.SetCorruption(50, 99);
            PlayerData.Instance.CurrentPlayerHearts = 3;
            // These would bring the die back, or keep the battle busy.
            var own = PlayerEffectsList.Instance;
            foreach (var effect in (ReadOnlySpan<Effect>)[own.SandsOfTimeEffect, own.HourglassMasteryEffect, own.SoulStigmaEffect])
                Player.Effects.RemoveEffect(effect, activateFeedback: false);
            casts = 0;
            // Set to zero just before the cast, as the check at the end reads it as the number of
            // dice that this one action made vanish.
            Holder.VanishedDiceAmount = 0;
            Enemies[0].Effects.AddEffect(EffectsList.Instance.AfflictionEffect, 1);
            // An action that needs a hex in the hand would otherwise count its own die.
            var die = Hand.Find(static die => die.Dice.DiceTier.Name != DiceTier.Hex) ?? Hand[0];
            var others = Hand.FindAll(other => other != die);
            Show(die, action.Name, logic.CanCast(action, 2) ? 2 : EffectsValues.NO_VALUE, second, 2);
            // Faces alternate, Purify at even and Corrupt at odd positions, so that an action
            // which looks for either of them finds one in the hand.
            foreach (var (i, other) in others.Index())
                Show(other, i % 2 == 0 ? "Purify" : "Corrupt", 1);
            Show(Enemies[0].DiceActivation.BasicDiceInstance!, "Corrupt", 1);
            // What can't be cast in this situation would leave the die in the hand and be taken
            // for a failure, so it is skipped.
            if (!action.CheckConditionToBeCasted(2, playerHand: true, DiceOwnerEnum.PLAYER))
                continue;
            if (logic is DiceActionLogic_ChooseDice && action is ChooseDiceAction choosing)
                Choose(die, choosing);
            else
            {
                Drop(die, PlaceOf(Enemies[0].Get<TargetInstance>()!));
                // The enemy is tried first. A die that is still held over him is one for its owner
                // only, and a click on the player casts it.
                if (die.DiceState == DiceState.Dragged)
                    ClickOn(Player);
                else if (die.DiceState != DiceState.OnHand && !die.Discarding)
                {
                    UntilChoice();
                    Drop(die, PlaceOf(Player.Get<TargetInstance>()!));
                }
            }
            // Counts steps itself and doesn't use the general wait, so that an action which never
            // gives back control ends up in the list with its name. Meanwhile it answers the
            // search and the face picker, which would otherwise wait for the player for good.
            for (var steps = 0; steps < 3000 && !States.IsOnChooseActionState; steps++)
            {
                World.Step();
                if (Panel.IsOpened)
                    BattleReferences.Instance.SearchDiceOnPoolAction!.DiceChosen(Panel.DicePreviews[0].Dice!);
                if (BattleReferences.Instance.PrecisionPanel is { IsWaitingForPick: true } picker)
                    ((DiceFaceInstance2DPrecisionAction)picker.DiceFaceInstance2Ds[0]).OnDiceFaceChosen();
            }
            // Either one die was handed over as used, or none was and one vanished instead. Two
            // actions are let through without either sign. Two calls for one die fail in each
            // case.
            var isSpentOnce =
                casts == 1 || casts == 0 && (Holder.VanishedDiceAmount == 1 || action is CopycatAction or RewindChantingAction);
            if (!States.IsOnChooseActionState || !isSpentOnce || Hand.Exists(static die => die.DiceState == DiceState.Rolling))
                failed.Add($"{action.Name} {States.CurrentState?.Name} {die.DiceState}");
            // Without an open choice the remaining actions can't be cast, and each would be listed
            // for a failure that isn't its own.
            if (!States.IsOnChooseActionState)
                break;
        }
        Assert.Empty(failed);
    }

    private void Choose(DiceInstance die, ChooseDiceAction action)
    {
        var enemys = Enemies[0].DiceActivation.BasicDiceInstance!;
        Press(die, default);
        Click();
        // Takes the first other die that the action accepts and that can be dragged while dice are
        // being chosen. If the hand has none, the first enemy's die is clicked, which serves
        // actions that work on the dice of others.
        ClickOn(
            (
                Hand.Find(other =>
                    other != die
                    && action.CheckCondition(other)
                    && other.CanDrag(((DiceActionLogic_ChooseDice)die.GetDiceActionLogic()!).ChooseDicesState)
                ) ?? enemys
            ).Object
        );
        Wait(.5);
        ClickOn(DiceTargetCastSpacePanel.Instance.Object.Find("Cast")!);
    }

    /// <summary>
    /// The opacity of the outline around the figure, from 0 for unlit to 1 for fully lit.
    /// </summary>
    private static float LightOf(SceneObject unit) => unit.Get<TargetInstance>()!.SpriteControl.Skeleton!.Figure.Outline.A;

    /// <summary>The first die waits on its slot, and the second is chosen for it.</summary>
    private void ChooseTheSecondOfThree(int slots)
    {
        // All three are fetched at once, since the hand closes up after the first and the same
        // indexes would then mean other dice.
        ReadOnlySpan<DiceInstance> dice = [Hand[0], Hand[2], Hand[4]];
        Show(dice[0], "Convert", slots);
        Show(dice[1], "Corrupt", 3);
        Show(dice[2], "Corrupt", 3);
        // Only the first two are picked up. The third stays in the hand with a face that Convert
        // accepts, for the caller to choose, drag or leave alone.
        foreach (var die in dice[..2])
        {
            Press(die, default);
            Click();
            Wait(.5);
        }
    }

    /// <summary>
    /// Accepts dice to choose but adds no effect of its own, so that what happens to the chosen
    /// dice afterwards can be seen alone.
    /// </summary>
    private sealed class Idle : ChooseDiceAction
    {
        /// <summary>
        /// The logic is needed even though nothing is done, because Choose reads from it the state
        /// in which dice are chosen.
        /// </summary>
        public Idle() => DiceActionLogic = World.Current.Assets.Find<DiceActionLogic>("DiceActionLogic_ChoosePlayerDice");
    }
}
