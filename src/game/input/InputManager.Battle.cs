namespace Ondrel;

/// <summary>
/// The mouse in a battle: a click or a drag picks something up, the next release says where it goes. What a pad casts is moved for it.
/// </summary>
public sealed partial class InputManager
{
    /// <summary>How much nearer to the viewer a carried thing is than what lies on the table.</summary>
    private const float CarryingZPosition = -1.25f;

    /// <summary>Real seconds for which a click or a press that came too early waits until it can be followed.</summary>
    private const double SecondsOfPatience = 1;

    private ActionInstance? actionInstanceTouched,
        clicked;
    private double clickEnds;
    private Vector3 draggingStart;
    private bool waitingForTargetOrDiceMode;

    /// <summary>How far the pressed mouse carries a thing before it is a drag and no longer a click.</summary>
    public float TouchStartDraggingRange { get; init; } = .5f;

    /// <summary>Seconds in which a thing goes to its slot by itself.</summary>
    public float ActionInstanceMovementDuration { get; init; } = .2f;

    /// <summary>What needs no target is cast once it is that far from its place, and above the tray.</summary>
    public float NoTargetSelectionCastStateMouseRange { get; init; } = 1;

    public float NoTargetSelectionDiceTrayCastYPosition { get; init; } = -2.1f;

    /// <summary>In this step Escape has put a held die back, and means nothing else.</summary>
    public bool HasPutBack { get; private set; }

    /// <summary>The release lets go of what was dragged. What was clicked still waits for the place to which it goes.</summary>
    public bool IsDragEnding { get; private set; }

    /// <summary>The virtues on the player's meter.</summary>
    public RunesPanelInitializer? RunesPanelInitializer => RunesPanelInitializer.InstanceOrNull;

    private static ActionInstance? CurrentActionInstance => BattleHandler.Instance.CurrentActionInstance;

    private bool IsDraggedFar => Vector3.Distance(GetActionInstanceConvertedMousePosition(), draggingStart) > TouchStartDraggingRange;

    private bool HasWaitedTooLong => World.Clock.RealSeconds > clickEnds;

    /// <summary>Where a carried thing is: under the pointer.</summary>
    public Vector3 GetActionInstanceConvertedMousePosition() => World.Devices.MousePoint with { Z = CarryingZPosition };

    /// <summary>Where a thing rests on a slot; a die stands on its lower edge.</summary>
    public Vector3 GetDiceOnTargetCastSpacePositionAdjustment(Vector3 position, bool diceInstance) =>
        new(position.X, diceInstance ? position.Y + .08f : position.Y, 0);

    /// <summary>On a release, tells what lies under the mouse, or that nothing does.</summary>
    public void MouseInput(Action<SceneObject> mouseInputAction, System.Action? noValidRaycastMouseInputAction, bool beforeRaycastCheck)
    {
        if (!World.Devices.WasReleased(MouseButton.Left))
            return;
        IsDragEnding = !waitingForTargetOrDiceMode;
        waitingForTargetOrDiceMode = true;
        if (!beforeRaycastCheck)
            return;
        if (World.Pointer.Hits is [var first, ..])
            mouseInputAction(first);
        else
            noValidRaycastMouseInputAction?.Invoke();
    }

    /// <summary>On a release, hands over everything under the mouse.</summary>
    public void MouseInputNoTargetSelectionCastStateMouseAction(
        Action<IReadOnlyList<SceneObject>> mouseInputAction,
        bool beforeRaycastCheck
    )
    {
        if (beforeRaycastCheck && World.Devices.WasReleased(MouseButton.Left))
            mouseInputAction(World.Pointer.Hits);
    }

    public void DisableWaitingForTargetOrDiceMode() => waitingForTargetOrDiceMode = false;

    /// <summary>A release here would cast what needs no target: over a slot after a click, far from its place after a drag.</summary>
    public bool IsMouseOrTouchOnCastRange()
    {
        if (waitingForTargetOrDiceMode)
            return World.Pointer.Hits is [var first, ..] && first.GetBelow<DicePlacement>() is not null;
        return CurrentActionInstance?.Transform.Position is { } place
            && place.Y > NoTargetSelectionDiceTrayCastYPosition
            && Vector3.Distance(place, CurrentActionInstance.OriginalCastPosition) > NoTargetSelectionCastStateMouseRange;
    }

    /// <summary>
    /// Once a step while the last cast plays out. What is pressed meanwhile is picked up as soon as the player may choose again, or
    /// says that it was too early.
    /// </summary>
    public void TouchEarlyInput()
    {
        if (World.Devices.WasPressed(MouseButton.Left))
        {
            var wanted = FindPointed();
            if (wanted != clicked)
                RefuseEarlyPress(clicked);
            clicked = null;
            // The cast may light a virtue that is still dark.
            var isPromising = wanted is RuneInstance || wanted?.CanDrag(GameStateManager.Instance.ChooseActionState) == true;
            actionInstanceTouched = isPromising ? wanted : null;
            waitingForTargetOrDiceMode &= !isPromising;
            draggingStart = GetActionInstanceConvertedMousePosition();
        }
        else if (World.Devices.WasReleased(MouseButton.Left) && actionInstanceTouched is { } touched)
        {
            actionInstanceTouched = null;
            var isThrown = touched is DiceInstance { DiceState: DiceState.WaitingToBeRolled or DiceState.Rolling };
            if (IsDraggedFar || isThrown)
                RefuseEarlyPress(touched);
            else
                Click(touched);
        }
        else if (clicked is not null && HasWaitedTooLong)
        {
            RefuseEarlyPress(clicked);
            clicked = null;
        }
    }

    /// <summary>The key of a die or a virtue does what a click on it does.</summary>
    public void ClickByKey()
    {
        if (FindActionOfReleasedKey() is { } wanted)
            Click(wanted);
    }

    /// <summary>The thing is to be picked up, and to wait for the place to which it goes. Another that was to be, no longer is.</summary>
    public void Click(ActionInstance thing)
    {
        if (thing != clicked)
            RefuseEarlyPress(clicked);
        waitingForTargetOrDiceMode = true;
        clicked = thing;
        clickEnds = World.Clock.RealSeconds + SecondsOfPatience;
    }

    /// <summary>Once a step while the player may choose.</summary>
    public void PickUpClicked()
    {
        if (clicked.OrNull() is { Object.IsActive: true } thing && !HasWaitedTooLong)
        {
            if (IsLightingUp(thing))
                return;
            thing.StartFollowingMouse();
        }
        clicked = null;
    }

    /// <summary>Once a step in states in which things can be dragged.</summary>
    public void TouchDragInput()
    {
        if (World.Devices.WasPressed(MouseButton.Left))
        {
            clicked = null;
            actionInstanceTouched = FindPointed();
            if (actionInstanceTouched is not null)
            {
                if (waitingForTargetOrDiceMode && CurrentActionInstance is { } waiting)
                {
                    waiting.StopFollowingMouse();
                    return;
                }
                waitingForTargetOrDiceMode = false;
                draggingStart = GetActionInstanceConvertedMousePosition();
            }
        }
        if (waitingForTargetOrDiceMode)
            return;
        if (OnMouseRightClickPreviewDice.DicePreviewOn)
            actionInstanceTouched = null;
        // What was touched before may have been cast since.
        if (!World.Devices.IsHeld(MouseButton.Left) || actionInstanceTouched.OrNull() is not { Object.IsActive: true } touched)
            return;
        if (GameStateManager.Instance.IsOnChooseDiceState && touched == BattleReferences.Instance.ChooseDiceActionInstance.Value)
            actionInstanceTouched = null;
        else if (IsDraggedFar && !IsLightingUp(touched))
        {
            actionInstanceTouched = null;
            if (CanLeave(touched) && touched.StartFollowingMouse())
                touched.DiceDragInputComputed();
        }
    }

    /// <summary>What was clicked still waits for its place. A press on something else that can be used means that one instead.</summary>
    public void GrabAnotherInput()
    {
        if (!World.Devices.WasPressed(MouseButton.Left) || CurrentActionInstance is not { } held)
            return;
        var states = GameStateManager.Instance;
        var wanted = FindPointed();
        var isChoice = states.CurrentState == states.DiceTargetCastState && wanted is DiceInstance;
        if (wanted is null || wanted == held || isChoice || !wanted.CanDrag(states.ChooseActionState))
            return;
        held.StopFollowingMouse();
        BattleHandler.Instance.SetCurrentActionInstance(null);
        states.SetChooseActionState();
        TouchDragInput();
    }

    /// <summary>The left button went down on this thing, and has not dragged it since.</summary>
    public bool IsTouched(ActionInstance thing) => actionInstanceTouched == thing;

    /// <summary>What the player holds goes back to its place.</summary>
    public void CheckIfAnyDiceIsBeingDraggedAndCancelDrag()
    {
        if (CurrentActionInstance is { } dragged)
        {
            dragged.SetDragging(false);
            dragged.GoBackToOriginalPositionAnimation(returningToHandAfterDrag: true, null);
            CursorHandler.InstanceOrNull?.ToggleCursor(true);
        }
        PlayerDiceManager.Instance.UpdateDiceInHandPosition();
    }

    /// <summary>Sends what is being cast to a place.</summary>
    public void MoveActionInstance(Vector3 position, System.Action? afterActionInstanceMovementAction) =>
        Move(CurrentActionInstance!, position, afterActionInstanceMovementAction);

    /// <summary>Sends a die or a virtue to a place. A way that has not ended yet ends here, without its callback.</summary>
    public void Move(ActionInstance thing, Vector3 position, System.Action? arrived)
    {
        var moved = thing.Transform;
        World.Tweens.Kill(moved);
        var way = World.Tweens.To(moved, () => moved.Position, place => moved.Position = place, position, ActionInstanceMovementDuration);
        if (arrived is not null)
            way.OnComplete(arrived);
    }

    public void MoveActionInstanceToDicePlacementCastAction(System.Action? afterActionInstanceMovementAction) =>
        MoveActionInstance(
            GetDiceOnTargetCastSpacePositionAdjustment(
                BattleReferences.Instance.BattleActionCastDicePlacement.Value!.Position,
                CurrentActionInstance is DiceInstance
            ),
            afterActionInstanceMovementAction
        );

    public void KillActionInstanceMovementTween()
    {
        if (CurrentActionInstance is { } moved)
            World.Tweens.Kill(moved.Transform);
    }

    /// <summary>The cancel button takes back what is being cast.</summary>
    public void GetCancelButtonUpCancelBattleAction(ActionInstance actionInstance)
    {
        if (!GetCancelButtonUp())
            return;
        KillActionInstanceMovementTween();
        actionInstance.JoystickActionCanceled();
    }

    private ActionInstance? FindPointed() => World.Pointer.Hits is [var first, ..] ? first.GetAbove<ActionInstance>() : null;

    /// <summary>The first of the virtues' keys belongs to the last virtue of the meter.</summary>
    private ActionInstance? FindActionOfReleasedKey()
    {
        if (PlayerDiceManager.Instance.FindDieOfReleasedKey() is { } die)
            return die;
        var keys = GetVirtuesButtonUpInputs;
        for (var i = 0; i < keys.Count; i++)
            if (keys[i]())
                return RunesPanelInitializer?.Virtues.Reverse().ElementAtOrDefault(i);
        return null;
    }

    private static void RefuseEarlyPress(ActionInstance? thing)
    {
        if (thing.OrNull() is { Object.IsActive: true } missed)
            missed.PlayCantUseActionFeedback();
    }

    /// <summary>The virtue moves in its slot, and can be picked up once it has risen.</summary>
    private static bool IsLightingUp(ActionInstance thing) => thing is RuneInstance { ActionEnabled: false, IsAtRest: false };

    /// <summary>While an action chooses dice, it says why it doesn't take one.</summary>
    private static bool CanLeave(ActionInstance touched) =>
        !GameStateManager.Instance.IsOnChooseDiceState || touched is DiceInstance die && DiceTargetCastSpacePanel.Instance.Accepts(die);

    /// <summary>Sends home what the player is about to cast. Tells whether there was anything.</summary>
    private bool TryPutBack()
    {
        var isCovered = IsPaused || OpenedUICloseItAction is not null || OnMouseRightClickPreviewDice.DicePreviewOn;
        if (!IsInBattle || isCovered)
            return false;
        if (CurrentActionInstance is { } held)
            held.StopFollowingMouse();
        else if (GameStateManager.Instance.IsOnChooseDiceState)
            DiceTargetCastSpacePanel.Instance.CancelActionButtonPressed();
        else
            return false;
        return true;
    }
}
