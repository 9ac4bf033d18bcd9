/*
 * Points a grabbed die at its targets and casts the first action of its face. ActionGrabbed enters
 * ActionGameState, and the subclasses then write their targets onto the actions of that state: a
 * whole group, or one unit picked at random. CastFirstAction gets its targets from its caller and
 * reads Aim from the same state to choose between a unit, a group and no target.
 */
using Ondrel.BattleActions;
using Ondrel.GameStates;

namespace Ondrel;

/// <summary>Where a grabbed die may go.</summary>
public class DiceActionLogic : ActionLogic
{
    /// <summary>In which the player aims.</summary>
    public GameState ActionGameState { get; init; } = null!;

    /// <summary>
    /// The aim is read from the state's mouse actions, so a state without a
    /// BattleActionCastStatesAction makes First throw.
    /// </summary>
    public override CastAim Aim => ActionGameState.MouseActions.OfType<BattleActionCastStatesAction>().First().Aim;

    public virtual void ActionGrabbed() => GameStateManager.Instance.SetState(ActionGameState);

    /// <summary>A face that was made without a value is cast without one, whatever modifies it.</summary>
    public virtual void CastFirstAction(ActionFace face, List<SceneObject> targets, SceneObject? source)
    {
        var action = face.BattleAction!;
        // The test reads the raw value, the casts pass the modified one. ChooseSelfTargetState
        // counts as having a value even when the face holds NO_VALUE, so there a unit aim still
        // ends in CastTargetAmount.
        var hasValue = face.ActionValue != EffectsValues.NO_VALUE || ActionGameState is ChooseSelfTargetState;
        switch (Aim)
        {
            // A unit aim reads targets[0], so the list must hold at least one entry.
            case CastAim.Unit when hasValue:
                action.CastTargetAmount(targets[0], face.ModifiedActionValue, source);
                break;
            case CastAim.Unit:
                action.CastTarget(targets[0], source);
                break;
            case CastAim.Group when hasValue:
                action.AreaCastTargetAmount(targets, face.ModifiedActionValue, source);
                break;
            case CastAim.Group:
                action.AreaCastTarget(targets, source);
                break;
            case CastAim.Nobody when hasValue:
                action.CastAmount(face.ModifiedActionValue, source);
                break;
            case CastAim.Nobody:
                action.Cast(source);
                break;
        }
    }

    protected void AimAt(List<SceneObject> targets) => ActionGameState.SetTargetOnActions(targets);

    /// <summary>Whom fate picks is settled now. The player only learns who it may be.</summary>
    protected void AimAtOneOf(List<SceneObject> units)
    {
        // If PickFrom gives null, the state gets an empty list rather than one with a null in it.
        AimAt(PickFrom(units) is { } picked ? [picked] : []);
        ActionGameState.SetHighlightTargetOnActions(units);
    }
}

public sealed class DiceActionLogic_AllCompanions : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAt(Companions);
    }
}

/// <summary>The places of the broken ones.</summary>
public sealed class DiceActionLogic_AllCompanionsFainted : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        // A broken companion is aimed at through its sentinel's fainted target, not through an
        // object of its own.
        AimAt([
            .. CurrentCompanions.Instance.DecayedCompanions.Select(static broken => broken.Sentinel.CompanionFaintedTargetInstance.Object),
        ]);
    }
}

public sealed class DiceActionLogic_AllEnemies : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAt(Enemies);
    }
}

public sealed class DiceActionLogic_AllTargets : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAt(Everybody);
    }
}

public sealed class DiceActionLogic_RandomCompanion : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAtOneOf(Companions);
    }
}

public sealed class DiceActionLogic_RandomEnemy : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAtOneOf(Enemies);
    }
}

public sealed class DiceActionLogic_RandomTarget : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        AimAtOneOf(Everybody);
    }
}

public sealed class DiceActionLogic_RandomTarget_RandomPurifyCorruptAction : DiceActionLogic
{
    public override void ActionGrabbed()
    {
        base.ActionGrabbed();
        var grabbed = BattleHandler.Instance.CurrentActionInstance!;
        var hasSecondStrike = grabbed.ActionFace.BattleAction is PurifyAction or ConfuseAction;
        // The pick depends on the die's owner and on whether the action is a purify or confuse
        // one.
        List<SceneObject> targets = [PickForRandomStrike(grabbed.ActionOwner, hasSecondStrike)!];
        AimAt(targets);
        // With an electrostatic field on some unit only the picked target is highlighted; without
        // one everybody is, so the highlight doesn't give the pick away.
        var isSettled = CurrentActiveUnits.Instance.IsUnitWithElectrostaticField() is not null;
        ActionGameState.SetHighlightTargetOnActions(isSettled ? targets : Everybody);
    }
}
