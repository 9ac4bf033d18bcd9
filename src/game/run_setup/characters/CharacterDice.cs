namespace Ondrel;

/// <summary>The dice with which a character can start a run.</summary>
public sealed class CharacterDice
{
    public IReadOnlyList<InventoryItem> DefaultInventoryItems { get; init; } = [];

    /// <summary>Not offered to a newcomer in the first area.</summary>
    public IReadOnlyList<PlayerDice> TrickyDice { get; init; } = [];

    public List<ModStarterDiceSetsInfo> CustomInventoryItemsList { get; } = [];
}

/// <inheritdoc/>
public sealed record ModStarterDiceSetsInfo(string PublishedId) : ModSets<StarterDiceSetInfo>(PublishedId)
{
    public List<StarterDiceSetInfo> StarterDiceSetInfosList { get; } = [];

    public override List<StarterDiceSetInfo> Sets => StarterDiceSetInfosList;
}

public sealed record StarterDiceSetInfo(string SetId) : SetInfo(SetId)
{
    public IReadOnlyList<InventoryItem> InventoryItemList { get; init; } = [];
}
