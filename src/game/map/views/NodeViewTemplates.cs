/*
 * Describes how each kind of node view is put together. New gives every template a square
 * rectangle, a hit area, a view and a tooltip, then calls a build method that adds the pictures
 * and stores them in the view's properties. The views later switch these pictures on and off, so a
 * property that a view uses has to be filled here. Pictures are added from back to front.
 */
namespace Ondrel;

/// <summary>The looks of nodes. All are drawn at the size of a small medal, and enlarged as a whole.</summary>
public static class NodeViewTemplates
{
    /// <summary>
    /// Sizes before the template's scale. A minor node's medal measures 84 * 1.25 = 105 in the end,
    /// and a boss's portrait 66 * 2.3 = 151.8.
    /// </summary>
    private const float MedalSize = 84,
        IconSize = 54,
        PortraitSize = 66;

    public static Template Default { get; } = New<DefaultNodeView>("DefaultNodeView", scale: 1.25f, static view =>
        {
            view.Object.NewPicture("map/medal");
            view.VisitedHighlight = AddHidden(view, "map/medal-done").Object;
            view.Text = view.Object.NewLabel("", 0, 0, MedalSize, MedalSize, size: 18).Inked().Shrinking();
        });

    public static Template Minor { get; } = New<MinorNodeView>("MinorNodeView", scale: 1.25f, AddMedal);

    public static Template Enemy { get; } = New<EnemyNodeView>("EnemyNodeView", scale: 1.35f, AddEnemy);

    public static Template EnemyDoubleBattle { get; } = New<EnemyNodeView>("EnemyDoubleBattleNodeView", scale: 1.25f, AddEnemy);

    public static Template Boss { get; } = New<BossNodeView>("BossNodeView", scale: 2.3f, AddPortrait);

    public static Template CorruptedOracle { get; } = New<BossNodeView>("CorruptedOracleNodeView", scale: 1.7f, static view =>
        {
            // Has to come first, because the visited size below is taken from the slot that it
            // creates.
            AddPortrait(view);
            view.CorruptedOracle = true;
            view.NodeVisitedSlotSprite = Gallery.Shared.Find("map/slot-done");
            // Four units narrower than the unvisited slot, which the scale of 1.7 turns into 6.8.
            view.NodeVisitedSlotSize = view.SlotImage.Rect.SizeDelta.X - 4;
            view.NodeVisitedScale = .85f;
        });

    /// <summary>
    /// The cast to RectTransform needs IsRect, set at the end. The build method runs last, when the
    /// view and its tooltip are in place.
    /// </summary>
    private static Template New<T>(string name, float scale, Action<T> build)
        where T : BaseNodeView, new() => new(name, thing =>
        {
            ((RectTransform)thing.Transform).SizeDelta = new(MedalSize);
            thing.Add<HitRect>();
            var view = thing.Add<T>();
            view.Tooltip = thing.Add<NodeTooltip>();
            build(view);
        }) { IsRect = true, Scale = new(scale) };

    /// <summary>
    /// Serves minor nodes and battles alike. The icon is added last and so lies over both the glow
    /// and the visited mark.
    /// </summary>
    private static void AddMedal(IconNodeView view)
    {
        view.Object.NewPicture("map/medal");
        view.CurrentHighlight = AddHidden(view, "map/medal-open").Transform;
        view.VisitedHighlight = AddHidden(view, "map/medal-done").Object;
        AddIcon(view, IconSize);
    }

    private static void AddEnemy(BattleNodeView view)
    {
        AddFlames(view);
        AddMedal(view);
    }

    /// <summary>
    /// Unlike on a medal, the visited mark comes after the icon, so that the tick lies on the
    /// portrait.
    /// </summary>
    private static void AddPortrait(BossNodeView view)
    {
        view.Object.NewPicture("map/socket").Object.Add<HoleSlotReparent>();
        view.GlowSceneObject = view.Object.NewPicture("map/blight-glow").Object;
        AddFlames(view);
        view.CurrentHighlight = AddHidden(view, "map/medal-open").Transform;
        view.SlotImage = view.Object.NewPicture("map/slot");
        AddIcon(view, PortraitSize);
        view.VisitedHighlight = AddHidden(view, "map/tick").Object;
    }

    /// <summary>
    /// Flames and cut share one parent, so that a single switch hides both while the node glows.
    /// The first flame sprite is kept as the corrupted one, because the view replaces the image's
    /// sprite once the battle is won.
    /// </summary>
    private static void AddFlames(BattleNodeView view)
    {
        view.Blight = view.Object.NewRect("Blight", 0, 0).Object;
        view.SlashCut = view.Blight.NewPicture("map/slash").Rect;
        view.CorruptionFlames = view.Blight.NewPicture("map/flames");
        view.CorruptionSprite = view.CorruptionFlames.Sprite;
        view.PurifySprite = Gallery.Shared.Find("map/flames-pure");
    }

    /// <summary>
    /// SetData changes the sprite but not the size, so the size given here holds for each icon, and
    /// one that isn't square keeps its proportions.
    /// </summary>
    private static void AddIcon(IconNodeView view, float size)
    {
        view.Icon = view.Object.NewPicture("icons/event");
        view.Icon.Rect.SizeDelta = new(size);
        view.Icon.PreservesAspect = true;
    }

    /// <summary>
    /// Switched off from the start, so that a new view shows no state until its highlight methods
    /// are called.
    /// </summary>
    private static Image AddHidden(BaseNodeView view, string picture)
    {
        var image = view.Object.NewPicture(picture);
        image.Object.SetActive(false);
        return image;
    }
}
