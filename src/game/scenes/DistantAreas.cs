/*
 * Makes three area templates from one recipe, New, which stacks the same seven layers from sky to
 * front. The areas differ only in name and picture folder, so a new one needs a folder with the
 * same eight picture names.
 */
namespace Ondrel.Scenes;

/// <summary>The areas behind the reef: the farther a layer, the less it moves.</summary>
public static class DistantAreas
{
    public static Template VarudedeveRuins { get; } = New(nameof(VarudedeveRuins), "ruins");

    public static Template GroundZero { get; } = New(nameof(GroundZero), "zero");

    public static Template OndrelsHeart { get; } = New(nameof(OndrelsHeart), "heart");

    private static Template New(string name, string pictures) => new(name, area =>
    {
        foreach (var (layer, parallax) in (ReadOnlySpan<(string, float)>)[("sky", 0), ("light", .05f), ("far", .15f), ("middle", .3f), ("floor", 1), ("motes", 1.1f)])
            area.NewLayer(layer, parallax, Color.Hex("#B79CD8")).NewSprite($"{pictures}/{layer}");
        // Both front pictures share a layer, so they move as one.
        var front = area.NewLayer("Front", 1.25f, Color.Hex("#9A86D0"));
        front.NewSprite($"{pictures}/front-left");
        front.NewSprite($"{pictures}/front-right");
    });
}
