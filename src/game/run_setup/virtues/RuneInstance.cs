using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A virtue on the player's meter. It rises when it can be used, is carried and cast like a die, and sinks again.</summary>
public class RuneInstance : ActionInstance
{
    private const float HitMargin = 25,
        MoveAmount = 12,
        NoConditionRuneMoveAmount = 12,
        MoveDuration = .3f,
        SecondsOfEnabledVFX = 3;

    private const int FramesBeforePlaceIsKnown = 3;

    private static readonly Color DisabledColor = new(.7f, .7f, .7f, 1);

    private Vector3 disabledPosition,
        enabledPosition;
    private Routine? movementRoutine,
        dragOutRoutine,
        enabledVFXRoutine;
    private RunesPanel? runesPanel;
    private SceneObject? runeInstanceEnabledVFX;

    /// <summary>The parent to return to; none while the virtue is at home.</summary>
    private SceneObject? holder;
    private int siblingIndex;

    /// <summary>The virtue is up or on its way there.</summary>
    private bool isRaised;

    public Rune Rune { get; private set; } = null!;

    /// <summary>Where the virtue rests. Without one it rests where it stands.</summary>
    public Transform? Slot { get; set; }

    public ActionFaceInstance2D ActionFaceInstance2D { get; set; } = null!;

    /// <summary>Covers the dark disc while the face is lit.</summary>
    public Image LitDisc { get; set; } = null!;

    public Image UsedMark { get; set; } = null!;

    /// <summary>The same as on a die.</summary>
    public Image MustUseMark { get; set; } = null!;

    /// <summary>Measures in the stage's units, as effects do.</summary>
    public SceneObject VFXHolder { get; set; } = null!;

    /// <summary>The tooltip of the action that stands for an empty slot shows its name alone.</summary>
    public bool DisableActionDescriptionPanelDescription { get; set; }

    /// <summary>The virtue has been switched on or off at least once.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>The virtue is in its slot, and neither rises nor sinks.</summary>
    public bool IsAtRest => holder is null && !Discarding && movementRoutine is not { HasEnded: false };

    /// <summary>No battle looks for it. Its tooltip leaves all in sight that the player compares it with.</summary>
    public bool IsInMenu { get; set; }

    public override bool IsFramedWithNumber => true;

    protected override Rect TooltipSubject => Object.GetNumberedOutline();

    protected override SceneObject? TooltipSurroundings =>
        holder is not null ? null
        : IsInMenu ? Object.GetAbove<TooltipObstacle>()?.Object ?? Object.Parent
        : runesPanel?.Object;

    private static Canvas DragCanvas => BattleReferences.Instance.DragCanvas.Value!;

    private static Curve MoveCurve => EndDragAnimCurve;

    private RuneInstanceOutlineHandler Outline => (RuneInstanceOutlineHandler)ActionInstanceOutlineHandler;

    private Vector3 RestingPosition => isRaised ? enabledPosition : disabledPosition;

    /// <summary>Shows the virtue as one that can't be used yet.</summary>
    public virtual void Initialize(Rune rune, RunesPanel? runesPanel, bool noConditionRune)
    {
        StopMoving();
        StoreEnabledVFX();
        ReturnToHolder();
        ActionEnabled = false;
        isRaised = false;
        Discarding = false;
        this.runesPanel = runesPanel;
        Rune = rune;
        UpdateActionFace();
        ToggleActionFace(value: false);
        ToggleUsedMark(isUsed: false);
        ActionOwner = CurrentActiveUnits.Instance.PlayerSceneObject;
        DiceOwnerEnum = DiceOwnerEnum.PLAYER;
        ResetScale();
        Outline.UpdateOutlineAndMustUse();
        SetDragging(false);
        ActionFaceImage.IsPointerTarget = true;
        var rise = noConditionRune ? NoConditionRuneMoveAmount : MoveAmount;
        if (Slot is { } slot)
            RestAt(slot, rise);
        else
            this.InvokeAfterMultipleFrames(FramesBeforePlaceIsKnown, () => RestAt(Transform, rise));
    }

    /// <summary>The virtue can be picked up only once it has risen.</summary>
    public void OnToggleActionButton(bool toggle)
    {
        if (toggle == isRaised)
            return;
        IsInitialized = true;
        isRaised = toggle;
        ShowUse();
        if (toggle)
            ToggleUsedMark(isUsed: false);
        ActionEnabled = false;
        if (holder is null)
            MoveToRest();
    }

    /// <summary>A risen virtue is lit, unless it would find no die to work on.</summary>
    public void ShowUse()
    {
        var isLit = isRaised && !IsUseless;
        Outline.ToggleOutline(isLit);
        ToggleActionFace(isLit);
    }

    public void ToggleActionFace(bool value)
    {
        ActionFaceInstance2D.ToggleActionFace(value, DisabledColor);
        LitDisc.Enabled = value;
        MustUseMark.Enabled = value && Rune.HoldsUpTurn;
    }

    /// <summary>A used virtue is struck through, to tell it from one that the meter has not reached.</summary>
    public void ToggleUsedMark(bool isUsed)
    {
        UsedMark.Enabled = isUsed;
        ActionFaceInstance2D.ToggleActionValue(!isUsed);
    }

    public void UpdateActionFace() => ActionFaceInstance2D.Initialize(ShownAction.FirstOf(Rune, CompendiumItemState.Discovered));

    public void HighlightRuneInstance() => Outline.HighlightRuneInstance();

    public void RemoveHighlightRuneInstance() => Outline.RemoveHighlightRuneInstance();

    /// <summary>A virtue on the slot of an action lies among the dice; anywhere else on the table it is above them.</summary>
    public void ToggleOnDragCanvasLayerAndCamera(bool mainCamera) =>
        (mainCamera ? Layers.PlacedVirtue : Layers.HeldVirtue).ApplyTo(DragCanvas);

    public void SetEnabledPosition(Vector3 position) => enabledPosition = position;

    /// <summary>A tooltip would hide the units at which a held virtue is aimed.</summary>
    public override void BeginHover()
    {
        if (GameStateManager.InstanceOrNull is { IsAiming: true } && BattleHandler.Instance.CurrentActionInstance == this)
            BeginHoverWithoutTooltip();
        else
            base.BeginHover();
    }

    public override bool StartFollowingMouse() => TryPickUp() && base.StartFollowingMouse();

    public override bool JoystickActionSelected() => TryPickUp() && base.JoystickActionSelected();

    public override void ActionDroppedOnBattleActionCastSpace()
    {
        RemoveHighlightRuneInstance();
        PlayerDiceManager.Instance.UpdateDiceInHandPosition();
        base.ActionDroppedOnBattleActionCastSpace();
        dragOutRoutine?.Stop();
        ActionInstanceTrailHandler.SetActiveGlow(value: false);
        ToggleOnDragCanvasLayerAndCamera(mainCamera: true);
    }

    public override void GoBackToOriginalPositionAnimation(bool returningToHandAfterDrag, Action? callback)
    {
        base.GoBackToOriginalPositionAnimation(returningToHandAfterDrag, callback);
        StopMoving();
        var start = Transform.Position;
        dragOutRoutine = Run(
            RoutineUtility.CurveRoutine(
                EndDragAnimDuration,
                EndDragAnimCurve,
                (_, value) => Transform.Position = Vector3.Lerp(start, GetHomeOnTable(), value),
                () => AfterGoBackToOriginalPositionAnimation(callback)
            )
        );
    }

    public override void DisposeAction()
    {
        var current = PlayerCurrentRunes.Instance;
        current.ActivateCodexOfBurdenOmen();
        base.DisposeAction();
        StopMoving();
        this.InvokeAfterFrame(() =>
        {
            OnToggleActionButton(toggle: false);
            ToggleUsedMark(isUsed: true);
            ReturnToHolder();
            MoveToRest();
        });
        this.Invoke(MoveDuration, () => Discarding = false);
        runesPanel?.ToggleRuneSlotSprite(toggle: false, Rune.Index);
        KillTrail();
        current.UsedRuneIndexes.Add(Rune.Index);
        current.ActiveRuneIndexes.Remove(Rune.Index);
        current.RefreshedRuneIndexes.Remove(Rune.Index);
        RemoveHighlightRuneInstance();
    }

    protected override void Wake()
    {
        base.Wake();
        ((Graphic)ActionFaceImage).HitPadding = new(HitMargin);
    }

    /// <summary>A stored virtue may come back on another meter.</summary>
    protected override void OnActivated()
    {
        base.OnActivated();
        holder = null;
        var states = GameStateManager.InstanceOrNull;
        InitializeActionInstance(new() { PointAndClickDraggableStates = states is null ? [] : [states.ChooseActionState] });
    }

    protected override void Step()
    {
        if (Dragging)
            Transform.Position = InputManager.Instance.GetActionInstanceConvertedMousePosition();
    }

    protected override ActionFace GetActionFace() => Rune;

    protected override void AfterGoBackToOriginalPositionAnimation(Action? callback)
    {
        ReturnToHolder();
        Transform.LocalPosition = RestingPosition;
        ActionEnabled = isRaised;
        base.AfterGoBackToOriginalPositionAnimation(callback);
        ShowUse();
    }

    protected override void InitializeActionDescriptionPanel()
    {
        base.InitializeActionDescriptionPanel();
        var panel = ActionDescriptionPanel!;
        panel.Initialize(Rune, LocalizationManager.Instance.GetLocalizedString("Virtue"), dice: null, upAlignment: !IsInMenu);
        if (Rune.BattleAction?.Name != nameof(RuneInstanceVirtuesPanel.EmptyVirtueSlotAction))
            panel.AddLines(DescribeOpening());
        else if (DisableActionDescriptionPanelDescription)
            panel.DisableActionDescriptionPanelDescription();
    }

    /// <summary>At which corruption the virtue lights up and, while it is dark, why.</summary>
    private string DescribeOpening()
    {
        var texts = LocalizationManager.Instance;
        var slot = Rune.Index;
        var opening = slot == 0 ? texts.GetLocalizedString("VirtueNeedsNoCorruption") : Fill("VirtueLightsUp", slot);
        return isRaised && !IsUseless ? opening : $"{opening}\n{GetReasonToBeDark()}";

        string GetReasonToBeDark()
        {
            if (isRaised)
                return Objection;
            var current = PlayerCurrentRunes.Instance;
            if (!current.UsedRuneIndexes.Contains(slot))
                return Fill("VirtueOutOfReach", (int)current.CurrentPlayerCorruption);
            return current.Silencer is { } silencer ? Fill("VirtueSilenced", silencer) : texts.GetLocalizedString("VirtueUsed");
        }

        string Fill(string key, object value) => SmartText.PlainFormat(texts.GetLocalizedString(key), value);
    }

    private void RestAt(Transform place, float rise)
    {
        disabledPosition = place.LocalPosition;
        enabledPosition = disabledPosition + Vector3.Transform(Vector3.UnitY, place.LocalRotation) * rise;
        Transform.LocalPosition = disabledPosition;
    }

    private void MoveToRest()
    {
        movementRoutine?.Stop();
        var start = Transform.LocalPosition;
        var end = RestingPosition;
        movementRoutine = Run(
            RoutineUtility.CurveRoutine(
                MoveDuration,
                MoveCurve,
                (_, value) => Transform.LocalPosition = Vector3.Lerp(start, end, Math.Clamp(value, 0, 1)),
                Arrive
            )
        );
    }

    private void Arrive()
    {
        if (isRaised && BattleAction.IsOnBattleScene && VFXHandler.AreEffectsOn)
        {
            StoreEnabledVFX();
            runeInstanceEnabledVFX = PoolHandler.Instance.GetObject(VisualEffect.VirtueReady.Template, VFXHolder);
            enabledVFXRoutine = this.Invoke(SecondsOfEnabledVFX, StoreEnabledVFX);
        }
        StoreTrail();
        ActionEnabled = isRaised;
    }

    private void StoreEnabledVFX()
    {
        enabledVFXRoutine?.Stop();
        PoolHandler.Instance.StoreObject(runeInstanceEnabledVFX);
        runeInstanceEnabledVFX = null;
    }

    private void StopMoving()
    {
        movementRoutine?.Stop();
        dragOutRoutine?.Stop();
        World.Tweens.Kill(Transform);
    }

    /// <summary>Takes the virtue from the stage, which glides and shakes, onto the table.</summary>
    private bool TryPickUp()
    {
        if (!CanDrag())
            return false;
        if (GameStateManager.Instance.IsOnChooseActionState && !ActionSelectedCheckConditionToBeCastedWithActionValue(playerHand: false))
            return false;
        StopMoving();
        StoreEnabledVFX();
        ToggleOnDragCanvasLayerAndCamera(mainCamera: false);
        if (holder is not null)
            return true;
        holder = Object.Parent;
        siblingIndex = Object.SiblingIndex;
        Object.SetParent(DragCanvas.Object);
        Transform.Position = World.Get<View>().StageToTable(Transform.Position);
        return true;
    }

    private Vector3 GetHomeOnTable() =>
        holder is null ? Transform.Position : World.Get<View>().StageToTable(holder.Transform.PointToWorld(RestingPosition));

    private void ReturnToHolder()
    {
        if (holder is null)
            return;
        Object.SetParent(holder);
        Object.SiblingIndex = siblingIndex;
        Transform.Position -= World.Get<View>().StageToTable(Vector3.Zero);
        holder = null;
    }
}
