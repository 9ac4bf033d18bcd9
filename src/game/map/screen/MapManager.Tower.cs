namespace Ondrel;

/// <summary>The tower of rows: how it is built from the map, and how it shows the player's way.</summary>
public sealed partial class MapManager
{
    /// <summary>By then every node has drawn its paths.</summary>
    private const int FramesBeforeHistory = 8;

    private readonly List<RectTransform> scrollPositions = [];
    private RectTransform? bossNodeView;

    /// <summary>Whose tower stands on the screen; none before the first.</summary>
    private int? builtArea;

    /// <summary>The parent of the rows.</summary>
    public RectTransform NodeTower { get; set; } = null!;

    /// <summary>Lies behind all rows, so that no path crosses a node.</summary>
    public SceneObject PathsParent { get; set; } = null!;

    /// <summary>For each area, the pictures of its tower and sky.</summary>
    public IReadOnlyList<IReadOnlyList<SceneObject>> AreaLooks { get; set; } = [];

    public MapLevel4Initializer OndrelsHeart { get; set; } = null!;

    /// <summary>The foot of the first area's tower.</summary>
    public Image LevelOneBottomImage { get; set; } = null!;

    public Sprite? LevelOneNoStartingBlessingAndDiceBottomSprite { get; set; }

    /// <summary>The wall between the tower's crown and its foot.</summary>
    public LayoutElement HorizontalExpansibleArea { get; set; } = null!;

    /// <summary>How much of the rows' height the crown covers; the wall and the ornaments at its sides take the rest.</summary>
    public float CrownHeightOffset { get; set; }

    public IReadOnlyList<MapSideDetail> SideDetails { get; set; } = [];

    public List<MapLevelNodes> MapLevelNodes { get; } = [];

    /// <summary>What a pad can point at, row by row.</summary>
    public List<List<ZoomableInstance>> VerticalZoomableInstanceList { get; } = [];

    public IEnumerable<Node> EnterableNodes => Nodes.Where(static node => node.IsEnterable && node.IsClickable);

    private static MapHistory History => Map.MapHistory;

    private IEnumerable<Node> Nodes => MapLevelNodes.SelectMany(static level => level.Nodes);

    /// <summary>One normal and one hard battle, of which the player chooses.</summary>
    public static bool IsDoubleBattleLevel(int levelIndex) =>
        Map.Map.MapLevels.ElementAtOrDefault(levelIndex)?.NodeDatas
            is [{ NodeEnum: NodeEnum.BATTLENORMAL }, { NodeEnum: NodeEnum.BATTLEHARD }]
                or [{ NodeEnum: NodeEnum.BATTLEHARD }, { NodeEnum: NodeEnum.BATTLENORMAL }];

    public void OnNodePressed()
    {
        HideTooltips();
        var current = NodesOf(LevelIndex)[Map.CurrentNodeIndex];
        History.SetVisitedNode(current.AreaLevelIndex, current.NodeIndex, current.InfoNode, isOndrelSecondPhase: false);
        foreach (var node in NodesOf(LevelIndex))
            node.ToggleNode(toggle: false, toggleGlow: node == current);
        Debug.Log($"currentMapLevel.nodes[i] == currentNode -> i = {current.NodeIndex}");
        if (current.NodeEnum == NodeEnum.SHOP)
            foreach (var node in NodesOf(LevelIndex + 1))
                node.ToggleNode(toggle: false, toggleGlow: false);
        HighlightPath(LevelIndex - 1, History.GetVisitedNode(LevelIndex - 1), History.GetVisitedNode(LevelIndex));
        SaveSystem.Instance.SaveMapHistory(saveAndStoreCache: true);
        if (Map.CurrentReward is { DontGoToBattleScene: true })
            return;
        SetNodesClickable(false);
        // The map may lie low since a reward was given on it, and has to hide the node's scene until the curtain does.
        Layers.Map.ApplyTo(MapCanvas);
    }

    public void FetchMapHistory()
    {
        Map.MapPaths.DisableAllHighlights();
        for (var level = 0; level < MapLevelNodes.Count - 1; level++)
        {
            var to = History.GetVisitedNode(level);
            var next = History.GetVisitedNode(level + 1);
            foreach (var node in NodesOf(level))
                node.SetHighlight(node.NodeIndex == to);
            if (next == MapHistory.NO_INDEX)
                break;
            if (!IsDoubleBattleLevel(level) && IsDoubleBattleLevel(level - 1))
                HighlightPath(level - 1, MapHistory.ANY_INDEX, to);
            HighlightPath(level, to, next);
        }
        // Where the player chooses, nodes are lit once the map stands still.
        if (IsForChoice)
            return;
        if (History.GetLastVisitedNode() is { } last && NodeAt(last.LevelIndex, last.NodeIndex) is { NodeEnum: NodeEnum.SHOP } shop)
            shop.ToggleGlow(true);
        if (SaveSystem.Instance.OnBattle.Load() && NodeAt(LevelIndex, Map.CurrentNodeIndex) is { NodeEnum: not NodeEnum.SHOP } played)
            played.ToggleNode(toggle: false, toggleGlow: true);
    }

    /// <summary>A row of oracles doesn't count.</summary>
    private static bool IsBattleLevel(int levelIndex) => Map.Map.MapLevels[levelIndex].NodeDatas[0].NodeEnum <= NodeEnum.BATTLEBOSS;

    private static void HighlightPath(int level, int from, int to) => Map.MapPaths.GetPath(level, from, to)?.SetHighlight(true);

    private IReadOnlyList<Node> NodesOf(int level) => MapLevelNodes.ElementAtOrDefault(level)?.Nodes ?? [];

    private Node? NodeAt(int level, int index) => NodesOf(level).ElementAtOrDefault(index);

    /// <summary>Nodes take no press while the map is coming or going: the map could not hide for them then.</summary>
    private void SetNodesClickable(bool isClickable)
    {
        foreach (var node in Nodes)
            node.IsClickable = isClickable;
    }

    private void BuildMap()
    {
        builtArea = Map.CurrentAreaIndex;
        StoreNodes();
        SpawnNodes();
        InitializeNodes();
        SetNodesClickable(false);
        PopulateJoystickMapNavigationList();
        foreach (var (area, look) in AreaLooks.Index())
            look.SetActive(area == Map.CurrentAreaIndex);
        if (Map.IsOnOndrelsHeart)
            OndrelsHeart.Show(Map.Map.MapLevels.Count(static level => level.NodeDatas[0].NodeEnum == NodeEnum.BATTLECORRUPTEDORACLE));
        if (Map.CurrentAreaIndex == 0 && !PlayerData.Instance.CurrentCharacter.IsStartingStarBlessingAndDiceUnlocked())
            LevelOneBottomImage.Sprite = LevelOneNoStartingBlessingAndDiceBottomSprite;
    }

    private void StoreNodes()
    {
        foreach (var row in scrollPositions)
            PoolHandler.Instance.StoreObject(row.Object);
        foreach (var node in Nodes)
            node.StoreNode();
        scrollPositions.Clear();
        MapLevelNodes.Clear();
    }

    private void SpawnNodes()
    {
        var pool = PoolHandler.Instance;
        foreach (var (index, level) in Map.Map.MapLevels.Index())
        {
            var isDouble = IsDoubleBattleLevel(index);
            var row = pool.GetObject(isDouble ? NodeTemplates.DoubleBattleRow : NodeTemplates.DefaultRow, NodeTower.Object);
            // The layout runs from the top, and the tower grows from its foot.
            row.SiblingIndex = 0;
            row.Get<NodeRow>()!.ShowFloor(index, isTop: index == Map.Map.MapLevels.Count - 1);
            row.Get<DefaultNodeRow>()?.SetSpacingFromNodeCount(level.NodeDatas.Count, index, Map);
            scrollPositions.Add((RectTransform)row.Transform);
            List<Node> nodes = [.. level.NodeDatas.Select(_ => pool.GetObject(NodeTemplates.Node, row).Get<Node>()!)];
            foreach (var node in nodes)
            {
                node.IsDoubleBattleNode = isDouble;
                node.PathsParent = PathsParent;
            }
            MapLevelNodes.Add(new(nodes));
        }
        bossNodeView = (RectTransform)MapLevelNodes[^1].Nodes[0].Transform;
    }

    private void InitializeNodes()
    {
        Map.MapPaths.Clear(MapLevelNodes);
        for (var level = 0; level < MapLevelNodes.Count; level++)
            foreach (var (index, node) in NodesOf(level).Index())
            {
                var data = Map.Map.MapLevels[level].NodeDatas[index];
                var outgoing = GetOutgoing(level, index);
                if (IsDoubleBattleLevel(level + 1))
                    node.InitializeBeforeDoubleBattle(index, level, data, outgoing);
                else if (IsDoubleBattleLevel(level))
                    node.InitializeDoubleBattle(index, level, data, outgoing);
                else if (IsDoubleBattleLevel(level - 1))
                    node.InitializeAfterDoubleBattle(index, level, data, NodesOf(level - 1), outgoing);
                else
                    node.InitializeDefault(index, level, data, outgoing);
            }
    }

    /// <summary>Only between two rows of places that differ by one node does a node lead to no more than its neighbours.</summary>
    private List<Node> GetOutgoing(int level, int index)
    {
        var above = NodesOf(level + 1);
        if (above.Count <= 1 || IsBattleLevel(level) || IsBattleLevel(level + 1))
            return [.. above];
        return (above.Count - NodesOf(level).Count) switch
        {
            1 => [above[index], above[index + 1]],
            -1 => [.. above.Where((_, other) => other == index - 1 || other == index)],
            _ => [.. above],
        };
    }

    private void PopulateJoystickMapNavigationList()
    {
        VerticalZoomableInstanceList.Clear();
        foreach (var level in MapLevelNodes)
            VerticalZoomableInstanceList.Add([.. level.Nodes.Select(static node => node.Object.GetBelow<MouseOverButtons>()!)]);
    }

    private void FetchMapHistoryAndRefreshLayout()
    {
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeHistory, FetchMapHistory);
        RefreshLayout();
    }

    private void PutNodesOut()
    {
        foreach (var node in Nodes)
            node.ToggleNode(toggle: false, toggleGlow: false);
    }

    private void UpdateNodes()
    {
        if (!Map.IsStartingNewArea)
            NodesOf(LevelIndex)[Map.CurrentNodeIndex].UpdateOutgoingNodes();
        else
            foreach (var node in NodesOf(0))
                node.ToggleNode(toggle: true, toggleGlow: true);
    }

    private void RefreshLayout()
    {
        World.Layout.RebuildNow(MapScroll.ContentPanel);
        var height = NodeTower.Size.Y * NodeTower.LocalScale.Y - CrownHeightOffset;
        HorizontalExpansibleArea.MinHeight = height;
        foreach (var detail in SideDetails)
            detail.SetHeight(height);
    }
}
