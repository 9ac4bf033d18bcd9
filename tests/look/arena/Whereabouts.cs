namespace Ondrel.Look;

/// <summary>Puts the player somewhere in a run without walking there.</summary>
internal static class Whereabouts
{
    /// <summary>Opens the map as if the player had come through the first node of that many rows of an area.</summary>
    public static void WalkTo(int area, int levels)
    {
        var map = MapHandler.Instance;
        while (map.CurrentAreaIndex < area)
        {
            map.MapPlayerTracker.CurrentAreaLevelIndex = map.Map.MapLevels.Count - 1;
            MapManager.Instance.OnGoToMap();
        }
        for (var level = 0; level < levels; level++)
            map.MapHistory.SetVisitedNode(level, 0, "", isOndrelSecondPhase: false);
        map.MapPlayerTracker.CurrentAreaLevelIndex = levels - 1;
        map.MapPlayerTracker.CurrentNodeIndex = 0;
        if (area == 0)
            MapManager.Instance.OnGoToMap();
    }

    /// <summary>The map becomes one row a node, each a battle of this kind, and the player stands on the given row.</summary>
    public static void StandOn(NodeEnum kind, int area = 0, int level = 0, string package = "")
    {
        var map = MapHandler.Instance;
        map.Map.MapLevels.Clear();
        for (var row = 0; row <= level; row++)
            map.Map.MapLevels.Add(
                new()
                {
                    NodeDatas =
                    {
                        new() { NodeEnum = kind, BattlePackage = package },
                    },
                }
            );
        map.MapPlayerTracker = new()
        {
            CurrentAreaIndex = area,
            CurrentAreaLevelIndex = level,
            CurrentNodeIndex = 0,
        };
        while (map.MapHistory.VisitedArea.Count <= area)
            map.MapHistory.VisitedArea.Add(new());
        map.SetBattleSceneSetupToBattle();
    }
}
