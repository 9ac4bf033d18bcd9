namespace Ondrel;

/// <summary>How many of a die an inventory holds.</summary>
public sealed class InventoryItem
{
    public InventoryItem() { }

    public InventoryItem(Dice dice, int amount)
    {
        Dice = dice;
        Amount = amount;
    }

    public Dice Dice { get; init; } = null!;

    [Stored]
    [Range(1)]
    public int Amount { get; set; } = 1;

    /// <summary>Under which the die is saved.</summary>
    public string Name => field ??= Dice.DiceName.Replace(" ", "").ToLowerInvariant();
}
