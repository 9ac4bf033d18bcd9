using System.Collections;
using System.Runtime.CompilerServices;

namespace Ondrel.GameStates;

/// <summary>
/// Runs the steps of a battle that take time. They wait at seventeen places, which are looked at anew after every step,
/// the most urgent first: so a defeat is played before the next blow, whenever it was added. A step that is added also
/// starts the queue.
/// </summary>
public sealed class ActionsQueueState : GameState
{
    private const int FramesBeforeStart = 2,
        FramesBeforeStep = 7,
        FramesAfterBatch = 3;

    /// <summary>How a place is served: a step at a time, all at once, or the one step that it can hold.</summary>
    private enum Mode
    {
        One,
        Batch,
        Slot,
    }

    private sealed class QueuePlace(Mode mode, [CallerMemberName] string name = "")
    {
        public string Name => name;

        public Mode Mode => mode;

        public List<IEnumerator> Steps { get; } = [];
    }

    private readonly QueuePlace beforeAll = new(Mode.One),
        defeatSetups = new(Mode.Batch),
        defeatActions = new(Mode.Batch),
        defeatAnimations = new(Mode.Batch),
        ondrelBalls = new(Mode.Batch),
        ondrelFirstPhaseDefeated = new(Mode.Slot),
        enemiesLeaving = new(Mode.Batch),
        heartsLost = new(Mode.One),
        pulseDischargeRuin = new(Mode.Batch),
        startOfTurn = new(Mode.One),
        aphoticInstinct = new(Mode.Slot),
        afflictionReliefHealbot = new(Mode.Batch),
        beforeMain = new(Mode.One),
        main = new(Mode.One),
        afterCrimsomEquinox = new(Mode.Slot),
        afterMain = new(Mode.One),
        afterAfterMain = new(Mode.One);

    private readonly QueuePlace[] places;
    private bool skipsNextWait;

    public ActionsQueueState() =>
        places = [
            beforeAll,
            defeatSetups,
            defeatActions,
            defeatAnimations,
            ondrelBalls,
            ondrelFirstPhaseDefeated,
            enemiesLeaving,
            heartsLost,
            pulseDischargeRuin,
            startOfTurn,
            aphoticInstinct,
            afflictionReliefHealbot,
            beforeMain,
            main,
            afterCrimsomEquinox,
            afterMain,
            afterAfterMain,
        ];

    public VoidEvent OnActionsOnQueueEnded { get; } = new();

    public bool IsExecuting { get; private set; }

    /// <summary>The enemy that corrupts the others has fallen: they stop.</summary>
    public bool CorruptionSourcePurged { get; set; }

    /// <summary>Purifying and corrupting add no breath of their own until the queue has run empty.</summary>
    public bool DisableEnqueueNormalPurifyCorruptRoutineAction { get; set; }

    private static List<RuneInstance> Virtues => [.. RunesPanelInitializer.InstanceOrNull?.Virtues ?? []];

    public void EnqueueOnBeforeAllActionsAction(IEnumerator actionRoutine) => Play(beforeAll, actionRoutine);

    public void EnqueueCompanionAndEnemyDefeatSetupRoutines(IEnumerator actionRoutine)
    {
        Debug.Log(nameof(EnqueueCompanionAndEnemyDefeatSetupRoutines));
        Play(defeatSetups, actionRoutine);
    }

    public void EnqueueCompanionAndEnemyDefeatAction(IEnumerator actionRoutine) => Play(defeatActions, actionRoutine);

    public void EnqueueCompanionAndEnemyDefeatAnimationRoutines(IEnumerator actionRoutine)
    {
        Debug.Log(nameof(EnqueueCompanionAndEnemyDefeatAnimationRoutines));
        Play(defeatAnimations, actionRoutine);
    }

    public void EnqueueOndrelBallAction(IEnumerator actionRoutine)
    {
        Debug.Log(nameof(EnqueueOndrelBallAction));
        Play(ondrelBalls, actionRoutine);
    }

    /// <summary>The first one stays.</summary>
    public void SetOndrelFirstPhaseDefeatedAction(IEnumerator actionRoutine)
    {
        if (ondrelFirstPhaseDefeated.Steps.Count == 0)
            Play(ondrelFirstPhaseDefeated, actionRoutine);
    }

    public void EnqueueEnemyLeavingAnimationAction(IEnumerator actionRoutine) => Play(enemiesLeaving, actionRoutine);

    /// <summary>Several hearts are lost one after the other.</summary>
    public void SetPlayerLoseHeartRoutine(IEnumerator actionRoutine) => Play(heartsLost, actionRoutine);

    public void EnqueueNefariousPulseDischargeRuinAction(IEnumerator actionRoutine) => Play(pulseDischargeRuin, actionRoutine);

    public void EnqueueStartOfTurnAction(IEnumerator actionRoutine) => Play(startOfTurn, actionRoutine);

    public void InsertAsNextStartOfTurnAction(IEnumerator actionRoutine)
    {
        startOfTurn.Steps.Insert(0, actionRoutine);
        States.SetActionsQueueState();
    }

    public void SetAphoticInstinctAction(IEnumerator actionRoutine) => Replace(aphoticInstinct, actionRoutine);

    public void EnqueueAfflictionReliefHealbotForcefulStreamAction(IEnumerator actionRoutine) =>
        Play(afflictionReliefHealbot, actionRoutine);

    public void EnqueueBeforeMainActionAction(IEnumerator actionRoutine) => Play(beforeMain, actionRoutine);

    /// <summary>For most of what actions and effects do.</summary>
    /// <param name="ignoreNextRunActionWaitForFrames">
    /// The queue goes on without the few frames that it waits before a step. The parts of a turn ask for that.
    /// </param>
    public void EnqueueAction(IEnumerator actionRoutine, bool ignoreNextRunActionWaitForFrames = false, bool startsQueue = true)
    {
        skipsNextWait |= ignoreNextRunActionWaitForFrames;
        Say("Action Enqueued");
        Play(main, actionRoutine, startsQueue);
    }

    /// <summary>The short breath after every purify and corrupt.</summary>
    public void EnqueueNormalPurifyCorruptRoutineAction()
    {
        if (DisableEnqueueNormalPurifyCorruptRoutineAction)
        {
            Say(nameof(DisableEnqueueNormalPurifyCorruptRoutineAction));
            States.SetActionsQueueState();
        }
        else
            EnqueueAction(NormalPurifyCorruptRoutine());
    }

    public void SetAfterCrimsomEquinoxDiceActivationAction(IEnumerator actionRoutine) => Replace(afterCrimsomEquinox, actionRoutine);

    public void EnqueueAfterAction(IEnumerator actionRoutine, bool startsQueue = true) => Play(afterMain, actionRoutine, startsQueue);

    public void EnqueueAfterAfterAction(IEnumerator actionRoutine) => Play(afterAfterMain, actionRoutine);

    public void SetActionsQueueExecuting(bool value) => IsExecuting = value;

    /// <summary>What waits, the most urgent first.</summary>
    public string GetQueuesText() =>
        (IsExecuting ? "running " : "")
        + string.Join(
            ", ",
            places.Where(static place => place.Steps.Count > 0).Select(static place => $"{place.Name} {place.Steps.Count}")
        );

    public bool IsAnyActionOnQueuesOrAnyActionsExecuting() => IsExecuting || NextPlace() is not null;

    /// <summary>The player may choose again, once whatever a late step has interrupted is back in its place.</summary>
    public static void GiveControlBack()
    {
        GameplayHandler.Instance.ResetTimeScale();
        if (!States.EndOfBattleStateAlreadyCalled)
            RoutineHost.Instance.Run(WaitUntilAllDiceAreOnHandEnterChooseActionState());
    }

    public override void OnReset()
    {
        foreach (var place in places)
            place.Steps.Clear();
        IsExecuting = false;
        skipsNextWait = false;
        CorruptionSourcePurged = false;
        DisableEnqueueNormalPurifyCorruptRoutineAction = false;
    }

    public override void OnStartState()
    {
        base.OnStartState();
        if (IsExecuting)
        {
            Debug.Log("Actions Queue Already Executing");
            return;
        }
        IsExecuting = true;
        RoutineHost.Instance.Run(RunActions());
    }

    private IEnumerator RunActions()
    {
        if (!skipsNextWait)
            yield return Wait.Frames(FramesBeforeStart);
        while (true)
        {
            if (States.IsOnDeathState || States.IsOnRerollDiceState)
            {
                IsExecuting = false;
                yield break;
            }
            GameplayHandler.Instance.SetTimeScaleSpeedBasedOnBattleSpeed();
            // The step before may have set it back.
            IsExecuting = true;
            if (skipsNextWait)
                skipsNextWait = false;
            else
                yield return Wait.Frames(FramesBeforeStep);
            // Dice that an action has asked for are drawn first. If a step threw others meanwhile, or ended the battle, it would cut that
            // draw short and leave the queue locked.
            if (States.DrawDiceState.IsRequested)
            {
                yield return Wait.Until(static () => !States.DrawDiceState.IsRequested || States.IsOnDeathState);
                continue;
            }
            if (NextPlace() is not { } place)
                break;
            if (place == main)
                Debug.Log("Main action starts");
            else if (place == ondrelBalls)
                Debug.Log("Ondrel's orbs start");
            // This defeat may end the battle just as the player has picked something up, which nobody would put down any more.
            if (place == defeatSetups)
                PutDownWhatIsCarried();
            yield return place.Mode == Mode.Batch ? PlayAll(place) : PlayNext(place);
        }
        EndActionQueueState();
    }

    /// <summary>A step may add others here as soon as it starts: they are the next batch.</summary>
    private static IEnumerator PlayAll(QueuePlace place)
    {
        List<IEnumerator> batch = [.. place.Steps];
        place.Steps.Clear();
        foreach (var step in batch.ConvertAll(RoutineHost.Instance.Run))
            yield return step;
        yield return Wait.Frames(FramesAfterBatch);
    }

    private static IEnumerator PlayNext(QueuePlace place)
    {
        var next = place.Steps[0];
        if (place.Mode == Mode.One)
            place.Steps.RemoveAt(0);
        yield return RoutineHost.Instance.Run(next);
        // What was put into the slot while its last content ran has not had its turn yet.
        if (place.Mode == Mode.Slot)
            place.Steps.Remove(next);
    }

    private void EndActionQueueState()
    {
        // Cleared first: the state that goes on may fell a source at once, and that news belongs to the queue's next run.
        var isSourcePurged = CorruptionSourcePurged;
        CorruptionSourcePurged = false;
        if (!States.IsOnDeathState)
        {
            IsExecuting = false;
            Say(nameof(OnActionsOnQueueEnded));
            OnActionsOnQueueEnded.Raise();
            LeadOn(isSourcePurged);
        }
        DisableEnqueueNormalPurifyCorruptRoutineAction = false;
    }

    /// <summary>Nothing is left to play: finds who goes on.</summary>
    private void LeadOn(bool isSourcePurged)
    {
        var turns = TurnManager.Instance;
        var enemies = CurrentCorruptedAnimals.Instance;
        if (isSourcePurged)
        {
            Say(nameof(CorruptionSourcePurged));
            States.CorruptPlayerState.OnCorruptionSourcePurged();
            States.ChooseActionState.OnCorruptionSourcePurged();
            States.EndPlayerTurnState.OnCorruptionSourcePurged();
        }
        // The opening waits for the queue, and begins the first turn by itself.
        if (States.InitializeBattleState.IsOpening)
            return;
        if (isSourcePurged || !enemies.IsAnyEnemyActive())
        {
            Say("Calling End Player Turn State");
            States.TryEnterEndPlayerTurnStateIfNotEndOfBattleStateAlreadyCalled();
        }
        else if (turns.CurrentTurn == turns.EnemyTurn)
            States.SetState(States.CorruptPlayerState);
        else if (turns.CurrentTurn == turns.EndOfAllTurn)
            States.SetState(States.EndOfAllTurnState);
        // Whatever state was the last before the queue: a die may have been drawn meanwhile.
        else if (States.EndPlayerTurnState.IsUnderWay)
            States.SetState(States.EndPlayerTurnState);
        else if (States.StartPlayerTurnState.IsUnderWay)
            States.SetState(States.StartPlayerTurnState);
        else if (turns.CurrentTurn == turns.DrawTurn)
            LeaveDrawTurn();
        else if (turns.CurrentTurn is not null && !States.Allows(Allow.EmptyQueue))
            GiveControlBack();
    }

    /// <summary>The draw begins the player's turn by itself, unless something that it caused had to be played first.</summary>
    private static void LeaveDrawTurn()
    {
        var battle = BattleHandler.Instance;
        // While the player is still offered to throw the hand again, a boost doesn't begin the turn.
        var isBoosted =
            (battle.Boost || battle.LinkBoost)
            && (!MiscOmensHandler.Instance.BottledAuroraOmenAction.IsHeld || battle.BottledAuroraTriggered);
        if (battle.RollingStars || isBoosted || States.DrawDiceState.IsWaitingToHandOver)
            TurnManager.Instance.StartNextTurn();
        battle.ClearDrawTurnFlags();
        States.DrawDiceState.IsWaitingToHandOver = false;
    }

    private static void PutDownWhatIsCarried()
    {
        // This may be a sentinel's die, which is not among those in the hand.
        BattleHandler.Instance.CurrentActionInstance?.StopFollowingMouse();
        // What was picked up by a click is held without following the pointer, and another die that came home may have made the
        // battle forget it.
        foreach (var die in PlayerDiceManager.Instance.GetAllDicesFromHand())
            die.StopFollowingMouse();
        foreach (var virtue in Virtues.FindAll(static virtue => virtue.Dragging))
            virtue.StopFollowingMouse();
    }

    private static IEnumerator WaitUntilAllDiceAreOnHandEnterChooseActionState()
    {
        PutDownWhatIsCarried();
        var virtues = Virtues;
        var hand = PlayerDiceHolder.Instance.HandDices;
        while (hand.Any(static die => die.DiceState != DiceState.OnHand) || virtues.Exists(static virtue => virtue.Dragging))
            yield return null;
        States.SetState(States.ChooseActionState);
    }

    private IEnumerator NormalPurifyCorruptRoutine()
    {
        Say("NormalPurifyCorruptRoutine starts");
        yield return Wait.Seconds(.08);
        Say("NormalPurifyCorruptRoutine ends");
    }

    private QueuePlace? NextPlace() => Array.Find(places, static place => place.Steps.Count > 0);

    /// <summary>A step that doesn't start the queue is played when another does.</summary>
    private static void Play(QueuePlace place, IEnumerator step, bool startsQueue = true)
    {
        place.Steps.Add(step);
        if (startsQueue)
            States.SetActionsQueueState();
    }

    private static void Replace(QueuePlace slot, IEnumerator actionRoutine)
    {
        slot.Steps.Clear();
        Play(slot, actionRoutine);
    }
}
