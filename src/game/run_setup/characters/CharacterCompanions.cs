namespace Ondrel;

/// <summary>The sets of sentinels that can be chosen for a character. Without a chosen set, a run starts with random ones.</summary>
public sealed class CharacterCompanions
{
    public IReadOnlyList<CompanionData> DefaultCompanions { get; init; } = [];

    public List<ModSentinelsSetsInfo> CustomCompanionsList { get; } = [];
}

/// <inheritdoc/>
public sealed record ModSentinelsSetsInfo(string PublishedId) : ModSets<SentinelSetInfo>(PublishedId)
{
    public List<SentinelSetInfo> SentinelSetInfosList { get; } = [];

    public override List<SentinelSetInfo> Sets => SentinelSetInfosList;
}

public sealed record SentinelSetInfo(string SetId) : SetInfo(SetId)
{
    public IReadOnlyList<CompanionData> Sentinels { get; init; } = [];
}
