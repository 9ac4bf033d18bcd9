using System.Globalization;

namespace Ondrel;

/// <summary>
/// A bag of dice, such as the pool of the run, the draw pool or the discard pile. Dice are told apart as objects: one with
/// a forged face is another die than its model, under the same name.
/// </summary>
[Kind("dice_inventories")]
public sealed class PlayerDiceInventoryData : DataAsset
{
    /// <summary>The key of the pile's title.</summary>
    [TextKey]
    public string PoolNameID { get; init; } = "";

    /// <summary>This is the run's pool: it starts with the dice of the character.</summary>
    public bool EnableCurrentCharacter { get; init; }

    public List<InventoryItem> InventoryItems { get; } = [];

    /// <summary>Tells the new total.</summary>
    public StringEvent OnDicePoolChange { get; } = new();

    /// <summary>Tells the new total when it is no news, because all of the content was exchanged.</summary>
    public StringEvent OnDicePoolChangeNoShake { get; } = new();

    public IReadOnlyList<InventoryItem> DefaultInventoryItems =>
        EnableCurrentCharacter ? CurrentCharacter.CharacterDice.DefaultInventoryItems : [];

    /// <summary>With which the character starts: those of a mod if a set was chosen and still has any.</summary>
    public static IReadOnlyList<InventoryItem> StartingItems
    {
        get
        {
            var dice = CurrentCharacter.CharacterDice;
            var chosen = GameController.Instance.IsDailyRun
                ? null
                : SaveSystem.Instance.ModSetBattle(ModSetKind.StarterDice, CurrentCharacter.CharacterName).Load();
            var set = dice.CustomInventoryItemsList.Find(chosen)?.InventoryItemList.Where(static item => item.Amount > 0).ToList();
            return set is [_, ..] ? set : dice.DefaultInventoryItems;
        }
    }

    private static Character CurrentCharacter => PlayerData.Instance.CurrentCharacter;

    private string Total => GetDicesAmount().ToString(CultureInfo.InvariantCulture);

    public void IncreaseDiceAmount(Dice dice, int amount, bool insertAsFirst, bool updateDicePoolText)
    {
        if (Find(dice) is { } item)
            item.Amount += amount;
        else
            InventoryItems.Insert(insertAsFirst ? 0 : InventoryItems.Count, new(dice, amount));
        if (updateDicePoolText)
            UpdateDicePoolText();
    }

    public void DecreaseDiceAmount(Dice dice, int amount, bool updateDicePoolText)
    {
        if (Find(dice) is not { } item)
            return;
        item.Amount -= amount;
        if (updateDicePoolText)
            UpdateDicePoolText();
        if (item.Amount == 0)
            InventoryItems.Remove(item);
    }

    /// <summary>Takes out up to so many of these dice, whichever fate picks.</summary>
    public List<Dice> TakeRandomly(List<Dice> dice, int amount)
    {
        var taken = dice.PickRandom(amount, seeded: true);
        foreach (var die in taken)
            DecreaseDiceAmount(die, 1, updateDicePoolText: true);
        return taken;
    }

    public void UpdateDiceAmount(int index, int amount, bool updateDicePoolText)
    {
        InventoryItems[index].Amount += amount;
        if (updateDicePoolText)
            UpdateDicePoolText();
    }

    public void ClearAllDices()
    {
        InventoryItems.Clear();
        UpdateDicePoolText();
    }

    /// <summary>Takes over what another inventory holds, with counts of its own.</summary>
    public void SetInventoryItems(IReadOnlyList<InventoryItem> items)
    {
        InventoryItem[] copies = [.. items.Select(static item => new InventoryItem(item.Dice, item.Amount))];
        InventoryItems.Clear();
        InventoryItems.AddRange(copies);
        OnDicePoolChangeNoShake.Raise(Total);
    }

    public void RemoveAllStatusDice()
    {
        InventoryItems.RemoveAll(static item => item.Dice.DiceTier.Name == DiceTier.Hex);
        UpdateDicePoolText();
    }

    public void RemoveAllButDice(Dice dice)
    {
        InventoryItems.RemoveAll(item => item.Dice != dice);
        UpdateDicePoolText();
    }

    public void RemoveAfterBattleDice() => InventoryItems.RemoveAll(static item => item.Dice.RemoveAfterBattle);

    public void UpdateDicePoolText() => OnDicePoolChange.Raise(Total);

    public int GetDicesAmount()
    {
        var total = 0;
        foreach (var item in InventoryItems)
            total += item.Amount;
        return total;
    }

    public bool HasDice(Dice dice) => Find(dice) is not null;

    /// <summary>-1 if the pile doesn't have the die.</summary>
    public int GetDiceAmount(Dice dice) => Find(dice)?.Amount ?? -1;

    /// <summary>Each die as often as it is here.</summary>
    public List<Dice> GetAllDices() => Expand(static _ => true);

    public List<Dice> GetAllDiceFromSpecificTier(DiceTier tier) => Expand(item => item.Dice.DiceTier == tier);

    public int GetDiceAmountFromSpecificTier(DiceTier tier) => InventoryItems.Sum(item => item.Dice.DiceTier == tier ? item.Amount : 0);

    public int GetDiceAmountExceptSpecificTier(DiceTier tier) => GetDicesAmount() - GetDiceAmountFromSpecificTier(tier);

    public List<Dice> GetSpecificDice(string name) => Expand(item => item.Dice.DiceName.Equals(name, StringComparison.OrdinalIgnoreCase));

    public int GetSpecificDiceAmount(string name) => GetSpecificDice(name).Count;

    public List<DiceTier> GetDifferentDiceTierList() => [.. InventoryItems.Select(static item => item.Dice.DiceTier).Distinct()];

    /// <summary>A run begins or goes on, or, for the discard pile, a battle.</summary>
    public void OnResetToStartRunState()
    {
        InventoryItems.Clear();
        if (EnableCurrentCharacter)
            LoadInventory();
        UpdateDicePoolText();
    }

    public void OnReset() => UpdateDicePoolText();

    /// <summary>The set of a mod may name a die twice. It is one die all the same.</summary>
    public void LoadInventory()
    {
        foreach (var item in StartingItems)
            IncreaseDiceAmount(item.Dice, item.Amount, insertAsFirst: false, updateDicePoolText: false);
    }

    /// <summary>
    /// A face has been changed for good: one die of the pool makes room for its changed copy, which the die on the table
    /// stands for from now on. Hexes and guests are not remembered.
    /// </summary>
    public void DiceForged(DiceInstance diceInstance, Dice newOriginalDice)
    {
        var dice = diceInstance.Dice;
        if (dice.RemoveAfterBattle)
            newOriginalDice.RemoveAfterBattle = true;
        else if (dice.DiceTier.Name != DiceTier.Hex)
        {
            DecreaseDiceAmount(diceInstance.OriginalDice, 1, updateDicePoolText: true);
            IncreaseDiceAmount(newOriginalDice, 1, insertAsFirst: true, updateDicePoolText: true);
        }
        diceInstance.SetOriginalDice(newOriginalDice);
        PlayerData.Instance.DiceFacesForgedAmount++;
    }

    private InventoryItem? Find(Dice dice) => InventoryItems.Find(item => item.Dice == dice);

    private List<Dice> Expand(Predicate<InventoryItem> isWanted)
    {
        List<Dice> dice = [];
        foreach (var item in InventoryItems)
            if (isWanted(item))
                for (var i = 0; i < item.Amount; i++)
                    dice.Add(item.Dice);
        return dice;
    }
}
