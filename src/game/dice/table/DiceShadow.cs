namespace Ondrel;

/// <summary>
/// Lies to the lower right of a die, farther off and fainter the higher it is. Seen from in front, only this tells a die
/// that bounces from one that slides.
/// </summary>
public sealed class DiceShadow : Renderable
{
    public Sprite Sprite { get; set; } = null!;

    public override void Draw(DrawList list)
    {
        var place = Transform.Drawn(list.Blend);
        var height = Math.Max(0, -place.M43);
        var size = DiceMesh.Size * (1.35f + .2f * height) * new Vector3(place.M11, place.M12, place.M13).Length() / DiceVisuals.BattleScale;
        var ground = Matrix4x4.CreateTranslation(place.M41 + .1f + .25f * height, place.M42 - .1f - .3f * height, 0);
        list.Sprite(Sprite, ground, new(-size / 2, -size / 2, size, size), Color.White.WithAlpha(1 / (1 + .6f * height)), this);
    }
}
