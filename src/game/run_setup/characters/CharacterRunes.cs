namespace Ondrel;

/// <summary>The virtues with which a character can start a run.</summary>
public sealed class CharacterRunes
{
    /// <summary>One for each slot of the meter.</summary>
    public Rune[] DefaultRunes { get; init; } = [];

    public List<ModVirtueInfo> CustomRunesList { get; } = [];

    public Rune[] BuildRunes { get; } = [];
}

/// <summary>The sets that one mod brings.</summary>
public sealed record ModVirtueInfo(string PublishedId)
{
    public List<VirtueSetInfo> VirtuesSetInfosList { get; } = [];
}

public sealed record VirtueSetInfo(string SetId)
{
    public Rune[] Runes { get; set; } = [];
}
