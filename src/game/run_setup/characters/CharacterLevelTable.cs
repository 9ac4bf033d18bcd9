namespace Ondrel;

/// <summary>The experience that leads from each level to the next.</summary>
[Kind("level_tables")]
public sealed class CharacterLevelTable : DataAsset
{
    [Range(1)]
    public IReadOnlyList<int> LevelXP { get; init; } = [];
}
