using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Lets the pointer hit something that is no interface: a unit, a die. In the object's own units.</summary>
public sealed class HitArea : Renderable
{
    public HitArea() => IsPointerTarget = true;

    public Rect Rect { get; set; } = new(-.5f, -.5f, 1, 1);

    /// <summary>The corners of a shape of its own within the rectangle.</summary>
    public Vector2[]? Outline { get; set; }

    public override void Draw(DrawList list) { }

    public override bool IsHitAt(Vector2 point) =>
        Rect.Contains(point) && (Outline is null || IsWithin(Outline, point));

    private static bool IsWithin(Vector2[] outline, Vector2 point)
    {
        var within = false;
        for (int i = 0, last = outline.Length - 1; i < outline.Length; last = i++)
        {
            var (a, b) = (outline[i], outline[last]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) within = !within;
        }
        return within;
    }
}
