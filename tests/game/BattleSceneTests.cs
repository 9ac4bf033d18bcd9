/*
 * Plays through turns, battles and whole runs in the real battle scene. The tests push the state
 * machine or the dice, then wait with Until or UntilChoice for a certain state, since actions take
 * many steps. The table, the hand and the enemies come from TableTest.
 */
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
        before[0].SetDisableDiscard(true);
        before[3].SetDisableDiscard(true);
        States.SetState(States.EndPlayerTurnState);
        UntilChoice();
        Assert.Equal((7, 2), (Hand.Count, PlayerRunData.Instance.CurrentBattle!.BattleTurnCounter));
        // The two dice that were kept must be the same objects and come first in the new hand.
        Assert.Equal([before[0], before[3]], Hand.Take(2));
        Assert.True(Player.Get<PlayerCorruptionStats>()!.CurrentCorruption > 0);
    }

    [Fact]
    public void The_last_animal_may_fall_before_a_die_has_done_everything()
    {
        Hand[1].SetDisableDiscard(true);
        // The 99 fells the only animal left, so the lightning that follows finds no target.
        Show(Hand[0], "Purify", 99, "RandomEnemyLightning", 3);
        while (Enemies.Count > 1) Defeat(Enemies[^1]);
        Enemies[0].Get<UnitEffects>()!.RemoveAllEffectWithoutCallbacks();
        Drop(Hand[0], new(Enemies[0].Transform.Position.X, Enemies[0].Transform.Position.Y));
        Until(static () => MapHandler.Instance.CurrentAreaLevelIndex == 1);
        UntilChoice();
        Assert.Null(World.Log.FirstFailure);
        // Player dice in the scene must be exactly those in the hand, so none is left over from
        // the last battle.
        Assert.Equal(Hand.ToHashSet(), World.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<DiceInstance>())
            .Where(static die => die.DiceOwnerEnum == DiceOwnerEnum.PLAYER).ToHashSet());
    }

    [Fact]
    public void The_last_battle_is_the_boss_and_ends_the_run()
    {
        var map = MapHandler.Instance;
        var last = map.BattleIndexes.Count - 1;
        for (var battle = 0; battle <= last; battle++)
        {
            Until(() => map.CurrentAreaLevelIndex == battle && States.IsOnChooseActionState);
            Assert.Equal(battle == last, map.BossBattle);
            // Iterates over a copy, because felling an enemy changes the list.
            foreach (var enemy in Enemies.ToArray()) Action<PurifyAction>("PurifyAction").CastTargetAmountPierce(enemy, 999, null);
            Until(static () => States.CurrentState == States.EndOfBattleState);
        }
        Until(static () => States.CurrentState == States.MapState);
        Assert.NotNull(World.Scenes.Find("RunWon")!.GetBelow<Button>());
        var scene = World.Scenes.Active;
        World.Devices.Press(Key.Escape);
        World.Step();
        World.Devices.Release(Key.Escape);
        Wait(1);
        // After the run is won, Escape must not lead to another scene.
        Assert.Equal(scene, World.Scenes.Active);
    }

    [Fact]
    public void Whatever_happens_while_the_dice_roll_the_player_s_turn_begins()
    {
        States.SetState(States.EndPlayerTurnState);
        Until(static () => States.IsOnDrawDicesState);
        // A second of waiting is queued while the dice are being drawn. The turn must still arrive
        // at the player's choice.
        States.ActionsQueueState.EnqueueAction(new[] { Engine.Wait.Seconds(1) }.GetEnumerator());
        UntilChoice();
        Assert.True(TurnManager.IsPlayerTurn);
    }

    /// <summary>Hundreds of clicks and drags, up to the last heart or the boss.</summary>
    [Theory]
    [InlineData("careful")]
    [InlineData("careless")]
    public void Whole_runs_are_played_with_the_mouse(string skill)
    {
        // The fixed seed lets a failing run be repeated.
        var result = Bots.Play(seed: 1, skill, isHurried: true);
        Assert.Null(result.Failure);
        Assert.InRange(result.Battles, 2, 8);
    }

    /// <summary>
    /// Returns only when the enemy is gone and a choice is possible again, so calls can follow one
    /// another.
    /// </summary>
    private void Defeat(SceneObject enemy)
    {
        Action<PurifyAction>("PurifyAction").CastTargetAmountPierce(enemy, 99, null);
        Until(() => !Enemies.Contains(enemy) && States.IsOnChooseActionState);
    }
}
