namespace Ondrel;

/// <summary>All dice of one character by tier, locked or not.</summary>
public sealed class DicesRewardsList
{
    /// <summary>Sorted by name, so that a seed draws the same dice however the content's files are arranged.</summary>
    public DicesRewardsList(Character character, IReadOnlyList<DiceTier> tiers, IEnumerable<PlayerDice> dice)
    {
        Character = character;
        var own = dice.Where(die => die.Character == character)
            .OrderBy(static die => die.Name, StringComparer.Ordinal)
            .ToLookup(static die => die.DiceTier);
        DiceTierDiceLists = [.. tiers.Select(tier => new DiceTierDiceList(tier, own[tier]))];
        DiceTierDiceListsMods = [.. tiers.Select(static tier => new DiceTierDiceList(tier))];
    }

    public Character Character { get; }

    public IReadOnlyList<DiceTierDiceList> DiceTierDiceLists { get; }

    /// <summary>The dice that mods have made for the character.</summary>
    public IReadOnlyList<DiceTierDiceList> DiceTierDiceListsMods { get; }

    public DiceTierDiceList? GetDiceTierDiceList(DiceTier tier) => DiceTierDiceLists.OfTier(tier);

    public DiceTierDiceList? GetDiceTierDiceListMods(DiceTier tier) => DiceTierDiceListsMods.OfTier(tier);

    public List<Dice> GetAllDice(bool getDiceMod) => DiceTierDiceLists.Concat(getDiceMod ? DiceTierDiceListsMods : []).AllDice();

    /// <summary>Takes the character's dice out of the list. One of a tier that is never offered stays there.</summary>
    public void PopulateDiceTierDiceListsMods(List<PlayerDice> diceMods)
    {
        for (var i = diceMods.Count - 1; i >= 0; i--)
        {
            var die = diceMods[i];
            if (die.Character != Character || GetDiceTierDiceListMods(die.DiceTier) is not { } list)
                continue;
            list.DiceList.Add(die);
            diceMods.RemoveAt(i);
        }
    }

    public void ClearDiceTierDiceListsMods()
    {
        foreach (var list in DiceTierDiceListsMods)
            list.DiceList.Clear();
    }
}
