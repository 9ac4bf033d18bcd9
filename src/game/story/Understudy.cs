namespace Ondrel;

/// <summary>
/// Pictures are painted when they are first drawn. This draws those of something that is still switched off where nobody sees
/// them, so that none is missing when its time comes.
/// </summary>
public sealed class Understudy : Renderable
{
    private Renderable[] parts = [];

    public static SceneObject Add(SceneObject parent, SceneObject subject)
    {
        var wings = SceneObject.NewRect("Wings", parent);
        ((RectTransform)wings.Transform).SizeDelta = Vector2.One;
        wings.Transform.LocalPosition = new(10 * Camera.ViewWidth, 0, 0);
        wings.Add<Mask>();
        wings
            .NewChild(nameof(Understudy))
            .Add<Understudy>(understudy =>
                understudy.parts = [
                    .. subject.AllBelow<SpriteRenderer>(withInactive: true),
                    .. subject.AllBelow<FigureRenderer>(withInactive: true),
                ]
            );
        return wings;
    }

    public override void Draw(DrawList list)
    {
        foreach (var part in parts)
            if (!part.IsActive && !part.IsDestroyed)
                part.Draw(list);
    }
}
