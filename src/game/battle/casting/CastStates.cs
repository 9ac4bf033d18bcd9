using Ondrel.BattleActions;

namespace Ondrel.GameStates;

/// <summary>Casts what the player holds, once the player has said where.</summary>
public abstract class BattleActionCastStatesAction : Action
{
    protected const string NoEffect = "NoEffectOnThisOne";

    public virtual CastAim Aim => CastAim.Unit;

    protected static void CastAction(List<SceneObject> targets) => BattleHandler.Instance.Cast(ActionInstance!, targets);

    /// <summary>Says why what is held can't be cast there.</summary>
    protected static void Refuse(string objection, SceneObject? whom) =>
        DiceTargetCastSpacePanel.InstanceOrNull?.Refuse(
            objection,
            ActionInstance!.ActionFace.BattleAction!,
            whom?.Get<TargetInstance>()?.TooltipNameInstance?.UnitName() ?? ""
        );

    protected static void NoValidRaycastMouseInputAction() => PutBack("TARGETSELECTING: Invalid Target");
}

/// <summary>Casts a die that is dropped on its owner. Over any other unit the die stays held, and shows that it is out of place.</summary>
public sealed class OnDiceDropChooseSelfTarget : BattleActionCastStatesAction
{
    public override void Execute(float d) => InputManager.MouseInput(Drop, NotATarget, ActionInstance is not null);

    private static void Drop(SceneObject hit)
    {
        if (hit.Get<TargetInstance>() is null)
            NotATarget();
        else if (hit == ActionInstance!.ActionOwner)
            CastAction([hit]);
        else
        {
            Refuse("OnlyThisOne", ActionInstance.ActionOwner);
            ActionInstance.PlayCantUseActionFeedback();
        }
    }

    private static void NotATarget() => PutBack("TARGETSELECTING: Not a target");
}

/// <summary>Shows where the die has to go: to its owner.</summary>
public sealed class ChooseSelfTargetState() : GameState(nameof(ChooseSelfTargetState))
{
    private DicePlacement? placement;

    public override void OnStartState()
    {
        base.OnStartState();
        placement = BattleHandler.Instance.CurrentActionInstance?.ActionOwner?.GetBelow<DicePlacement>();
        placement?.ToggleDicePlacementImage(true);
    }

    public override void OnEndState()
    {
        base.OnEndState();
        placement?.ToggleDicePlacementImage(false);
    }
}

/// <summary>Casts a die as soon as it is dropped outside the tray: the player has no target to choose.</summary>
public abstract class NoTargetSelectionCastStateMouseAction : BattleActionCastStatesAction
{
    public override void Execute(float d) => InputManager.MouseInputNoTargetSelectionCastStateMouseAction(Drop, ActionInstance is not null);

    private void Drop(IReadOnlyList<SceneObject> hits)
    {
        if (!InputManager.IsMouseOrTouchOnCastRange())
        {
            NoValidRaycastMouseInputAction();
            return;
        }
        InputManager.DisableWaitingForTargetOrDiceMode();
        CastAction(ActionTargets);
    }
}

/// <summary>What has no target to choose waits on its slot until it is confirmed.</summary>
public sealed class NoTargetSelectionCastStateJoystickAction : BattleActionCastStatesAction
{
    public override void OnStartState()
    {
        base.OnStartState();
        InputManager.MoveActionInstanceToDicePlacementCastAction(null);
        (ActionInstance as RuneInstance)?.ActionDroppedOnBattleActionCastSpace();
        PromptChannels.Current.OnStartNoTargetSelectionCastStateJoystick.Raise();
    }

    public override void Execute(float d)
    {
        var isConfirmed = InputManager.TakeSelect(isEarlyMeant: false);
        if (ActionInstance is not { } held || !isConfirmed && !InputManager.GetCancelButtonUp())
            return;
        (held as RuneInstance)?.ToggleOnDragCanvasLayerAndCamera(mainCamera: false);
        if (isConfirmed)
            CastAction(ActionTargets);
        else
            InputManager.GetCancelButtonUpCancelBattleAction(held);
    }
}

/// <summary>The action hits all targets at once.</summary>
public sealed class MultipleTargetsCastStateMouseAction : NoTargetSelectionCastStateMouseAction
{
    public override CastAim Aim => CastAim.Group;
}

/// <summary>The action hits nobody, or finds its targets by itself.</summary>
public sealed class NoTargetCastStateMouseAction : NoTargetSelectionCastStateMouseAction
{
    public override CastAim Aim => CastAim.Nobody;
}

/// <summary>The action hits the target that was drawn when the die was picked up.</summary>
public sealed class RandomTargetCastStateMouseAction : NoTargetSelectionCastStateMouseAction;
