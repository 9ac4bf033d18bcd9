namespace Ondrel;

/// <summary>Rules for all sentinels together.</summary>
[Kind("sentinel_settings")]
public abstract class CompanionSettings : DataAsset;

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

public sealed class CompanionRarityTier
{
    public IReadOnlyList<CompanionTier> CompanionTiers { get; init; } = [];

    [Range(0, 100)]
    public int AppearancePercentage { get; init; }
}

/// <summary>A sentinel that joins the run gets one of the effects of its level on top of its own.</summary>
public sealed class CompanionRewardStartingEffect : CompanionSettings
{
    public static CompanionRewardStartingEffect Instance =>
        AssetsReference.Asset<CompanionRewardStartingEffect>(nameof(CompanionRewardStartingEffect));

    /// <summary>By level.</summary>
    public IReadOnlyList<StartingEffectsList> CompanionRewardStartingEffects { get; init; } = [];

    /// <summary>A seeded pick; a level without effects draws nothing.</summary>
    public StartingEffect? PickStartingEffect(int companionLevel) =>
        CompanionRewardStartingEffects[companionLevel].StartingEffects is [_, ..] effects ? effects.PickRandom(seeded: true) : null;

    protected override void Check(AssetCheck check) =>
        check.That(
            CompanionRewardStartingEffects.Count == CompanionData.MaxLevel + 1,
            "Each of the five levels has an entry",
            nameof(CompanionRewardStartingEffects)
        );
}
