using System.Collections;

namespace Ondrel.GameStates;

/// <summary>The enemies' turn: what each of them does goes through the queue, one thing after another.</summary>
public sealed class CorruptPlayerState : GameState
{
    private readonly Queue<IEnumerator> enemiesActivations = new();
    private bool stopEnemiesAttacks, isInit;

    /// <summary>The enemies' turn has been announced.</summary>
    public VoidEvent OnStartCorruptPlayerState { get; } = new();

    /// <summary>Every enemy has acted, and some are left.</summary>
    public VoidEvent OnEndCorruptPlayerState { get; } = new();

    public void OnCorruptionSourcePurged() => stopEnemiesAttacks = true;

    public override void OnReset()
    {
        enemiesActivations.Clear();
        stopEnemiesAttacks = isInit = false;
    }

    public override void OnStartState()
    {
        base.OnStartState();
        if (!isInit)
        {
            RoutineHost.Instance.Run(StartEnemiesTurn());
            return;
        }
        var (states, turns) = (GameStateManager.Instance, TurnManager.Instance);
        if (!stopEnemiesAttacks && enemiesActivations.Count > 0)
        {
            ActivateNextEnemyActivation();
            return;
        }
        isInit = false;
        if (stopEnemiesAttacks)
        {
            turns.StartNextTurnWithNoActivations();
            states.SetChooseActionState();
        }
        else if (CurrentCorruptedAnimals.Instance.IsAnyEnemyActive())
        {
            OnEndCorruptPlayerState.Raise();
            turns.StartNextTurn();
        }
        else
        {
            turns.StartNextTurnWithNoActivations();
            states.TryEnterEndPlayerTurnStateIfNotEndOfBattleStateAlreadyCalled();
        }
    }

    /// <summary>The player's dice were cast while these were hidden or shown: what an enemy shows is what it does.</summary>
    private IEnumerator StartEnemiesTurn()
    {
        Debug.Log("============================== ENEMY TURN ==================================");
        enemiesActivations.Clear();
        (stopEnemiesAttacks, isInit) = (false, true);
        yield return Wait.Seconds(.8);
        OnStartCorruptPlayerState.Raise();
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
            foreach (var activation in enemy.Get<CorruptedAnimalActivation>()!.GetActivations()) enemiesActivations.Enqueue(activation);
        if (enemiesActivations.Count > 0) ActivateNextEnemyActivation();
        else GameStateManager.Instance.SetActionsQueueState();
    }

    private void ActivateNextEnemyActivation()
    {
        GameStateManager.Instance.ActionsQueueState.EnqueueAction(enemiesActivations.Dequeue(), ignoreNextRunActionWaitForFrames: true);
        GameStateManager.Instance.SetActionsQueueState();
    }

    /// <summary>Leaving for the queue and coming back is all one turn.</summary>
    public override void OnEndState() { }
}
