namespace Ondrel;

public enum NodeEnum { BATTLE, HARDBATTLE, BATTLEBOSS }

/// <summary>Where the player is in the run.</summary>
public sealed class MapHandler
{
    public static MapHandler Instance => World.Current.Get<MapHandler>();

    /// <summary>The last area is Ondrel's Heart.</summary>
    public int CurrentAreaIndex { get; set; }

    /// <summary>How far he has come in this area.</summary>
    public int CurrentAreaLevelIndex { get; set; }

    public NodeData CurrentNodeData { get; set; } = new(NodeEnum.BATTLE, "");
}

/// <summary>A place on the map, and who waits there.</summary>
public sealed record NodeData(NodeEnum NodeEnum, string BattlePackage);
