namespace Ondrel.GameStates;

/// <summary>What needs no target lights up while a release would cast it.</summary>
public class OnMouseOverNoTargetSelectionAction : AimingAction
{
    private bool alreadyHighlighted;

    public override void OnStartState() => alreadyHighlighted = false;

    public override void OnEndState()
    {
        Highlight(highlight: false);
        base.OnEndState();
    }

    public override void Execute(float d) => Highlight(ActionInstance is not null && IsCastableHere());

    protected virtual bool IsCastableHere() => InputManager.IsMouseOrTouchOnCastRange();

    protected virtual void OnMouseOver() =>
        (ActionInstance?.ActionInstanceOutlineHandler as DiceInstanceOutlineHandler)?.OnSetTransitionOutlineLayerYellowHighlightColor();

    protected virtual void OnMouseExit() =>
        (ActionInstance?.ActionInstanceOutlineHandler as DiceInstanceOutlineHandler)?.UpdateTransitionOutlineLayer();

    private void Highlight(bool highlight)
    {
        if (highlight == alreadyHighlighted)
            return;
        alreadyHighlighted = highlight;
        if (highlight)
            OnMouseOver();
        else
            OnMouseExit();
    }
}
