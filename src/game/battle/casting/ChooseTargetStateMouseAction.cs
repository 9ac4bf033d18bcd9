/*
 * Casts the held action on the single unit it is dropped on. Drop lets through only targets of the
 * listed kinds, and TargetSelected then asks the action's condition before it hands CastAction two
 * ways to cast, one with the face's modified value and one without.
 */
using Ondrel.BattleActions;

namespace Ondrel.GameStates;

/// <summary>It is dropped on one unit.</summary>
public sealed class ChooseTargetStateMouseAction : BattleActionCastStatesAction
{
    /// <summary>Whom it may hit.</summary>
    public IReadOnlyList<TargetEnum> TargetUnits { get; init; } = [];

    public override void Execute(float d) => InputManager.MouseInput(Drop, NoValidRaycastMouseInputAction, ActionInstance is not null);

    private void Drop(SceneObject hit)
    {
        if (hit.Get<TargetInstance>() is { } target && TargetUnits.Contains(target.TargetEnum))
            TargetSelected(target);
        else
            NoValidRaycastMouseInputAction();
    }

    /// <summary>A broken sentinel is only a place: it has no say.</summary>
    private void TargetSelected(TargetInstance target)
    {
        var face = ActionInstance!.ActionFace;
        var action = ActionInstance.ActionFace.BattleAction!;
        var unit = target.Object;
        // If no stats are found, unit stays the target's own object and the condition is not
        // asked.
        if (target.Object.GetAbove<CorruptionStats>() is { } stats)
        {
            unit = stats.Object;
            if (!action.CheckCondition(unit, face.ModifiedActionValue))
            {
                // A refused unit ends here: the action stops following the mouse and nothing is
                // cast.
                ActionInstance.StopFollowingMouse();
                return;
            }
        }
        CastAction(
            source => action.CastTargetAmount(unit, face.ModifiedActionValue, source),
            source => action.CastTarget(unit, source),
            unit
        );
    }
}
