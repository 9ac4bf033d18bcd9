namespace Ondrel.Look;

/// <summary>Puts the player somewhere in a run without walking there.</summary>
internal static class Whereabouts
{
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
        map.SetBattleSceneSetupToBattle();
    }
}
