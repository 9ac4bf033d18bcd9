namespace Ondrel;

/// <summary>The switch of a modifier in a list. Its tooltip names the chosen modifiers that would give way to this one, and explains the words of its rule.</summary>
public sealed class ModifierSwitchZoomableInstance : ZoomableInstance
{
    private RunModifier runModifier = null!;
    private IReadOnlyList<RunModifier> rivals = [];

    /// <summary>Without rivals there is nothing to say, and an open tooltip closes.</summary>
    public void Initialize(RunModifier runModifier, IReadOnlyList<RunModifier> rivals)
    {
        if (rivals.Count == 0)
            EndHoverTooltipOnly();
        this.runModifier = runModifier;
        this.rivals = rivals;
        EnableActionDescriptionPanel = rivals.Count > 0;
    }

    protected override void InitializeActionDescriptionPanel() => ActionDescriptionPanel!.InitializeMutedModifier(runModifier, rivals);
}
