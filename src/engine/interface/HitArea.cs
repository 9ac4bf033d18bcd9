using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Lets the pointer hit something that is no interface: a unit, a die. In the object's own units.</summary>
public sealed class HitArea : Renderable
{
    public HitArea() => IsPointerTarget = true;

    public Rect Rect { get; set; } = new(-.5f, -.5f, 1, 1);

    public override void Draw(DrawList list) { }

    public override bool IsHitAt(Vector2 point) => Rect.Contains(point);
}
