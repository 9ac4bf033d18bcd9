/*
 * Tries six kinds of event on the states of a battle and compares what happened with a table of
 * words. WhatHappensIn enters the state anew before each trial and joins the names of the trials
 * that had an effect, while SendHome, PlayStep and Pause bring the events about. The trials share
 * one arena and the game's singletons, so what one of them leaves behind must be covered by the
 * next call of Enter. A second test checks that the light on the button that ends the turn does
 * not outlast the choice.
 */
using System.Collections;
using Ondrel.GameStates;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Much that begins or ends in a battle takes the player's choice away or gives it back, if the current state lets it.</summary>
public sealed class BattleStateTests : IDisposable
{
    /// <summary>
    /// The dividing line for the speed trial: after a pause, a state that goes on at battle speed
    /// must be above this value, and the others must not be.
    /// </summary>
    private const float SpeedBeforePause = 1.5f;

    /// <summary>
    /// The test framework makes a new instance of the class for each test, so each has an arena of
    /// its own, which Dispose takes down again.
    /// </summary>
    private readonly Arena battle = Arena.With("Vevuvu").WithSentinel("BastionTurtle").AgainstDummy().Do(static () => { });

    private static GameStateManager States => GameStateManager.Instance;

    /// <summary>
    /// Read from the assets, so that the aiming state of a newly added dice logic is tested without
    /// a new row. Logics without a state are dropped by OfType, and a state that several share
    /// appears once.
    /// </summary>
    private static IEnumerable<GameState> AimingStates =>
        World.Current.Assets.All<DiceActionLogic>().Select(static logic => logic.ActionGameState).OfType<GameState>().Distinct();

    private static TurnManager Turns => TurnManager.Instance;

    public void Dispose() => battle.Dispose();

    /// <summary>
    /// What changes a state: an action that <b>begins</b> or <b>ends</b> beside the queue, a <b>die</b> that comes home, the
    /// <b>queue</b> that has run empty. A <b>sentinel</b>'s die that comes home ends the current action, and at battle
    /// <b>speed</b> the state goes on after a pause.
    /// </summary>
    [Fact]
    public void Each_state_says_what_may_happen_in_it()
    {
        (GameState State, string Happens)[] table =
        [
            (States.InitializeBattleState, "die queue speed"),
            (States.StartPlayerTurnState, "die"),
            (States.DrawDiceState, "sentinel speed"),
            (States.RerollingDiceState, "sentinel speed"),
            (States.ChooseActionState, "begins sentinel"),
            (States.ChooseActionStateInspectOnly, "begins ends die sentinel queue"),
            (States.ChooseActionTutorialDicePreviewState, "begins die queue"),
            (States.DiceTargetCastState, "begins die queue"),
            .. AimingStates.Select(static state => (state, "begins die queue")),
            (States.ChooseDiceState, "begins sentinel queue"),
            (States.ChoosePlayerDiceState, "begins sentinel queue"),
            (States.ChooseEnemyDiceState, "begins sentinel queue"),
            (States.ChooseDiceOnPoolState, "begins sentinel"),
            (States.PrecisionActionState, "sentinel"),
            (States.NoInteractionState, "ends die sentinel queue"),
            (States.ActionsQueueState, "sentinel queue speed"),
            (States.EndPlayerTurnState, "die speed"),
            (States.CorruptPlayerState, "die"),
            (States.EndOfAllTurnState, "die"),
            (States.DeathState, "sentinel"),
            (States.EndOfBattleState, "die queue"),
            (States.PlayerRewardState, "die queue"),
            (States.MapState, "die queue"),
        ];
        // The words of a row must stand in the order in which the trials are listed: begins, ends,
        // die, sentinel, queue, speed. The same words in another order would not be equal.
        Assert.Equal(table, table.Select(row => (row.State, WhatHappensIn(row.State))));
    }

    /// <summary>The news that the turn may end follows the choice, which can be over by then.</summary>
    [Fact]
    public void The_button_that_ends_the_turn_shines_no_longer_than_the_choice_lasts()
    {
        var light = battle.World.Scenes.FindFirst<EndTurnButton>()!.EndTurnButtonShader.Object;
        States.SetNoInteractionState();
        States.SetChooseActionState();
        battle.World.Step();
        Assert.True(light.IsActive);
        // All three changes happen without a step between them, so news that is put off until the
        // next step arrives when the choice is over and must not turn on the light.
        States.SetNoInteractionState();
        States.SetChooseActionState();
        States.SetNoInteractionState();
        battle.World.Step();
        Assert.False(light.IsActive);
    }

    private string WhatHappensIn(GameState state)
    {
        Dictionary<string, Func<bool>> trials = new()
        {
            ["begins"] = () => IsLeft(States.TryEnterNoInteractionState),
            ["ends"] = () => IsLeft(static () => States.TryEnterChooseActionState(WaitForFramesType.NoFrame)),
            ["die"] = () => IsLeft(() => SendHome(battle.DieOf(battle.Enemy))),
            ["sentinel"] = () =>
            {
                // Here the state doesn't matter. SendHome makes this die the current action, and
                // the trial succeeds if nothing is current once the die is home.
                SendHome(battle.DieOf(battle.Sentinels[0]));
                return BattleHandler.Instance.CurrentActionInstance is null;
            },
            ["queue"] = () =>
            {
                // The tested state is entered from inside a step of the queue, so that it is the
                // current one at the moment when the queue runs empty. Starting from another state
                // keeps the entry a real change.
                States.SetState(States.NoInteractionState);
                return IsLeft(() => PlayStep(() => Enter(state)));
            },
            ["speed"] = () =>
            {
                Pause();
                return battle.World.Clock.TimeScale > SpeedBeforePause;
            },
        };
        return string.Join(
            ' ',
            trials
                .Where(trial =>
                {
                    // The filter enters the state itself, since the trial before may have left it
                    // or changed the turn's course.
                    Enter(state);
                    return trial.Value();
                })
                .Select(static trial => trial.Key)
        );

        // Any other state counts as having left, whichever it is.
        bool IsLeft(System.Action happen)
        {
            happen();
            return States.CurrentState != state;
        }
    }

    /// <summary>In the turn to which it belongs, and without anything that it does. Death can only be left for what a run has unlocked.</summary>
    private static void Enter(GameState state)
    {
        Turns.SetTurnWithNoActivations(
            state == States.CorruptPlayerState ? Turns.EnemyTurn
            : state == States.EndOfAllTurnState ? Turns.EndOfAllTurn
            : Turns.PlayerTurn
        );
        // The stop in between also means that the next line changes the state even if the tested
        // one was already current.
        States.SetState(States.PlayerUnlockablesState, skipOnStart: true, skipOnEnd: true);
        States.SetState(state, skipOnStart: true, skipOnEnd: true);
    }

    /// <summary>
    /// The die is made the current action first, as if the player had just cast it, and the
    /// callback of the animation tells when it has arrived.
    /// </summary>
    private void SendHome(DiceInstance die)
    {
        BattleHandler.Instance.SetCurrentActionInstance(die);
        var isHome = false;
        die.GoBackToOriginalPositionAnimation(returningToHandAfterDrag: true, () => isHome = true);
        battle.Until(() => isHome);
    }

    private void PlayStep(System.Action change)
    {
        States.ActionsQueueState.EnqueueAction(Step());
        // The extra step after the queue has stopped leaves room for a change of state that
        // follows its running empty.
        battle.Until(static () => !States.ActionsQueueState.IsExecuting).World.Step();

        // The body of an iterator runs only when it is advanced, so the change happens while the
        // queue executes this step and not when it is put in.
        IEnumerator Step()
        {
            change();
            yield break;
        }
    }

    private void Pause()
    {
        // Set before the options open, so that this is the speed at which the pause finds the
        // game. The caller compares the clock with it after the game has resumed.
        battle.World.Clock.TimeScale = SpeedBeforePause;
        InputManager.Instance.OptionsButtonPressed();
        battle.World.Step();
        InputManager.Instance.OnResumeButtonPressed();
        battle.World.Step();
    }
}
