/*
 * Passes the compendium's opening, closing and change of tab on to its three pages, which decide
 * for themselves what to do.
 */
namespace Ondrel;

/// <summary>Turns the compendium's pages, and tells them when the player comes and goes.</summary>
public sealed class CompendiumCanvas : Component
{
    public DiceCanvas DiceCanvas { get; set; } = null!;

    public BlessingsCanvas BlessingsCanvas { get; set; } = null!;

    public SentinelsCanvas SentinelsCanvas { get; set; } = null!;

    /// <summary>
    /// The order is the tabs' numbering: 0 dice, 1 blessings, 2 sentinels. OpenTab throws on any
    /// other index before a page has changed.
    /// </summary>
    private CompendiumTab[] Pages => [DiceCanvas, BlessingsCanvas, SentinelsCanvas];

    public void OpenTab(int index)
    {
        var page = Pages[index];
        foreach (var other in Pages.Where(other => other != page))
            other.OtherTabPressed();
        page.TabPressed();
    }

    public void OnCompendiumButtonPressed()
    {
        foreach (var page in Pages)
            page.OnCompendiumButtonPressed();
    }

    public void OnCompendiumBackButtonPressed()
    {
        foreach (var page in Pages)
            page.OnCompendiumBackButtonPressed();
    }
}
