using System.Text.Json.Serialization;

namespace Ondrel;

/// <summary>The nodes that the player has entered in this run, area by area.</summary>
public sealed class MapHistory
{
    public const int NO_INDEX = -1;

    /// <summary>Stands for every node where paths are looked up.</summary>
    public const int ANY_INDEX = -2;

    /// <summary>Level and node of the extra entry for an area's second boss, or for the second phase of the goddess.</summary>
    public const int SecondBossIndex = 555;

    /// <summary>The part that is saved.</summary>
    public AreaDatas AreaDatas { get; set; } = new();

    public List<AreaData> VisitedArea => AreaDatas.VisitedAreas;

    private static int CurrentAreaIndex => MapHandler.Instance.CurrentAreaIndex;

    private IReadOnlyList<NodeHistoryData> Visited => VisitedArea.ElementAtOrDefault(CurrentAreaIndex)?.VisitedNodes ?? [];

    public bool IsValidRange(int levelIndex) => levelIndex >= 0 && levelIndex < Visited.Count;

    public int GetVisitedNode(int levelIndex) => IsValidRange(levelIndex) ? Visited[levelIndex].NodeIndex : NO_INDEX;

    public NodeHistoryData? GetLastVisitedNode() => Visited.LastOrDefault();

    /// <summary>A level is recorded once, however often its shop is entered.</summary>
    public void SetVisitedNode(int levelIndex, int visitedNodeIndex, string infoNode, bool isOndrelSecondPhase)
    {
        var visited = VisitedArea[CurrentAreaIndex].VisitedNodes;
        if (visited.Count != levelIndex + 1 || isOndrelSecondPhase)
            visited.Add(new(levelIndex, visitedNodeIndex, infoNode));
    }

    public void SetupNextAreaAndSaveMapHistory()
    {
        VisitedArea.Add(new());
        SaveSystem.Instance.SaveMapHistory(saveAndStoreCache: true);
    }

    public void OnResetToStartRunState() => AreaDatas = new() { VisitedAreas = [new()] };
}

public sealed class AreaDatas
{
    /// <summary>One for each area that the run has begun.</summary>
    public List<AreaData> VisitedAreas { get; init; } = [];

    /// <summary>Where this way has led the player.</summary>
    public MapPlayerTracker FindLastPlace()
    {
        var last = VisitedAreas.LastOrDefault()?.VisitedNodes.FindLast(static node => node.LevelIndex != MapHistory.SecondBossIndex);
        return new()
        {
            CurrentNodeIndex = last?.NodeIndex ?? MapHistory.NO_INDEX,
            CurrentAreaLevelIndex = last?.LevelIndex ?? MapHistory.NO_INDEX,
            CurrentAreaIndex = VisitedAreas.Count - 1,
        };
    }
}

public sealed class AreaData
{
    /// <summary>One for each level, from the lowest.</summary>
    [JsonPropertyName("visitedNodes")]
    public List<NodeHistoryData> VisitedNodes { get; init; } = [];
}

/// <param name="InfoNode">The name of the node's view data.</param>
public sealed record NodeHistoryData(
    [property: JsonPropertyName("levelIndex"), Range(0)] int LevelIndex,
    [property: JsonPropertyName("nodeIndex"), Range(0)] int NodeIndex,
    [property: JsonPropertyName("infoNode")] string InfoNode
);
