/*
 * Passes pointer enter and exit to the inherited BeginHover and EndHover, and fills the
 * description panel from the modifier that Initialize stored, so Initialize has to come before the
 * first hover.
 */
namespace Ondrel;

/// <summary>Explains a modifier while its icon is pointed at.</summary>
public sealed class RunModifierZoomableInstance : ZoomableInstance, IPointerHover
{
    private RunModifier runModifier = null!;

    public void Initialize(RunModifier runModifier)
    {
        this.runModifier = runModifier;
        EnableActionDescriptionPanel = true;
    }

    public void OnPointerEnter(PointerEvent pointer) => BeginHover();

    public void OnPointerExit(PointerEvent pointer) => EndHover();

    protected override void InitializeActionDescriptionPanel() => ActionDescriptionPanel!.InitializeRunModifier(runModifier);
}
