namespace Ondrel.GameStates;

/// <summary>From the moment something is held, a soft light shows whom it could hit.</summary>
public abstract class AimingAction : Action
{
    private IReadOnlyList<TargetInstance> withinReach = [];

    public override void OnEndState()
    {
        base.OnEndState();
        ShowWithinReach([]);
    }

    protected void ShowWithinReach(IEnumerable<SceneObject> units)
    {
        foreach (var target in withinReach)
            target.ToggleWithinReach(false);
        withinReach = [.. units.Select(static unit => unit.Get<TargetInstance>()).OfType<TargetInstance>()];
        foreach (var target in withinReach)
            target.ToggleWithinReach(true);
    }
}

/// <summary>Only the owner of the held die lights up under the pointer.</summary>
public sealed class OnMouseOverChooseSelfTarget : OnMouseOverChooseTarget
{
    protected override bool IsAccepted(TargetInstance target) => target.Object == ActionInstance?.ActionOwner;
}

/// <summary>An action that chooses dice lights up over its slot or over a die that it takes, and a chosen die over a free slot.</summary>
public sealed class OnMouseOverDiceTargetCastState : OnMouseOverNoTargetSelectionAction
{
    protected override bool IsCastableHere()
    {
        var first = World.Current.Pointer.Hits.FirstOrDefault();
        if (States.IsOnChooseDiceState)
            return first?.GetAbove<DiceTargetCastSpaceInstance>() is { DiceInstance: null };
        return first?.GetAbove<DiceTargetCastSpacePanel>() is not null
            || DiceTargetCastStateMouseAction.FindDie(first) is { } die
                && ActionInstance!.GetDiceActionLogic() is DiceActionLogic_ChooseDice logic
                && logic.Takes(die, ActionInstance);
    }
}

/// <summary>All units that the held die would hit light up with it.</summary>
public class OnMouseOverMultipleTargetsCastAction : OnMouseOverNoTargetSelectionAction
{
    public override void SetActionTargets(List<SceneObject> targets)
    {
        base.SetActionTargets(targets);
        ShowWithinReach(targets);
    }

    protected override void OnMouseOver()
    {
        base.OnMouseOver();
        foreach (var target in ActionTargets)
            target.Get<TargetInstance>()?.OnMouseOver();
    }

    protected override void OnMouseExit()
    {
        base.OnMouseExit();
        foreach (var target in ActionTargets)
            target.Get<TargetInstance>()?.OnMouseExit();
    }
}

/// <summary>What hits nobody is dropped on its owner, who lights up like a target.</summary>
public sealed class OnMouseOverNoTargetCastAction : OnMouseOverMultipleTargetsCastAction
{
    public override void OnStartState()
    {
        base.OnStartState();
        SetActionTargets(ActionInstance?.ActionOwner is { } owner ? [owner] : []);
    }
}
