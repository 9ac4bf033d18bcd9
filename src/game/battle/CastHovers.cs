namespace Ondrel.GameStates;

/// <summary>From the moment something is held, a soft light shows whom it could hit.</summary>
public abstract class AimingAction : Action
{
    private IReadOnlyList<TargetInstance> withinReach = [];

    public override void OnEndState() => ShowWithinReach([]);

    protected void ShowWithinReach(IEnumerable<SceneObject> units)
    {
        foreach (var target in withinReach) target.ToggleWithinReach(false);
        withinReach = [.. units.Select(static unit => unit.Get<TargetInstance>()).OfType<TargetInstance>()];
        foreach (var target in withinReach) target.ToggleWithinReach(true);
    }
}

/// <summary>The unit under the pointer lights up if a release may cast on it.</summary>
public class OnMouseOverChooseTarget : AimingAction
{
    private TargetInstance? previouslyRaycastResult;

    /// <inheritdoc cref="ChooseTargetStateMouseAction.TargetUnits"/>
    public IReadOnlyList<TargetEnum> TargetUnits { get; init; } = [];

    public override void OnStartState() => ShowWithinReach(CurrentActiveUnits.Instance.GetCurrentActiveUnits().Where(IsWorthIt));

    public override void OnEndState()
    {
        MoveOver(null);
        base.OnEndState();
    }

    public override void Execute(float d) =>
        MoveOver(World.Current.Pointer.Hits is [var first, ..] && first.Get<TargetInstance>() is { } target && IsAccepted(target) ? target : null);

    protected virtual bool IsAccepted(TargetInstance target) => TargetUnits.Contains(target.TargetEnum);

    /// <summary>Who has nothing to be purified may be purified all the same, but nobody invites the player to waste a die.</summary>
    private bool IsWorthIt(SceneObject unit) => ActionInstance?.ActionFace is { BattleAction: { } action, ModifiedActionValue: var value }
        && IsAccepted(unit.Get<TargetInstance>()!) && action.CheckCondition(unit, value)
        && !(action is BattleActions.PurifyAction && unit.Get<CorruptionStats>()!.CurrentCorruption == 0);

    private void MoveOver(TargetInstance? current)
    {
        if (current == previouslyRaycastResult) return;
        previouslyRaycastResult.OrNull()?.OnMouseExit();
        previouslyRaycastResult = current;
        current?.OnMouseOver();
    }
}

/// <summary>Only the owner of the die does.</summary>
public sealed class OnMouseOverChooseSelfTarget : OnMouseOverChooseTarget
{
    protected override bool IsAccepted(TargetInstance target) => target.Object == ActionInstance?.ActionOwner;
}

/// <summary>What needs no target lights up while a release would cast it.</summary>
public class OnMouseOverNoTargetSelectionAction : AimingAction
{
    private bool alreadyHighlighted;

    public override void OnStartState() => alreadyHighlighted = false;

    public override void OnEndState()
    {
        Highlight(false);
        base.OnEndState();
    }

    public override void Execute(float d) => Highlight(ActionInstance is not null && IsCastableHere());

    protected virtual bool IsCastableHere() => InputManager.IsMouseOrTouchOnCastRange();

    protected virtual void OnMouseOver() => (ActionInstance?.ActionInstanceOutlineHandler as DiceInstanceOutlineHandler)?.OnSetTransitionOutlineLayerYellowHighlightColor();

    protected virtual void OnMouseExit() => (ActionInstance?.ActionInstanceOutlineHandler as DiceInstanceOutlineHandler)?.UpdateTransitionOutlineLayer();

    private void Highlight(bool highlight)
    {
        if (highlight == alreadyHighlighted) return;
        alreadyHighlighted = highlight;
        if (highlight) OnMouseOver();
        else OnMouseExit();
    }
}

/// <summary>So does an action that chooses dice, over its slot or over a die that it takes, and then such a die over a free slot.</summary>
public sealed class OnMouseOverDiceTargetCastState : OnMouseOverNoTargetSelectionAction
{
    protected override bool IsCastableHere()
    {
        if (World.Current.Pointer.Hits is not [var first, ..]) return false;
        if (States.IsOnChooseDiceState) return first.GetAbove<DiceTargetCastSpaceInstance>() is { DiceInstance: null };
        return first.GetAbove<DiceTargetCastSpacePanel>() is not null
            || first.GetAbove<DiceInstance>() is { } die && die != ActionInstance && ActionInstance!.GetDiceActionLogic() is DiceActionLogic_ChooseDice logic
            && die.CanDrag(logic.ChooseDicesState) && ActionInstance.ActionFace.BattleAction is BattleActions.ChooseDiceAction action && action.CheckCondition(die);
    }
}

/// <summary>And so do all whom it would hit.</summary>
public sealed class OnMouseOverMultipleTargetsCastAction : OnMouseOverNoTargetSelectionAction
{
    public override void SetActionTargets(List<SceneObject> targets)
    {
        base.SetActionTargets(targets);
        ShowWithinReach(targets);
    }

    protected override void OnMouseOver()
    {
        base.OnMouseOver();
        foreach (var target in ActionTargets) target.Get<TargetInstance>()?.OnMouseOver();
    }

    protected override void OnMouseExit()
    {
        base.OnMouseExit();
        foreach (var target in ActionTargets) target.Get<TargetInstance>()?.OnMouseExit();
    }
}

/// <summary>A question mark stands over everybody whom it might hit.</summary>
public sealed class OnMouseOverRandomTargetAction : OnMouseOverNoTargetSelectionAction
{
    public override void SetActionHighlightTargets(List<SceneObject> targets)
    {
        base.SetActionHighlightTargets(targets);
        ShowWithinReach(targets);
    }

    protected override void OnMouseOver()
    {
        base.OnMouseOver();
        ToggleQuestionMarks(true);
    }

    protected override void OnMouseExit()
    {
        base.OnMouseExit();
        ToggleQuestionMarks(false);
    }

    private void ToggleQuestionMarks(bool value)
    {
        foreach (var target in ActionHighlightTargets) target.GetBelow<DicePlacement>()?.ToggleQuestionMark(value);
    }
}
