namespace Ondrel;

/// <summary>One of the run's modifiers on the ribbon.</summary>
public class ModifierLevelIconAndLevelPanelUpperHUD : Component
{
    public Image IconImage { get; set; } = null!;

    public RunModifier RunModifier { get; private set; } = null!;

    public RunModifierZoomableInstance ZoomableInstance => field ??= Object.GetBelow<RunModifierZoomableInstance>(withInactive: true)!;

    public void Initialize(RunModifier runModifier)
    {
        RunModifier = runModifier;
        IconImage.Sprite = runModifier.RunModifierIcon;
        Object.SetActive(true);
        ZoomableInstance.Initialize(runModifier);
    }
}

/// <summary>Stands for the modifiers that the ribbon has no room for.</summary>
public sealed class MoreModifierLevelIconAndLevelPanelUpperHUD : Component
{
    public VoidEvent OnClickMoreModifierLevelIcon { get; } = new();

    public void Initialize() => Object.SetActive(true);

    public void OnClick() => OnClickMoreModifierLevelIcon.Raise();
}

/// <summary>What a pad can point at on the ribbon.</summary>
public sealed class RunModifiersHolders : Component
{
    public IReadOnlyList<ZoomableInstance> ModifiersZoomablesInstances { get; set; } = [];

    public ZoomableInstance MoreModifiersZoomablesInstances { get; set; } = null!;

    /// <summary>The levels of the run's ladders, from the lower sign up.</summary>
    public IReadOnlyList<ZoomableInstance> LevelZoomablesInstances { get; set; } = [];

    /// <summary>From the foot of the ribbon up.</summary>
    public IEnumerable<ZoomableInstance> ZoomableInstances =>
        [MoreModifiersZoomablesInstances, .. ModifiersZoomablesInstances.Reverse(), .. LevelZoomablesInstances];
}
