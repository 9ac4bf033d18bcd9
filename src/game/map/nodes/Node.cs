/*
 * Carries one place on the map from pool to pool. An initializer gives the node its indexes, its
 * outgoing nodes and a view; three frames later, when positions are settled, the node enters
 * itself in the incoming lists of its outgoing nodes and draws the paths that fall to it. A press
 * closes the incoming nodes, tells the map and raises the channel's event, while
 * UpdateOutgoingNodes opens the way on. StoreNode gives the paths and the node back to the pool.
 */
namespace Ondrel;

/// <summary>The nodes of one row, from the left.</summary>
public sealed record MapLevelNodes(IReadOnlyList<Node> Nodes);

/// <summary>A place on the map's screen: it wears a view, draws the paths that leave it, and is pressed to be entered.</summary>
public sealed class Node : Component
{
    /// <summary>How far below and above the middle of a double battle its paths end and begin.</summary>
    public const float DoubleBattleReach = 140;

    /// <summary>By then the layout has put every node in its place.</summary>
    private const int FramesBeforePaths = 3;

    /// <summary>
    /// Filled by the nodes that lead here, through JoinOutgoing, so it stays empty until their wait
    /// for the layout is over.
    /// </summary>
    private readonly List<Node> incoming = [];
    private readonly List<SceneObject> pathSceneObjects = [];
    /// <summary>
    /// The node in the row below from which the player came. It is looked up on the first press and
    /// kept until StoreNode.
    /// </summary>
    private int incomingNodeIndex = MapHistory.NO_INDEX;

    public Button NodeButton { get; set; } = null!;

    /// <summary>The parent of the node's view.</summary>
    public SceneObject NodeViewObj { get; set; } = null!;

    public SceneObject PathsParent { get; set; } = null!;

    /// <summary>
    /// Set it before initializing, for SetNodeView reads it when it makes a battle's view.
    /// </summary>
    public bool IsDoubleBattleNode { get; set; }

    /// <summary>While off, a press does nothing at all.</summary>
    public bool IsClickable { get; set; } = true;

    public IReadOnlyList<Node> Outgoing { get; private set; } = [];

    public int NodeIndex { get; private set; }

    public int AreaLevelIndex { get; private set; }

    public NodeEnum NodeEnum { get; private set; }

    public BaseNodeView? NodeView { get; private set; }

    /// <summary>The name of the view's data, by which the history of runs shows the node again.</summary>
    public string InfoNode => NodeView?.Data?.Name ?? "";

    public bool IsEnterable => NodeButton.Interactable;

    private static MapHandler Map => MapHandler.Instance;

    public void InitializeDefault(int nodeIndex, int areaLevelIndex, NodeData nodeData, IReadOnlyList<Node> outgoing)
    {
        BaseInitialize(nodeIndex, areaLevelIndex, nodeData, outgoing);
        AddOutgoingNodePathsDefault();
    }

    /// <summary>The paths round a double battle are drawn by the rows below and above it.</summary>
    public void InitializeDoubleBattle(int nodeIndex, int areaLevelIndex, NodeData nodeData, IReadOnlyList<Node> outgoing)
    {
        BaseInitialize(nodeIndex, areaLevelIndex, nodeData, outgoing);
        AfterLayout(JoinOutgoing);
    }

    /// <summary>
    /// Both battles share one path, which ends 140 below the middle between them. Its target is
    /// ANY_INDEX, so MapPaths.GetPath finds it for either battle.
    /// </summary>
    public void InitializeBeforeDoubleBattle(int nodeIndex, int areaLevelIndex, NodeData nodeData, IReadOnlyList<Node> outgoing)
    {
        BaseInitialize(nodeIndex, areaLevelIndex, nodeData, outgoing);
        AfterLayout(() =>
        {
            JoinOutgoing();
            AddPath([default, WayToMiddleOf(outgoing, -DoubleBattleReach)], areaLevelIndex, nodeIndex, MapHistory.ANY_INDEX);
        });
    }

    public void InitializeAfterDoubleBattle(
        int nodeIndex,
        int areaLevelIndex,
        NodeData nodeData,
        IReadOnlyList<Node> below,
        IReadOnlyList<Node> outgoing
    )
    {
        BaseInitialize(nodeIndex, areaLevelIndex, nodeData, outgoing);
        AfterLayout(() =>
        {
            // This path starts in the row below and is filed under that level, yet its points are
            // measured from this node: default is the node itself.
            AddPath([WayToMiddleOf(below, DoubleBattleReach), default], areaLevelIndex - 1, MapHistory.ANY_INDEX, nodeIndex);
            // Waits three more frames of its own, so these paths come later than the one above.
            AddOutgoingNodePathsDefault();
        });
    }

    public void NodePressed()
    {
        if (!IsClickable)
            return;
        NodeView?.Data?.PlayOnNodePressedSFX();
        // Has to come before Map.NodePressed, while the map's current node is still the one the
        // player is leaving.
        UpdateIncomingNodes();
        Map.NodePressed(NodeIndex, AreaLevelIndex);
        MapChannels.Current.OnNodePressed.Raise();
        if (Map.CurrentReward is { DontGoToBattleScene: true })
            this.InvokeAfterMultipleFrames(FramesBeforePaths, () => ToggleNode(toggle: false, toggleGlow: false));
    }

    public void ToggleNode(bool toggle, bool toggleGlow)
    {
        NodeButton.Interactable = toggle;
        ToggleGlow(toggleGlow);
    }

    public void ToggleGlow(bool toggle) => NodeView?.SetCurrentHighlight(toggle);

    /// <summary>Marks the node as visited.</summary>
    public void SetHighlight(bool wasVisited) => NodeView?.SetVisitedHighlight(wasVisited);

    /// <summary>Only a node that glows explains itself unasked.</summary>
    public void ToggleActionDescriptionPanel(bool value) =>
        NodeView?.ToggleActionDescriptionPanel(value && NodeView.IsCurrentlyHighlighted);

    /// <summary>A shop stays open until the player has gone on.</summary>
    public void UpdateOutgoingNodes()
    {
        foreach (var node in Outgoing)
            node.ToggleNode(toggle: true, toggleGlow: true);
        var isShop = NodeEnum == NodeEnum.SHOP;
        ToggleNode(isShop, isShop);
    }

    public void StoreNode()
    {
        // UpdateIncomingNodes looks the index up only while this is NO_INDEX, so a reused node
        // would otherwise keep its old one.
        incomingNodeIndex = MapHistory.NO_INDEX;
        incoming.Clear();
        Outgoing = [];
        foreach (var path in pathSceneObjects)
            PoolHandler.Instance.StoreObject(path);
        pathSceneObjects.Clear();
        PoolHandler.Instance.StoreObject(Object);
    }

    private static void AfterLayout(Action then) => RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforePaths, then);

    /// <summary>A boss or an oracle is the first of its package.</summary>
    private static CorruptedAnimalData LeaderOf(NodeData node) =>
        BattleCorruptedAnimalsList.Instance.GetEnemyPackage(node.BattlePackage)!.CorruptedAnimals[0];

    private void BaseInitialize(int nodeIndex, int areaLevelIndex, NodeData nodeData, IReadOnlyList<Node> outgoing)
    {
        NodeIndex = nodeIndex;
        AreaLevelIndex = areaLevelIndex;
        Outgoing = outgoing;
        // A node starts closed; UpdateOutgoingNodes of a node that leads here opens it.
        ToggleNode(toggle: false, toggleGlow: false);
        SetNodeView(nodeData);
        NodeView!.RowIndex = areaLevelIndex;
    }

    private void SetNodeView(NodeData data)
    {
        var views = NodeViewFactory.Instance;
        // A node from the pool may still wear its last view, as StoreNode does not clear it.
        NodeViewFactory.ClearNodeViews(NodeViewObj);
        NodeEnum = data.NodeEnum;
        NodeView = NodeEnum switch
        {
            NodeEnum.BATTLENORMAL or NodeEnum.BATTLEHARD => views.CreateViewBattle(NodeEnum, IsDoubleBattleNode, NodeViewObj),
            NodeEnum.BATTLEBOSS => views.CreateViewBoss(LeaderOf(data), NodeViewObj),
            NodeEnum.BATTLECORRUPTEDORACLE => views.CreateViewCorruptedOracle(LeaderOf(data), NodeViewObj),
            NodeEnum.EVENT => views.CreateViewEvent(NodeViewObj),
            NodeEnum.NOTRANDOMEVENT => views.CreateViewNotRandomEvent(data.Event, NodeViewObj),
            NodeEnum.REWARD or NodeEnum.SHOP => views.CreateViewFromRewardOrShop(
                ClearingRewardsList.Instance.GetClearingReward(data.Reward)!,
                NodeViewObj
            ),
            _ => views.CreateDefaultNodeView("Node", NodeViewObj),
        };
        Object.Name = NodeView.Object.Name;
    }

    private void UpdateIncomingNodes()
    {
        // With the player in node 1 of level 2, a press in level 3 takes the current index, 1. If
        // the map already stands on level 3, the current index belongs to this row, so the history
        // is asked about level 2.
        if (incomingNodeIndex == MapHistory.NO_INDEX)
            incomingNodeIndex =
                Map.CurrentAreaLevelIndex == AreaLevelIndex ? Map.MapHistory.GetVisitedNode(AreaLevelIndex - 1) : Map.CurrentNodeIndex;
        foreach (var node in incoming)
        {
            node.ToggleNode(toggle: false, toggleGlow: false);
            if (node.NodeIndex == incomingNodeIndex)
                node.SetHighlight(true);
        }
    }

    /// <summary>
    /// Each initializer gets here once; a second call would list this node twice, for nothing
    /// checks for duplicates.
    /// </summary>
    private void JoinOutgoing()
    {
        foreach (var node in Outgoing)
            node.incoming.Add(this);
    }

    private void AddOutgoingNodePathsDefault() =>
        AfterLayout(() =>
        {
            JoinOutgoing();
            foreach (var node in Outgoing)
                AddPath([default, WayTo(node)], AreaLevelIndex, NodeIndex, node.NodeIndex);
        });

    /// <summary>
    /// Measured in this node's own space, where the node is zero; AddPath puts the path at the
    /// node's position to match.
    /// </summary>
    private Vector3 WayTo(Node other) => Transform.PointFromWorld(other.Transform.Position);

    /// <summary>
    /// Takes the middle between the first and the last node, so the row can't be empty. Nodes at
    /// (-100, 200) and (100, 200) with up at -140 give (0, 60).
    /// </summary>
    private Vector3 WayToMiddleOf(IReadOnlyList<Node> row, float up) => (WayTo(row[0]) + WayTo(row[^1])) / 2 + new Vector3(0, up, 0);

    private void AddPath(Vector3[] points, int level, int from, int to)
    {
        var path = PoolHandler.Instance.GetObject(NodeTemplates.Path, PathsParent).Get<NodePath>()!;
        path.Transform.Position = Transform.Position;
        path.SetPositions(points);
        path.SetLink(level, from, to);
        // A path from the pool may still show the fill of its last walk.
        path.SetHighlight(false);
        pathSceneObjects.Add(path.Object);
        // MapPaths ignores the path unless Clear has made a list for this level; it would then be
        // drawn, but GetPath would not find it.
        Map.MapPaths.AddPath(level, path);
    }
}
