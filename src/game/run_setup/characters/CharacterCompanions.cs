namespace Ondrel;

/// <summary>The sets of sentinels that can be chosen for a character. Without a chosen set, a run starts with random ones.</summary>
public sealed class CharacterCompanions
{
    public IReadOnlyList<CompanionData> DefaultCompanions { get; init; } = [];

    public List<ModSentinelsSetsInfo> CustomCompanionsList { get; } = [];

    /// <summary>A set for trying the character out during development.</summary>
    public IReadOnlyList<CompanionData> BuildCompanions { get; init; } = [];
}

/// <summary>The sets that one mod brings.</summary>
public sealed record ModSentinelsSetsInfo(string PublishedId)
{
    public List<SentinelSetInfo> SentinelSetInfosList { get; } = [];
}

public sealed record SentinelSetInfo(string SetId)
{
    public List<CompanionData?> Sentinels { get; } = [];
}
