/*
 * Turns the saved dice of a run into a title with their number, a summary of tiers and a grid of
 * items. The constructor builds the line and the empty grid once; Fill can then be called for run
 * after run, as it clears the grid and replaces Lines and both texts. Restore makes a die from
 * each save, and AddItem puts it in the grid with the line and column by which the navigation
 * finds it again.
 */
namespace Ondrel;

/// <summary>The dice of a past run, tier by tier, below a line that counts them.</summary>
public sealed class RunStatsDice
{
    private const int Columns = 5;
    private const string DIE = "die",
        IgnoreDiceTier = DiceTier.Debug;

    private static readonly string[] OrderDiceTiers = [.. DiceTier.OfPlayers, DiceTier.Hex];

    private readonly Box grid;

    public RunStatsDice(Box column)
    {
        var line = RunStatsLines.AddLine(column);
        Title = RunStatsLines.AddTitle(line, "");
        TiersText = line.Value().Left().Grows();
        grid = column.Grid(Columns, new(340, 52)).Aligned(0, 1);
    }

    public Label Title { get; }

    public Label TiersText { get; }

    public IReadOnlyList<IReadOnlyList<DiceItem>> Lines { get; private set; } = [];

    public void Fill(DiceInventorySave pool)
    {
        // Saves that Restore can't match to a die come back as null and are dropped by OfType.
        // OrderBy is stable, so dice of one tier keep their saved order.
        List<DiceInfo> dice =
        [
            .. pool
                .DiceSaves.Select(Restore)
                .OfType<DiceInfo>()
                .Where(static info => info.Dice.DiceTier.Name != IgnoreDiceTier)
                .OrderBy(static info => OrderDiceTiers.IndexOf(info.Dice.DiceTier.Name)),
        ];
        grid.Clear();
        Lines = [.. dice.Select(AddItem).Chunk(Columns)];
        Title.Text = LocalizationManager.Instance.Format("DiceAmount", dice.Sum(static info => info.Count));
        TiersText.Text = string.Join("  ", dice.GroupBy(static info => info.Dice.DiceTier).Select(CountTier));
    }

    private static DiceInfo? Restore(DiceSave save)
    {
        // The list of dice knows all other old names.
        var name = save.DiceName.Replace(" ", "").Replace("darkenlightenment", "gloomyenlightenment", StringComparison.OrdinalIgnoreCase);
        if (AllPlayerDicesList.Instance.GetDice(name + DIE) is not { } die)
            return null;
        var restored = SaveSystem.TryToCreateForgedDice(save, die, out var isForged);
        return new(restored, save.DiceAmount, isForged);
    }

    private static string CountTier(IGrouping<DiceTier, DiceInfo> tier) =>
        $"{tier.Sum(static info => info.Count)} x {tier.Key.GetLocalizedDiceTier()}".Color(
            Color.Lerp(tier.Key.DiceColor, Color.White, .3f)
        );

    private DiceItem AddItem(DiceInfo info, int index)
    {
        var item = DiceItem.Template.Create(grid.Object).Get<DiceItem>()!;
        item.NameText.FontSize = TextSizes.Small;
        item.SetDice(info.Dice, info.Count, compendium: false, info.IsForged, index / Columns, index % Columns, forceDiscovered: true);
        return item;
    }

    private sealed record DiceInfo(Dice Dice, int Count, bool IsForged);
}
