namespace Ondrel;

/// <summary>The paths that are drawn on the map, by the level from which they start.</summary>
public sealed class MapPaths
{
    private readonly List<List<NodePath>> levels = [];

    /// <summary>A path into or out of a double battle serves both of its nodes.</summary>
    public NodePath? GetPath(int levelIndex, int fromNodeIndex, int toNodeIndex) =>
        levels
            .ElementAtOrDefault(levelIndex)
            ?.Find(path =>
                path.FromNodeIndex == fromNodeIndex && (path.ToNodeIndex == toNodeIndex || path.ToNodeIndex == MapHistory.ANY_INDEX)
                || path.FromNodeIndex == MapHistory.ANY_INDEX && path.ToNodeIndex == toNodeIndex
            );

    public void AddPath(int levelIndex, NodePath path) => levels.ElementAtOrDefault(levelIndex)?.Add(path);

    /// <summary>Leaves one level without paths for each of these.</summary>
    public void Clear(IEnumerable<MapLevelNodes> mapLevelNodes)
    {
        levels.Clear();
        levels.AddRange(mapLevelNodes.Select(static _ => new List<NodePath>()));
    }

    public void DisableAllHighlights()
    {
        foreach (var path in levels.SelectMany(static level => level))
            path.SetHighlight(false);
    }
}
