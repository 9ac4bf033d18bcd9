namespace Ondrel;

/// <summary>Every battle of the game, to be jumped into.</summary>
public sealed class ChangeBattleDebugPanel : Component
{
    private readonly List<BattlePackageDebugPanel> panels = [];

    /// <summary>The cells in which the battles stand.</summary>
    public Box Content { get; set; } = null!;

    /// <summary>Narrows the list down to one area. The choice lasts as long as the scene.</summary>
    public DropDown AreaChoice { get; set; } = null!;

    private static AreaEnum[] Areas => MapHandler.Instance.AreaOrder;

    public void Initialize()
    {
        foreach (var package in BattleCorruptedAnimalsList.Instance.EnemiesPackages)
        {
            var panel = BattlePackageDebugPanel.Add(Content.Area());
            panel.Initialize(package);
            panels.Add(panel);
        }
        ShowArea(AreaChoice.Value);
    }

    public void CloseChangeBattleDebugPanel()
    {
        foreach (var panel in panels)
            panel.Object.Destroy();
        panels.Clear();
    }

    protected override void Start()
    {
        AreaChoice.SetOptions([
            "All areas",
            .. Areas.Select(static area => area.AreaEnviromentData.AreaName.GetLocalizedString()),
            "Events",
        ]);
        AreaChoice.OnValueChanged.Add(ShowArea);
    }

    /// <summary>The first option stands for all battles, the last for those that no map has.</summary>
    private void ShowArea(int option)
    {
        var area = Areas.ElementAtOrDefault(option - 1)?.AreaEnviromentData;
        foreach (var panel in panels)
            panel.Object.SetActive(option == 0 || panel.Area?.AreaEnviromentData == area);
    }
}
