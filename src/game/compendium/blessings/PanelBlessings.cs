/*
 * Lays out one character's blessings under a title with their count. Initialize must come first,
 * as it sets the list that Refresh and GetTitleText read. It then awaits Spawn for each of the
 * three kinds, which makes the cells and records them in rows that match the grid.
 */
using System.Collections;

namespace Ondrel;

/// <summary>
/// One character's blessings in up to three grids. Known ones stand first, and among equals the one that a run starts with.
/// </summary>
public sealed class PanelBlessings : Component
{
    public const int Columns = 11;

    /// <summary>
    /// Cells made before a step is let pass: 45 blessings of one kind come as 20, 20 and 5.
    /// </summary>
    private const int CountSpawn = 20;
    private const float CellSize = 96,
        CellGap = 11;

    private CompendiumOmensList blessingList = null!;

    public Label Title { get; private set; } = null!;

    /// <summary>Row by row, as they are seen.</summary>
    public List<List<BlessingStateComponent>> ListStarBlessings { get; } = [];

    /// <inheritdoc cref="ListStarBlessings"/>
    public List<List<BlessingStateComponent>> ListBlackHoleBlessings { get; } = [];

    /// <inheritdoc cref="ListStarBlessings"/>
    public List<List<BlessingStateComponent>> ListEventBlessings { get; } = [];

    /// <summary>Fills the panel over a few steps.</summary>
    public IEnumerator Initialize(CompendiumOmensList blessingsList)
    {
        blessingList = blessingsList;
        Title = new Box(Object).Section();
        Refresh();
        yield return Spawn("StarBlessings", blessingsList.StarBlessings, ListStarBlessings);
        yield return Spawn("BlackHoleBlessings", blessingsList.BlackHoleBlessings, ListBlackHoleBlessings);
        yield return Spawn("EventBlessings", blessingsList.Events, ListEventBlessings);
    }

    public void Refresh()
    {
        var character = blessingList.Character;
        // A secret character shows its name alone, without a count.
        Title.Text = character.IsSecret ? character.CompendiumName : GetTitleText(character.CompendiumName);
    }

    public string GetTitleText(string characterNameLocalized) =>
        CompendiumTab.Counted(
            characterNameLocalized,
            blessingList.GetAllBlessings().Count(static omen => omen.CompendiumItemState == CompendiumItemState.Discovered),
            blessingList.GetBlessingsCount()
        );

    private IEnumerator Spawn(string heading, IReadOnlyList<OmenData> blessings, List<List<BlessingStateComponent>> rows)
    {
        // A kind without blessings gets no heading and no grid, and its list of rows stays empty.
        if (blessings.Count == 0)
            yield break;
        var panel = new Box(Object);
        panel.Text(heading).Soft().Left();
        var grid = panel.Grid(Columns, new(CellSize), CellGap).Aligned(0, 1).Object;
        // The state's number leads, and a starter counts one less than others of its state.
        // OrderBy is stable, so blessings with equal sums keep the order of the data.
        foreach (var chunk in blessings.OrderBy(static omen => (int)omen.CompendiumItemState + (omen.IsStarter ? 0 : 1)).Chunk(CountSpawn))
        {
            foreach (var blessing in chunk)
            {
                var cell = BlessingStateComponent.Template.Create(grid).Get<BlessingStateComponent>()!;
                cell.Initialize(blessing);
                // A row is begun only when a cell is about to enter it, so none is ever empty.
                // With 25 cells the rows hold 11, 11 and 3, whatever the chunks, as rows outlives
                // them.
                if (rows is [] or [.., { Count: Columns }])
                    rows.Add([]);
                rows[^1].Add(cell);
            }
            yield return null;
        }
    }
}
