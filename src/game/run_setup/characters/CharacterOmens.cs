namespace Ondrel;

/// <summary>The blessings with which a character can start a run.</summary>
public sealed class CharacterOmens
{
    public List<OmenData> DefaultOmens { get; init; } = [];

    public List<ModBlessingsSetInfo> CustomOmenList { get; } = [];
}

/// <inheritdoc/>
public sealed record ModBlessingsSetInfo(string PublishedId) : ModSets<BlessingsSetInfo>(PublishedId)
{
    public List<BlessingsSetInfo> BlessingsSetInfosList { get; } = [];

    public override List<BlessingsSetInfo> Sets => BlessingsSetInfosList;
}

public sealed record BlessingsSetInfo(string SetId) : SetInfo(SetId)
{
    public IReadOnlyList<OmenData> Omens { get; init; } = [];
}
