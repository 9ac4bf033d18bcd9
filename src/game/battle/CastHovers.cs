namespace Ondrel.GameStates;

/// <summary>What needs no target lights up while a release would cast it.</summary>
public class OnMouseOverNoTargetSelectionAction : Action
{
    private bool alreadyHighlighted;

    public override void OnStartState() => alreadyHighlighted = false;

    public override void OnEndState() => Highlight(false);

    public override void Execute(float d) => Highlight(ActionInstance is not null && InputManager.IsMouseOrTouchOnCastRange());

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

/// <summary>And so do all whom it would hit.</summary>
public sealed class OnMouseOverMultipleTargetsCastAction : OnMouseOverNoTargetSelectionAction
{
    protected override void OnMouseOver()
    {
        base.OnMouseOver();
        foreach (var target in ActionTargets) target.Get<TargetInstance>()?.OnPointerEnter(default);
    }

    protected override void OnMouseExit()
    {
        base.OnMouseExit();
        foreach (var target in ActionTargets) target.Get<TargetInstance>()?.OnPointerExit(default);
    }
}

/// <summary>A question mark stands over everybody whom it might hit.</summary>
public sealed class OnMouseOverRandomTargetAction : OnMouseOverNoTargetSelectionAction
{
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
