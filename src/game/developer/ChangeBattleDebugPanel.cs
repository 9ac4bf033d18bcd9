namespace Ondrel;

/// <summary>Every battle of the game, to be jumped into.</summary>
public sealed class ChangeBattleDebugPanel : Component
{
    private readonly List<BattlePackageDebugPanel> panels = [];

    /// <summary>The cells in which the battles stand.</summary>
    public Box Content { get; set; } = null!;

    public IReadOnlyList<BattlePackageDebugPanel> Panels => panels;

    public void Initialize()
    {
        foreach (var package in BattleCorruptedAnimalsList.Instance.EnemiesPackages)
        {
            var panel = BattlePackageDebugPanel.Add(Content.Area());
            panel.Initialize(package);
            panels.Add(panel);
        }
    }

    public void CloseChangeBattleDebugPanel()
    {
        foreach (var panel in panels)
            panel.Object.Destroy();
        panels.Clear();
    }
}
