/*
 * Makes the view object for each kind of node and puts it below the given parent. The public
 * methods choose a template, the data, a word to fall back on and an object name, and the private
 * Create builds the view from them. Data comes from the NodeViewData assets, from a reward or from
 * a run modifier.
 */
namespace Ondrel;

/// <summary>Gives each kind of node its view, as a new object below a parent.</summary>
public sealed class NodeViewFactory
{
    public static NodeViewFactory Instance => World.Current.Get<NodeViewFactory>();

    public IReadOnlyList<NodeViewData> AllNodeViews { get; } = World.Current.Assets.All<NodeViewData>();

    /// <summary>
    /// Looked up at the first reading and then kept, like the three below.
    /// </summary>
    private NodeViewData EventView => field ??= AssetsReference.Asset<NodeViewData>();

    private NodeViewData BrokenShrineEventView => field ??= AssetsReference.Asset<NodeViewData>();

    private NodeViewData BattleView => field ??= AssetsReference.Asset<NodeViewData>();

    private NodeViewData BattleHardView => field ??= AssetsReference.Asset<NodeViewData>();

    public static void ClearNodeViews(SceneObject parent)
    {
        // Counts down, so that the indexes still to come stay right when a destroyed child leaves
        // the list.
        for (var i = parent.Children.Count - 1; i >= 0; i--)
            parent.Children[i].DestroyNow();
    }

    /// <summary>
    /// Null if no asset names this boss. The callers pass that on, and the node then shows a word
    /// such as "Boss".
    /// </summary>
    public NodeViewData? GetNodeViewBoss(CorruptedAnimalData boss) => AllNodeViews.FirstOrDefault(view => view.BossData == boss);

    public BaseNodeView CreateViewFromRewardOrShop(ClearingReward reward, SceneObject parent) =>
        Create(NodeViewTemplates.Minor, reward.Data, reward.Name, $"Node - ClearingReward - {reward.Name}", parent);

    public BaseNodeView CreateViewBattle(NodeEnum kind, bool isDoubleBattleNode, SceneObject parent)
    {
        // A double battle changes only the template, and the kind only the data. A corrupted
        // oracle drawn this way looks like a hard battle. For a kind outside the switch the data
        // is null, so the template chosen here is dropped for the default one.
        var template = isDoubleBattleNode ? NodeViewTemplates.EnemyDoubleBattle : NodeViewTemplates.Enemy;
        var (data, name) = kind switch
        {
            NodeEnum.BATTLENORMAL => (BattleView, "Node - Battle - Normal"),
            NodeEnum.BATTLEHARD or NodeEnum.BATTLECORRUPTEDORACLE => (BattleHardView, "Node - Battle - Hard"),
            _ => (null, "Node - Battle"),
        };
        return Create(template, data, "Battle", name, parent);
    }

    public BaseNodeView CreateViewCorruptedOracle(CorruptedAnimalData oracle, SceneObject parent) =>
        Create(
            NodeViewTemplates.CorruptedOracle,
            GetNodeViewBoss(oracle),
            "Corrupted Oracle",
            $"Node - Corrupted Oracle - {oracle.CorruptedAnimalName}",
            parent
        );

    public BaseNodeView CreateViewBoss(CorruptedAnimalData boss, SceneObject parent) =>
        Create(NodeViewTemplates.Boss, GetNodeViewBoss(boss), "Boss", $"Node - Boss - {boss.CorruptedAnimalName}", parent);

    public BaseNodeView CreateViewEvent(SceneObject parent) => Create(NodeViewTemplates.Minor, EventView, "", "Node - Event", parent);

    /// <summary>The broken shrine is the only event that stands on a map for certain. A run modifier may have taken its hearts.</summary>
    public BaseNodeView CreateViewNotRandomEvent(string eventName, SceneObject parent)
    {
        // The modifier's data goes before the usual view, which is used when there is no such
        // modifier or it brings no data. The event's name ends up only in the object's name.
        var changed = RunModifiersManager.Instance.HeartModificationRunModifier?.BrokenShrineClearingReward.Data;
        return Create(NodeViewTemplates.Minor, changed ?? BrokenShrineEventView, "", $"Node - NotRandomEvent - {eventName}", parent);
    }

    public BaseNodeView CreateDefaultNodeView(string text, SceneObject parent) =>
        Create(NodeViewTemplates.Default, null, text, $"Node - Default - {text}", parent);

    /// <summary>Without data there is no picture, and the view shows the word.</summary>
    private static BaseNodeView Create(Template template, NodeViewData? data, string word, string name, SceneObject parent)
    {
        // The same null test picks the template and the way to fill it, and the cast below relies
        // on that: the default template is the one that builds a DefaultNodeView. The two must
        // change together.
        var view = (data is null ? NodeViewTemplates.Default : template).Create(parent).Get<BaseNodeView>()!;
        view.Object.Name = name;
        if (data is null)
            ((DefaultNodeView)view).SetData(word);
        else
            view.SetData(data);
        return view;
    }
}
