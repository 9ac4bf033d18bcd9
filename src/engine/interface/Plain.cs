namespace Ondrel.Engine;

/// <summary>One colour all over its rectangle: veils behind panels, curtains before scenes.</summary>
public sealed class Plain : Graphic
{
    public override void Draw(DrawList list) => list.Fill(Transform.Drawn(list.Blend), Rect.Rect, Color, this);
}
