using System.Collections;

namespace Ondrel.GameStates;

/// <summary>The enemies' turn: what each of them does, one thing after another.</summary>
public sealed class CorruptPlayerState() : ActivationsState("Enemy")
{
    private bool stopEnemiesAttacks;

    /// <summary>The enemies' turn has been announced.</summary>
    public VoidEvent OnStartCorruptPlayerState { get; } = new();

    /// <summary>Every enemy has acted, and some are left.</summary>
    public VoidEvent OnEndCorruptPlayerState { get; } = new();

    public void OnCorruptionSourcePurged()
    {
        stopEnemiesAttacks = true;
        Activations.Clear();
    }

    public override void OnReset()
    {
        base.OnReset();
        stopEnemiesAttacks = false;
    }

    /// <summary>Leaving for the queue and coming back is all one turn.</summary>
    public override void OnEndState() { }

    protected override IEnumerator Prepare()
    {
        Debug.Log("============================== ENEMY TURN ==================================");
        stopEnemiesAttacks = false;
        yield return Wait.Seconds(.8);
        OnStartCorruptPlayerState.Raise();
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
            Activations.AddRange(enemy.EnemyActivation.GetActivations());
    }

    protected override void HandOver()
    {
        var turns = TurnManager.Instance;
        if (stopEnemiesAttacks)
        {
            Say("Stop attacks");
            turns.StartNextTurnWithNoActivations();
            States.SetChooseActionState();
        }
        else if (CurrentCorruptedAnimals.Instance.IsAnyEnemyActive())
        {
            OnEndCorruptPlayerState.Raise();
            turns.StartNextTurn();
        }
        else
        {
            turns.StartNextTurnWithNoActivations();
            States.TryEnterEndPlayerTurnStateIfNotEndOfBattleStateAlreadyCalled();
        }
    }
}
