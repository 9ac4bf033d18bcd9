/*
 * Plays turns, battles and a whole run on the battle scene, partly by setting states directly and
 * partly through simulated mouse and keys. Each test brings about one situation, steps the world
 * until an awaited state has come, and then reads the hand, the states, the scene or the log.
 * Where several steps follow one another, a wait first looks for a sign that the old situation is
 * over, so that the next wait can't be met by what was there before. Defeat removes a single enemy
 * and hands control back. The wild test draws all its choices from one seeded generator, so a seed
 * that fails can be played again.
 */
using System.Numerics;
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>How one turn leads to the next, and one battle to another.</summary>
public sealed class BattleSceneTests : TableTest
{
    [Fact]
    public void A_round_leads_back_to_the_player_with_a_new_hand_and_his_timeless_dice()
    {
        var before = Hand;
        // The first and the fourth die are kept, and have to be the first two of the new hand in
        // the same order. The expected seven are these two and five new ones.
        before[0].SetDisableDiscard(true);
        before[3].SetDisableDiscard(true);
        States.SetState(States.EndPlayerTurnState);
        UntilChoice();
        Assert.Equal((7, 2), (Hand.Count, PlayerRunData.Instance.CurrentBattle!.BattleTurnCounter));
        Assert.Equal([before[0], before[3]], Hand.Take(2));
        Assert.True(Player.Get<PlayerCorruptionStats>()!.CurrentCorruption > 0);
    }

    [Fact]
    public void The_last_animal_may_fall_before_a_die_has_done_everything()
    {
        Hand[1].SetDisableDiscard(true);
        // The first action is strong enough to finish the last enemy, so the second comes when
        // there is nobody left to strike.
        Show(Hand[0], "Purify", 99, "RandomEnemyLightning", 3);
        // Taken from the end of the list, so that the enemy who is left is Enemies[0], on whom the
        // die is dropped.
        while (Enemies.Count > 1)
            Defeat(Enemies[^1]);
        Enemies[0].Effects.RemoveAllEffectWithoutCallbacks();
        Drop(Hand[0], new(Enemies[0].Transform.Position.X, Enemies[0].Transform.Position.Y));
        // The level index has to move on first. Otherwise the wait for the choice could be met by
        // the old battle and not by the next one.
        Until(static () => MapHandler.Instance.CurrentAreaLevelIndex > 0);
        UntilChoice();
        Assert.Null(World.Log.FirstFailure);
        // Compared as sets, because only membership counts. A die left lying in the scene from the
        // finished battle would be among the scene's dice but not in the hand.
        Assert.Equal(
            Hand.ToHashSet(),
            World
                .Scenes.Active.Objects.SelectMany(static top => top.AllBelow<DiceInstance>())
                .Where(static die => die.DiceOwnerEnum == DiceOwnerEnum.PLAYER)
                .ToHashSet()
        );
    }

    [Fact]
    public void The_last_battle_is_the_boss_and_ends_the_run()
    {
        var map = MapHandler.Instance;
        var last = map.BattleIndexes.Count - 1;
        for (var battle = 0; battle <= last; battle++)
        {
            // BattleIndexes turns the number of a battle into its level on the map, so the level
            // is compared with the entry and not with the counter. The choice has to be open as
            // well, or the enemies would be struck before the battle has begun.
            Until(() => map.CurrentAreaLevelIndex == map.BattleIndexes[battle] && States.IsOnChooseActionState);
            Assert.Equal(battle == last, map.BossBattle);
            // Works on a copy, since enemies who fall leave the list while the loop is still
            // running.
            foreach (var enemy in Enemies.ToArray())
                Action<PurifyAction>("PurifyAction").CastTargetAmountPierce(enemy, 999, null);
            Until(static () => States.CurrentState == States.EndOfBattleState);
        }
        Until(static () => RunEndBot.IsRunOver);
        Assert.NotNull(World.Scenes.Find("RunWon")!.GetBelow<Button>());
        var scene = World.Scenes.Active;
        // The key goes down and up with a step in between, so that the game sees it pressed. The
        // wait gives a change of scene time to happen, and none may.
        World.Devices.Press(Key.Escape);
        World.Step();
        World.Devices.Release(Key.Escape);
        Wait(1);
        Assert.Equal(scene, World.Scenes.Active);
    }

    [Fact]
    public void The_game_can_be_paused_between_the_last_boss_s_fall_and_the_end_of_the_run()
    {
        // Only the flag is set and no boss is beaten, which holds the game in the moment when the
        // run counts as ended but its last scene has not come.
        States.RunEnded = true;
        World.Devices.Press(Key.Escape);
        World.Step();
        World.Devices.Release(Key.Escape);
        World.Step();
        Assert.True(InputManager.Instance.IsPaused);
    }

    [Fact]
    public void Whatever_happens_while_the_dice_roll_the_player_s_turn_begins()
    {
        States.SetState(States.EndPlayerTurnState);
        Until(static () => States.IsOnDrawDicesState);
        // One second of waiting is put into the queue in the middle of the draw, so the queue has
        // work of its own while the dice are still rolling.
        States.ActionsQueueState.EnqueueAction(new[] { Engine.Wait.Seconds(1) }.GetEnumerator());
        UntilChoice();
        Assert.True(TurnManager.IsPlayerTurn);
    }

    /// <summary>With any actions on the dice, and with dice, slots, buttons and units hit at random.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(7)]
    [InlineData(12)]
    public void Wild_clicking_never_stops_a_battle(int seed)
    {
        var random = new Random(seed);
        // Actions without dice logic for a value of 2 are left out, for the loop below asks that
        // logic whether it can cast.
        BattleAction[] actions = [.. World.Assets.All<BattleAction>().Where(static action => action.GetDiceActionLogic(2) is not null)];
        for (var round = 0; round < 8 && !RunEndBot.IsRunOver; round++)
        {
            foreach (var die in Hand)
            {
                var action = Any(actions);
                Show(die, action.Name, action.GetDiceActionLogic(2)!.CanCast(action, 2) ? 2 : EffectsValues.NO_VALUE);
            }
            for (var clicks = 0; clicks < 40; clicks++)
            {
                var button = random.Next(6) == 0 ? MouseButton.Right : MouseButton.Left;
                MoveTo(AnyPlace());
                World.Devices.Press(button);
                World.Step();
                // In one case out of three the mouse moves before the button is let go, which
                // makes a drag of it; otherwise it is a click on the spot.
                if (random.Next(3) == 0)
                    MoveTo(AnyPlace());
                World.Devices.Release(button);
                World.Step(random.Next(1, 20));
            }
            World.Devices.TakeMouseAway();
            var steps = 0;
            // The condition does more than look: each time it is asked, it also plays the part of
            // a player who finishes or calls off whatever the clicks have left open.
            Until(() =>
            {
                // The counter goes up with each call, so Escape goes down on the calls counted 0,
                // 60, 120 and so on, and is released on those between. That makes separate presses
                // out of it and not one long one.
                if (steps++ % 60 == 0 && (BattleHandler.Instance.CurrentActionInstance is not null || States.IsOnChooseDiceState))
                    World.Devices.Press(Key.Escape);
                else
                    World.Devices.Release(Key.Escape);
                if (States.CurrentState == States.ChooseDiceOnPoolState)
                    BattleReferences.Instance.SearchDiceOnPoolAction!.DiceChosen(Holder.DicePool.GetAllDices()[0]);
                var picker = BattleReferences.Instance.PrecisionPanel!;
                // A picker that was put aside is first brought back; a face is chosen on a later
                // call, once it waits for a pick.
                if (picker.IsPutAside)
                    picker.UnhideButtonPressed();
                else if (picker.IsWaitingForPick)
                    ((DiceFaceInstance2DPrecisionAction)picker.DiceFaceInstance2Ds[0]).OnDiceFaceChosen();
                // More than 60 calls must have passed before an open choice counts, which gives
                // what the last clicks set going time to show. A run that is over ends the wait at
                // once.
                return RunEndBot.IsRunOver
                    || steps > 60 && States.IsOnChooseActionState && Hand.TrueForAll(static die => die.DiceState == DiceState.OnHand);
            });
            States.SetState(States.EndPlayerTurnState);
            Until(static () => RunEndBot.IsRunOver || States.IsOnChooseActionState);
        }
        Assert.Null(World.Log.FirstFailure);

        T Any<T>(IReadOnlyList<T> things) => things[random.Next(things.Count)];

        Vector2 AnyPlace()
        {
            // One place in four is a point on a grid, with x from -7 to 6 and y from -3 to 2,
            // since the upper bounds are excluded. The others are the places of things, looked up
            // anew each time because dice and units come and go.
            if (random.Next(4) == 0)
                return new(random.Next(-7, 7), random.Next(-3, 3));
            SceneObject[] things =
            [
                .. World.Scenes.Active.Objects.SelectMany(static top =>
                    top.AllBelow<DiceInstance>()
                        .Select(static die => die.Object)
                        .Concat(top.AllBelow<TargetInstance>().Select(static unit => unit.Object))
                        .Concat(top.AllBelow<DiceTargetCastSpaceInstance>().Select(static slot => slot.Object))
                ),
                DiceTargetCastSpacePanel.Instance.Object.Find("Cast")!,
                DiceTargetCastSpacePanel.Instance.Object.Find("Cancel")!,
            ];
            return Any(things).Transform.Position.ConvertToVector2();
        }
    }

    /// <summary>
    /// Waits until the enemy is off the list and the choice is open again, so that the caller can
    /// strike the next one right away.
    /// </summary>
    private void Defeat(SceneObject enemy)
    {
        Action<PurifyAction>("PurifyAction").CastTargetAmountPierce(enemy, 99, null);
        Until(() => !Enemies.Contains(enemy) && States.IsOnChooseActionState);
    }
}
