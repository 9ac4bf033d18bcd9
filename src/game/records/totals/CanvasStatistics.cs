using Tallbrook;

namespace Ondrel;

/// <summary>The tab of totals: a panel for all characters together, and one for each. It fills itself when it is first seen.</summary>
public sealed class CanvasStatistics : Component
{
    private readonly List<PanelStatistics> panels = [];
    private int shownLanguage;

    /// <summary>The scrolling column that holds the panels.</summary>
    public Box Content { get; set; } = null!;

    public IReadOnlyList<PanelStatistics> Panels => panels;

    public ScrollBar Scrollbar => ScrollView.Bar!;

    private ScrollView ScrollView => Content.Object.GetAbove<ScrollView>()!;

    public void OnInitializeGameStatsAndCompendium()
    {
        Clear();
        foreach (var group in CharacterStatistics.All)
            panels.Add(new(Content, group));
        Reload();
        ScrollView.Position = 1;
    }

    /// <summary>Writes all texts anew. The stored values stay as they were read.</summary>
    public void Reload()
    {
        shownLanguage = LanguagesIndexes.CurrentLanguageIndex;
        foreach (var panel in panels)
            panel.Reload();
    }

    public void Clear()
    {
        Content.Clear();
        panels.Clear();
    }

    protected override void Start() => OnInitializeGameStatsAndCompendium();

    protected override void Step()
    {
        if (shownLanguage != LanguagesIndexes.CurrentLanguageIndex)
            Reload();
    }
}
