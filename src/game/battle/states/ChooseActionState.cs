namespace Ondrel.GameStates;

/// <summary>The player is free to cast his dice or to end his turn. If the battle is decided, it ends by itself.</summary>
public sealed class ChooseActionState : GameState
{
    private bool corruptionSourcePurged;

    /// <summary>Whether the turn may be ended.</summary>
    public BoolEvent OnNoCorruptionOnPlayersHand { get; } = new();

    public bool EndTurnAvailable { get; private set; }

    public void SetEndTurnAvailable(bool value) => EndTurnAvailable = value;

    public void OnCorruptionSourcePurged() => corruptionSourcePurged = true;

    public override void OnReset() => corruptionSourcePurged = false;

    public override void OnStartState()
    {
        base.OnStartState();
        Debug.Log("ChooseActionState OnStartState");
        GameplayHandler.Instance.ResetTimeScale();
        BattleHandler.Instance.ClearDrawTurnFlags();
        if (corruptionSourcePurged || !CurrentCorruptedAnimals.Instance.IsAnyEnemyActive())
        {
            corruptionSourcePurged = false;
            OnNoCorruptionOnPlayersHand.Raise(false);
            States.TryEnterEndPlayerTurnStateIfNotEndOfBattleStateAlreadyCalled();
        }
        else
            InvokeAlternatives.InvokeAfterFrame(RoutineHost.Instance, () => OnNoCorruptionOnPlayersHand.Raise(!IsAnyMustUseDice()));
    }

    /// <summary>Something has to be used before the turn can end.</summary>
    public bool IsAnyMustUseDice() =>
        !StartBattleStartEndTurnOmensHandler.Instance.IsPerpetualClockOmenActive
        && !RunModifiersManager.Instance.GoddessTrickeryRunModifierActive
        && !CurrentCorruptedAnimals.Instance.IsAphoticInstinctActiveAndWithNoDoom()
        && PlayerDiceHolder.Instance.IsAnyMustUseDice();
}

/// <summary>The player has put a panel aside to look at the battle.</summary>
public sealed class ChooseActionStateInspectOnly : GameState
{
    public override void OnStartState()
    {
        base.OnStartState();
        Debug.Log("ChooseActionStateInspectOnly OnStartState");
        GameplayHandler.Instance.ResetTimeScale();
    }
}
