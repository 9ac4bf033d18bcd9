namespace Ondrel.GameStates;

/// <summary>
/// Leads the focus of keys or a pad over the whole battle, from the hand up to the upper bar, and opens what it is on: a die, a
/// unit, a button.
/// </summary>
public abstract class BattleFocusJoystickAction : Action
{
    private readonly ShoulderButtons shoulders = new();

    /// <summary>The unit whose effects have the focus.</summary>
    private TargetUnitZoomableInstance? inspectedUnit;

    /// <summary>A virtue or End turn may light up a moment after the focus has come to it, and only then can be selected.</summary>
    private bool isFocusUsable;

    /// <summary>The lesson that waits for the player to open a die: dice alone are in reach, and none can be cast.</summary>
    public bool TutorialDicePreview { get; init; }

    /// <summary>The player looks on, and ends no turn.</summary>
    protected virtual bool IgnoresEndTurn => false;

    /// <summary>Select counts although it came before the player could see what has the focus now.</summary>
    protected virtual bool IsEarlySelectMeant => false;

    protected static ZoomableInstance? Focus => InputManager.CurrentZoomableInstance;

    private static bool IsFocusUsable =>
        Focus switch
        {
            ActionInstance thing => thing.CanDrag(),
            MouseOverButtons button => button.IsButtonClickable(),
            _ => false,
        };

    private bool AllowsShortcuts => !TutorialDicePreview && !InputManager.IsOnBattleTutorialTwoRuneTutorial;

    private static PromptChannels Prompts => PromptChannels.Current;

    public override void OnStartState()
    {
        base.OnStartState();
        inspectedUnit = null;
        // Beside the bag, on the first die.
        InputManager.SetHorizontalIndexWithPreviousCheck(TutorialDicePreview ? 0 : 1);
        InputManager.SetVerticalIndexWithPreviousCheck(0);
        ShowRows();
    }

    public override void OnEndState()
    {
        inspectedUnit?.DisableInput();
        inspectedUnit = null;
        // Nobody else would close it.
        InputManager.OnMouseRightClickPreviewDice.TryTurnOffDicePreview();
        Focus?.EndHover();
        if (!TutorialDicePreview)
        {
            InputManager.SetPreviousHorizontalIndex();
            InputManager.SetPreviousVerticalIndex();
        }
        base.OnEndState();
    }

    public override void Execute(float d)
    {
        if (!InputManager.IsBattleInputEnabled || InputManager.IsUpperHUDShowingMap)
            return;
        if (AllowsShortcuts && InputManager.GetCorruptionMeterButtonUp())
            EndCloserLook();
        if (InputManager.OnMouseRightClickPreviewDice.DicePreviewOn)
        {
            if (InputManager.GetConfirmCanceInspectOrPlayButtonUp())
                InputManager.TurnOffDicePreview(TutorialDicePreview);
            else if (!TutorialDicePreview && InputManager.GetMove() is { } arrow and (Arrow.Left or Arrow.Right))
                PreviewNext(arrow);
        }
        else if (inspectedUnit is not null)
        {
            if (InputManager.GetConfirmCanceInspectOrPlayButtonUp() || !inspectedUnit.IsActive)
                EndInspectionWhereItIs(inspectedUnit);
        }
        // Whoever speaks is answered first.
        else if (DialogueInputCanvas.IsAnyOpen)
            InputManager.ForgetPresses();
        else
            Lead();
    }

    /// <summary>The focus is on a die or a virtue.</summary>
    protected virtual void Select(ActionInstance thing) => thing.PlayCantUseActionFeedback();

    protected virtual void EndTurn() { }

    /// <summary>Whatever else a button means here.</summary>
    protected virtual void ReadOtherButtons() { }

    protected static void MoveTo(ZoomableInstance item)
    {
        Focus?.EndHover();
        InputManager.GoToZoomableInstance(item);
        RaiseMoved();
    }

    private void Lead()
    {
        InputManager.CheckFocusGrid();
        if (InputManager.IsFocusGridOutdated)
            Refresh();
        if (AllowsShortcuts && (ReadShoulders() || ReadShortcuts()))
            return;
        if (InputManager.GetInspectButtonUp())
        {
            Inspect();
            return;
        }
        ReadOtherButtons();
        if (InputManager.ZoomableInstanceInput(hasUpperHUD: true))
            RaiseMoved();
        else if (InputManager.TakeSelect(IsEarlySelectMeant))
            SelectFocus();
        else
        {
            // What was still on its way when the focus came, or has changed since, shows it now.
            Focus?.BeginHover();
            if (isFocusUsable != IsFocusUsable)
                RaiseMoved();
        }
        isFocusUsable = IsFocusUsable;
    }

    private void Inspect()
    {
        if (Focus is DiceInstance)
            InputManager.TurnOnDicePreview();
        else if (Focus is TargetUnitZoomableInstance { UnitHasDetail: true } unit)
        {
            Prompts.OnToggleInspectModeBattleTargetUnit.Raise(true);
            unit.EndHover();
            unit.UnitEffectsJoystickInput.GoOn = InspectNext;
            unit.EnableInput();
            inspectedUnit = unit;
        }
    }

    /// <summary>The closer look goes on to the unit beside this one.</summary>
    private void InspectNext(Arrow side)
    {
        if (
            inspectedUnit is not { } unit
            || InputManager.FindNeighbour(side) is not TargetUnitZoomableInstance { UnitHasDetail: true } next
        )
            return;
        EndInspection(unit);
        MoveTo(next);
        Inspect();
    }

    /// <inheritdoc cref="InspectNext"/>
    private static void PreviewNext(Arrow side)
    {
        if (InputManager.FindNeighbour(side) is not DiceInstance next)
            return;
        InputManager.TurnOffDicePreview(tutorialDicePreview: false);
        MoveTo(next);
        InputManager.TurnOnDicePreview();
    }

    /// <summary>The key that leads to the virtues stays in sight, and means the same.</summary>
    private void EndCloserLook()
    {
        if (InputManager.OnMouseRightClickPreviewDice.DicePreviewOn)
            InputManager.TurnOffDicePreview(TutorialDicePreview);
        if (inspectedUnit is not null)
            EndInspection(inspectedUnit);
    }

    private void EndInspection(TargetUnitZoomableInstance unit)
    {
        unit.UnitEffectsJoystickInput.GoOn = null;
        Prompts.OnToggleInspectModeBattleTargetUnit.Raise(false);
        unit.DisableInput();
        inspectedUnit = null;
        Focus?.BeginHover();
    }

    /// <summary>From a die of the unit, which can be opened next, the focus doesn't go back to the unit.</summary>
    private void EndInspectionWhereItIs(TargetUnitZoomableInstance unit)
    {
        var last = unit.UnitEffectsJoystickInput.GetCurrentZoomableInstance();
        EndInspection(unit);
        if (last is DiceInstance && InputManager.IsInVerticalList(last))
            MoveTo(last);
    }

    private void SelectFocus()
    {
        if (Focus is ActionInstance thing)
            Select(thing);
        else if (Focus is TargetUnitZoomableInstance { UnitHasDetail: true })
            Inspect();
        else if (Focus is MouseOverButtons button && button.IsButtonClickable())
            button.ClickButton();
        else if (Focus == States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value)
            States.ChooseActionState.TellWhatTurnWaitsFor();
        else
            World.Current.Focus.Refuse();
    }

    /// <summary>Keys of their own open the piles and the panels of the upper bar, and lead to the meter.</summary>
    /// <returns>Whether one of them has done something.</returns>
    private static bool ReadShortcuts()
    {
        if (InputManager.GetDrawPoolButtonUp())
            return TryOpen(PlayerDiceHolder.Instance.DrawPool, DiceChannels.Current.OnTryOpenDrawPoolPanel);
        if (InputManager.GetDiscardButtonUp())
            return TryOpen(PlayerDiceHolder.Instance.Discard, DiceChannels.Current.OnTryOpenDiscardPanel);
        if (InputManager.GetCorruptionMeterButtonUp() && InputManager.FindVirtue() is { } virtue)
        {
            if (Focus is not RuneInstance { CanBeCast: true })
                MoveTo(virtue);
            return true;
        }
        if (InputManager.FindUpperHUDShortcut() is not { } button || !InputManager.IsInVerticalList(button))
            return false;
        // Its tooltip says what is missing.
        if (!button.IsButtonClickable())
        {
            MoveTo(button);
            return true;
        }
        Focus?.EndHover();
        button.ClickButton();
        return true;
    }

    /// <returns>Whether they have done something.</returns>
    private bool ReadShoulders()
    {
        switch (shoulders.Read())
        {
            case ShoulderPress.Left:
                return TryOpen(PlayerDiceHolder.Instance.DrawPool, DiceChannels.Current.OnTryOpenDrawPoolPanel);
            case ShoulderPress.Right:
                return TryOpen(PlayerDiceHolder.Instance.Discard, DiceChannels.Current.OnTryOpenDiscardPanel);
            case ShoulderPress.Both:
                EndTurn();
                return true;
            default:
                return false;
        }
    }

    private static bool TryOpen(PlayerDiceInventoryData dice, VoidEvent open)
    {
        if (States.CurrentGameStateIsNonBattleState() || dice.GetDicesAmount() == 0)
            return false;
        Focus?.EndHover();
        open.Raise();
        return true;
    }

    /// <summary>The focus stays in its place, whatever is there now.</summary>
    private void Refresh()
    {
        var (row, column) = (InputManager.VerticalIndex, InputManager.HorizontalIndex);
        Focus?.EndHover();
        InputManager.ClearZoomableInstanceVerticalList();
        InputManager.SetVerticalIndex(row);
        InputManager.SetHorizontalIndex(column);
        ShowRows();
    }

    private void ShowRows()
    {
        AddRows();
        InputManager.GoToFirstZoomableInstance();
        RaiseMoved();
    }

    private void AddRows()
    {
        InputManager.AddPlayerDiceInstanceToVerticalList(TutorialDicePreview, IgnoresEndTurn);
        if (!TutorialDicePreview && !InputManager.IsOnBattleTutorialOne)
            InputManager.AddVirtuesToVerticalList();
        InputManager.AddCompanionAndEnemyDiceToVerticalList();
        if (TutorialDicePreview)
            return;
        InputManager.AddUnitsToVerticalList();
        if (!InputManager.IsOnBattleTutorialOne && !InputManager.IsOnBattleTutorialTwo)
            InputManager.AddUpperHUDToVerticalList();
    }

    private static void RaiseMoved()
    {
        var moved = Focus switch
        {
            DiceInstance => Prompts.OnMovedToDiceInstance,
            RuneInstance => Prompts.OnMovedToRuneInstance,
            TargetUnitZoomableInstance => Prompts.OnMovedToTargetUnitZoomableInstance,
            // A blessing is like a button that can't be pressed: what was said of the last thing isn't true of it.
            _ => Prompts.OnMovedToMouseOverButtons,
        };
        moved.Raise();
    }
}
