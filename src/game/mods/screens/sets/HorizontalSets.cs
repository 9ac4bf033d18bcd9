/*
 * Shows the contents of a starting set as rows of icons. Dice, sentinels and blessings each take
 * an entry from a template and fill it with the item, while the virtues have Meter build their
 * views and only lay them out. Meter must therefore be set before virtues are shown or stored.
 */
namespace Ondrel;

public sealed class HorizontalStarterDiceSet : SpawnItemHorizontalSet<InventoryItem>
{
    protected override ZoomableInstance InitializeItem(InventoryItem item, int lineIndex, int elementIndex)
    {
        var entry = Take<StarterDiceSetsModDiceItem>(StarterDiceSetsModDiceItem.SetTemplate);
        // The entry gets its row too: when the die is selected, the preview asks that row for the
        // dice to step through.
        entry.SetDice(this, item.Dice, item.Amount, isForged: false, lineIndex, elementIndex);
        return entry;
    }
}

public sealed class HorizontalSentinelsSet : SpawnItemHorizontalSet<CompanionData>
{
    protected override ZoomableInstance InitializeItem(CompanionData item, int lineIndex, int elementIndex)
    {
        var entry = Take<SentinelItemSentinelsSetsMod>(SentinelItemSentinelsSetsMod.SetTemplate);
        entry.SetSentinel(this, item, level: 0, runStats: true, startingEffectsAdded: [], lineIndex, elementIndex);
        return entry;
    }
}

public sealed class HorizontalBlessingsSet : SpawnItemHorizontalSet<OmenData>
{
    /// <summary>An icon that keys and pads can come to.</summary>
    private static readonly Template Icon = new("SetBlessing", static thing =>
    {
        thing.Add<OmenInstance>().Build();
        thing.NewControl<FocusSpot>();
    }) { IsRect = true };

    protected override ZoomableInstance InitializeItem(OmenData item, int lineIndex, int elementIndex)
    {
        var icon = Take<OmenInstance>(Icon);
        icon.Initialize(item);
        return icon;
    }
}

public sealed class HorizontalVirtuesSet : NoSpawnItemHorizontalSet<Rune>
{
    public StillMeter Meter { get; set; } = null!;

    public override void Store()
    {
        Meter.Store();
        SetLines([]);
    }

    /// <summary>The last slot stands at the left.</summary>
    protected override void ShowItems(IReadOnlyList<Rune> items)
    {
        Meter.Populate([.. items], SaveSystem.Instance.FindChosenModifiers());
        // Without virtues there is no line at all, rather than one empty line.
        SetLines(Meter.Virtues.Reverse().ToArray() is { Length: > 0 } virtues ? [virtues] : []);
    }
}
