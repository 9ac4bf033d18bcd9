namespace Ondrel.GameStates;

/// <summary>The player is free to cast dice or to end the turn. A battle that is decided ends by itself.</summary>
public sealed class ChooseActionState : GameState
{
    private bool corruptionSourcePurged;

    /// <summary>Whether the turn may be ended.</summary>
    public BoolEvent OnNoCorruptionOnPlayersHand { get; } = new();

    /// <summary>For the pad and the tutorial.</summary>
    public ZoomableInstanceReference EndTurnButtonZoomableInstanceReference { get; } = new();

    public bool EndTurnAvailable { get; private set; }

    public void SetEndTurnAvailable(bool value) => EndTurnAvailable = value;

    public void OnCorruptionSourcePurged() => corruptionSourcePurged = true;

    /// <summary>Somebody tries to end it too early: what has to be used first speaks up.</summary>
    public void TellWhatTurnWaitsFor() => World.Current.Assets.Find<ButtonDescriptionData>("EndTurnButton")?.OnButtonHover();

    public override void OnReset() => corruptionSourcePurged = false;

    public override void OnStartState()
    {
        base.OnStartState();
        Debug.Log("ChooseActionState OnStartState");
        GameplayHandler.Instance.ResetTimeScale();
        BattleHandler.Instance.ClearDrawTurnFlags();
        var isSourceBattle = MapHandler.Instance.CorruptionSourceBattle;
        var isDecided = isSourceBattle ? corruptionSourcePurged : !CurrentCorruptedAnimals.Instance.IsAnyEnemyActive();
        if (isSourceBattle)
            Debug.Log(isDecided ? "ChooseActionState corruptionSourcePurged true" : "ChooseActionState corruptionSourcePurged false");
        else if (!isDecided)
            Debug.Log("ChooseActionState activeEnemies > 0");
        if (isDecided)
        {
            corruptionSourcePurged = false;
            OnNoCorruptionOnPlayersHand.Raise(false);
            States.TryEnterEndPlayerTurnStateIfNotEndOfBattleStateAlreadyCalled();
        }
        else
            RoutineHost.Instance.InvokeAfterFrame(() => OnNoCorruptionOnPlayersHand.Raise(!IsAnyMustUseDice()));
    }

    /// <summary>In this run, or just now, the turn can also end before those dice are used that must be.</summary>
    /// <param name="activateFeedback">An enemy that is the reason shows so.</param>
    public static bool CanMustUseDiceWait(bool activateFeedback) =>
        StartBattleStartEndTurnOmensHandler.Instance.PerpetualClockOmenAction.IsHeld
        || RunModifiersManager.InstanceOrNull is { GoddessTrickeryRunModifierActive: true }
        || CurrentCorruptedAnimals.Instance.IsAphoticInstinctActiveAndWithNoDoom(activateFeedback);

    /// <summary>Something has to be used before the turn can end.</summary>
    public bool IsAnyMustUseDice() =>
        !CanMustUseDiceWait(activateFeedback: true)
        && (
            PlayerDiceHolder.Instance.IsAnyMustUseDice()
            || CurrentCompanions.Instance.IsAnyMustUseDice()
            || PlayerCurrentRunes.Instance.IsAnyMustUseAction()
        );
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
