namespace Ondrel;

/// <summary>The numbers are stored in the history of runs.</summary>
public enum NodeEnum
{
    BATTLENORMAL,
    BATTLEHARD,
    BATTLEBOSS,
    EVENT,
    NOTRANDOMEVENT,
    REWARD,
    SHOP,
    BATTLECORRUPTEDORACLE,
}

/// <summary>A place on the map. It knows its reward, its event and its enemies by their names, each empty where there is none.</summary>
public sealed class NodeData
{
    public string Reward { get; set; } = "";

    public string Event { get; set; } = "";

    public NodeEnum NodeEnum { get; set; }

    public string BattlePackage { get; set; } = "";
}

/// <summary>A row of the map, of which the player enters one node.</summary>
public sealed class MapLevel
{
    public List<NodeData> NodeDatas { get; } = [];
}

/// <summary>The rows of one area, from the lowest to the boss. A map is never saved: the run's seed builds it again.</summary>
public sealed class Map
{
    public List<MapLevel> MapLevels { get; } = [];
}

/// <summary>Where the player stands. Node and level are -1 before the first node of an area.</summary>
public sealed class MapPlayerTracker
{
    [Range(MapHistory.NO_INDEX)]
    public int CurrentNodeIndex { get; set; } = MapHistory.NO_INDEX;

    [Range(MapHistory.NO_INDEX)]
    public int CurrentAreaLevelIndex { get; set; } = MapHistory.NO_INDEX;

    public int CurrentAreaIndex { get; set; }
}
