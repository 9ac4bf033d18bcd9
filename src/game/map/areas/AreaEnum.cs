namespace Ondrel;

/// <summary>An area: its rows in climbing order, the last of them the boss's, and the battles that its map draws from.</summary>
[Kind("maps")]
public sealed class AreaEnum : DataAsset
{
    public required AreaEnviromentData AreaEnviromentData { get; init; }

    /// <summary>The name that the variants of one area share.</summary>
    public string AreaString { get; init; } = "";

    /// <summary>Normal battles for all rows. Where there are any, the rows' own are not used.</summary>
    public IReadOnlyList<BattleCorruptedAnimals> ShuffleBattleCorruptedAnimals { get; init; } = [];

    /// <summary>Hard battles, and those against oracles.</summary>
    public IReadOnlyList<BattleCorruptedAnimals> ShuffleHardBattleCorruptedAnimals { get; init; } = [];

    public required IReadOnlyList<AreaLevel> AreaLevels { get; init; }

    public List<AreaLevel> GetAreaLevels(AreaLevelEnum kind) => [.. AreaLevels.Where(level => level.AreaLevelEnum == kind)];

    public List<BattleCorruptedAnimals> GetNormalBattleCorruptedAnimalsFromAreaLevelsButBoss() =>
        [.. AreaLevels.SkipLast(1).SelectMany(static level => level.BattleCorruptedAnimals)];

    public List<BattleCorruptedAnimals> GetAllBattleCorruptedAnimals() =>
        [
            .. AreaLevels.SelectMany(static level => level.BattleCorruptedAnimals),
            .. ShuffleBattleCorruptedAnimals,
            .. ShuffleHardBattleCorruptedAnimals,
        ];

    protected override void Check(AssetCheck check)
    {
        check.That(
            AreaLevels is [.., { AreaLevelEnum: AreaLevelEnum.BOSS, BattleCorruptedAnimals.Count: > 0 }],
            "The last row is the boss's, and names its battles",
            nameof(AreaLevels)
        );
        var rows = AreaLevels.SkipLast(1).ToList();
        check.That(
            rows.TrueForAll(static row => row.IsBattleLevel ? row.BattleNormalAmount + row.BattleHardAmount > 0 : row.Locations.Count > 0),
            "Every row needs a node",
            nameof(AreaLevels)
        );
        check.That(
            ShuffleBattleCorruptedAnimals.Count > 0
                || rows.TrueForAll(static row => row.BattleNormalAmount <= row.BattleCorruptedAnimals.Count),
            "A row has more normal battles than it has to draw from",
            nameof(AreaLevels)
        );
        check.That(
            rows.Sum(static row => row.BattleHardAmount) <= ShuffleHardBattleCorruptedAnimals.Count,
            "The area has more hard battles than it has to draw from",
            nameof(ShuffleHardBattleCorruptedAnimals)
        );
    }
}

/// <summary>All areas with their variants.</summary>
public sealed class AreaEnumsList
{
    public static AreaEnumsList Instance => World.Current.Get<AreaEnumsList>();

    public IReadOnlyList<AreaEnum> AreaEnums { get; } = World.Current.Assets.All<AreaEnum>();

    public List<AreaEnum> GetAreaEnum(string areaEnumName) =>
        [.. AreaEnums.Where(area => area.AreaString == areaEnumName.Replace(" ", ""))];
}
