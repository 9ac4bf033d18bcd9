namespace Ondrel.GameStates;

/// <summary>An action that chooses dice is on its way to its slot.</summary>
public abstract class DiceTargetCastStateAction : Action
{
    protected static DiceTargetCastSpacePanel Panel => DiceTargetCastSpacePanel.Instance;

    public override void OnStartState()
    {
        base.OnStartState();
        BattleReferences.Instance.ChooseDiceActionInstance.SetValue(ActionInstance);
        // From now on the banner tells what to do.
        ActionInstance?.EndHoverTooltipOnly();
        (ActionInstance?.GetDiceActionLogic() as DiceActionLogic_ChooseDice)?.OnChooseDiceState.Raise();
    }
}

/// <summary>With a pad it goes there by itself.</summary>
public sealed class DiceTargetCastStateJoystickAction : DiceTargetCastStateAction
{
    /// <summary>The slots are laid out once the state has begun.</summary>
    public override void Execute(float d)
    {
        ActionInstance?.EndHover();
        Panel.PlaceAction();
    }
}

/// <summary>The player lays it there, or clicks the first die for it.</summary>
public sealed class DiceTargetCastStateMouseAction : DiceTargetCastStateAction
{
    public override void Execute(float d) => InputManager.MouseInput(Drop, DropOnNothing, ActionInstance is not null);

    /// <summary>
    /// The hand closes up once a die is dragged out of it, so that the outermost no longer lies where the player has seen it. It is
    /// meant all the same.
    /// </summary>
    public static DiceInstance? FindDie(SceneObject? hit) =>
        hit?.GetAbove<DiceInstance>()
        ?? (ActionInstance is { Dragging: true } ? PlayerDiceManager.Instance.FindDieNear(ActionInstance.Transform.Position) : null);

    private static void Drop(SceneObject hit)
    {
        if (hit.GetAbove<DiceTargetCastSpacePanel>() is not null)
            Panel.PlaceAction();
        else if (FindDie(hit) is { } die && die != ActionInstance)
            DropOn(die);
        else
            PutBack("TARGETSELECTING: Not a target");
    }

    private static void DropOnNothing()
    {
        if (FindDie(null) is { } die)
            DropOn(die);
        else
            PutBack("NOT A DICE CAST TARGET SPACE");
    }

    private static void DropOn(DiceInstance die)
    {
        if (Panel.Accepts(die))
        {
            Panel.PlaceAction();
            Panel.FirstFreeSlot!.ActionDrop(die);
        }
        else if (InputManager.IsDragEnding)
            PutBack("TARGETSELECTING: Not a die for this action");
    }
}
