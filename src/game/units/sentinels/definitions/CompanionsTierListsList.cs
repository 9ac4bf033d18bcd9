namespace Ondrel;

/// <summary>All sentinels by tier.</summary>
public sealed class CompanionsTierListsList
{
    public static CompanionsTierListsList Instance => World.Current.Get<CompanionsTierListsList>();

    public IReadOnlyList<CompanionsTierList> CompanionsLists { get; } =
    [.. Enum.GetValues<CompanionTier>().Select(static tier => new CompanionsTierList(tier))];

    /// <summary>What an offer of that rarity draws from. A tier that the rarity names twice is there twice.</summary>
    public List<CompanionData> GetCompanionsTierListCompanionDatas(CompanionRarityTier rarity) =>
        [
            .. CompanionsLists.SelectMany(list =>
                rarity.CompanionTiers.Where(tier => tier == list.CompanionTier).SelectMany(_ => list.Companions)
            ),
        ];

    public CompanionsTierList GetCompanionsTierList(CompanionTier tier) => CompanionsLists[(int)tier];

    public void ClearModdedCompanions()
    {
        foreach (var list in CompanionsLists)
            list.ClearModdedCompanions();
    }
}
