namespace Ondrel;

/// <summary>The blessings with which a character can start a run.</summary>
public sealed class CharacterOmens
{
    public List<OmenData> DefaultOmens { get; init; } = [];

    public List<ModBlessingsSetInfo> CustomOmenList { get; } = [];

    /// <summary>A set for trying the character out during development.</summary>
    public IReadOnlyList<OmenData> BuildOmens { get; init; } = [];
}

/// <summary>The sets that one mod brings.</summary>
public sealed record ModBlessingsSetInfo(string PublishedId)
{
    public List<BlessingsSetInfo> BlessingsSetInfosList { get; } = [];
}

public sealed record BlessingsSetInfo(string SetId)
{
    public List<OmenData> Omens { get; } = [];
}
