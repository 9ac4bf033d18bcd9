namespace Ondrel.GameStates;

/// <summary>Dice and virtues are picked up, and both shoulder buttons together end the turn.</summary>
public sealed class ChooseActionStateJoystickAction : BattleFocusJoystickAction
{
    /// <summary>The player comes back from casting, or from having thought better of it.</summary>
    private bool hasPickedUp;

    public override void OnStartState()
    {
        base.OnStartState();
        if (hasPickedUp && Focus is not ActionInstance { CanBeCast: true } && FindNext() is { } next)
            MoveTo(next);
    }

    public override void OnEndState()
    {
        hasPickedUp = ActionInstance is not null;
        base.OnEndState();
    }

    public override void Execute(float d)
    {
        if (ActionInstance is { } held)
            PutDown(held);
        else
            base.Execute(d);
    }

    protected override void Select(ActionInstance thing)
    {
        if (thing.CanDrag())
            thing.JoystickActionSelected();
        else
            base.Select(thing);
    }

    /// <summary>
    /// What would still be of use: the nearest die in the hand, a sentinel's, or a lit virtue. Then the turn can end.
    /// </summary>
    private static ZoomableInstance? FindNext()
    {
        var column = InputManager.VerticalIndex == 0 ? InputManager.HorizontalIndex : 0;
        return PlayerDiceHolder
            .Instance.HandDices.Index()
            .OrderBy(die => Math.Abs(die.Index + 1 - column))
            .Select(static die => (ActionInstance)die.Item)
            .Concat(CurrentCompanions.Instance.ActiveCompanions.SelectMany(DiceOf))
            .Concat(InputManager.RunesPanelInitializer?.Virtues ?? [])
            .FirstOrDefault(static thing => thing is { CanBeCast: true, IsUseless: false })
            ?? States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value;

        static IEnumerable<DiceInstance> DiceOf(SceneObject unit) =>
            unit.Get<UnitsDiceActivation>()?.GetDiceInstancesToRoll(ignoreDisabledActions: true) ?? [];
    }

    /// <summary>A late step has interrupted the player, who was aiming.</summary>
    private static void PutDown(ActionInstance held)
    {
        if (held is { Object.IsActive: true, Discarding: false })
            held.JoystickActionCanceled();
        else
            BattleHandler.Instance.SetCurrentActionInstance(null);
    }

    protected override void EndTurn()
    {
        var state = States.ChooseActionState;
        if (state.EndTurnAvailable)
            state.EndTurnButtonZoomableInstanceReference.Value?.Object.Get<EndTurnButton>()?.PressFully();
        else
            state.TellWhatTurnWaitsFor();
    }
}

/// <summary>Everything can be looked at while a panel is put aside, and the button that put it aside brings it back.</summary>
public sealed class ChooseActionStateInspectOnlyJoystickAction : BattleFocusJoystickAction
{
    protected override bool IgnoresEndTurn => true;

    protected override void ReadOtherButtons()
    {
        if (InputManager.GetCancelButtonUp())
            InputManager.OnUnhideAction?.Invoke();
    }
}
