namespace Ondrel;

/// <summary>Some dice of one tier.</summary>
public sealed class DiceTierDiceList(DiceTier tier, IEnumerable<Dice>? dice = null)
{
    public DiceTier Tier => tier;

    public List<Dice> DiceList { get; } = [.. dice ?? []];
}

/// <summary>Queries over one such list for each tier.</summary>
public static class DiceTierDiceLists
{
    extension(IEnumerable<DiceTierDiceList> lists)
    {
        public DiceTierDiceList? OfTier(DiceTier tier) => lists.FirstOrDefault(list => list.Tier == tier);

        /// <summary>Tier by tier, in a list of the caller's own.</summary>
        public List<Dice> AllDiceBut(params DiceTier[] tiers) =>
            [.. lists.Where(list => !tiers.Contains(list.Tier)).SelectMany(static list => list.DiceList)];

        public List<Dice> AllDice() => lists.AllDiceBut();

        public void RemoveDice(Predicate<Dice> isUnwanted)
        {
            foreach (var list in lists)
                list.DiceList.RemoveAll(isUnwanted);
        }
    }
}
