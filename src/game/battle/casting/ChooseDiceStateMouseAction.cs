namespace Ondrel.GameStates;

/// <summary>
/// A click or a drag brings dice onto the free slots and back. One that is let go beside them, but on their panel, takes the first.
/// </summary>
public sealed class ChooseDiceStateMouseAction : Action
{
    private const string NotASlot = "NOT A DICE CAST TARGET SPACE";

    public override void Execute(float d)
    {
        InputManager.TouchDragInput();
        InputManager.MouseInput(Drop, static () => PutBack(ActionInstance is null ? "No UI Object" : NotASlot), beforeRaycastCheck: true);
    }

    private static void Drop(SceneObject hit)
    {
        if (ActionInstance is not DiceInstance die)
        {
            if (hit.GetAbove<DiceInstance>() is { } clicked && InputManager.IsTouched(clicked))
                DiceTargetCastSpacePanel.Instance.Toggle(clicked);
            return;
        }
        if (die.DiceState is DiceState.OnHand or DiceState.ReturningToHandAfterDrag)
            return;
        var slot = hit.GetAbove<DiceTargetCastSpaceInstance>() is { DiceInstance: null } free ? free : FirstFreeSlotAt(hit);
        if (slot is null)
            PutBack(NotASlot);
        else
            DiceTargetCastSpacePanel.Instance.Choose(die, slot);
    }

    /// <summary>The panel is also met where a die or the action itself lies on it.</summary>
    private static DiceTargetCastSpaceInstance? FirstFreeSlotAt(SceneObject hit)
    {
        var thing = hit.GetAbove<ActionInstance>();
        var isOnPanel =
            hit.GetAbove<DiceTargetCastSpacePanel>() is not null
            || thing is DiceInstance { DiceTargetCastSpaceInstance: not null }
            || thing == BattleReferences.Instance.ChooseDiceActionInstance.Value;
        return isOnPanel ? DiceTargetCastSpacePanel.Instance.FirstFreeSlot : null;
    }
}
