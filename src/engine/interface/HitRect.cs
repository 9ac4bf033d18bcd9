namespace Ondrel.Engine;

/// <summary>Lets the pointer hit a rectangle of an interface in which nothing is drawn.</summary>
public sealed class HitRect : Graphic
{
    public override void Draw(DrawList list) { }
}
