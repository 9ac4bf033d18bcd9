/*
 * Builds starting sets of dice from mod records. MakeSet looks up each named die and GetAmount
 * reads how many of it there are; a mistake in one entry is reported and the rest of the set still
 * loads. The base class then files the finished set with each matching character.
 */
namespace Ondrel;

public sealed record StarterDiceSetsCustom : CharacterSetRecord
{
    public IReadOnlyList<DiceInfo?>? Dice { get; init; }
}

/// <param name="DieName">As on its card, with its stars.</param>
public sealed record DiceInfo(string? DieName, string? DieAmount);

/// <summary>The dice that a character starts with.</summary>
public sealed class StarterDiceSetsMod : SetsMod<StarterDiceSetsCustom, ModStarterDiceSetsInfo, StarterDiceSetInfo>
{
    /// <summary>A bag of millions would fill the memory.</summary>
    private const int MostOfOneDie = 99;

    public override string GetPartModFolder() => "StarterDiceSets";

    protected override string? FindGap(StarterDiceSetsCustom record) => record.Dice is null ? "The set has no Dice." : null;

    protected override List<ModStarterDiceSetsInfo> GetCustomList(Character character) => character.CharacterDice.CustomInventoryItemsList;

    protected override ModStarterDiceSetsInfo NewModSets(string publishedId) => new(publishedId);

    protected override StarterDiceSetInfo MakeSet(string setId, StarterDiceSetsCustom record)
    {
        List<InventoryItem> items = [];
        // Null entries are skipped without a report. A die named "Fire" is sought as "Firedie",
        // and one listed twice gives two items.
        foreach (var info in record.Dice!.OfType<DiceInfo>())
            if (AllPlayerDicesList.Instance.GetDice(info.DieName + "die") is { } die)
                items.Add(new(die, GetAmount(setId, info)));
            else
                ReportRecord(setId, $"There is no die {info.DieName}, so the set goes without.");
        return new(setId) { InventoryItemList = items };
    }

    /// <summary>
    /// A parsed 99 is kept, while 100 is reported and becomes 0. The die then still stands in the
    /// list, with amount 0.
    /// </summary>
    private int GetAmount(string setId, DiceInfo info)
    {
        if (GetActionValueParsed(info.DieAmount) is >= 0 and <= MostOfOneDie and var amount)
            return amount;
        ReportRecord(setId, $"\"{info.DieAmount}\" is no amount from 0 to {MostOfOneDie}, so the set has no {info.DieName}.");
        return 0;
    }
}
