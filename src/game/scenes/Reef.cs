/*
 * Builds the reef backdrop from five pictures, which move with parallax from 0 for the sky to 1
 * for the floor, and then adds the battle table as one more layer.
 */
namespace Ondrel.Scenes;

/// <summary>The first area behind the units, and the table before them.</summary>
public static class Reef
{
    public static void Add()
    {
        foreach (var (name, parallax) in (ReadOnlySpan<(string, float)>)[("sky", 0), ("light", .05f), ("far", .15f), ("middle", .3f), ("floor", 1)])
            AddLayer("reef/" + name).Get<Canvas>()!.Parallax = parallax;
        // AddLayer puts its canvas in stage space, so the table's own space has to be set
        // afterwards.
        AddLayer("battle/table").Get<Canvas>()!.Space = Space.Table;
    }

    private static SceneObject AddLayer(string picture)
    {
        var layer = new SceneObject(picture);
        layer.Add<Canvas>(canvas => (canvas.SortingLayer, canvas.Space) = (SortingLayer.Background, Space.Stage));
        layer.Add<SpriteRenderer>(renderer => renderer.Sprite = Gallery.Shared.Find(picture));
        return layer;
    }
}
