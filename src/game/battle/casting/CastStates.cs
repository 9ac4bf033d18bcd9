using Ondrel.BattleActions;

namespace Ondrel.GameStates;

/// <summary>Casts what the player holds, once he has said where.</summary>
public abstract class BattleActionCastStatesAction : Action
{
    public virtual CastAim Aim => CastAim.Unit;

    /// <summary>With a value, or as an action that has none.</summary>
    protected static void CastAction(Action<SceneObject?> castAction, Action<SceneObject?> nonValueCastAction, SceneObject? target) =>
        BattleHandler.Instance.Cast(
            ActionInstance!.ActionFace.ActionValue == EffectsValues.NO_VALUE ? nonValueCastAction : castAction,
            target
        );

    protected static void NoValidRaycastMouseInputAction() => PutBack("TARGETSELECTING: Invalid Target");
}

/// <summary>It is dropped on the unit that it belongs to. Over anybody else it stays in the player's hand.</summary>
public sealed class OnDiceDropChooseSelfTarget : BattleActionCastStatesAction
{
    public override void Execute(float d) => InputManager.MouseInput(Drop, NotATarget, ActionInstance is not null);

    private static void Drop(SceneObject hit)
    {
        if (hit.Get<TargetInstance>() is null)
            NotATarget();
        else if (hit == ActionInstance!.ActionOwner)
        {
            var face = ActionInstance.ActionFace;
            BattleHandler.Instance.Cast(source => face.BattleAction!.CastTargetAmount(hit, face.ModifiedActionValue, source), hit);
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

/// <summary>It only has to leave the tray: whom it hits is no question.</summary>
public abstract class NoTargetSelectionCastStateMouseAction : BattleActionCastStatesAction
{
    public override void Execute(float d) => InputManager.MouseInputNoTargetSelectionCastStateMouseAction(Drop, ActionInstance is not null);

    protected abstract void CastAction(ActionFace face, BattleAction action);

    private void Drop(IReadOnlyList<SceneObject> hits)
    {
        if (!InputManager.IsMouseOrTouchOnCastRange())
        {
            NoValidRaycastMouseInputAction();
            return;
        }
        InputManager.DisableWaitingForTargetOrDiceMode();
        CastAction(ActionInstance!.ActionFace, ActionInstance.ActionFace.BattleAction!);
    }
}

/// <summary>It hits all targets at once.</summary>
public sealed class MultipleTargetsCastStateMouseAction : NoTargetSelectionCastStateMouseAction
{
    public override CastAim Aim => CastAim.Group;

    protected override void CastAction(ActionFace face, BattleAction action) =>
        CastAction(
            source => action.AreaCastTargetAmount(ActionTargets, face.ModifiedActionValue, source),
            source => action.AreaCastTarget(ActionTargets, source),
            null
        );
}

/// <summary>It hits nobody.</summary>
public sealed class NoTargetCastStateMouseAction : NoTargetSelectionCastStateMouseAction
{
    public override CastAim Aim => CastAim.Nobody;

    protected override void CastAction(ActionFace face, BattleAction action) =>
        CastAction(source => action.CastAmount(face.ModifiedActionValue, source), action.Cast, null);
}

/// <summary>It hits the target that was drawn when the die was picked up. Without one it is used up all the same.</summary>
public sealed class RandomTargetCastStateMouseAction : NoTargetSelectionCastStateMouseAction
{
    protected override void CastAction(ActionFace face, BattleAction action)
    {
        if (ActionTargets is [var target, ..])
        {
            CastAction(
                source => action.CastTargetAmount(target, face.ModifiedActionValue, source),
                source => action.CastTarget(target, source),
                target
            );
            return;
        }
        ActionCasted();
        States.SetChooseActionState();
    }
}
