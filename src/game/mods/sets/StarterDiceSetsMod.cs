using System.Globalization;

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
        foreach (var info in record.Dice!.OfType<DiceInfo>())
        {
            var amount = ParseAmount(info.DieAmount);
            if (AllPlayerDicesList.Instance.GetDice(info.DieName + "die") is not { } die)
                ReportRecord(setId, $"There is no die {info.DieName}, so the set goes without.");
            else if (amount is < 0 or > MostOfOneDie)
                ReportRecord(setId, $"A set can't have {amount} of {info.DieName}: {MostOfOneDie} are the most.");
            else
                items.Add(new(die, amount));
        }
        return new(setId) { InventoryItemList = items };
    }

    private static int ParseAmount(string? text) =>
        int.TryParse(text?.Replace(" ", ""), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var amount) ? amount : 0;
}
