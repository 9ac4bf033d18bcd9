namespace Ondrel.Engine;

/// <summary>A picture that fills its rectangle.</summary>
public sealed class Image : Graphic
{
    public Sprite? Sprite { get; set; }

    public override void Draw(DrawList list)
    {
        if (Sprite is not null) list.Sprite(Sprite, Transform.Drawn(list.Blend), Rect.Rect, Color, this);
    }
}
