namespace Ondrel.GameStates;

/// <summary>Dice and virtues are picked up, and both shoulder buttons together end the turn.</summary>
public sealed class ChooseActionStateJoystickAction : BattleFocusJoystickAction
{
    public override void Execute(float d)
    {
        if (ActionInstance is { } held)
            PutDown(held);
        else
            base.Execute(d);
    }

    protected override void Select(ActionInstance thing) => thing.JoystickActionSelected();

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
        if (States.ChooseActionState.EndTurnAvailable)
            States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value?.Object.Get<EndTurnButton>()?.PressFully();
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
