/*
 * Plays battles through simulated keys, and in one case a second pad, and checks where the focus
 * lands, what is picked up or cast, and which prompts show. Each test builds its own Arena,
 * arranges dice, effects or focus directly through Show, Give and Do, then sends input through
 * Tap, Hold, Press or Play. Results are read from shared singletons such as InputManager,
 * GameStateManager and BattleHandler, so they describe whichever battle is running. Timing
 * matters: Play with short waits catches the game in the middle of a cast, while an empty Do
 * stands where the battle should have come to rest before the next check.
 */
using System.Numerics;
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Battles in which nobody touches the mouse.</summary>
public sealed class KeysAndPadTests
{
    /// <summary>
    /// Looked up at each use instead of being stored, so that a test reads the manager that is
    /// current at that moment.
    /// </summary>
    private static InputManager Input => InputManager.Instance;

    private static GameStateManager States => GameStateManager.Instance;

    /// <summary>
    /// Row comes first, so a place of (0, 1) means vertical index 0 and horizontal index 1.
    /// </summary>
    private static (int Row, int Column) Place => (Input.VerticalIndex, Input.HorizontalIndex);

    /// <summary>
    /// One pass of the outer loop is one turn: the hand is cast by keys alone, and if the enemy
    /// still stands, both shoulder keys end the turn. The inner loop takes the hand's size once,
    /// before casting shrinks it. Counting up against the live size would stop too soon, with five
    /// dice after three casts.
    /// </summary>
    [Fact]
    public void A_battle_is_won_with_real_key_presses()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy(corruption: 14);
        // The focus has to begin on the first die, because the loop below presses Return without
        // any arrow.
        Assert.Equal((battle.Hand[0], (0, 1)), (Input.CurrentZoomableInstance, Place));
        while (!battle.IsWon)
        {
            // The die under the focus is aimed at the enemy by itself, and the next die takes its place.
            for (var cast = battle.Hand.Count; cast > 0 && !battle.IsWon; cast--)
            {
                // This press only picks the die up. The aim is checked before the second press,
                // which casts it.
                Tap(battle, Key.Return);
                Assert.Equal(battle.Enemy, Input.CurrentTargetInstance?.Object);
                Tap(battle, Key.Return);
                // The action is empty on purpose. The step lets the cast play out, so that the
                // next Return meets a battle at rest.
                battle.Do(static () => { });
            }
            if (!battle.IsWon)
                Hold(battle, Key.PageUp, Key.PageDown);
        }
        // The exact count makes this more than a check for a win: a press that gets lost would
        // cost a cast and could push the win into a later turn.
        Assert.True(PlayerRunData.Instance.CurrentBattle!.BattleTurnCounter == 2);
        Assert.False(battle.World.Scenes.FindFirst<EndTurnButton>()!.ShoulderGlyphs.IsActive);
    }

    /// <summary>
    /// Three listeners write into one list, so the check covers which events came, how often, and
    /// in what order.
    /// </summary>
    [Fact]
    public void Both_shoulders_end_the_turn_once_and_one_alone_opens_its_pile()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        List<string> heard = [];
        // The listeners are attached before any key is sent, so nothing that the keys cause can be
        // missed.
        battle.Do(() =>
        {
            DiceChannels.Current.OnTryOpenDrawPoolPanel.EventListeners += _ => heard.Add("bag");
            DiceChannels.Current.OnTryOpenDiscardPanel.EventListeners += _ => heard.Add("pile");
            TurnManager.Instance.EnemyTurn.OnStartTurnEvent.EventListeners += _ => heard.Add("end");
        });
        // Both keys are down together here, which has to count as one chord: a single "end", and
        // neither pile opened by its own shoulder.
        Hold(battle, Key.PageUp, Key.PageDown);
        Assert.Equal(["end"], heard);
        // By now the bag is empty, and has nothing to show.
        Tap(battle, Key.PageUp, Key.PageDown);
        // The list is not cleared in between, so "end" is still the entry from the chord. PageUp
        // adds nothing and PageDown adds "pile", which also shows that single presses end no turn.
        Assert.Equal(["end", "pile"], heard);
    }

    [Fact]
    public void After_a_cast_the_focus_is_where_it_was_or_else_on_the_next_thing_that_can_be_used()
    {
        using var battle = Arena.With("Vevuvu").WithPad().WithSentinel("TinBeetle", rolls: Arena.PlainFace).AgainstDummy();
        var hand = battle.Hand;
        // Two steps right lead from the first die to hand[2], Return picks it up and Backspace
        // calls it off. The die must be back in the hand, which therefore still counts five, and
        // must have the focus again.
        Tap(battle, Key.RightArrow, Key.RightArrow, Key.Return, Key.Backspace);
        battle.Do(static () => { });
        Assert.Equal((hand[2], 5), (Input.CurrentZoomableInstance, battle.Hand.Count));
        ZoomableInstance endTurn = States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value!;
        // Each pass casts what has the focus and names what should come next. From hand[2] the
        // focus runs right to hand[3] and hand[4], then back to hand[1] and hand[0], then to the
        // sentinel's die, and with nothing left to use to the button. The cast to an array gives
        // the collection expression the type that foreach needs.
        foreach (var next in (ZoomableInstance[])[hand[3], hand[4], hand[1], hand[0], battle.DieOf(battle.Sentinels[0]), endTurn])
        {
            Tap(battle, Key.Return, Key.Return);
            battle.Do(static () => { });
            Assert.Equal(next, Input.CurrentZoomableInstance);
        }
    }

    /// <summary>Who has learned the way to a target can rely on it.</summary>
    [Theory]
    [InlineData("PurifyAction", 0)]
    [InlineData("CorruptAction", 0)]
    [InlineData("CorruptAction", 5)]
    public void Whatever_is_picked_up_aims_first_at_the_first_enemy(string action, int ownCorruption)
    {
        // A sentinel stands in the battle so that there is a wrong unit to aim at, and the
        // player's own corruption varies because it must not change the first target either.
        using var battle = Arena
            .With("Vevuvu")
            .WithPad()
            .Corrupted(ownCorruption)
            .WithSentinel("TinBeetle", rolls: Arena.PlainFace)
            .AgainstDummy();
        // The first die is the one the focus begins on, so changing its face decides what the
        // single Return below picks up.
        battle.Show(battle.Hand[0], new(action, 2));
        Tap(battle, Key.Return);
        // Only one Return has been sent, so the action is still being aimed and the target can be
        // read before anything is cast.
        Assert.Equal(battle.Enemy, Input.CurrentTargetInstance?.Object);
        // The sentinel and, for what corrupts, the player stand to the left.
        Assert.Equal("Select Play, Cancel Cancel, MoveHorizontal Aim", ReadPrompts(battle));
    }

    [Fact]
    public void Once_all_dice_are_used_the_focus_goes_to_lit_virtues_of_use_and_then_to_the_end_of_the_turn()
    {
        // Three virtues are there, but only the one in slot 2 has a use once the hand is empty:
        // the player's corruption gives PurifyAction something to work on, while converting and
        // rerolling need dice. The enemy's high corruption value keeps the battle from being won
        // before the hand is used up.
        using var battle = Arena
            .With("Vevuvu")
            .WithPad()
            .WithVirtue(0, "ConvertAction", 1)
            .WithVirtue(1, "RerollAction", 1)
            .WithVirtue(2, "PurifyAction", 1)
            .Corrupted(2)
            .AgainstDummy(corruption: 90, rolls: new("CorruptAction", 1));
        // The number of dice is fixed before the first cast, since the hand shrinks with each
        // pass.
        for (var dice = battle.Hand.Count; dice > 0; dice--)
            CastFocus();
        // Slots 0 and 1 must have been passed over, although they come first.
        Assert.Equal(battle.Virtue(2), Input.CurrentZoomableInstance);
        CastFocus();
        Assert.Equal(States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value, Input.CurrentZoomableInstance);

        // The first Return picks up whatever has the focus and the second confirms the target the
        // game has chosen. It works alike for dice and virtues, and rests before returning so that
        // the focus has moved on.
        void CastFocus()
        {
            Tap(battle, Key.Return, Key.Return);
            battle.Do(static () => { });
        }
    }

    /// <summary>
    /// A die is converted by the virtue that is always lit, and then everything is cast. Whoever plays presses the arrow that points
    /// to what they want, takes whatever the focus comes to by itself, and uses the virtue by the key that is shown for it.
    /// </summary>
    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(2, 1, true)]
    [InlineData(4, 1, true)]
    [InlineData(0, 3, true)]
    [InlineData(3, 3, true)]
    [InlineData(4, 3, true)]
    [InlineData(0, 1, false)]
    [InlineData(4, 3, false)]
    public void A_usual_turn_takes_sixteen_presses(int corrupting, int enemies, bool convertsFirst)
    {
        // The setup is kept in a plain variable because the number of enemies varies, and enemies
        // are added in a loop before the battle is used.
        var setup = Arena
            .With("Vevuvu")
            .WithPad()
            .WithVirtue(0, "ConvertAction", 1)
            .WithVirtue(2, "RerollAction", 1)
            .WithSentinel("TinBeetle", rolls: Arena.PlainFace);
        // The result of AgainstDummy is dropped, so the loop relies on the call changing the setup
        // itself.
        for (var enemy = 0; enemy < enemies; enemy++)
            setup.AgainstDummy(corruption: 90, rolls: Arena.PlainFace);
        // Only now is the finished setup tied to a using, which disposes of it at the end of the
        // test.
        using var battle = setup;
        // This die is the one a player would want to convert. The cases move it to the start,
        // middle and end of the hand, as the count of presses must not depend on its place.
        battle.Show(battle.Hand[corrupting], new("CorruptAction", 2));
        var converted = battle.Hand[corrupting];
        var presses = 0;
        // If the conversion isn't done first, the loop below does it once the focus comes to the
        // virtue or to this die.
        if (convertsFirst)
            Convert();
        // The focus is read anew on each pass. The loop ends when the game offers nothing more
        // that can be cast, which should be when the focus reaches the end-turn button.
        while (States.IsOnChooseActionState && Input.CurrentZoomableInstance is ActionInstance { CanBeCast: true } focus)
        {
            // The && binds before the ||, so a virtue leads to the conversion in any case, but the
            // die only while it still shows CorruptAction. Once converted it fails this test and
            // is cast like the others.
            if (focus is RuneInstance || focus == converted && focus.ActionFace.BattleAction is CorruptAction)
            {
                // After converting, the focus may be somewhere else, so the loop starts over
                // instead of casting the old focus.
                Convert();
                continue;
            }
            Press(Key.Return);
            Press(Key.Return);
        }
        Assert.Equal(States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value, Input.CurrentZoomableInstance);
        // The press that would end the turn is counted but not sent.
        presses++;
        // Five dice in the hand and the sentinel's die take two presses each, which makes 12.
        // Return and F for the virtue make 14, and the end of the turn makes 15. That leaves a
        // single arrow press for finding both the virtue and the die, so the focus has to do the
        // rest by itself.
        Assert.Equal(16, presses);

        // Return picks up the virtue and F uses it on the die that has the focus. LeadTo costs
        // nothing when the focus is already where it should be.
        void Convert()
        {
            LeadTo(battle.Virtue(0));
            Press(Key.Return);
            LeadTo(converted);
            Press(Key.F);
        }

        // Steers by sight, as a player would: it compares positions on the screen and knows
        // nothing of rows and columns. The limit of 12 tries keeps a focus that runs in circles
        // from hanging the test, and the check at the end then fails.
        void LeadTo(ZoomableInstance thing)
        {
            for (var tries = 0; tries < 12 && Input.CurrentZoomableInstance != thing; tries++)
            {
                var from = Input.CurrentZoomableInstance!;
                var distance = Middle(thing) - Middle(from);
                // Holds one arrow for each axis, the horizontal one first. A positive Y means the
                // target lies higher, hence UpArrow.
                Key[] arrows = [distance.X > 0 ? Key.RightArrow : Key.LeftArrow, distance.Y > 0 ? Key.UpArrow : Key.DownArrow];
                // The axis with the longer way goes first. For a distance of (3, -5) the pair is
                // right and down, 5 is more than 3, and so down is tried before right. Equal
                // distances stay with the horizontal arrow.
                if (Math.Abs(distance.Y) > Math.Abs(distance.X))
                    Array.Reverse(arrows);
                Press(arrows[0]);
                // The second arrow is only tried when the first moved nothing. The useless press
                // has been counted all the same, so a dead end makes the total too high.
                if (Input.CurrentZoomableInstance == from)
                    Press(arrows[1]);
            }
            Assert.Equal(thing, Input.CurrentZoomableInstance);
        }

        Vector2 Middle(ZoomableInstance thing) => thing.Object.GetOutline().Center;

        // Takes the place of the class's own Press within this test. Counting here means that no
        // key can be sent without being counted, and the long wait lets a cast or conversion play
        // out before the focus is read.
        void Press(Key key)
        {
            presses++;
            Tap(battle, key);
            battle.Play(static hand => hand.Wait(90));
        }
    }

    /// <summary>Whoever presses on in the same rhythm doesn't wait for the last cast to play out.</summary>
    [Fact]
    public void A_press_that_comes_a_moment_too_early_picks_up_the_next_die_but_ends_no_turn()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy(corruption: 90);
        // Each pass casts one die and presses Return once more while that cast is running. The
        // count includes the die being cast, so dice is 1 when nothing is left behind it.
        for (var dice = battle.Hand.Count; dice > 0; dice--)
        {
            // Needed on the first pass only. After that, the early press of the pass before should
            // already have picked up the next die, and another Return would cast it here.
            if (BattleHandler.Instance.CurrentActionInstance is null)
                Tap(battle, Key.Return);
            // A bare tap without the wait that Tap adds, so that the next check still finds the
            // cast in the queue.
            battle.Play(static hand => hand.Tap(Key.Return));
            Assert.Equal(States.ActionsQueueState, States.CurrentState);
            // The second Return comes 6 steps into the cast. The 30 steps after it leave time for
            // the press to take effect once the cast is over.
            battle.Play(static hand => hand.Wait(6)).Play(static hand => hand.Tap(Key.Return)).Play(static hand => hand.Wait(30));
            // With dice left, the early press must have picked one up. After the last die it must
            // have done nothing, although the focus then goes to the end-turn button.
            Assert.Equal(dice > 1, BattleHandler.Instance.CurrentActionInstance is not null);
        }
        // Still choosing an action means that the early press didn't end the turn.
        Assert.Equal(States.ChooseActionState, States.CurrentState);
        Assert.Equal(States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value, Input.CurrentZoomableInstance);
    }

    /// <summary>A third of a second after they have come, nobody can have read them.</summary>
    [Theory]
    [InlineData(18)]
    [InlineData(24)]
    [InlineData(30)]
    public void Who_taps_on_through_the_enemies_turn_uses_none_of_the_new_dice(int beat)
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy(corruption: 90);
        battle.Do(static () => { });
        // Press is used instead of Hold, because Hold finishes with a Do, and the tapping has to
        // begin while the turn is changing.
        Press(battle, Key.PageUp, Key.PageDown);
        // Without this the loop below could find the player's state still set and end before a
        // single tap.
        battle.Until(static () => !States.IsOnChooseActionState);
        // Taps on in the given rhythm for as long as the enemies act. The last of these taps may
        // already reach into the new turn.
        while (!States.IsOnChooseActionState)
            TapOnce();
        // This tap is certain to begin in the new turn, and it must still pick up nothing.
        TapOnce();
        Assert.Null(BattleHandler.Instance.CurrentActionInstance);
        // After a pause the same tap has to work, which shows that Return is only held off for a
        // while and not shut out for the turn.
        battle.Play(static hand => hand.Wait(40));
        TapOnce();
        Assert.NotNull(BattleHandler.Instance.CurrentActionInstance);

        // The wait belongs to the same gesture as the tap, so the beat alone sets the gap to the
        // next one.
        void TapOnce() =>
            battle.Play(hand =>
            {
                hand.Tap(Key.Return);
                hand.Wait(beat);
            });
    }

    /// <summary>None of them casts anything: the player has not seen yet what has the focus.</summary>
    [Fact]
    public void Presses_that_come_while_the_last_cast_plays_out_count_in_their_order()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy(corruption: 90).AgainstDummy(corruption: 90);
        // Taken before the cast, while index 3 still means the fourth die of the full hand.
        var wanted = battle.Hand[3];
        Tap(battle, Key.Return);
        // Casts the first die without waiting, so that the keys below arrive while it plays out.
        battle.Play(static hand => hand.Tap(Key.Return));
        // After the cast the focus comes to hand[1] by itself. Two steps right lead to hand[3],
        // Return picks it up aiming at the first enemy, and the next step right moves the aim to
        // the second. The last Return would cast it, but must not, so the die is still held at the
        // end.
        foreach (var key in (Key[])[Key.RightArrow, Key.RightArrow, Key.Return, Key.RightArrow, Key.Return])
        {
            // Checked before each key, because a cast that ended sooner would turn this into a
            // test of ordinary presses.
            Assert.Equal(States.ActionsQueueState, States.CurrentState);
            battle.Play(hand => hand.Tap(key));
        }
        battle.Play(static hand => hand.Wait(60));
        // The second enemy is found by its position, furthest to the right, and not by its place
        // in the list.
        var second = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.MaxBy(static enemy => enemy.Transform.Position.X);
        Assert.Equal((wanted, second), (BattleHandler.Instance.CurrentActionInstance, Input.CurrentTargetInstance?.Object));
    }

    [Fact]
    public void Select_held_on_the_button_ends_the_turn_and_tells_before_what_it_waits_for()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        // This die has to be used before the turn may end, and it stays in the hand while another
        // is cast.
        var corrupting = battle.Show(battle.Hand[0], new("CorruptAction", 2));
        var warnings = 0;
        battle.Do(() => DiceChannels.Current.OnHoverEndTurnMustUse.EventListeners += _ => warnings++);
        var button = States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value!;
        // The battle looks anew at what has to be used.
        battle.Cast(battle.Hand[1], battle.Enemy).Do(() => Input.GoToZoomableInstance(button));
        // Forgets warnings raised by the cast or by the focus coming to the button, so that the
        // counts below belong to the presses alone.
        warnings = 0;
        Tap(battle, Key.Return);
        Assert.Equal(1, warnings);
        // The shoulders are refused too, and lead to what says why.
        Hold(battle, Key.PageUp, Key.PageDown);
        // The refused chord raises the second warning and moves the focus from the button to the
        // die that is still to be used.
        Assert.Equal((2, corrupting), (warnings, Input.CurrentZoomableInstance));
        battle.Cast(corrupting, battle.Enemy).Do(() => Input.GoToZoomableInstance(button));
        // Nothing stands in the way of the end of the turn any more, but a short tap on the button
        // must not be enough.
        Tap(battle, Key.Return);
        Assert.True(States.IsOnChooseActionState);
        // The key goes down and stays down, unlike in Tap. Only this can bring the state that the
        // next step waits for.
        battle.World.Devices.Press(Key.Return);
        battle.Until(static () => States.CurrentState == States.EndPlayerTurnState);
    }

    /// <summary>Its only enemy lies in a shell, and has no die to lead over.</summary>
    [Fact]
    public void The_focus_comes_out_of_the_upper_bar_again_over_rows_that_are_empty()
    {
        using var battle = Arena.With("Vevuvu").WithPad().Against("AtrociousDecimator");
        battle.Do(static () => { });
        // Three steps up are enough to reach the upper bar from the hand here. The check accepts
        // anything in its left or right half.
        Tap(battle, Key.UpArrow, Key.UpArrow, Key.UpArrow);
        Assert.Contains(
            Input.CurrentZoomableInstance,
            Input.GetLeftUpperHUDHorizontalList().Concat(Input.GetRightUpperHUDHorizontalList())
        );
        Tap(battle, Key.DownArrow, Key.DownArrow, Key.DownArrow);
        // Row 0 is the row of the hand, so the same number of steps has to lead all the way back,
        // past the rows that hold nothing.
        Assert.Equal(0, Place.Row);
        // The focus had been on a die that is gone, and its row with it.
        battle.Do(static () =>
        {
            // Puts the focus's row where nothing is left. Leaving the choosing state and entering
            // it again then makes the game find a focus from that stale index.
            Input.SetVerticalIndex(2);
            States.SetNoInteractionState();
            States.SetChooseActionState();
        });
        Assert.True(Input.HasCurrentZoomableInstance);
    }

    /// <summary>Units stand over their dice, and the virtues hang one above the other to the left of both.</summary>
    [Fact]
    public void Each_arrow_leads_to_what_lies_there()
    {
        using var battle = Arena
            .With("Vevuvu")
            .WithPad()
            .WithVirtue(0, "RerollAction", 1)
            .WithVirtue(3, "PurifyAction", 1)
            .WithSentinel("TinBeetle", rolls: Arena.PlainFace)
            .AgainstDummy(rolls: Arena.PlainFace);
        var hand = battle.Hand;
        var sentinel = battle.Sentinels[0];
        var endTurn = States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value!;
        // Starting at hand[0], four steps right visit the rest of the hand and the fifth reaches
        // the button. The step left then returns to the last die.
        ZoomableInstance[] wanted = [.. hand.Skip(1), endTurn, hand[^1]];
        Key[] way = [Key.RightArrow, Key.RightArrow, Key.RightArrow, Key.RightArrow, Key.RightArrow, Key.LeftArrow];
        // Select is lazy, so each key is only pressed when the comparison asks for the next
        // element. The presses still come in the order of the array.
        Assert.Equal(wanted, way.Select(Go));
        // The second journey needs a start of its own, on the enemy's die. It runs left to the
        // sentinel's die, up to the sentinel, left past the player to the virtues, up and down
        // between those two, and right to the player again.
        battle.Do(() => Input.GoToZoomableInstance(battle.DieOf(battle.Enemy)));
        wanted =
        [
            battle.DieOf(sentinel),
            sentinel.Get<TargetUnitZoomableInstance>()!,
            battle.Player.Get<TargetUnitZoomableInstance>()!,
            battle.Virtue(0),
            battle.Virtue(3),
            battle.Virtue(0),
            battle.Player.Get<TargetUnitZoomableInstance>()!,
        ];
        // Matched with the array above place by place: the first key has to lead to the first
        // target, and so on.
        way = [Key.LeftArrow, Key.UpArrow, Key.LeftArrow, Key.LeftArrow, Key.UpArrow, Key.DownArrow, Key.RightArrow];
        Assert.Equal(wanted, way.Select(Go));

        // Returns the focus as it stands after the key and the wait that Tap adds.
        ZoomableInstance? Go(Key by)
        {
            Tap(battle, by);
            return Input.CurrentZoomableInstance;
        }
    }

    /// <summary>Enemies' dice are only looked at, and the bag is seldom opened.</summary>
    [Fact]
    public void The_ways_out_of_the_hand_lead_to_what_can_be_used()
    {
        using var battle = Arena
            .With("Vevuvu")
            .WithPad()
            .WithVirtue(0, "RerollAction", 1)
            .WithSentinel("TinBeetle", rolls: Arena.PlainFace)
            .AgainstDummy(rolls: Arena.PlainFace);
        var (hand, virtue) = (battle.Hand, battle.Virtue(0));
        // The way back from the bag differs from the way to it: left from the virtue leads to the
        // bag, but right from the bag goes straight to the hand.
        var bag = BattleReferences.Instance.DiceBagButton.Value!.Object.Get<ZoomableInstance>()!;
        (ZoomableInstance From, Key By, ZoomableInstance To)[] ways =
        [
            (hand[^1], Key.UpArrow, battle.DieOf(battle.Sentinels[0])),
            (hand[0], Key.LeftArrow, virtue),
            (virtue, Key.RightArrow, hand[0]),
            (virtue, Key.LeftArrow, bag),
            (bag, Key.RightArrow, hand[0]),
        ];
        foreach (var (from, by, to) in ways)
        {
            // Each way starts from a focus that is set directly, so the ways don't depend on one
            // another or on their order.
            battle.Do(() => Input.GoToZoomableInstance(from));
            Tap(battle, by);
            Assert.Equal(to, Input.CurrentZoomableInstance);
        }
    }

    [Fact]
    public void After_a_virtue_comes_the_next_that_can_be_used_and_then_the_hand()
    {
        // The player's corruption is what gives both purifying virtues a use. Without it there
        // would be no second virtue to go to.
        using var battle = Arena
            .With("Vevuvu")
            .WithPad()
            .WithVirtue(0, "PurifyAction", 1)
            .WithVirtue(2, "PurifyAction", 1)
            .Corrupted(2)
            .AgainstDummy(corruption: 90);
        var first = battle.Hand[0];
        battle.Do(() => Input.GoToZoomableInstance(battle.Virtue(2)));
        // The first pass casts the virtue in slot 2 and expects slot 0, and the second casts slot
        // 0 and expects the first die.
        foreach (var next in (ZoomableInstance[])[battle.Virtue(0), first])
        {
            Tap(battle, Key.Return, Key.Return);
            battle.Do(static () => { });
            Assert.Equal(next, Input.CurrentZoomableInstance);
        }
    }

    [Fact]
    public void A_closer_look_goes_on_to_the_neighbour()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy(rolls: Arena.PlainFace).AgainstDummy(rolls: Arena.PlainFace);
        battle.Do(static () => { });
        // Sorted from left to right, so that a step right from the first enemy has to arrive at
        // the second.
        var enemies = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.OrderBy(static enemy => enemy.Transform.Position.X).ToArray();
        battle.Do(() => Input.GoToZoomableInstance(enemies[0].Get<TargetUnitZoomableInstance>()!));
        // Past what the gauge's neighbour says.
        Tap(battle, Key.Tab, Key.RightArrow, Key.RightArrow);
        battle.Play(static hand => hand.Wait(30));
        var gauge = enemies[1].Get<CorruptedAnimalCorruptionStats>()!.CorruptedAnimalCorruptionGauge.Object.Get<MouseOverButtons>();
        // During a closer look the thing being explained is read from LastZoomableInstance.
        // MouseOver shows that it is really hovered and not only remembered.
        Assert.Equal((gauge, true), (Input.LastZoomableInstance, gauge!.MouseOver));

        // Ends the first look. The second part does the same with dice, where the preview must
        // stay open while it passes from one enemy's die to the other's.
        Tap(battle, Key.Backspace);
        battle.Do(() => Input.GoToZoomableInstance(battle.DieOf(enemies[0])));
        Tap(battle, Key.Tab, Key.RightArrow);
        Assert.Equal((battle.DieOf(enemies[1]), true), (Input.CurrentZoomableInstance, Input.OnMouseRightClickPreviewDice.DicePreviewOn));
    }

    /// <summary>With no sentinel between, the player stands over the hand alone.</summary>
    [Fact]
    public void The_way_down_always_leads_to_the_dice_in_the_hand_and_ends_there()
    {
        // The ways below form a chain for the enemy: from the unit to its die, from there to the
        // last die in the hand, and from that nowhere further.
        using var battle = Arena.With("Vevuvu").WithPad().WithVirtue(0, "RerollAction", 1).AgainstDummy(rolls: Arena.PlainFace);
        var (first, last) = (battle.Hand[0], battle.Hand[^1]);
        var player = battle.Player.Get<TargetUnitZoomableInstance>()!;
        var die = battle.DieOf(battle.Enemy);
        (ZoomableInstance From, ZoomableInstance Below)[] ways =
        [
            (player, first),
            (battle.Virtue(0), first),
            (battle.Enemy.Get<TargetUnitZoomableInstance>()!, die),
            (die, last),
            (last, last),
        ];
        foreach (var (from, below) in ways)
        {
            // Setting the focus anew keeps the starting points apart, so a wrong step in one pass
            // can't shift the next.
            battle.Do(() => Input.GoToZoomableInstance(from));
            Tap(battle, Key.DownArrow);
            Assert.Equal(below, Input.CurrentZoomableInstance);
        }
    }

    [Theory]
    [InlineData(Key.RightArrow, Key.LeftArrow)]
    [InlineData(Key.UpArrow, Key.DownArrow)]
    public void A_look_away_from_a_virtue_leads_back_to_it(Key away, Key back)
    {
        // There are two virtues, so that a way back to the wrong one, slot 0, would be noticed.
        using var battle = Arena
            .With("Vevuvu")
            .WithPad()
            .WithVirtue(0, "RerollAction", 1)
            .WithVirtue(6, "RerollAction", 1)
            .Holding("FledglingMoonOmenData")
            .AgainstDummy();
        battle.Do(() => Input.GoToZoomableInstance(battle.Virtue(6)));
        Tap(battle, away);
        // Makes sure that the first key has really left the virtues. Otherwise two keys that did
        // nothing would pass the last check.
        Assert.IsNotType<RuneInstance>(Input.CurrentZoomableInstance);
        Tap(battle, back);
        Assert.Equal(battle.Virtue(6), Input.CurrentZoomableInstance);
    }

    /// <summary>The enemy's die would be raised too.</summary>
    [Theory, InlineData(2, 2), InlineData(6, 1)]
    public void Amplify_begins_at_a_die_in_the_hand_that_it_raises(int valueOfOthers, int expected)
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy(rolls: new("PurifyAction", 1));
        var hand = battle.Hand;
        battle.Show(hand[0], new("AmplifyAction", 1));
        // A die that shows 6 isn't raised any further. If the others show 2, the focus must pass
        // over this die and begin at hand[2]. If they show 6 as well, no die is better than
        // another and it stays with the first, hand[1].
        battle.Show(hand[1], new("PurifyAction", 6));
        foreach (var die in hand.Skip(2))
            battle.Show(die, new("PurifyAction", valueOfOthers));
        Tap(battle, Key.Return);
        battle.Play(static gestures => gestures.Wait(30));
        Assert.Equal(hand[expected], Input.CurrentZoomableInstance);
    }

    /// <summary>The lesson has no upper bar, so that Up leads from the virtues to the player.</summary>
    [Fact]
    public void In_the_lesson_the_way_down_from_the_player_leads_to_the_dice()
    {
        using var battle = Arena.With("Vevuvu").WithPad().WithVirtue(0, "RerollAction", 1).AgainstDummy();
        // The flag is set between leaving the choosing state and entering it again, so that the
        // state is entered with the lesson already on.
        battle.Do(static () =>
        {
            States.SetNoInteractionState();
            Input.IsOnBattleTutorialTwo = true;
            States.SetChooseActionState();
        });
        // C leads to the virtues first, since the step up is meant to start from there.
        Tap(battle, Key.C, Key.UpArrow);
        Assert.Equal(battle.Player.Get<TargetUnitZoomableInstance>(), Input.CurrentZoomableInstance);
        Tap(battle, Key.DownArrow);
        Assert.Equal(battle.Hand[0], Input.CurrentZoomableInstance);
    }

    [Fact]
    public void The_focus_comes_to_the_die_that_was_just_amplified()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        // A die other than the one the game would begin with, so that the focus can't end up right
        // by chance.
        var chosen = battle.Hand[3];
        battle.Show(battle.Hand[0], new("AmplifyAction", 1));
        Tap(battle, Key.Return);
        battle.Play(static hand => hand.Wait(30));
        // Moves the focus directly while the amplifying die is still waiting for its target. F
        // then uses it on the die that has the focus.
        battle.Play(_ => Input.GoToZoomableInstance(chosen));
        Tap(battle, Key.F);
        battle.Do(static () => { });
        // Four dice are left because only the amplifying one is used up. The die it worked on
        // stays in the hand.
        Assert.Equal((chosen, 4), (Input.CurrentZoomableInstance, battle.Hand.Count));
    }

    /// <summary>By then the focus is on the first die, which looks the same.</summary>
    [Fact]
    public void A_press_that_begins_while_a_chosen_die_still_flies_chooses_no_other()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        // With the value 2 it takes two dice, so there is room for a wrong second choice after the
        // first.
        battle.Show(battle.Hand[0], new("Convert", 2));
        foreach (var die in battle.Hand.Skip(1))
            battle.Show(die, new("Corrupt", 2));
        // Return picks up the converting die, which puts the focus on hand[1], and the step right
        // brings it to hand[2].
        Tap(battle, Key.Return, Key.RightArrow);
        battle.Play(static hand => hand.Tap(Key.Return)).Play(static hand => hand.Wait(8));
        // Press and release are sent apart: the key goes down 8 steps after the choice and stays
        // down for 20 more, so the press begins too early and is still held afterwards.
        battle.World.Devices.Press(Key.Return);
        battle.Play(static hand => hand.Wait(20));
        battle.World.Devices.Release(Key.Return);
        battle.Play(static hand => hand.Wait(20));
        // The dice look alike, so the check compares which dice were chosen and not what they
        // show.
        Assert.Equal([battle.Hand[2]], DiceTargetCastSpacePanel.Instance.Chosen);
        // A fresh press after the wait must count again. It takes hand[1], where the focus has
        // gone by itself.
        Tap(battle, Key.Return);
        Assert.Equal([battle.Hand[2], battle.Hand[1]], DiceTargetCastSpacePanel.Instance.Chosen);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(18)]
    public void A_direction_pressed_while_an_action_still_works_on_a_die_leads_on_from_that_die(int stepsAfterF)
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        battle.Show(battle.Hand[0], new("Convert", 1));
        // Show returns the die it has changed. Its right-hand neighbour is kept as well, before
        // the action can alter the hand.
        var (changed, next) = (battle.Show(battle.Hand[2], new("Corrupt", 2)), battle.Hand[3]);
        battle.Do(() => Input.GoToZoomableInstance(battle.Hand[0]));
        Tap(battle, Key.Return);
        battle.Play(static hand => hand.Wait(30));
        // The focus has to begin on the die that shows the corrupting face, or the step right
        // below would be measured from the wrong place.
        Assert.Equal(changed, Input.CurrentZoomableInstance);
        // The two cases send the arrow at different moments after F, 3 and 18 steps. Both must
        // count from the converted die and not from wherever the focus is sent in the meantime.
        battle.Play(static hand => hand.Tap(Key.F)).Play(hand => hand.Wait(stepsAfterF)).Play(static hand => hand.Tap(Key.RightArrow));
        battle.Play(static hand => hand.Wait(90));
        Assert.Equal((true, next), (States.IsOnChooseActionState, Input.CurrentZoomableInstance));
    }

    [Fact]
    public void The_prompts_name_the_button_that_uses_an_action_once_that_is_lit()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        battle.Show(battle.Hand[0], new("Convert", 2));
        // This die can't be used as things stand, so the only thing the prompts may offer for it
        // is a closer look.
        var useless = battle.Show(battle.Hand[3], new("Repair"));
        battle.Show(battle.Hand[1], new("Corrupt", 2));
        battle.Show(battle.Hand[2], new("Corrupt", 2));
        battle.Do(() => Input.GoToZoomableInstance(useless));
        // One step away and one back end on the same die, but now the focus has come to it by
        // keys.
        Tap(battle, Key.LeftArrow, Key.RightArrow);
        Assert.Equal("Inspect Inspect", ReadPrompts(battle));
        battle.Do(() => Input.GoToZoomableInstance(battle.Hand[0]));
        // From here the prompts follow the choice of two dice. With none chosen, Play uses the
        // action on the die in focus. With one chosen, Play goes ahead with that one. With both,
        // Select itself plays the action and there is nothing more to inspect.
        Tap(battle, Key.Return);
        battle.Play(static hand => hand.Wait(30));
        Assert.Equal("Select Select, Play UseOnThis, Inspect Inspect, Cancel Cancel", ReadPrompts(battle));
        Tap(battle, Key.Return);
        battle.Play(static hand => hand.Wait(30));
        Assert.Equal("Select Select, Play Play, Inspect Inspect, Cancel Cancel", ReadPrompts(battle));
        Tap(battle, Key.Return);
        battle.Play(static hand => hand.Wait(30));
        Assert.Equal("Select Play, Cancel Cancel", ReadPrompts(battle));
        // Goes back to a die that is already chosen, where Select changes its meaning to putting
        // it back.
        Tap(battle, Key.LeftArrow);
        Assert.Equal("Select PutBack, Play Play, Inspect Inspect, Cancel Cancel", ReadPrompts(battle));
    }

    [Fact]
    public void A_turn_that_waits_for_a_sentinel_leads_to_its_die_which_says_so()
    {
        using var battle = Arena.With("Vevuvu").WithPad().WithSentinel("TinBeetle", rolls: new("CorruptAction", 1)).AgainstDummy();
        // One cast has to come first, because only then does the battle look anew at what must be
        // used before the turn ends.
        battle.Cast(battle.Hand[0], battle.Enemy);
        Hold(battle, Key.PageUp, Key.PageDown);
        // The refused chord leads to the sentinel's die, which is the cause, although dice that
        // could be used are left in the hand.
        Assert.Equal(battle.DieOf(battle.Sentinels[0]), Input.CurrentZoomableInstance);
        Assert.True(States.IsOnChooseActionState);
    }

    [Fact]
    public void A_turn_begins_on_a_die_that_can_be_used()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        // With no corrupting die to work on, the first die has no use, so the focus has to skip
        // it.
        battle.Show(battle.Hand[0], new("ConvertAction", 1));
        battle.Do(static () =>
        {
            States.SetNoInteractionState();
            // Clears the place kept from before, so that the state picks its first focus as at the
            // start of a turn and doesn't return to the old one.
            Input.ResetPreviousIndexes();
            States.SetChooseActionState();
        });
        Assert.Equal(battle.Hand[1], Input.CurrentZoomableInstance);
    }

    [Theory]
    [InlineData(Key.P, "DicePool")]
    [InlineData(Key.Q, "DicePool")]
    [InlineData(Key.E, "DicePool")]
    [InlineData(Key.V, nameof(CompanionPreviewPanel))]
    public void A_key_of_its_own_opens_each_panel_and_closes_it(Key key, string screen)
    {
        using var battle = Arena.With("Vevuvu").WithPad().WithSentinel("TinBeetle").AgainstDummy();
        battle.Cast(battle.Hand[4], battle.Enemy);
        // Read after the cast, which has moved the focus. This is where closing the panel must
        // lead back to.
        var focus = Input.CurrentZoomableInstance;
        Tap(battle, key);
        battle.Play(static hand => hand.Wait(30));
        Assert.Equal(screen, ScreenStack.Current.Top?.Object.Name);
        Tap(battle, key);
        battle.Play(static hand => hand.Wait(30));
        // The same key closes the panel: no screen is left on the stack, and the focus is where it
        // was before.
        Assert.Equal((null, focus), (ScreenStack.Current.Top, Input.LastZoomableInstance));
    }

    [Fact]
    public void Without_sentinels_their_key_leads_to_the_button_that_says_so()
    {
        // With no sentinels there is nothing to show, so V moves the focus to the button instead
        // of opening the panel.
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        battle.Do(static () => { });
        Tap(battle, Key.V);
        Assert.Equal(BattleReferences.Instance.CompanionPreviewButton.Value!.Object.Get<ZoomableInstance>(), Input.CurrentZoomableInstance);
        Assert.Equal("Cancel Back", ReadPrompts(battle));
    }

    /// <summary>There the shoulder buttons have other uses.</summary>
    [Fact]
    public void After_a_close_look_at_a_sentinel_the_battle_names_no_ways_into_the_upper_bar()
    {
        using var battle = Arena.With("Vevuvu").WithPad().WithSentinel("TinBeetle").AgainstDummy();
        battle.Cast(battle.Hand[4], battle.Enemy);
        Tap(battle, Key.V);
        var areNamed = false;
        // Keeps the last value that was announced. It starts as false, so the test also passes if
        // nothing is announced at all.
        Input.OnToggleUpperHUDJoystickGlyph.EventListeners += value => areNamed = value;
        // The first Tab opens the look at the card, the second closes it, and V closes the panel.
        // The wait before each key lets the screen of the key before it settle.
        foreach (var key in (Key[])[Key.Tab, Key.Tab, Key.V])
        {
            battle.Play(static hand => hand.Wait(30));
            Tap(battle, key);
        }
        Assert.False(areNamed);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_key_of_the_meter_points_out_the_virtue_that_can_be_used(bool withPad)
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "RerollAction", 1).WithVirtue(3, "PurifyAction", 1).AgainstDummy();
        var lit = battle.Virtue(0);
        // The arena is built without WithPad and the switch is set by hand, because the case
        // without a pad is tested too. The choosing state is then entered again with the new
        // setting.
        InputManager.Instance.SetIsJoysickBeingUsed(withPad);
        battle.Do(static () =>
        {
            States.SetNoInteractionState();
            States.SetChooseActionState();
        });
        // Slot 0 is the virtue that can be used. The purifying one in slot 3 has nothing to work
        // on, as the player isn't corrupted.
        var light = ((RuneInstanceOutlineHandler)lit.ActionInstanceOutlineHandler).OutlineImage;
        var before = light.Color.A;
        battle.Play(static hand => hand.Tap(Key.C)).Play(static hand => hand.Wait(12));
        // With a pad the focus goes to the virtue and its light stays as it was. Without one there
        // is no focus to move, so the light has to grow brighter instead.
        Assert.Equal((withPad ? lit : null, !withPad), (Input.CurrentZoomableInstance, light.Color.A > before));
    }

    [Fact]
    public void Every_effect_of_a_unit_and_the_detail_above_them_open_their_tooltips()
    {
        using var battle = Arena.With("Ravavi").WithPad().AgainstDummy();
        string[] effects = ["LightShieldEffect", "DodgeEffect", "ThornEffect"];
        foreach (var effect in effects)
            battle.Give(battle.Player, effect, 2);
        var icons = battle.Player.Effects.ActiveEffectsList;
        // The icons in their order, followed by the detail above them, are what the way below
        // should visit.
        List<ZoomableInstance?> expected = [.. icons, battle.World.Scenes.FindFirst<SoulHeatHUD>()!.Hover];
        battle.Do(() => Input.GoToZoomableInstance(battle.Player.Get<TargetUnitZoomableInstance>()!));
        Tap(battle, Key.Tab);
        // Look reports where it stands before it presses, so a key belongs to the place it leaves.
        // With three icons the way is right, right, up, down, which reports the three icons and
        // then the detail. The last key only leads away again.
        Key[] way = [.. Enumerable.Repeat(Key.RightArrow, icons.Count - 1), Key.UpArrow, Key.DownArrow];
        Assert.Equal(expected, way.Select(Look));
        Tap(battle, Key.Backspace);
        // Once the look is called off, both properties agree again and point to the player, where
        // the look began.
        Assert.Equal((Input.CurrentZoomableInstance, battle.Player), (Input.LastZoomableInstance, Input.LastZoomableInstance!.Object));

        // Gives back the thing in focus only if its tooltip is open, and null otherwise, so a
        // place that is reached but explains nothing fails the comparison.
        ZoomableInstance? Look(Key next)
        {
            battle.Play(static hand => hand.Wait(30));
            var item = Input.LastZoomableInstance is { MouseOver: true, ActionDescriptionPanel: not null } open ? open : null;
            Tap(battle, next);
            return item;
        }
    }

    /// <summary>Hearts are the player's gauge. A sentinel has effects from the start; without any, the gauge comes first.</summary>
    [Theory, InlineData("player"), InlineData("sentinel"), InlineData("enemy")]
    public void The_gauge_of_a_unit_explains_itself_above_its_effects(string name)
    {
        using var battle = Arena.With("Vevuvu").WithPad().WithSentinel("TinBeetle").AgainstDummy();
        battle.Do(static () => { });
        var unit = name switch
        {
            "player" => battle.Player,
            "sentinel" => battle.Sentinels[0],
            _ => battle.Enemy,
        };
        // Each kind of unit keeps its gauge in a different place. All that is needed is the object
        // that carries the hover.
        var gauge = name switch
        {
            "player" => battle.World.Scenes.FindFirst<PlayerHearts>()!.Object,
            "sentinel" => unit.Sentinel.CompanionCorruptionStats.CompanionCorruptionGauge!.Object,
            _ => unit.Get<CorruptedAnimalCorruptionStats>()!.CorruptedAnimalCorruptionGauge.Object,
        };
        battle.Do(() => Input.GoToZoomableInstance(unit.Get<TargetUnitZoomableInstance>()!));
        if (name != "sentinel")
        {
            // With no effects yet, Tab alone must land on the gauge.
            Tap(battle, Key.Tab);
            ExpectGauge();
            Tap(battle, Key.Backspace);
        }
        // From here on there is an effect, so the look begins in the row of effects and the gauge
        // has to be reached by going up.
        battle.Give(unit, "ThornEffect", 2);
        // A sentinel's gauge hangs over its head, and its die lies between.
        var steps = name == "sentinel" ? 2 : 1;
        Tap(battle, [Key.Tab, .. Enumerable.Repeat(Key.UpArrow, steps)]);
        ExpectGauge();
        // The same number of steps leads down again to the first effect.
        Tap(battle, [.. Enumerable.Repeat(Key.DownArrow, steps)]);
        Assert.Equal(unit.Effects.ActiveEffectsList[0], Input.LastZoomableInstance);
        // Nothing lies below, and one press leads up again.
        Tap(battle, [Key.DownArrow, Key.DownArrow, .. Enumerable.Repeat(Key.UpArrow, steps)]);
        ExpectGauge();

        // The wait comes first, because the tooltip opens a little after the focus has arrived.
        void ExpectGauge()
        {
            battle.Play(static hand => hand.Wait(30));
            var hover = gauge.Get<MouseOverButtons>()!;
            Assert.Equal((hover, true), (Input.LastZoomableInstance, hover is { MouseOver: true, ActionDescriptionPanel: not null }));
        }
    }

    [Fact]
    public void A_closer_look_at_the_player_leads_from_the_hearts_up_to_the_meter()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        battle.Do(() => Input.GoToZoomableInstance(battle.Player.Get<TargetUnitZoomableInstance>()!));
        // The player has no effects here, so Tab begins at the hearts and a single step up has to
        // reach the meter.
        Tap(battle, Key.Tab, Key.UpArrow);
        battle.Play(static hand => hand.Wait(30));
        var meter = RunesPanelInitializer.Instance.RunesPanel.Gauge!.Object.Get<MouseOverButtons>()!;
        Assert.Equal((meter, true), (Input.LastZoomableInstance, meter is { MouseOver: true, ActionDescriptionPanel: not null }));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_closer_look_reaches_all_that_an_enemy_explains(bool joinsLate)
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy(rolls: Arena.PlainFace);
        var enemy = battle.Enemy;
        if (joinsLate)
        {
            // The newcomer is made from the same data as the first enemy, and the turn is ended to
            // let it join.
            battle.Do(() => MinionChannels.Current.OnSpawnMinions.Raise([enemy.Enemy.CorruptedAnimalData])).EndTurn();
            // Single fails unless exactly one other enemy is there. It finishes before the
            // assignment, so the comparison still uses the first enemy.
            enemy = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Single(other => other != enemy);
        }
        battle.Give(enemy, "ThornEffect", 2);
        var gauge = enemy.Get<CorruptedAnimalCorruptionStats>()!.CorruptedAnimalCorruptionGauge;
        (Key By, ZoomableInstance To)[] ways =
        [
            (Key.Tab, enemy.Effects.ActiveEffectsList[0]),
            (Key.UpArrow, gauge.Object.Get<MouseOverButtons>()!),
            (Key.RightArrow, gauge.CorruptedAnimalOverCorruption),
            (Key.UpArrow, battle.DieOf(enemy)),
            (Key.DownArrow, gauge.Object.Get<MouseOverButtons>()!),
            (Key.DownArrow, enemy.Effects.ActiveEffectsList[0]),
        ];
        battle.Do(() => Input.GoToZoomableInstance(enemy.Get<TargetUnitZoomableInstance>()!));
        // Each step goes on from the place the step before has reached, so one wrong step makes
        // the following ones start wrongly too.
        foreach (var (by, to) in ways)
        {
            Tap(battle, by);
            battle.Play(static hand => hand.Wait(30));
            Assert.Equal((to, true), (Input.LastZoomableInstance, to is { MouseOver: true, ActionDescriptionPanel: not null }));
        }
    }

    [Fact]
    public void On_the_card_of_a_sentinel_its_effects_and_the_faces_below_lead_to_each_other()
    {
        using var battle = Arena.With("Vevuvu").WithPad().WithSentinel("TinBeetle").AgainstDummy();
        battle.Do(static () => { });
        Tap(battle, Key.V);
        battle.Play(static hand => hand.Wait(60));
        // Single and Assert.Single fail if there is more than one card or effect, and the way
        // below counts on just one of each.
        var card = CompanionPreviewPanel.Instance.CompanionRewardInstances.Single();
        var effect = Assert.Single(card.CompanionInitializer.CompanionEffects.ActiveEffectsList);
        var faces = card.DiceFaceInstance2Ds;
        (Key By, ZoomableInstance To)[] ways =
        [
            (Key.Tab, effect),
            (Key.DownArrow, faces[0]),
            (Key.RightArrow, faces[1]),
            (Key.UpArrow, effect),
            (Key.UpArrow, faces[1]),
            (Key.DownArrow, faces[4]),
            (Key.DownArrow, effect),
        ];
        // Down and right lead from the effect to faces[0] and faces[1]. Up returns to the effect,
        // and up once more comes back to faces[1], the face that was left. From there down leads
        // to faces[4], and down again comes round to the effect.
        foreach (var (by, to) in ways)
        {
            Tap(battle, by);
            Assert.Equal((to, true), (Input.LastZoomableInstance, to.MouseOver));
        }
    }

    /// <summary>The first press only ends the look at the enemy.</summary>
    [Fact]
    public void From_a_closer_look_at_an_enemy_two_presses_open_its_die()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy(rolls: Arena.PlainFace);
        battle.Do(() => Input.GoToZoomableInstance(battle.Enemy.Get<TargetUnitZoomableInstance>()!));
        // Tab opens the look at the enemy and up moves to its die. The second Tab ends the look,
        // leaving the focus on that die but its preview closed.
        Tap(battle, Key.Tab, Key.UpArrow, Key.Tab);
        Assert.Equal(
            (battle.DieOf(battle.Enemy), false),
            (Input.CurrentZoomableInstance, Input.OnMouseRightClickPreviewDice.DicePreviewOn)
        );
        Tap(battle, Key.Tab);
        Assert.True(Input.OnMouseRightClickPreviewDice.DicePreviewOn);
    }

    [Fact]
    public void A_pad_that_is_unplugged_while_aiming_loses_no_die_and_the_keys_go_on()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        // A second pad is connected, so that one can be taken away while the battle goes on.
        var pad = new Pad("Second");
        var hand = battle.Hand;
        var devices = battle.World.Devices;
        devices.Connect(pad);
        // The first press and release pick up the die under the focus. The second press is still
        // down when the pad disappears, and this must not count as a cast.
        foreach (
            var change in (System.Action[])
                [
                    () => pad.Press(PadButton.South),
                    () => pad.Release(PadButton.South),
                    () => pad.Press(PadButton.South),
                    () => devices.Disconnect(pad),
                ]
        )
        {
            change();
            battle.Play(static gestures => gestures.Wait(10));
        }
        // The die is still held, neither cast nor dropped, and the keyboard has to be able to take
        // over from here.
        Assert.Equal(hand[0], BattleHandler.Instance.CurrentActionInstance);
        Tap(battle, Key.Backspace);
        // The hand is compared die by die with the one from the start, so a lost or misplaced die
        // would show.
        Assert.Equal(hand, battle.Do(static () => { }).Hand);
    }

    [Fact]
    public void Faces_that_were_put_aside_come_back_after_the_player_has_looked_into_the_bag()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        // This die is the target. It leaves the hand while the faces are laid out and serves below
        // to tell whether they are shown.
        var lifted = battle.Hand[1];
        battle.Show(battle.Hand[0], new("Precision"));
        // Return picks up the first die, the second Return chooses the one next to it, and F uses
        // the action on it.
        Tap(battle, Key.Return, Key.Return, Key.F);
        battle.Until(static () => PrecisionBot.Panel.IsWaitingForPick);
        // Away with the faces, a die of the bag laid open and closed, the bag closed, and back.
        Tap(battle, Key.Backspace, Key.PageUp, Key.Tab, Key.Tab, Key.Backspace);
        // After the visit to the bag the faces must still be put aside, with the lifted die hidden
        // and the choice not lost.
        Assert.Equal((true, false), (PrecisionBot.Panel.IsPutAside, lifted.Object.IsActive));
        // Only this further press brings the faces and the die back, and the choice goes on
        // waiting.
        Tap(battle, Key.Backspace);
        Assert.Equal((true, true), (PrecisionBot.Panel.IsWaitingForPick, lifted.Object.IsActive));
    }

    [Fact]
    public void A_precision_turns_one_die_whatever_number_a_mod_has_given_it()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        battle.Show(battle.Hand[0], new("Precision", 2));
        // Presses Return until the choice of a face begins, at most four times, so the test
        // doesn't depend on how many presses that takes.
        for (var presses = 0; presses < 4 && !PrecisionBot.IsPicking; presses++)
        {
            Tap(battle, Key.Return);
            battle.Play(static gestures => gestures.Wait(45));
        }
        // Only the first die has been used up, so four of five are in the hand, the turned one
        // among them.
        Assert.Equal(4, battle.Pick().Hand.Count(static die => die.DiceState == DiceState.OnHand));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_key_of_the_meter_leads_to_the_virtues_from_a_closer_look_too(bool isAtDie)
    {
        using var battle = Arena.With("Vevuvu").WithPad().WithVirtue(0, "Purify", 1).Against("TideCrab", 20);
        // The look starts either at a die, which opens the preview, or at the enemy, which opens
        // tooltips. C has to end both.
        ZoomableInstance looked = isAtDie ? battle.Hand[1] : battle.Enemy.GetBelow<TargetUnitZoomableInstance>()!;
        // The focus is moved by hand right after this, so the hover of the old place is ended
        // first.
        Input.CurrentZoomableInstance!.EndHover();
        Input.GoToZoomableInstance(looked);
        Tap(battle, Key.Tab, Key.C);
        Assert.Equal((battle.Virtue(0), false), (Input.CurrentZoomableInstance, Input.OnMouseRightClickPreviewDice.DicePreviewOn));
        // The virtue answers, and no longer the look.
        Tap(battle, Key.Return);
        // Return must pick up the virtue, which shows that the closed look no longer catches the
        // key.
        Assert.Equal(battle.Virtue(0), BattleHandler.Instance.CurrentActionInstance);
    }

    [Fact]
    public void The_key_of_the_meter_leaves_the_focus_on_a_virtue_that_can_be_used()
    {
        using var battle = Arena.With("Vevuvu").WithPad().WithVirtue(0, "Purify", 1).WithVirtue(1, "Purify", 1).AgainstDummy();
        // The corruption makes both virtues usable, so the one in slot 1 is a fair place for the
        // focus to stay.
        battle.Do(() => battle.Player.Corruption.Corrupt(2));
        Tap(battle, Key.C, Key.UpArrow);
        Assert.Equal(battle.Virtue(1), Input.CurrentZoomableInstance);
        // A second C must not pull the focus back to the first virtue.
        Tap(battle, Key.C);
        Assert.Equal(battle.Virtue(1), Input.CurrentZoomableInstance);
    }

    /// <summary>Neither calling off a virtue nor closing the bag is such a press. The key that leads there never leads away.</summary>
    [Fact]
    public void Cancel_leads_back_from_the_virtues()
    {
        using var battle = Arena.With("Vevuvu").WithPad().WithVirtue(0, "PurifyAction", 1).WithVirtue(3, "RerollAction", 1).AgainstDummy();
        var (virtue, from) = (battle.Virtue(0), battle.Hand[2]);
        // The first two keys put the focus on hand[2], the place that Cancel should later find
        // again. Here Backspace only calls off the virtue that Return picked up, so the focus
        // stays on the virtue.
        Tap(battle, Key.RightArrow, Key.RightArrow, Key.C, Key.Return, Key.Backspace);
        battle.Do(static () => { });
        Assert.Equal(virtue, Input.CurrentZoomableInstance);
        // Opens the bag from the virtue and closes it. This Backspace is used up by the bag and
        // leads nowhere else.
        Tap(battle, Key.PageUp, Key.Backspace);
        battle.Do(static () => { });
        Assert.Equal(virtue, Input.CurrentZoomableInstance);
        Tap(battle, Key.C);
        Assert.Equal(virtue, Input.CurrentZoomableInstance);
        // Now nothing is left to call off or close, so Backspace leads back to the hand, even from
        // another virtue than the one C led to.
        Tap(battle, Key.UpArrow, Key.Backspace);
        Assert.Equal(from, Input.CurrentZoomableInstance);
        // The die is gone by now.
        Tap(battle, Key.C);
        // Takes away the die that Cancel would return to. The focus then has to fall back to the
        // first die in the hand.
        battle.Do(() => from.Object.SetActive(false));
        Tap(battle, Key.Backspace);
        Assert.Equal(battle.Hand[0], Input.CurrentZoomableInstance);
    }

    [Fact]
    public void Cancel_leads_back_to_the_hand_from_anywhere()
    {
        using var battle = Arena
            .With("Vevuvu")
            .WithPad()
            .WithSentinel("TinBeetle", rolls: Arena.PlainFace)
            .AgainstDummy(rolls: Arena.PlainFace);
        var from = battle.Hand[2];
        // Makes hand[2] the last place in the hand. All the passes below expect it, so neither a
        // visit elsewhere nor the Cancel itself may change it.
        Tap(battle, Key.RightArrow, Key.RightArrow);
        ZoomableInstance[] places =
        [
            battle.DieOf(battle.Enemy),
            battle.Enemy.Get<TargetUnitZoomableInstance>()!,
            battle.DieOf(battle.Sentinels[0]),
            battle.Sentinels[0].Get<TargetUnitZoomableInstance>()!,
            battle.Player.Get<TargetUnitZoomableInstance>()!,
            BattleReferences.Instance.DiceBagButton.Value!.Object.Get<ZoomableInstance>()!,
            States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value!,
            BattleReferences.Instance.DicePoolButton.Value!.Object.Get<ZoomableInstance>()!,
        ];
        foreach (var place in places)
        {
            battle.Do(() => Input.GoToZoomableInstance(place));
            Tap(battle, Key.Backspace);
            Assert.Equal(from, Input.CurrentZoomableInstance);
        }
    }

    [Fact]
    public void The_press_that_closes_a_panel_leaves_the_focus_on_the_button_that_opened_it()
    {
        using var battle = Arena.With("Vevuvu").WithPad().WithSentinel("TinBeetle").AgainstDummy();
        battle.Do(static () => { });
        var bar = BattleReferences.Instance;
        TransformReference[] buttons = [bar.DiceBagButton, bar.DicePoolButton, bar.CompanionPreviewButton, bar.SettingsButton];
        // The references are turned into focusable things here, as the loop needs them both to set
        // the focus and to compare it.
        foreach (var button in buttons.Select(static reference => reference.Value!.Object.Get<ZoomableInstance>()!))
        {
            battle.Do(() => Input.GoToZoomableInstance(button));
            Tap(battle, Key.Return);
            battle.Play(static hand => hand.Wait(90));
            // The button's name is given as the message, since one loop covers several buttons and
            // a bare failure wouldn't tell which panel stayed shut.
            Assert.True(ScreenStack.Current.Top is not null, button.Object.Name);
            Tap(battle, Key.Backspace);
            battle.Play(static hand => hand.Wait(90));
            // Backspace on a button leads back to the hand, so the press that closes the panel
            // must not count a second time for the button below it.
            Assert.Equal(button, Input.CurrentZoomableInstance);
        }
    }

    [Fact]
    public void The_prompts_say_how_a_die_is_closed_that_the_end_of_the_turn_is_held_and_what_leads_back()
    {
        using var battle = Arena.With("Vevuvu").WithPad().Holding("DentedBuckler").AgainstDummy(rolls: Arena.PlainFace);
        var theirs = battle.DieOf(battle.Enemy);
        Tap(battle, Key.UpArrow, Key.RightArrow, Key.DownArrow);
        // The prompts depend on the focus, so it is checked first that the arrows have ended on
        // the enemy's die.
        Assert.Equal(theirs, Input.CurrentZoomableInstance);
        Tap(battle, Key.Tab);
        // While the die is laid open, Cancel closes it. Once it is closed, the same button is
        // named Back, because it then leads to the hand.
        Assert.Equal("Cancel Cancel", ReadPrompts(battle));
        Tap(battle, Key.Backspace);
        Assert.Equal("Inspect Inspect, Cancel Back", ReadPrompts(battle));
        // Down leads to the last die in the hand and right from there to the end-turn button,
        // where Select has to be held.
        Tap(battle, Key.DownArrow, Key.RightArrow);
        Assert.Equal("Select Hold, Cancel Back", ReadPrompts(battle));
        // To the blessing, past the buttons.
        Tap(battle, Key.Backspace, Key.UpArrow, Key.UpArrow, Key.UpArrow, Key.LeftArrow, Key.LeftArrow, Key.LeftArrow, Key.LeftArrow);
        Assert.Equal("Cancel Back", ReadPrompts(battle));
    }

    /// <summary>The button lights up a moment after the focus has come to it.</summary>
    [Fact]
    public void The_prompts_say_that_the_end_of_the_turn_is_held_after_a_last_die_that_had_to_be_used()
    {
        using var battle = Arena.With("Vevuvu").WithPad().AgainstDummy();
        battle.Show(battle.Hand[^1], new("CorruptAction", 2));
        // Casts from the front, so the die that shows CorruptAction, the last in the hand, is the
        // one that remains.
        while (battle.Hand.Count > 1)
            battle.Cast(battle.Hand[0], battle.Enemy);
        // The last die is cast by keys, because the focus has to come to the button by itself.
        Tap(battle, Key.Return, Key.Return);
        battle.Do(static () => { });
        Assert.Equal(States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value, Input.CurrentZoomableInstance);
        // The hand is empty now, so no way back is named beside it, unlike at the same button with
        // dice left.
        Assert.Equal("Select Hold", ReadPrompts(battle));
    }

    /// <summary>
    /// Writes the visible prompts as one text, each as its action and the key of its words, for
    /// example "Select Hold, Cancel Back". Hidden prompts are left out, and if none is visible the
    /// text is empty. Single makes the call fail unless the scene has exactly one such panel.
    /// </summary>
    private static string ReadPrompts(Arena battle)
    {
        var row = battle.World.Scenes.Active.Objects.SelectMany(static root => root.AllBelow<BattleJoystickKeyboardGlyphPanel>()).Single();
        return string.Join(
            ", ",
            row.JoystickKeyboardGlyphs.Where(static prompt => prompt.GlyphFrame.IsActive)
                .Select(static prompt => $"{prompt.Action} {prompt.GlyphText!.Key}")
        );
    }

    /// <summary>
    /// Sends the keys in turn as one gesture. The 15 steps after each key, the last included, let
    /// the focus move before the next key or check. That is too short for a cast, so callers who
    /// need one finished add a longer wait or an empty Do.
    /// </summary>
    private static void Tap(Arena battle, params Key[] keys) =>
        battle.Play(hand =>
        {
            foreach (var key in keys)
            {
                hand.Tap(key);
                hand.Wait(15);
            }
        });

    /// <summary>Pressed one after the other, and let go in the same order.</summary>
    private static void Hold(Arena battle, params Key[] keys)
    {
        // Lets the keys go again before the rest below, so whatever they started plays out with
        // nothing held down. Tests that need to see it while it happens call Press themselves.
        Press(battle, keys);
        battle.Do(static () => { });
    }

    /// <summary>
    /// Sends the keys so that they overlap. For PageUp and PageDown the order is PageUp down,
    /// PageDown down, PageUp up, PageDown up, with 2 steps after each change, so both are down at
    /// once in the middle.
    /// </summary>
    private static void Press(Arena battle, params Key[] keys)
    {
        // The outer loop runs over pressing and then releasing, and the inner one over the keys.
        // Swapping them would let each key go before the next goes down, and there would be no
        // chord.
        foreach (var change in (ReadOnlySpan<Action<Key>>)[battle.World.Devices.Press, battle.World.Devices.Release])
        foreach (var key in keys)
        {
            change(key);
            battle.Play(static gestures => gestures.Wait(2));
        }
    }
}
