namespace Ondrel;

/// <summary>One of the run's modifiers on the ribbon.</summary>
public sealed class ModifierLevelIconAndLevelPanelUpperHUD : ZoomableInstance
{
    public Image IconImage { get; set; } = null!;

    public RunModifier RunModifier { get; private set; } = null!;

    public void Initialize(RunModifier runModifier)
    {
        RunModifier = runModifier;
        IconImage.Sprite = runModifier.RunModifierIcon;
        EnableActionDescriptionPanel = true;
        Object.SetActive(true);
    }

    protected override void InitializeActionDescriptionPanel() => ActionDescriptionPanel!.InitializeRunModifier(RunModifier);
}

/// <summary>Stands for the modifiers that the ribbon has no room for.</summary>
public sealed class MoreModifierLevelIconAndLevelPanelUpperHUD : Component
{
    public VoidEvent OnClickMoreModifierLevelIcon { get; } = new();

    public void Initialize() => Object.SetActive(true);

    public void OnClick() => OnClickMoreModifierLevelIcon.Raise();
}
