using Ondrel.GameStates;

namespace Ondrel;

/// <summary>
/// Something on the table that carries a face and can be grabbed and cast: a die or a virtue. It decides nothing by itself;
/// the states of the battle tell it what the player does with it.
/// </summary>
public abstract class ActionInstance : ZoomableInstance
{
    /// <summary>Seconds of every way home.</summary>
    protected const float EndDragAnimDuration = .2f;

    private IReadOnlyList<GameState> pointAndClickDraggableStates = [];

    protected static Curve EndDragAnimCurve { get; } = new(new(0, 0, 0, 2.6f), new(1, 1, 0, 0));

    /// <summary>What the pointer hits. Off while the thing is carried, so that what lies below it is hit.</summary>
    public Renderable ActionFaceImage { get; set; } = null!;

    public ActionInstanceTrailHandler ActionInstanceTrailHandler { get; set; } = null!;

    public ActionInstanceOutlineHandler ActionInstanceOutlineHandler { get; set; } = null!;

    public SoundEvent? UiDeckVirtuePickSFX { get; set; }

    public SoundEvent? UiDiceVirtueDropSFX { get; set; }

    public SoundEvent? CantUseActionSFX { get; set; }

    public DiceOwnerEnum DiceOwnerEnum { get; set; }

    /// <summary>The unit from which a cast comes.</summary>
    public SceneObject? ActionOwner { get; protected set; }

    /// <summary>Off while the action may not be used, such as the spent die of a sentinel.</summary>
    public bool ActionEnabled { get; protected set; }

    /// <summary>Where the action was when it was grabbed.</summary>
    public Vector3 OriginalCastPosition { get; private set; }

    /// <summary>The die stays in the hand at the end of the turn.</summary>
    public bool DisableDiscard { get; private set; }

    /// <summary>The player carries the action, which follows the pointer.</summary>
    public bool Dragging { get; private set; }

    /// <summary>The action has been cast or thrown away.</summary>
    public bool Discarding { get; set; }

    /// <summary>What it would cast now.</summary>
    public ActionFace ActionFace => GetActionFace();

    /// <summary>Picking it up now would be of use.</summary>
    public bool CanBeCast => CanDrag() && GetDiceActionLogic() is not null && HasEffectNow;

    /// <summary>The player may cast something, but this would do nothing.</summary>
    public bool IsUseless =>
        GameStateManager.InstanceOrNull is { IsOnChooseActionState: true } && GetDiceActionLogic() is not null && !HasEffectNow;

    /// <summary>Why it would do nothing now, for its tooltip.</summary>
    protected string Objection => LocalizationManager.Instance.GetLocalizedString(Lack ?? "DoesNothingNow");

    /// <summary>The key of the text that says that no die would do.</summary>
    private string? Lack => LacksDice ? ((DiceActionLogic_ChooseDice)GetDiceActionLogic()!).Lack : null;

    private bool HasEffectNow =>
        ActionFace.CanBeCasted(playerHand: this is DiceInstance { DiceOwnerEnum: DiceOwnerEnum.PLAYER }, DiceOwnerEnum) && !LacksDice;

    /// <summary>The action works on dice that the player chooses, and none on the table would do.</summary>
    private bool LacksDice =>
        GetDiceActionLogic() is DiceActionLogic_ChooseDice logic && !logic.GetDice().Any(die => logic.Takes(die, this));

    /// <summary>
    /// The player already holds another thing when this one comes home. So it neither gives the player the choice nor ends what is
    /// being cast.
    /// </summary>
    protected virtual bool LeavesCurrentActionAlone =>
        States.IsAiming && BattleHandler.Instance.CurrentActionInstance is { } held && held != this;

    protected static GameStateManager States => GameStateManager.Instance;

    public void InitializeActionInstance(ActionInstanceData data)
    {
        Discarding = false;
        pointAndClickDraggableStates = data.PointAndClickDraggableStates;
    }

    /// <summary>In the current state of the battle, unless another is given.</summary>
    public bool CanDrag(GameState? state = null) =>
        ActionEnabled && !Discarding && (state ?? States.CurrentState) is { } asked && pointAndClickDraggableStates.Contains(asked);

    public void SetDragging(bool dragging) => Dragging = dragging;

    public void SetDisableDiscard(bool disableDiscard) => DisableDiscard = disableDiscard;

    /// <summary>The player grabs it. False when it can't be used now, which it shows.</summary>
    public virtual bool StartFollowingMouse()
    {
        // The player has read it, and now looks for a target.
        EndHoverTooltipOnly();
        this.InvokeAfterFrame(() => OriginalCastPosition = Transform.Position);
        ActionSelected();
        return true;
    }

    /// <summary>The player has grabbed the action by dragging, so from now on it sticks to the pointer.</summary>
    public virtual void DiceDragInputComputed()
    {
        Dragging = true;
        CursorHandler.InstanceOrNull?.ToggleCursor(false);
        ActionFaceImage.IsPointerTarget = false;
        ResetScale();
    }

    public void ActionSelected()
    {
        ActionInstanceOutlineHandler.StopShakeRoutine();
        SFXHandler.InstanceOrNull?.PlaySFX(UiDeckVirtuePickSFX);
        SpawnTrail();
        if (!States.IsOnChooseActionState)
            return;
        BattleHandler.Instance.SetCurrentActionInstance(this);
        GetDiceActionLogic()?.ActionGrabbed();
    }

    /// <summary>Where the action may go now that it would cast this face with this value.</summary>
    public DiceActionLogic? GetDiceActionLogic() => ActionFace.BattleAction?.GetDiceActionLogic(ActionFace.ModifiedActionValue);

    public bool ActionSelectedCheckConditionToBeCastedWithActionValue(bool playerHand)
    {
        if (ActionFace.CanBeCasted(playerHand, DiceOwnerEnum) && !LacksDice)
            return true;
        RefuseToBeUsed();
        return false;
    }

    public void PlayCantUseActionFeedback()
    {
        SFXHandler.InstanceOrNull?.PlaySFX(CantUseActionSFX);
        ActionInstanceOutlineHandler.Shake();
    }

    /// <summary>The player lets it go where it can't be cast.</summary>
    public virtual void StopFollowingMouse()
    {
        if (!Object.IsActive || Discarding)
            return;
        CursorHandler.InstanceOrNull?.ToggleCursor(true);
        Dragging = false;
        ActionCanceled();
    }

    public virtual bool JoystickActionSelected()
    {
        ActionSelected();
        EndHover();
        return true;
    }

    public virtual void JoystickActionCanceled() => ActionCanceled();

    /// <summary>The action lies on its slot while the player chooses the dice that it works on.</summary>
    public virtual void ActionDroppedOnBattleActionCastSpace()
    {
        Rest();
        ActionInstanceOutlineHandler.ToggleOutline(toggle: false);
    }

    /// <summary>
    /// The action goes home. Dice and virtues fly there in their own ways, and call
    /// <see cref="AfterGoBackToOriginalPositionAnimation"/> when they arrive.
    /// </summary>
    /// <param name="returningToHandAfterDrag">Off for a die of the hand that an action sends home: the player then gets no choice.</param>
    public virtual void GoBackToOriginalPositionAnimation(bool returningToHandAfterDrag, System.Action? callback) =>
        ActionInstanceTrailHandler.OnGoBackToOriginalPositionAnimation();

    /// <summary>The action has been cast or thrown away.</summary>
    public virtual void DisposeAction()
    {
        Discarding = true;
        Rest();
        ActionInstanceTrailHandler.OnDisposeAction();
        ActionInstanceOutlineHandler.ToggleOutline(toggle: false);
    }

    public void SpawnTrail() => ActionInstanceTrailHandler.SpawnTrail();

    public void KillTrail() => ActionInstanceTrailHandler.KillTrail();

    public void StoreTrail() => ActionInstanceTrailHandler.StoreTrail();

    protected abstract ActionFace GetActionFace();

    /// <summary>It would do nothing now, and says so.</summary>
    protected void RefuseToBeUsed()
    {
        PlayCantUseActionFeedback();
        ActionFace.BattleAction!.ShowObstacle();
        DiceTargetCastSpacePanel.InstanceOrNull?.Refuse(Lack ?? "NoEffectNow", ActionFace.BattleAction!);
        MoveTooltip();
    }

    /// <summary>Only now, back in its place, the action lets the player choose again.</summary>
    protected virtual void AfterGoBackToOriginalPositionAnimation(System.Action? callback)
    {
        if (!LeavesCurrentActionAlone)
        {
            if (!States.Allows(Allow.Homecoming))
                States.SetState(States.ChooseActionState);
            BattleHandler.Instance.SetCurrentActionInstance(null);
        }
        ActionFaceImage.IsPointerTarget = true;
        callback?.Invoke();
        StoreTrail();
    }

    protected override void InitializeActionDescriptionPanel()
    {
        BattleReferences.Instance.ActionDescriptionActionOwner.Set(ActionOwner);
        BattleHandler.InstanceOrNull?.ActionDescriptionActionInstance = this;
    }

    /// <summary>The action is no longer carried, and the pointer can hit it again.</summary>
    protected void Rest()
    {
        CursorHandler.InstanceOrNull?.ToggleCursor(true);
        Dragging = false;
        ActionFaceImage.IsPointerTarget = true;
    }

    private void ActionCanceled()
    {
        if (!States.IsOnChooseDiceState)
            States.SetNoInteractionState();
        SFXHandler.InstanceOrNull?.PlaySFX(UiDiceVirtueDropSFX);
        GoBackToOriginalPositionAnimation(returningToHandAfterDrag: true, null);
    }
}
