/*
 * Runs the battle's action queue in a small scene that holds only the components added here, one
 * world step at a time. Tests put coroutines into the queue, let it run to its end and compare the
 * order in which they began, or the number of steps taken, with what is expected. Step makes a
 * coroutine that notes its name in a shared list, and StepsToTheEnd starts the queue and counts
 * until it reports its end. The last tests turn to the state manager that the queue belongs to:
 * which changes it refuses, and what happens when one change sets off another.
 */
using System.Collections;
using Ondrel.GameStates;

namespace Ondrel.Tests;

/// <summary>
/// The test framework creates a new instance for each test, so the world, the log and the list of
/// played steps start afresh.
/// </summary>
public sealed class ActionQueueTests : IDisposable
{
    private readonly World world = new();
    /// <summary>
    /// The first takes the lines the world logs, the second the names of steps in the order in
    /// which they began to run.
    /// </summary>
    private readonly List<string> log = [],
        played = [];
    private readonly GameStateManager states;
    private readonly ActionsQueueState queue;

    public ActionQueueTests()
    {
        // Connected before the scene is built, so that lines logged while the components are added
        // are kept too.
        world.Log.Sink = log.Add;
        var scene = new SceneObject("Battle");
        scene.Add<RoutineHost>();
        scene.Add<InputManager>();
        scene.Add<GameplayHandler>();
        scene.Add<TurnManager>();
        scene.Add<BattleHandler>();
        scene.Add<PlayerDiceManager>();
        states = scene.Add<GameStateManager>(manager => manager.Verbose = true);
        queue = states.ActionsQueueState;
        // The list of active enemies must not be empty while the queue runs, for this is meant to
        // be a battle still going on.
        CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Add(new("Enemy"));
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// A step costs ten frames even if it does nothing, three after it and seven before the next,
    /// so three of them take 30. At sixty frames a second that is half a second.
    /// </summary>
    [Fact]
    public void Three_steps_that_do_nothing_take_half_a_second()
    {
        for (var i = 0; i < 3; i++)
            queue.EnqueueAction(Step("main"));
        Assert.Equal(30, StepsToTheEnd());
        Assert.Equal(["main", "main", "main"], played);
    }

    /// <summary>
    /// No test code switches to the queue here. Each way in has to do that by itself, or its step
    /// is never played and its name is missing from the list.
    /// </summary>
    [Fact]
    public void Whatever_is_queued_starts_the_queue()
    {
        // EnqueueAction has a further optional parameter and so doesn't fit the delegate type by
        // its name alone, hence the lambda around it.
        Action<IEnumerator>[] waysIn =
        [
            queue.EnqueueOnBeforeAllActionsAction,
            queue.EnqueueCompanionAndEnemyDefeatSetupRoutines,
            queue.EnqueueCompanionAndEnemyDefeatAction,
            queue.EnqueueCompanionAndEnemyDefeatAnimationRoutines,
            queue.EnqueueOndrelBallAction,
            queue.SetOndrelFirstPhaseDefeatedAction,
            queue.EnqueueEnemyLeavingAnimationAction,
            queue.SetPlayerLoseHeartRoutine,
            queue.EnqueueNefariousPulseDischargeRuinAction,
            queue.EnqueueStartOfTurnAction,
            queue.InsertAsNextStartOfTurnAction,
            queue.SetAphoticInstinctAction,
            queue.EnqueueAfflictionReliefHealbotForcefulStreamAction,
            queue.EnqueueBeforeMainActionAction,
            step => queue.EnqueueAction(step),
            queue.SetAfterCrimsomEquinoxDiceActivationAction,
            step => queue.EnqueueAfterAction(step),
            queue.EnqueueAfterAfterAction,
        ];
        foreach (var enqueue in waysIn)
        {
            // Leaves the queue's state, so that the next way in again has to start the queue from
            // outside.
            states.SetNoInteractionState();
            enqueue(Step(enqueue.Method.Name));
            // One step needs about ten frames, so 30 leave time for it to finish before the next
            // round.
            world.Step(30);
        }
        Assert.Equal(waysIn.Select(static enqueue => enqueue.Method.Name), played);
    }

    /// <summary>
    /// The queue is already waiting when the step arrives, and its flag still has to shorten what
    /// follows. The 8 doesn't include the world step taken before the enqueueing.
    /// </summary>
    [Fact]
    public void A_step_that_comes_during_a_wait_can_still_spare_the_next_one()
    {
        states.SetActionsQueueState();
        world.Step();
        queue.EnqueueAction(Step("enemy"), ignoreNextRunActionWaitForFrames: true);
        Assert.Equal(8, StepsToTheEnd());
        Assert.Equal(["enemy"], played);
    }

    /// <summary>
    /// Steps are added roughly from the least to the most urgent, so an order of arrival would fail
    /// at once. It also shows that adding a step plays nothing until the world moves on.
    /// </summary>
    [Fact]
    public void The_most_urgent_step_comes_first_whenever_it_was_added()
    {
        queue.EnqueueAfterAfterAction(Step("after after"));
        queue.EnqueueAfterAction(Step("after"));
        // The defeat is added while this step runs and still overtakes the second main step: the
        // queue looks for the most urgent step anew after every one.
        queue.EnqueueAction(Step("main", () => queue.EnqueueCompanionAndEnemyDefeatAction(Step("defeat"))));
        queue.EnqueueAction(Step("second main"));
        queue.EnqueueStartOfTurnAction(Step("turn"));
        queue.InsertAsNextStartOfTurnAction(Step("first of the turn"));
        // There is one place for this step, and the later call takes it over.
        queue.SetAphoticInstinctAction(Step("replaced"));
        queue.SetAphoticInstinctAction(Step("instinct"));
        // Here it is the other way round: the first call keeps the place and the second is
        // ignored.
        queue.SetOndrelFirstPhaseDefeatedAction(Step("phase"));
        queue.SetOndrelFirstPhaseDefeatedAction(Step("too late"));
        queue.EnqueueOnBeforeAllActionsAction(Step("before all"));
        StepsToTheEnd();
        Assert.Equal(
            ["before all", "phase", "first of the turn", "turn", "instinct", "main", "defeat", "second main", "after", "after after"],
            played
        );
    }

    [Fact]
    public void A_batch_starts_together_and_waits_for_its_last()
    {
        var begun = new List<long>();
        // The longer one comes last, so a queue that waited just for the first of the batch would
        // start the main step too early.
        foreach (var seconds in (float[])[.1f, .5f])
            queue.EnqueueCompanionAndEnemyDefeatSetupRoutines(Lasting(seconds));
        queue.EnqueueAction(Step("main", () => begun.Add(world.Clock.Steps)));
        StepsToTheEnd();
        Assert.Equal(begun[0], begun[1]);
        // Half a second at the default speed, then three frames after the batch and seven before the next step, from the end of
        // the same step on.
        Assert.Equal(begun[0] + 16 + 3 + 7 - 1, begun[2]);

        IEnumerator Lasting(float seconds)
        {
            begun.Add(world.Clock.Steps);
            yield return Wait.Seconds(seconds);
        }
    }

    /// <summary>
    /// The answer is added to the same list that is being played. It must neither disturb the
    /// running batch nor get lost, so it follows "second burst".
    /// </summary>
    [Fact]
    public void A_step_that_joins_the_batch_which_started_it_is_played_in_the_next()
    {
        queue.EnqueueCompanionAndEnemyDefeatAction(Step("burst", () => queue.EnqueueCompanionAndEnemyDefeatAction(Step("answer"))));
        queue.EnqueueCompanionAndEnemyDefeatAction(Step("second burst"));
        Assert.NotEqual(-1, StepsToTheEnd());
        Assert.Equal(["burst", "second burst", "answer"], played);
    }

    /// <summary>
    /// The queue is asked for several times and left once before its steps are through. If an
    /// earlier run were still alive beside the new one, "second" would begin before "first is
    /// over".
    /// </summary>
    [Fact]
    public void Entered_anew_before_it_has_begun_it_still_plays_one_step_at_a_time()
    {
        foreach (var name in (string[])["first", "second"])
            queue.EnqueueAction(Lasting(name));
        states.SetActionsQueueState();
        world.Step();
        states.SetNoInteractionState();
        StepsToTheEnd();
        Assert.Equal(["first", "first is over", "second", "second is over"], played);

        IEnumerator Lasting(string name)
        {
            played.Add(name);
            yield return Wait.Seconds(.5);
            played.Add(name + " is over");
        }
    }

    /// <summary>
    /// The name is noted before the exception is thrown, so "broken" appears among the played
    /// steps, and the exception's message has to reach the log.
    /// </summary>
    [Fact]
    public void A_step_that_fails_is_logged_and_the_battle_goes_on()
    {
        queue.EnqueueAction(Step("broken", () => throw new InvalidOperationException("snapped")));
        queue.EnqueueAction(Step("next"));
        StepsToTheEnd();
        Assert.Equal(["broken", "next"], played);
        Assert.Contains(log, line => line.Contains("snapped"));
    }

    [Fact]
    public void Refused_changes_say_so_and_neither_leave_nor_enter()
    {
        // Listens to the four states that are refused below. The one accepted entry, made before
        // the locks are set, is the single name that may appear.
        var entered = new List<string>();
        foreach (var state in (GameState[])[states.NoInteractionState, queue, states.EndOfBattleState, states.ChooseActionState])
            state.OnStateChange.EventListeners += entered.Add;
        states.SetState(states.NoInteractionState);
        states.SetActionQueueLock(true);
        states.EndOfBattleStateQueueLock = true;
        Refuse(states.NoInteractionState, "Trying to enter same state again");
        Refuse(queue, "Trying to enter ActionsQueueState with ActionQueueLock On");
        Refuse(states.EndOfBattleState, "Trying to enter EndOfBattleState with EndOfBattleStateQueueLock On");
        // This change is accepted, but nothing listens to the death state, so it leaves no trace
        // in the list.
        states.SetState(states.DeathState);
        Refuse(states.ChooseActionState, "Trying to enter another state when on death state");
        Assert.Equal(["NoInteractionState"], entered);

        // A refusal must keep the current state and be the latest line in the log. The end of the
        // line is compared, since something may stand before it.
        void Refuse(GameState target, string reason)
        {
            var before = states.CurrentState;
            states.SetState(target);
            Assert.Same(before, states.CurrentState);
            Assert.EndsWith($"GameStateManager: {target.Name} {reason}", log[^1]);
        }
    }

    /// <summary>
    /// The listener changes the state while the outer SetState is still at work. The outer call
    /// must not overwrite the inner result when it resumes, and the state in between still counts
    /// as the previous one.
    /// </summary>
    [Fact]
    public void A_state_may_lead_on_to_the_next_while_it_is_entered()
    {
        states.NoInteractionState.OnStateChangeVoid.EventListeners += _ => states.SetState(states.PrecisionActionState);
        states.SetState(states.NoInteractionState);
        Assert.Same(states.PrecisionActionState, states.CurrentState);
        Assert.Same(states.NoInteractionState, states.PreviouslyGameState);
    }

    /// <summary>
    /// Counts the world steps from the start of the queue to its end, or returns -1 if 1999 steps
    /// don't suffice, so a stuck queue fails a test instead of hanging it. The listener is attached
    /// before the start, so that an early end isn't missed.
    /// </summary>
    private int StepsToTheEnd()
    {
        var isOver = false;
        queue.OnActionsOnQueueEnded.EventListeners += _ => isOver = true;
        states.SetActionsQueueState();
        for (var step = 1; step < 2000; step++)
        {
            world.Step();
            if (isOver)
                return step;
        }
        return -1;
    }

    /// <summary>
    /// An iterator's body doesn't run when the method is called but when the queue first advances
    /// it. The name is therefore noted when the step is played, not when it is enqueued.
    /// </summary>
    private IEnumerator Step(string name, System.Action? then = null)
    {
        played.Add(name);
        then?.Invoke();
        yield break;
    }
}
