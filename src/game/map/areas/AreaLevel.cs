namespace Ondrel;

public enum AreaLevelEnum
{
    FIRST,
    SECOND,
    THIRD,
    BOSS,
    LOCATION,
    FIXEDLOCATION,
    SHUFFLE,
}

/// <summary>What one row of an area is made of: battles, or locations.</summary>
public sealed class AreaLevel
{
    public AreaLevelEnum AreaLevelEnum { get; init; } = AreaLevelEnum.LOCATION;

    [Range(0)]
    public int BattleNormalAmount { get; init; }

    /// <summary>The row's own normal battles, where the area has no pool for all rows; in the last row, the bosses.</summary>
    public IReadOnlyList<BattleCorruptedAnimals> BattleCorruptedAnimals { get; init; } = [];

    [Range(0)]
    public int BattleHardAmount { get; init; }

    /// <summary>The hard battles of this row are those against oracles.</summary>
    public bool CorruptedOracleBattle { get; init; }

    public IReadOnlyList<Location> Locations { get; init; } = [];

    public bool IsBattleLevel => AreaLevelEnum is not (AreaLevelEnum.LOCATION or AreaLevelEnum.FIXEDLOCATION);
}
