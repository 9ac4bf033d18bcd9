/*
 * Plays dice through a battle: drawn into the hand, picked up with mouse or keys, cast, put back
 * or thrown away. A test prepares dice of the hand, sends input through helpers such as Press,
 * Click and MoveTo, and lets time pass so that animations and states can finish before it checks.
 * The counts rely on a start with six dice in the hand and three left to draw. The hand holds
 * instances but the piles hold original dice, so OriginalDice is noted before an instance goes.
 */
using Ondrel.BattleActions;

namespace Ondrel.Tests;

/// <summary>What becomes of dice between the bag, the hand and the pile.</summary>
public sealed class HandTests : TableTest
{
    /// <summary>
    /// Neighbours lie 1.34 apart around x -0.08, and each place further from the middle is .05
    /// lower. With an even number two dice share the top.
    /// </summary>
    [Theory]
    [InlineData(5, "-2.76 -4.46, -1.42 -4.41, -0.08 -4.36, 1.26 -4.41, 2.6 -4.46", "2 1 0 -1 -2")]
    [InlineData(4, "-2.09 -4.36, -0.75 -4.31, 0.59 -4.31, 1.93 -4.36", "1 0 0 -1")]
    public void The_hand_is_an_arch(int dice, string places, string angles)
    {
        while (Hand.Count > dice)
            Hand[^1].DisposeAction();
        PlayerDiceManager.Instance.UpdateDiceInHandPosition();
        Wait(1);
        Assert.Equal(
            places,
            string.Join(
                ", ",
                Hand.Select(static die => FormattableString.Invariant($"{die.Transform.Position.X:0.##} {die.Transform.Position.Y:0.##}"))
            )
        );
        // The remainder brings angles into the range from -180 to 180, so 359 reads as -1.
        Assert.Equal(
            angles,
            string.Join(
                " ",
                Hand.Select(static die => Math.Round(Math.IEEERemainder(die.DiceMovement.DiceModelRotationPivot.LocalAngles.Z, 360)))
            )
        );
    }

    [Fact]
    public void What_the_hand_cannot_hold_is_thrown_away_once()
    {
        TurnManager.Instance.InitializeTurn();
        Until(() => Hand.Count == 9 && Hand.TrueForAll(static die => die.DiceState is DiceState.FinishedRolling or DiceState.OnHand));
        // Noted now, because updating the positions removes the ninth die from a hand that keeps
        // eight.
        var ninth = Hand[8].OriginalDice;
        PlayerDiceManager.Instance.UpdateDiceInHandPosition();
        Until(() => States.IsOnChooseActionState);
        Assert.Equal((8, 0), (Hand.Count, Holder.DrawPool.GetDicesAmount()));
        Assert.Equal([ninth], Holder.Discard.GetAllDices());
    }

    [Fact]
    public void A_gorger_eats_the_next_used_die()
    {
        // With this effect on an enemy, the used die leaves the hand but must not turn up in the
        // discard pile.
        CurrentCorruptedAnimals
            .Instance.ActiveCorruptedAnimals[1]
            .Effects.AddEffect(CorruptedAnimalEffectsList.Instance.DiceGorgerEffect, 1);
        Hand[2].DisposeAction();
        Wait(1);
        Assert.Equal((5, 0, 3), (Hand.Count, Holder.Discard.GetDicesAmount(), Holder.DrawPool.GetDicesAmount()));
    }

    [Fact]
    public void A_request_for_no_dice_gives_the_turn_back()
    {
        States.DrawDiceState.DrawActionCast(0, spectralHarvesterDraw: false);
        Wait(.2);
        Assert.Equal((6, States.ChooseActionState), (Hand.Count, States.CurrentState));
    }

    /// <summary>
    /// The border between click and drag lies somewhere from .4 to .6 of movement.
    /// </summary>
    [Theory]
    [InlineData(.4f, false)]
    [InlineData(.6f, true)]
    public void A_press_that_moves_a_little_is_a_click(float distance, bool isDrag)
    {
        var die = Hand[2];
        Press(die, new(0, distance));
        Assert.Equal(isDrag, die.Dragging);
        World.Devices.Release(MouseButton.Left);
        Wait(1);
        // A click picks it up and waits for another; a drag that ends over nothing brings it home.
        Assert.Equal(isDrag ? DiceState.OnHand : DiceState.Dragged, die.DiceState);
        Assert.Equal(isDrag, States.IsOnChooseActionState);
    }

    [Theory]
    [InlineData("PurifyAction", true)]
    [InlineData("PurifyAction", false)]
    [InlineData("AreaPurifyAction", true)]
    [InlineData("AreaPurifyAction", false)]
    [InlineData("RandomPurifyAction", true)]
    public void Both_ways_of_picking_a_die_up_cast_it(string action, bool isDrag)
    {
        var die = Hand[2];
        die.ActionFace.BattleAction = World.Assets.Find<BattleAction>(action);
        var original = die.OriginalDice;
        Press(die, isDrag ? new(0, 1) : default);
        if (!isDrag)
            Click();
        var animal = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0].Transform.Position;
        MoveTo(new(animal.X, animal.Y));
        // A drag still holds the button down since Press, whereas the other way has let go and
        // must press again over the target.
        if (isDrag)
            Click();
        else
        {
            World.Devices.Press(MouseButton.Left);
            Click();
        }
        // The pointer leaves the enemy, so that an outline still showing afterwards would be one
        // left behind by the cast.
        MoveTo(new(0, 4));
        Wait(2);
        Assert.DoesNotContain(die, Hand);
        Assert.All(CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals, static enemy =>
            Assert.Equal(0, enemy.Get<SpriteControl>()!.Skeleton!.Figure.Outline.A)
        );
        Assert.Equal([original], Holder.Discard.GetAllDices());
        Assert.True(States.IsOnChooseActionState);
    }

    /// <summary>Without a die in the hand, Escape means something else.</summary>
    [Fact]
    public void What_was_picked_up_stays_for_other_keys_and_goes_back_with_escape_and_with_a_right_click()
    {
        var escapes = 0;
        // Counts only those presses of Escape that did not put a die back. Of the two sent below,
        // the first returns the die and the second is counted.
        InputManager.Instance.Object.When(InputManager.Instance.OnEscapePress, () => escapes += InputManager.Instance.HasPutBack ? 0 : 1);
        Show(Hand[3], "Convert", 1);
        ClickOn(Hand[3].Object);
        Assert.Equal(Hand[3], BattleHandler.Instance.CurrentActionInstance);
        World.Devices.Press(MouseButton.Right);
        World.Step();
        World.Devices.Release(MouseButton.Right);
        Wait(1);
        Assert.True(States.IsOnChooseActionState);
        // The number is the place in the hand expected to be picked up. Key 2 takes place 1, and
        // key 3 changes nothing because a die is already held.
        foreach (var (key, picked) in (ReadOnlySpan<(Key, int?)>)[(Key.Alpha2, 1), (Key.Alpha3, 1), (Key.Escape, null), (Key.Escape, null)])
        {
            World.Devices.Press(key);
            World.Step();
            World.Devices.Release(key);
            Wait(1);
            Assert.Equal(picked is { } place ? Hand[place] : null, BattleHandler.Instance.CurrentActionInstance);
            Assert.Equal(picked is null, States.IsOnChooseActionState);
        }
        Assert.Equal(1, escapes);
    }

    /// <summary>The die is clicked, or laid on the slot first; then the other is clicked and a button pressed.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void Dice_are_chosen_for_an_action(bool isDrag, bool isCast)
    {
        var convert = Hand[0];
        var dark = Hand[2];
        var light = Hand[4];
        Show(convert, "Convert", 2);
        Show(dark, "Corrupt", 3);
        Show(light, "Purify", 3);
        Press(convert, isDrag ? new(1, 2.5f) : default);
        Click();
        // By clicking, the light die is chosen first and then the dark one. Only the dark one may
        // end on the slot, so the second choice has to send the first back to the hand.
        foreach (var die in isDrag ? [dark] : (ReadOnlySpan<DiceInstance>)[light, dark])
        {
            Press(die, isDrag ? new(0, 1) : default);
            if (isDrag)
                MoveTo(PlaceOf(DiceTargetCastSpacePanel.Instance.FirstFreeSlot!));
            Click();
        }
        Wait(.5);
        Assert.Equal(
            (DiceState.OnBattleActionCastSpace, DiceState.OnDiceTargetCastSpace, DiceState.OnHand),
            (convert.DiceState, dark.DiceState, light.DiceState)
        );
        // Casting turns the dark die's Corrupt into Purify but keeps its value of 3, and uses up
        // the converting die. Cancelling leaves the action as it was and returns both dice to the
        // hand.
        ClickOn(DiceTargetCastSpacePanel.Instance.Object.Find(isCast ? "Cast" : "Cancel")!);
        Wait(2);
        Assert.Equal(isCast ? "PurifyAction" : "CorruptAction", dark.ActionFace.BattleAction!.Name);
        Assert.Equal(
            (3, DiceState.OnHand, !isCast, true),
            (dark.ActionFace.ActionValue, dark.DiceState, Hand.Contains(convert), States.IsOnChooseActionState)
        );
    }
}
