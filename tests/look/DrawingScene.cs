/*
 * Builds a still scene that sets the drawing variants next to each other: crabs that share a
 * material but differ in one property, a plain and an additive picture, lines of three widths, and
 * a dark overlay with a material of its own. Build places everything once through Picture and
 * Line, which return or set up one object each.
 */
namespace Ondrel.Look;

/// <summary>Everything the drawing layer can do to a picture, side by side, for whoever changes it.</summary>
internal static class DrawingScene
{
    /// <summary>
    /// The first entry has no property and shows the crab unchanged, to compare the others with.
    /// </summary>
    private static readonly (string Property, float Value)[] Looks =
    [
        ("", 0),
        ("_Alpha", .5f),
        ("_Brightness", .4f),
        ("_Brightness", 1.6f),
        ("_GrayScaleBlend", 1),
        ("_TextTween", .6f),
    ];

    public static void Build()
    {
        var sky = new SceneObject("Sky");
        sky.Add<Canvas>(canvas => canvas.SortingLayer = SortingLayer.Background);
        sky.Add<SpriteRenderer>(renderer => renderer.Sprite = Gallery.Shared.Find("title/sky"));
        var shared = new Material("Shared", "Sprite");
        shared.SetColor("_TweenColor", Color.Hex("#7FF0DA"));
        // 2.5 is the middle of six looks, so the crabs stand from -7.5 to 7.5. Another look moves
        // the middle.
        foreach (var (index, (property, value)) in Looks.Index())
        {
            var crab = Picture("animals/crab", (index - 2.5f) * 3, 3, .6f);
            crab.Material = shared;
            if (property.Length == 0)
                continue;
            // The value goes into a block of this crab's own. Set on the shared material, it would
            // change all six.
            var own = new PropertyBlock();
            own.SetFloat(property, value);
            crab.Apply(own);
        }
        Picture("particles/soft", -6, 0, 3);
        // The same picture at the same size as the one before, so that only the material makes the
        // difference.
        Picture("particles/soft", -2, 0, 3).Material = new("Light", "Additive");
        Line(2, Color.Hex("#FFE6A8"), .3f, (0, 1));
        // Its alpha rises from 0 to 1 over the first fifth and falls back to 0 at the end; the
        // other two lines have a single key and stay opaque.
        Line(4.5f, Color.Hex("#7FF0DA"), .08f, (0, 0), (.2f, 1), (1, 0));
        Line(7, Color.White, .004f, (0, 1));
        var overlay = Widgets
            .NewScreen("Overlay", Layers.Notices)
            .NewRect("Dark", 0, 0, 1920, 1080)
            .Object.Add<Plain>(plain => plain.Color = Color.Hex("#0A1030C0"));
        // Nothing else uses this material, so its values can be set on it directly, without a
        // block.
        overlay.Material = new("Overlay", "Spotlight");
        foreach (
            var (name, value) in new[]
            {
                ("_CenterX", .5f),
                ("_CenterY", .6f),
                ("_CircleSizeX", .9f),
                ("_CircleSizeY", .9f),
                ("_Threshold", .2f),
            }
        )
            overlay.Material.SetFloat(name, value);
    }

    private static void Line(float x, Color color, float width, params (float, float)[] alphas)
    {
        var thing = new SceneObject("Line");
        thing.Transform.LocalPosition = new(x, 0, 0);
        thing.Add<LineRenderer>(line =>
        {
            line.Width = width;
            line.Gradient = new() { ColorKeys = [(0, color)], AlphaKeys = [.. alphas] };
            line.Points.AddRange([new(-.8f, -1, 0), new(0, 1, 0), new(.3f, -.6f, 0), new(.9f, .2f, 0)]);
        });
    }

    private static SpriteRenderer Picture(string name, float x, float y, float scale)
    {
        var thing = new SceneObject(name);
        thing.Transform.LocalPosition = new(x, y, 0);
        thing.Transform.LocalScale = new(scale);
        return thing.Add<SpriteRenderer>(renderer => renderer.Sprite = Gallery.Shared.Find(name));
    }
}
