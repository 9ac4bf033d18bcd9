/*
 * Drives a battle from its win through the offered rewards to the map or back to an event, and
 * checks what is given, counted and saved. A test sets the scene first, then offers rewards, then
 * wins, because entering the end state is what starts handing them out. Gift records the reward
 * counter in the shared cursor list, so that list shows which rewards were given and in what
 * order. The last test leaves rewards aside and runs the refilling of the dice bag by itself.
 */
using Ondrel.GameStates;
using Ondrel.Look;
using Action = System.Action;

namespace Ondrel.Tests;

/// <summary>From the last purify of a battle through its rewards to the map.</summary>
public sealed class EndOfBattleTests : IDisposable
{
    private readonly Arena battle = Arena.With("Vevuvu");
    private readonly List<int> cursors = [];
    private int victories;

    public EndOfBattleTests()
    {
        // The value is thrown away, so the read matters only for what it sets going before the
        // handler and the save below.
        _ = battle.Player;
        EndOfBattle.OnPlayerVictory.EventListeners += _ => victories++;
        // Starting from true lets a test tell whether the end of the battle has written false.
        Saves.OnBattle.Save(value: true);
    }

    private static GameStateManager States => GameStateManager.Instance;

    private static EndOfBattleState EndOfBattle => States.EndOfBattleState;

    private static SaveSystem Saves => SaveSystem.Instance;

    public void Dispose() => battle.Dispose();

    [Fact]
    public void Each_reward_is_given_once_however_it_ends_and_then_the_run_is_saved()
    {
        // The second delegate enters the reward state and leaves it in the same call; the third
        // only enters it, so the test has to end that reward itself.
        Action atOnce = States.SetEndOfBattleStateWithQueueLockFalse,
            throughItsOwnState = States.SetPlayerRewardStateState + atOnce,
            later = States.SetPlayerRewardStateState;
        Offer(atOnce, throughItsOwnState, later, throughItsOwnState);
        WinEventBattle();
        // The third reward is still open, so the fourth has not been given.
        Assert.Equal([0, 1, 2], cursors);
        // Entering the state again while a reward is open must neither give another nor clear the
        // battle flag.
        States.SetState(EndOfBattle);
        Assert.Equal((3, true), (cursors.Count, Saves.OnBattle.Load()));

        // Changed before the last reward, so finding 123 in the file proves that the save came
        // later.
        PlayerData.Instance.CurrentGold = 123;
        atOnce();
        battle.World.Step(Clock.StepsPerSecond);
        Assert.Equal([0, 1, 2, 3], cursors);
        Assert.Equal((States.MapState, 0), (States.CurrentState, victories));
        var file = battle.World.Storage.Load("SaveFile.sav");
        Assert.Equal((123, false), (file.Get<int>("CurrentGoldSave"), file.Get<bool>("OnBattleSave")));
        Assert.Equal(2, file.Get<int>("VevuvufirstChestPicksCounterSave"));
    }

    [Fact]
    public void The_rewards_of_an_event_that_goes_on_lead_back_to_it_unsaved()
    {
        var returns = 0;
        MapChannels.Current.OnAfterRewardFadeInCanvasAndUpdateEventsPanel.EventListeners += _ => returns++;
        Offer();
        EndOfBattle.GoBackToEventsPanelInsteadOfMap = true;
        WinEventBattle();
        Assert.Equal((1, EndOfBattle, true), (returns, States.CurrentState, Saves.OnBattle.Load()));
    }

    /// <summary>
    /// Both bosses celebrate once without a gift, and only the one in area 3 ends the run; the
    /// oracle gives its gift without a celebration.
    /// </summary>
    [Theory]
    [InlineData(NodeEnum.BATTLEBOSS, 2, 0, 1, 0, false)]
    [InlineData(NodeEnum.BATTLEBOSS, 3, 1, 1, 0, true)]
    [InlineData(NodeEnum.BATTLECORRUPTEDORACLE, 3, 1, 0, 1, false)]
    public void The_last_bosses_give_nothing_and_an_oracle_gives_without_a_victory(
        NodeEnum node,
        int area,
        int ondrelLevel,
        int celebrations,
        int given,
        bool isRunOver
    )
    {
        Whereabouts.StandOn(node, area);
        PlayerData.Instance.CurrentRunOndrelLevel = ondrelLevel;
        Offer(States.SetPlayerRewardStateState);
        Win();
        Assert.Equal((celebrations, given, isRunOver), (victories, cursors.Count, RunEndBot.IsRunOver));
    }

    [Fact]
    public void Between_two_battles_every_die_of_the_run_goes_back_into_the_bag_and_no_hex()
    {
        var dice = PlayerDiceHolder.Instance;
        var own = dice.DicePool.InventoryItems[0].Dice;
        var before = dice.DrawPool.GetDicesAmount();
        dice.OncePerBattleDice.IncreaseDiceAmount(own, 1, insertAsFirst: false, updateDicePoolText: false);
        // Two from the discard and one from the once-per-battle dice make the three added to the
        // draw pool below; the WoundDie must vanish.
        dice.Discard.SetInventoryItems([new(own, 2), new(battle.World.Assets.Find<Dice>("WoundDie")!, 1)]);
        RoutineHost.Instance.Run(EndOfBattle.ResetPlayerDiceBag(makeDiceBagMatchDicePoolAfterMovingDice: false));
        battle.World.Step(3 * Clock.StepsPerSecond);
        Assert.Equal(Enumerable.Repeat(own, before + 3), dice.DrawPool.GetAllDices());
        Assert.Equal((0, 0), (dice.Discard.GetDicesAmount(), dice.OncePerBattleDice.GetDicesAmount()));
    }

    private void Offer(params Action[] gives) =>
        MapHandler.Instance.SetClearingReward(
            new() { Rewards = [.. gives.Select(give => new Gift(cursors, give))] },
            goToEndOfBattleState: false
        );

    private void WinEventBattle()
    {
        MapHandler.Instance.SetBattleSceneSetupToReward();
        EndOfBattle.EventBattleVictory = true;
        Win();
    }

    private void Win()
    {
        States.TryEnterEndOfBattleStateFirstTimeOnly();
        // The second call must change nothing, or rewards and victories would be counted twice.
        States.TryEnterEndOfBattleStateFirstTimeOnly();
        battle.World.Step(3 * Clock.StepsPerSecond / 2);
    }

    /// <summary>Notes where the cursor stands while it is given, since a reward takes its seed from there.</summary>
    private sealed class Gift(List<int> cursors, Action give) : Reward
    {
        public override void GetReward()
        {
            // Noted before giving, since a reward that ends at once may already move the counter
            // on.
            cursors.Add(MapHandler.Instance.CurrentReward!.RewardsCounter);
            give();
        }
    }
}
