namespace Ondrel;

/// <summary>Rules for all sentinels together.</summary>
[Kind("sentinel_settings")]
public abstract class CompanionSettings : DataAsset;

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
