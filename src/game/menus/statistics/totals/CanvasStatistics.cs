using Tallbrook;

namespace Ondrel;

/// <summary>The tab of totals: a panel for all characters together, and one for each.</summary>
public sealed class CanvasStatistics : MenuPage
{
    private readonly List<PanelStatistics> panels = [];

    /// <summary>The scrolling column that holds the panels.</summary>
    public Box Content { get; set; } = null!;

    public IReadOnlyList<PanelStatistics> Panels => panels;

    public ScrollView ScrollView => Content.Object.GetAbove<ScrollView>()!;

    public override void OnInitializeGameStatsAndCompendium()
    {
        Clear();
        foreach (var group in CharacterStatistics.All)
            panels.Add(new(Content, group));
        Reload();
        ScrollView.Position = 1;
    }

    public override void OnLanguageChanged() => Reload();

    /// <summary>Writes all texts anew. The stored values stay as they were read.</summary>
    public void Reload()
    {
        foreach (var panel in panels)
            panel.Reload();
    }

    public void Clear()
    {
        Content.Clear();
        panels.Clear();
    }
}
