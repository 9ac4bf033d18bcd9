/*
 * Lights up a held action that needs no target for as long as it could be cast where it is.
 * Execute works out the wanted state and Highlight turns it into single OnMouseOver and
 * OnMouseExit calls, which subclasses extend.
 */
namespace Ondrel.GameStates;

/// <summary>What needs no target lights up while a release would cast it.</summary>
public abstract class OnMouseOverNoTargetSelectionAction : AimingAction
{
    private bool alreadyHighlighted;

    /// <summary>
    /// Null when what is held has no die outline, such as when nothing is held; the calls on it are
    /// then skipped.
    /// </summary>
    private static DiceInstanceOutlineHandler? HeldDieOutline => ActionInstance?.ActionInstanceOutlineHandler as DiceInstanceOutlineHandler;

    public override void OnStartState()
    {
        base.OnStartState();
        alreadyHighlighted = false;
    }

    public override void OnEndState()
    {
        Highlight(highlight: false);
        base.OnEndState();
    }

    public override void Execute(float d) => Highlight(ActionInstance is not null && IsCastableHere());

    /// <summary>With a pad it lies on its slot at once, and only waits to be confirmed.</summary>
    protected virtual bool IsCastableHere() => InputManager.IsJoystickBeingUsed || InputManager.IsMouseOrTouchOnCastRange();

    protected virtual void OnMouseOver()
    {
        HeldDieOutline?.OnSetTransitionOutlineLayerYellowHighlightColor();
        (ActionInstance as RuneInstance)?.HighlightRuneInstance();
    }

    protected virtual void OnMouseExit()
    {
        HeldDieOutline?.UpdateTransitionOutlineLayer();
        (ActionInstance as RuneInstance)?.RemoveHighlightRuneInstance();
    }

    private void Highlight(bool highlight)
    {
        // Only a change gets through, so OnEndState calls OnMouseExit only if the light was on.
        if (highlight == alreadyHighlighted)
            return;
        alreadyHighlighted = highlight;
        if (highlight)
            OnMouseOver();
        else
            OnMouseExit();
    }
}
