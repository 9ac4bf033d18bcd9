using Ondrel.BattleActions;
using Ondrel.GameStates;
using Action = System.Action;

namespace Ondrel;

/// <summary>
/// One die on the table: which it is, whose it is, and where it stands between the throw and its use. A die of the player
/// never flies home by itself: it says that it wants to, and the next layout of the hand sends it.
/// </summary>
public sealed class DiceInstance : ActionInstance
{
    /// <summary>Dice of enemies and sentinels have a number below them, and the frame of the focus makes room for it.</summary>
    private static readonly Vector3 RoomForNumber = new(0, -.07f, 0);

    /// <summary>Called once the die has come home, and forgotten if it is thrown on the way.</summary>
    private Action? afterGoBackToOriginalPositionAction;

    /// <summary>The player has chosen to keep it in the hand, whatever it shows from then on.</summary>
    private bool isKept;

    /// <summary>The battle's own copy, whose faces may change.</summary>
    public Dice Dice { get; private set; } = null!;

    /// <summary>The die of the pool that it stands for.</summary>
    public Dice OriginalDice { get; private set; } = null!;

    /// <summary>Until it ends, the die may still become another one, and comes to no pile.</summary>
    public Routine? Forging { get; set; }

    public DiceRolling DiceRolling { get; set; } = null!;

    public DiceMovement DiceMovement { get; set; } = null!;

    public DiceVisuals DiceVisuals { get; set; } = null!;

    public DiceState DiceState { get; private set; }

    public int RolledDiceFaceIndex { get; private set; }

    /// <summary>The player may not see what it shows.</summary>
    public bool HideDiceFace { get; private set; }

    public SoundEvent? DestroyDiceSFX { get; set; }

    /// <summary>The slot on which the die lies while an action chooses dice.</summary>
    public DiceTargetCastSpaceInstance? DiceTargetCastSpaceInstance { get; private set; }

    /// <summary>The die's home: the slot in the hand, or the place beside its unit.</summary>
    public Vector2 OriginalPosition { get; private set; }

    /// <summary>An action has chosen it, and it is not yet home to show what has become of it.</summary>
    public bool IsBeingWorkedOn =>
        DiceState switch
        {
            DiceState.OnDiceTargetCastSpace => true,
            DiceState.ReturningToHandAfterTargetSpace or DiceState.OnHand => afterGoBackToOriginalPositionAction is not null,
            _ => false,
        };

    /// <summary>A sentinel's spent die also comes home while the player aims the next one, or after the turn has ended.</summary>
    protected override bool LeavesCurrentActionAlone =>
        base.LeavesCurrentActionAlone
        || DiceOwnerEnum == DiceOwnerEnum.COMPANION && !States.Allows(Allow.Choice) && !States.Allows(Allow.Homecoming);

    protected override SceneObject? TooltipSurroundings =>
        DiceOwnerEnum != DiceOwnerEnum.PLAYER && DiceState == DiceState.OnHand ? ActionOwner : null;

    protected override bool TooltipSparesNeighbours => true;

    private DiceInstanceOutlineHandler Outline => (DiceInstanceOutlineHandler)ActionInstanceOutlineHandler;

    /// <summary>Takes over a die; the caller tells which one of the pool it stands for.</summary>
    public void Initialize(Dice dice, ActionInstanceData data, SceneObject? owner, DiceOwnerEnum diceOwnerEnum, bool hideDiceFace)
    {
        Dice = dice;
        ActionOwner = owner;
        DiceOwnerEnum = diceOwnerEnum;
        OffsetHighlightPosition = diceOwnerEnum == DiceOwnerEnum.PLAYER ? default : RoomForNumber;
        HideDiceFace = hideDiceFace;
        ActionEnabled = true;
        afterGoBackToOriginalPositionAction = null;
        ResetDiceTargetCastSpaceInstance();
        SetDefaultScale(DiceVisuals.BattleScale);
        SetDragging(false);
        InitializeActionInstance(data);
        isKept = false;
        SetDisableDiscard(false);
        DiceVisuals.Initialize(dice, hideDiceFace);
    }

    /// <summary>The die and its model stand for another copy from now on; <see cref="UpdateDiceFace"/> shows its faces.</summary>
    public void UpdateDice(Dice dice)
    {
        Dice = dice;
        DiceVisuals.UpdateDice(dice);
    }

    /// <summary>Leaves the model as it is.</summary>
    public void SetDice(Dice dice) => Dice = dice;

    public void SetOriginalDice(Dice dice) => OriginalDice = dice;

    public void SetDiceState(DiceState state) => DiceState = state;

    public void ToggleHideDiceFace(bool hide)
    {
        HideDiceFace = hide;
        UpdateDiceFace(updateOutline: true);
    }

    public void ToggleActionEnabled(bool value) => ActionEnabled = value;

    public void ToggleOutline(bool value) => Outline.ToggleOutline(value);

    public void Keep()
    {
        isKept = true;
        SetDisableDiscard(true);
    }

    /// <summary>Decides too whether the die stays in the hand at the end of the turn.</summary>
    public void SetDiceFaceIndex(int index)
    {
        RolledDiceFaceIndex = index;
        var face = Dice.GetDiceFaces()[index];
        SetDisableDiscard(isKept || face.Timeless || face.BattleAction?.Timeless == true || face.ActiveSecondAction?.Timeless == true);
        Outline.UpdateOutlineAndMustUse();
    }

    /// <summary>Puts the die there for good.</summary>
    public void SetNewPosition(Vector3 place)
    {
        Transform.Position = place;
        SetOriginalPosition(place);
    }

    /// <summary>Gives the die a home without moving it there. A unit's die follows the stage from that place.</summary>
    public void SetOriginalPosition(Vector3 place)
    {
        OriginalPosition = place.ConvertToVector2();
        DiceMovement.SetDrawTurnPositionX(place);
    }

    /// <summary>The die's home is where it lies now.</summary>
    public void SetOriginalPositionAsCurrentPosition() => OriginalPosition = Transform.Position.ConvertToVector2();

    /// <summary>The die's unit has moved sideways. A die that is not at home now will find the way.</summary>
    public void MoveHome(float x)
    {
        OriginalPosition = OriginalPosition with { X = x };
        if (DiceState == DiceState.OnHand)
            Transform.SetXPosition(x);
    }

    /// <summary>Hangs and spins until <see cref="DiceRolling.RollDice"/> throws it.</summary>
    public void SetupDiceToRoll()
    {
        Transform.LocalScale = new(DiceVisuals.BattleScale);
        afterGoBackToOriginalPositionAction = null;
        SetDiceState(DiceState.WaitingToBeRolled);
        DiceRolling.SetupDiceToRoll();
        DiceVisuals.SetupDiceToRoll();
        DiceMovement.SetupDiceToRoll();
        Outline.SetTransitionOutlineLayerNoColor();
    }

    /// <summary>As <see cref="SetupDiceToRoll"/>, but the die stays where it lies, and is thrown from there.</summary>
    public void SetupDiceRollRepairAction()
    {
        afterGoBackToOriginalPositionAction = null;
        SetDiceState(DiceState.WaitingToBeRolled);
        DiceRolling.SetupDiceToRoll();
    }

    /// <summary>The die turns to a face that was chosen, the last one if it has the face twice.</summary>
    public void RotateToDiceFace(DiceFace face, float duration, Curve curve)
    {
        SetDiceFaceIndex(Math.Max(0, Array.LastIndexOf(Dice.GetDiceFaces(), face)));
        DiceMovement.RotateToNewDiceFace(duration, curve);
    }

    /// <summary>From where the die came to rest to its slot in the hand.</summary>
    public void PlayAnimationAfterDiceDraw(Vector3 end, float rotationZ) =>
        DiceMovement.PlayAnimationAfterDiceDraw(end, rotationZ, () => UpdateDiceFace(updateOutline: true));

    /// <summary>From where the die came to rest to its place beside its unit, where it is smaller than in a hand.</summary>
    public void PlayAnimationAfterDiceDrawCompanionsAndEnemies()
    {
        PlayAnimationAfterDiceDraw(new(OriginalPosition, 0), rotationZ: 0);
        SetDefaultScale(DiceVisuals.UnitScale);
        World
            .Tweens.To(
                Transform,
                () => Transform.LocalScale,
                scale => Transform.LocalScale = scale,
                new(DiceVisuals.UnitScale),
                DiceMovement.AfterRollingAnimDuration
            )
            .Delay(DiceMovement.DelayTo(OriginalPosition.X));
    }

    /// <summary>Home from a place where it can't stay, after which the player may choose again.</summary>
    public void PlayGoBackToHandFromDiceCastSpaceOrFromDragAnimation(Vector3 end, float rotationZ) =>
        FlyHome(end, rotationZ, () => AfterGoBackToOriginalPositionAnimation(TakeCallback()));

    /// <summary>Home from a slot of an action that goes on choosing.</summary>
    public void PlayGoBackToHandFromTargetSpaceAnimation(Vector3 end, float rotationZ) => FlyHome(end, rotationZ, () =>
        {
            ToggleOutline(value: true);
            ActionFaceImage.IsPointerTarget = true;
            TakeCallback()?.Invoke();
            StoreTrail();
        });

    public override bool StartFollowingMouse()
    {
        if (!CanDrag())
            return false;
        if (DiceTargetCastSpaceInstance is not null)
            DiceRemovedFromDiceTargetCastSpaceInstance();
        else if (DiceState == DiceState.OnHand)
            // One that is caught on its way keeps the home to which it was flying.
            SetOriginalPositionAsCurrentPosition();
        return DiceActionSelectedCheck(joystick: false) && base.StartFollowingMouse();
    }

    public override bool JoystickActionSelected() => CanDrag() && DiceActionSelectedCheck(joystick: true) && base.JoystickActionSelected();

    public override void DiceDragInputComputed()
    {
        base.DiceDragInputComputed();
        SetupDiceToStartFollowingMouse();
    }

    /// <summary>The die stands up to be carried, and the others close up.</summary>
    public void SetupDiceToStartFollowingMouse()
    {
        DiceMovement.StartFollowingMouseRotationAnimation();
        LayOutHand();
    }

    /// <summary>Only once: the die may already be on its way home.</summary>
    public override void StopFollowingMouse()
    {
        if (DiceState != DiceState.Dragged)
            return;
        base.StopFollowingMouse();
        LayOutHand();
    }

    public override void JoystickActionCanceled()
    {
        base.JoystickActionCanceled();
        LayOutHand();
    }

    public override void ActionDroppedOnBattleActionCastSpace()
    {
        base.ActionDroppedOnBattleActionCastSpace();
        SetDiceState(DiceState.OnBattleActionCastSpace);
        LayOutHand();
    }

    /// <summary>The die is chosen, and the others close up.</summary>
    public void DicePlacedOnDiceTargetCastSpace(DiceTargetCastSpaceInstance slot)
    {
        DiceTargetCastSpaceInstance = slot;
        Debug.Log($"DICE INSTANCE PLACED: diceTargetCastSpaceInstance{slot.Object.Name}");
        Rest();
        SetDiceState(DiceState.OnDiceTargetCastSpace);
        ToggleOutline(value: true);
        this.InvokeAfterFrame(StoreTrail);
        LayOutHand();
    }

    /// <summary>The player takes it back from its slot.</summary>
    public void DiceRemovedFromDiceTargetCastSpaceInstance()
    {
        if (DiceTargetCastSpaceInstance is not { } slot)
            return;
        Debug.Log($"DICE INSTANCE: diceTargetCastSpaceInstance {slot.Object.Name}");
        slot.ActionRemoved(this);
        ResetDiceTargetCastSpaceInstance();
    }

    public void ResetDiceTargetCastSpaceInstance() => DiceTargetCastSpaceInstance = null;

    public override void GoBackToOriginalPositionAnimation(bool returningToHandAfterDrag, Action? callback)
    {
        base.GoBackToOriginalPositionAnimation(returningToHandAfterDrag, callback);
        afterGoBackToOriginalPositionAction = callback;
        SetDiceState(returningToHandAfterDrag ? DiceState.ReturningToHandAfterDrag : DiceState.ReturningToHandAfterTargetSpace);
        // The layout of the hand sends only the player's dice.
        if (DiceOwnerEnum != DiceOwnerEnum.PLAYER)
            PlayGoBackToHandFromDiceCastSpaceOrFromDragAnimation(new(OriginalPosition, 0), rotationZ: 0);
    }

    /// <summary>The die has been cast. A sentinel's die goes back to it and rests until the next throw.</summary>
    public override void DisposeAction()
    {
        base.DisposeAction();
        switch (DiceOwnerEnum)
        {
            case DiceOwnerEnum.PLAYER:
                DiceChannels.Current.OnDiscardUsedDices.Raise([this]);
                break;
            case DiceOwnerEnum.COMPANION:
                ActionEnabled = false;
                DiceVisuals.ToggleCompanionDice(false);
                GoBackToOriginalPositionAnimation(returningToHandAfterDrag: false, () => Discarding = false);
                SeaRequiemAction.On(Dice)?.AddSeaRequiem(1);
                break;
        }
    }

    /// <summary>A sentinel's die that was just cast is wanted again before it has come home.</summary>
    public void CancelDiscarding()
    {
        DiceMovement.StopRoutines();
        Discarding = false;
        StoreTrail();
    }

    /// <summary>A visual effect of the table stays on the die for as long as that does. Others stay where they are.</summary>
    public void Carry(SceneObject effect) => effect.Get<ParticleFollower>()?.Initialize(Object, () => Discarding);

    /// <summary>The die bursts, and no pile receives it.</summary>
    public void DestroyDiceDisposeAction()
    {
        VisualEffect.DieDestroyed.Play(Transform.Position, DiceVisuals.DiceModel.DiceMesh.Light);
        SFXHandler.InstanceOrNull?.PlaySFX(DestroyDiceSFX);
        PlayerDiceManager.Instance.RemoveDiceInstanceFromHand(this);
        PlayerDiceHolder.Instance.VanishedDiceAmount++;
        StoreDiceInstance();
        Rest();
    }

    /// <summary>Out of the scene, with everything that came along.</summary>
    public void StoreDiceInstance()
    {
        DiceVisuals.StoreDiceTrailParticles();
        StoreTrail();
        PoolHandler.Instance.StoreObject(Object);
    }

    /// <summary>A face that has changed gets the bonuses that all dice of its owner have at the moment.</summary>
    public void UpdateActionValueModifier() =>
        ActionFace.ToggleActionValueModifier(
            DiceOwnerEnum == DiceOwnerEnum.PLAYER
                ? PlayerDiceHolder.Instance.ActionValueModifiers
                : ActionOwner?.Get<UnitsDiceActivation>()?.ActionValueModifiers ?? []
        );

    /// <summary>
    /// Something about its faces has changed: it shows them anew. A die of the player is outlined whenever it isn't rolling, and an
    /// enemy's never.
    /// </summary>
    /// <param name="updateOutline">The face that it has rolled may have changed, too, and with it what the player may or must do.</param>
    public void UpdateDiceFace(bool updateOutline)
    {
        if (updateOutline)
        {
            Outline.UpdateOutlineAndMustUse();
            ActionFaceImage.IsPointerTarget = true;
        }
        DiceVisuals.UpdateDiceFaces(HideDiceFace, CompendiumItemState.Discovered);
        switch (DiceOwnerEnum)
        {
            case DiceOwnerEnum.PLAYER when DiceState != DiceState.Rolling:
                ToggleOutline(value: true);
                break;
            case DiceOwnerEnum.COMPANION when updateOutline:
                ToggleOutline(ActionEnabled);
                if (!ActionEnabled)
                    DiceVisuals.ToggleCompanionDice(false);
                break;
            case DiceOwnerEnum.ENEMY:
                Outline.ToggleOutline(toggle: false);
                break;
        }
    }

    public override void BeginHover()
    {
        if (HideDiceFace)
            BeginHoverWithoutTooltip();
        else if (!Dragging && DiceState is DiceState.OnHand or DiceState.OnBattleActionCastSpace or DiceState.OnDiceTargetCastSpace)
            base.BeginHover();
    }

    protected override void InitializeActionDescriptionPanel()
    {
        base.InitializeActionDescriptionPanel();
        ActionDescriptionPanel!.Initialize(ActionFace, GetTitle(), Dice, upAlignment: DiceOwnerEnum == DiceOwnerEnum.PLAYER);
        if (ActionEnabled && DiceOwnerEnum != DiceOwnerEnum.ENEMY && IsUseless)
            ActionDescriptionPanel.AddLines(Objection);
        if (
            (States.IsOnChooseDiceState || States.CurrentState == States.DiceTargetCastState)
            && BattleReferences.Instance.ChooseDiceAction is { } action
            && action.CheckCondition(this)
            && action.DescribeOutcome(this) is { Length: > 0 } outcome
        )
            ActionDescriptionPanel.AddLines(outcome);
    }

    protected override ActionFace GetActionFace() => Dice.GetDiceFaces()[RolledDiceFaceIndex];

    protected override void AfterGoBackToOriginalPositionAnimation(Action? callback)
    {
        // A sentinel's used die comes home while its action is still playing, or while the player holds the next die.
        if (DiceOwnerEnum == DiceOwnerEnum.COMPANION && Discarding)
        {
            ActionFaceImage.IsPointerTarget = true;
            callback?.Invoke();
            StoreTrail();
            return;
        }
        if (DiceOwnerEnum != DiceOwnerEnum.ENEMY)
            ToggleOutline(value: true);
        base.AfterGoBackToOriginalPositionAnimation(callback);
    }

    /// <summary>The "+" marks in a name stand for the tier, which is written out beside it.</summary>
    private string GetTitle() =>
        DiceOwnerEnum == DiceOwnerEnum.PLAYER
            ? SmartText.PlainFormat(
                LocalizationManager.Instance.GetLocalizedString("DiceTypeCharacterOwnerFormatt"),
                Dice.GetLocalizedName(),
                Dice.DiceTier.GetLocalizedDiceTier()
            )
        : Dice.DiceTier.DiceTierID == "" ? "Debug Die"
        : Dice.DiceTier.GetLocalizedDiceTierWithDie();

    private static void LayOutHand() => PlayerDiceManager.Instance.UpdateDiceInHandPosition();

    /// <summary>
    /// The player picks the die up, to cast it or for the action that is choosing dice. False if it can't be used for that, or
    /// is not to be carried.
    /// </summary>
    private bool DiceActionSelectedCheck(bool joystick)
    {
        var isToBeCast = GameStateManager.Instance.IsOnChooseActionState;
        if (isToBeCast && GetDiceActionLogic() is null)
        {
            Debug.LogMistake("DICE INSTANCE: DiceActionLogic null && not ChooseDiceState && not ChoosePlayerDiceState");
            RefuseToBeUsed();
            return false;
        }
        var isUsable = isToBeCast
            ? ActionSelectedCheckConditionToBeCastedWithActionValue(DiceOwnerEnum == DiceOwnerEnum.PLAYER)
            : ChooseDiceStateCheckCondition();
        if (!isUsable)
            return false;
        // With a pad, a die that chooses other dice goes straight to its slot and is never carried.
        if (isToBeCast && joystick && GetDiceActionLogic() is DiceActionLogic_ChooseDice)
        {
            ActionSelected();
            return false;
        }
        Outline.SetTransitionOutlineLayer();
        SetDiceState(DiceState.Dragged);
        Outline.StopShakeRoutine();
        // One that is to be cast becomes the current action in ActionSelected.
        if (!isToBeCast)
            BattleHandler.Instance.SetCurrentActionInstance(this);
        return true;
    }

    /// <summary>Whether the action that is choosing dice takes this one. If not, the die says so.</summary>
    private bool ChooseDiceStateCheckCondition()
    {
        if (BattleReferences.Instance.ChooseDiceAction?.CheckCondition(this) == true)
            return true;
        PlayCantUseActionFeedback();
        return false;
    }

    private void FlyHome(Vector3 end, float rotationZ, Action arrived) =>
        DiceMovement.PlayGoBackToOriginalPositionAnimation(end, EndDragAnimDuration, EndDragAnimCurve, rotationZ, () =>
        {
            DiceMovement.DiceWeight.Land();
            this.InvokeAfterMultipleFrames(3, () =>
            {
                // The player may have picked it up again in the meantime.
                if (DiceState != DiceState.Dragged)
                    arrived();
            });
        });

    private Action? TakeCallback()
    {
        var callback = afterGoBackToOriginalPositionAction;
        afterGoBackToOriginalPositionAction = null;
        return callback;
    }
}
