/*
 * Adds question marks over the possible targets to the highlight of an action that needs no
 * aiming, switching them on and off together with it.
 */
namespace Ondrel.GameStates;

/// <summary>A question mark stands over everybody whom it might hit.</summary>
public sealed class OnMouseOverRandomTargetAction : OnMouseOverNoTargetSelectionAction
{
    public override void SetActionHighlightTargets(List<SceneObject> targets)
    {
        base.SetActionHighlightTargets(targets);
        // The reach is shown as soon as the targets are set, whether or not the held action is
        // lit.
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
        // Targets without a DicePlacement below them are skipped.
        foreach (var target in ActionHighlightTargets)
            target.GetBelow<DicePlacement>()?.ToggleQuestionMark(value);
    }
}
