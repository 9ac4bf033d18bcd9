namespace Ondrel;

/// <summary>The dice with which a character can start a run.</summary>
public sealed class CharacterDice
{
    public IReadOnlyList<InventoryItem> DefaultInventoryItems { get; init; } = [];

    public List<ModStarterDiceSetsInfo> CustomInventoryItemsList { get; } = [];
}

/// <summary>So many of a die that is known only by its name.</summary>
public sealed record StringInventoryItem(string DiceName, int Amount);

/// <summary>The sets that one mod brings.</summary>
public sealed record ModStarterDiceSetsInfo(string PublishedId)
{
    public List<StarterDiceSetInfo> StarterDiceSetInfosList { get; } = [];
}

public sealed record StarterDiceSetInfo(string SetId)
{
    public List<InventoryItem> InventoryItemList { get; } = [];
}
