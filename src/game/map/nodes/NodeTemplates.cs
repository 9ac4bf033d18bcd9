/*
 * Builds the parts of the map's tower: two kinds of row, the node and the path. Each template
 * makes the children and hands them to the component that works them. Both rows go through AddRow,
 * where the layout sets the nodes side by side while Loose keeps pictures and numeral out of it.
 * Views, points and a default row's measures come later, from Node, NodePath and DefaultNodeRow.
 */
namespace Ondrel;

/// <summary>The rows, nodes and paths from which the tower is put together.</summary>
public static class NodeTemplates
{
    public const float RowWidth = 1040;

    /// <summary>
    /// Both the ground's width and the distance between the edges, which therefore lie 6 to either
    /// side of the middle.
    /// </summary>
    private const int PathWidth = 12;

    private static readonly Color Sepia = Color.Hex("#8A5A34"),
        Kerb = Color.Hex("#5E3620"),
        Paving = Color.Hex("#D9A85E");

    /// <summary>
    /// The spacing of 0 is only a start; SetSpacingFromNodeCount replaces it for each place.
    /// </summary>
    public static Template DefaultRow { get; } =
        new("NodeRow", static row => AddRow<DefaultNodeRow>(row, DefaultNodeRow.DefaultHeight, spacing: 0)) { IsRect = true };

    /// <summary>Both battles stand on one plaque, at whose tips the paths meet.</summary>
    public static Template DoubleBattleRow { get; } = new("DoubleBattleNodeRow", static row =>
        {
            AddRow<NodeRow>(row, height: 380, spacing: 196);
            Loose(row.NewPicture("map/crossing"));
        }) { IsRect = true };

    public static Template Node { get; } = new("Node", static thing =>
        {
            ((RectTransform)thing.Transform).SizeDelta = new(110);
            // The button comes first because the node takes hold of it below.
            var button = thing.Add<Button>(static button => button.HoverSound = button.World.Assets.Find<SoundEvent>("ButtonHover"));
            var node = thing.Add<Node>(node =>
            {
                node.NodeButton = button;
                node.NodeViewObj = thing.NewRect("View", 0, 0).Object;
            });
            // Wired once, at building. The initializers don't add it again, so a reused node still
            // answers a press once.
            button.OnClick.Add(node.NodePressed);
        }) { IsRect = true };

    public static Template Path { get; } = new("NodePath", static thing => thing.Add<NodePath>(path =>
            {
                path.Width = PathWidth;
                path.BackgroundLine = NewLine(thing, "Ground", PathWidth, Paving);
                path.Line1 = NewLine(thing, "Left edge", 2.6f, Kerb);
                path.Line2 = NewLine(thing, "Right edge", 2.6f, Kerb);
                path.FillLine = NewLine(thing, "Walked", PathWidth - 2, Color.Hex("#2FA8A0"));
                path.FillLine.RimWidth = 3.5f;
                path.FillLine.RimColor = Colors.Ink;
            })) { IsRect = true };

    private static void AddRow<T>(SceneObject row, float height, float spacing)
        where T : NodeRow, new()
    {
        ((RectTransform)row.Transform).SizeDelta = new(RowWidth, height);
        row.Add<HorizontalLayout>(layout =>
        {
            layout.Spacing = spacing;
            layout.ChildAlignment = new(.5f);
        });
        Loose(row.NewPicture("map/masonry"));
        var windows = Loose(row.NewPicture("map/windows"));
        Loose(row.NewPicture("map/floor").Pinned(new(.5f, 0)));
        // The x is 54 - 520 = -466, counted from the middle of the lower edge, so the numeral
        // stands 54 in from the row's left edge.
        var numeral = Loose(row.NewLabel("", 54 - RowWidth / 2, 22, 90, 50, TextSizes.Button).Bold());
        numeral.Rect.AnchorMin = new(.5f, 0);
        numeral.Rect.AnchorMax = new(.5f, 0);
        numeral.Color = Sepia;
        row.Add<T>(floor =>
        {
            floor.Numeral = numeral;
            floor.Windows = windows.Object;
        });
    }

    /// <summary>The row's layout leaves it where it is.</summary>
    private static T Loose<T>(T part)
        where T : Component
    {
        part.Object.Add<LayoutElement>(static element => element.IsIgnored = true);
        return part;
    }

    private static LineRenderer NewLine(SceneObject path, string name, float width, Color color) =>
        path.NewChild(name)
            .Add<LineRenderer>(line =>
            {
                line.Width = width;
                // A single key each for colour and alpha keeps the line the same along its whole
                // length.
                line.Gradient = new() { ColorKeys = [(0, color)], AlphaKeys = [(0, color.A)] };
            });
}
