namespace Ondrel;

/// <summary>From which tiers an offer of sentinels draws, and how often.</summary>
public sealed class CompanionRarity : CompanionSettings
{
    public static CompanionRarity Instance => AssetsReference.Asset<CompanionRarity>(nameof(CompanionRarity));

    public IReadOnlyList<CompanionRarityTier> CompanionRarityTiers { get; init; } = [];

    /// <summary>One seeded roll. The last tier takes what the percentages leave over.</summary>
    public CompanionRarityTier GetCompanionRarityTier()
    {
        var roll = World.Current.Random.Seeded.Int(1, 101);
        foreach (var tier in CompanionRarityTiers)
        {
            roll -= tier.AppearancePercentage;
            if (roll <= 0)
                return tier;
        }
        return CompanionRarityTiers[^1];
    }

    protected override void Check(AssetCheck check) =>
        check.That(
            CompanionRarityTiers.Sum(static tier => tier.AppearancePercentage) == 100,
            "The percentages add up to 100",
            nameof(CompanionRarityTiers)
        );
}
