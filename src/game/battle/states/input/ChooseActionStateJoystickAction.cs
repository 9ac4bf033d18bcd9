namespace Ondrel.GameStates;

/// <summary>Dice and virtues are picked up, and both shoulder buttons together end the turn.</summary>
public sealed class ChooseActionStateJoystickAction : BattleFocusJoystickAction
{
    /// <summary>The player comes back from casting, or from having thought better of it.</summary>
    private bool hasPickedUp;

    /// <summary>Nothing but a die or a virtue is meant by an early press: those can be put back.</summary>
    protected override bool IsEarlySelectMeant => hasPickedUp && Focus is ActionInstance { CanBeCast: true };

    public override void OnStartState()
    {
        var isNewTurn = !InputManager.HasPreviousIndexes;
        hasPickedUp &= !isNewTurn;
        base.OnStartState();
        // A single press was meant for the new dice: they lie there a moment before the focus comes to them.
        if (isNewTurn && InputManager.IsPressingOn)
            InputManager.IgnoreHastyPresses();
        var next =
            InputManager.TakeChosenDie() is { CanBeCast: true } chosen ? chosen
            : Focus is ActionInstance { CanBeCast: true } ? null
            : hasPickedUp ? FindNext() ?? States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value
            : isNewTurn ? FindNext()
            : null;
        if (next is not null)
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

    /// <summary>Who has seen enough of the battle, or thinks better of using a virtue, is led back to the dice.</summary>
    protected override void ReadOtherButtons()
    {
        if (InputManager.GetCancelButtonUp() && InputManager.FindWayToHand() is { } next)
            MoveTo(next);
    }

    /// <summary>
    /// What would still be of use: another of the same kind as the last, else the nearest die in the hand, a sentinel's, or a lit
    /// virtue.
    /// </summary>
    private static ActionInstance? FindNext()
    {
        return FindActions().Where(IsOfUse).OrderByDescending(IsOfSameKind).FirstOrDefault();

        // A virtue that would only find dice of the enemies stays in reach, but nobody is led there.
        static bool IsOfUse(ActionInstance thing) => thing.CanBeCast && (thing is not RuneInstance || !IsForEnemyDice(thing));

        static bool IsForEnemyDice(ActionInstance thing) =>
            thing.GetDiceActionLogic() is DiceActionLogic_ChooseDice logic
            && logic.GetDice().Where(die => logic.Takes(die, thing)).All(static die => die.DiceOwnerEnum == DiceOwnerEnum.ENEMY);

        static bool IsOfSameKind(ActionInstance thing) =>
            Focus is ActionInstance last && last.GetType() == thing.GetType() && last.DiceOwnerEnum == thing.DiceOwnerEnum;
    }

    private static IEnumerable<ActionInstance> FindActions()
    {
        var column = InputManager.VerticalIndex == 0 ? InputManager.HorizontalIndex : 0;
        return PlayerDiceHolder
            .Instance.HandDices.Index()
            .OrderBy(die => Math.Abs(die.Index + 1 - column))
            .Select(static die => (ActionInstance)die.Item)
            .Concat(CurrentCompanions.Instance.ActiveCompanions.SelectMany(DiceOf))
            .Concat(InputManager.RunesPanelInitializer?.Virtues ?? []);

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
        var button = state.EndTurnButtonZoomableInstanceReference.Value;
        if (state.EndTurnAvailable)
            button?.Object.Get<EndTurnButton>()?.PressFully();
        else if (FindActions().FirstOrDefault(static thing => thing is { CanBeCast: true, ActionFace.MustUse: true }) is { } awaited)
        {
            MoveTo(awaited);
            state.TellWhatTurnWaitsFor();
        }
        else if (button is not null)
            MoveTo(button);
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
