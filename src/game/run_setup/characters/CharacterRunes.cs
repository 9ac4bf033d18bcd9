namespace Ondrel;

/// <summary>The virtues with which a character can start a run.</summary>
public sealed class CharacterRunes
{
    /// <summary>One for each slot of the meter.</summary>
    public Rune[] DefaultRunes { get; init; } = [];

    public List<ModVirtueInfo> CustomRunesList { get; } = [];
}

/// <inheritdoc/>
public sealed record ModVirtueInfo(string PublishedId) : ModSets<VirtueSetInfo>(PublishedId)
{
    public List<VirtueSetInfo> VirtuesSetInfosList { get; } = [];

    public override List<VirtueSetInfo> Sets => VirtuesSetInfosList;
}

public sealed record VirtueSetInfo(string SetId) : SetInfo(SetId)
{
    public Rune[] Runes { get; init; } = [];
}
