/*
 * Fills the blessings' page with one panel for each character and counts the discovered blessings
 * in its title. OnInitializeGameStatsAndCompendium gathers the lists, writes the title and starts
 * Populate, which spreads the work over several steps. The rows it collects are what the keys walk
 * through.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The compendium's blessings, a panel for each character.</summary>
public sealed class BlessingsCanvas : CompendiumTab
{
    /// <summary>
    /// Empty until the game's data is ready; a change of language before that counts a total of 0.
    /// </summary>
    private CompendiumOmensList[] charactersListOrder = [];

    public List<PanelBlessings> PanelBlessings { get; } = [];

    /// <summary>The rows of all grids, from the top.</summary>
    public List<List<BlessingStateComponent>> ListAllBlessingsStateComponents { get; } = [];

    public bool IsPopulated { get; private set; }

    public override void OnLanguageChanged()
    {
        Title.Text = Counted(
            Texts.GetLocalizedString("Blessings"),
            (int)OmensListsList.Instance.GetBlessingsDiscoveredAmount(),
            charactersListOrder.Sum(static list => list.GetBlessingsCount())
        );
        foreach (var panel in PanelBlessings)
            panel.Refresh();
    }

    public override void OnInitializeGameStatsAndCompendium()
    {
        charactersListOrder =
        [
            .. GetCharactersOrder().Select(static owner => new CompendiumOmensList(OmensListsList.Instance.GetOmensList(owner)!)),
        ];
        OnLanguageChanged();
        // The screen stays active when this page is turned away, and ends with the title.
        Object.GetAbove<Screen>()!.Run(Populate());
    }

    private IEnumerator Populate()
    {
        foreach (var list in charactersListOrder)
        {
            var panel = new Box(Content).Column(Gaps.Tight).Object.Add<PanelBlessings>();
            PanelBlessings.Add(panel);
            // Waits until the panel has made all its cells, so the shared list takes in only
            // finished rows, one character at a time.
            yield return panel.Initialize(list);
            ListAllBlessingsStateComponents.AddRange([
                .. panel.ListStarBlessings,
                .. panel.ListBlackHoleBlessings,
                .. panel.ListEventBlessings,
            ]);
        }
        IsPopulated = true;
    }
}
