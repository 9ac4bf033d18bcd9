using System.Collections;

namespace Ondrel.GameStates;

/// <summary>The end of a round: effects that count rounds go on, then the next one begins.</summary>
public sealed class EndOfAllTurnState : GameState
{
    private bool isInitialized;

    public VoidEvent OnEndOfAllTurns { get; } = new();

    public override void OnReset() => isInitialized = false;

    public override void OnStartState()
    {
        base.OnStartState();
        if (!isInitialized)
        {
            RoutineHost.Instance.Run(StartEndOfAllTurns());
            return;
        }
        isInitialized = false;
        TurnManager.Instance.StartNextTurn();
    }

    /// <summary>If something was put into the queue, its end leads back here instead.</summary>
    private IEnumerator StartEndOfAllTurns()
    {
        Debug.Log("============================== END OF ALL TURN ==================================");
        isInitialized = true;
        OnEndOfAllTurns.Raise();
        yield return Wait.Seconds(.15);
        if (States.CurrentState != States.ActionsQueueState)
            OnStartState();
    }

    public override void OnEndState() { }
}
