/*
 * Casts the held action on one unit that the player picks, by mouse or by pad. The mouse variant
 * resolves whatever the action is dropped on and checks its kind at that moment, while the pad
 * variant filters the units once when the state starts and then only steps through that list. Both
 * end in TargetSelected, which asks the action's own condition before it casts. The self-target
 * variant replaces both the filter and the confirmation.
 */
namespace Ondrel.GameStates;

/// <summary>Casts what the player holds on one unit of the player's choice.</summary>
public abstract class ChooseTargetStateAction : BattleActionCastStatesAction
{
    /// <summary>The kinds of unit that may be chosen.</summary>
    public IReadOnlyList<TargetEnum> TargetUnits { get; init; } = [];

    /// <summary>The action may refuse a unit, but not the place of a broken sentinel.</summary>
    protected static void TargetSelected(TargetInstance target)
    {
        var face = ActionInstance!.ActionFace;
        var unit = target.Object.GetAbove<CorruptionStats>()?.Object;
        // Without CorruptionStats at or above the target there is no unit to ask about, so the
        // condition is skipped and the cast goes to the target's own object. Otherwise the cast
        // goes to the object that carries the stats, which may be an ancestor of the one that was
        // hit.
        if (unit is null || face.BattleAction!.CheckCondition(unit, face.ModifiedActionValue))
            CastAction([unit ?? target.Object]);
        else
        {
            Refuse(NoEffect, target.Object);
            ActionInstance.StopFollowingMouse();
        }
    }
}

public sealed class ChooseTargetStateMouseAction : ChooseTargetStateAction
{
    public override void Execute(float d) => InputManager.MouseInput(Drop, NoValidRaycastMouseInputAction, ActionInstance is not null);

    private void Drop(SceneObject hit)
    {
        var target = TargetInstance.At(hit);
        if (target is not null && TargetUnits.Contains(target.TargetEnum))
        {
            TargetSelected(target);
            return;
        }
        // A hit on something that is no target at all gets no message, only the common handling
        // below. That handling is for failed drops: the accepted branch has returned by then, even
        // if TargetSelected refused the unit.
        if (target is not null)
            RefuseKind(target);
        NoValidRaycastMouseInputAction();
    }

    /// <summary>Says on whom alone the action works.</summary>
    private void RefuseKind(TargetInstance target)
    {
        // List patterns match length and order: a lone PLAYER matches here, COMPANION followed by
        // COMPANIONFAINTED falls under "OnlySentinels", and PLAYER, COMPANION, ENEMY matches no
        // pattern and gets NoEffect.
        if (TargetUnits is [TargetEnum.PLAYER])
            Refuse("OnlyThisOne", BattleHandler.Instance.PlayerSceneObject);
        else
            Refuse(
                TargetUnits switch
                {
                    [TargetEnum.ENEMY] => "OnlyEnemies",
                    [TargetEnum.COMPANIONFAINTED] => "OnlyBrokenSentinels",
                    [TargetEnum.COMPANION, ..] => "OnlySentinels",
                    _ => NoEffect,
                },
                target.Object
            );
    }
}

/// <summary>The pad goes from unit to unit, and what is held with it.</summary>
public class ChooseTargetStateJoystickAction : ChooseTargetStateAction
{
    public override void OnStartState()
    {
        base.OnStartState();
        // The list must be filled before the jump to its first entry. IsAccepted is overridable,
        // so a subclass narrows what the pad can reach.
        InputManager.PopulateTargetInstanceLists(CurrentActiveUnits.Instance.Targets.Where(IsAccepted));
        InputManager.GoToFirstTargetInstance();
        PromptChannels.Current.OnStartAnyChooseTargetStateJoystick.Raise();
    }

    public override void Execute(float d)
    {
        if (InputManager.TargetInstanceInput())
            PromptChannels.Current.OnStartAnyChooseTargetStateJoystick.Raise();
        // Moving between targets works with empty hands, but confirming and cancelling need a held
        // action.
        if (ActionInstance is not { } held)
            return;
        if (InputManager.TakeSelect(isEarlyMeant: false) && InputManager.CurrentTargetInstance is { } target)
        {
            InputManager.KillActionInstanceMovementTween();
            Confirm(target);
        }
        else
            InputManager.GetCancelButtonUpCancelBattleAction(held);
    }

    protected virtual bool IsAccepted(TargetInstance target) => TargetUnits.Contains(target.TargetEnum);

    protected virtual void Confirm(TargetInstance target) => TargetSelected(target);
}

/// <summary>Nobody but the owner of the held die can be aimed at.</summary>
public sealed class ChooseSelfTargetStateJoystickAction : ChooseTargetStateJoystickAction
{
    /// <summary>
    /// Replaces the check by kind, so TargetUnits may stay empty here. The owner is read when the
    /// state starts, as the list is filled then.
    /// </summary>
    protected override bool IsAccepted(TargetInstance target) => target.Object == ActionInstance?.ActionOwner;

    /// <summary>
    /// Goes straight to the cast, without the condition and the stats lookup of TargetSelected.
    /// </summary>
    protected override void Confirm(TargetInstance target) => CastAction([target.Object]);
}
