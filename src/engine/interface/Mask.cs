using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Of everything below, only what lies inside this rectangle is seen and hit.</summary>
public sealed class Mask : Component
{
    /// <summary>This rectangle in the scene, cut to the one around it.</summary>
    internal Rect Within(Rect? outer)
    {
        var rect = ((RectTransform)Transform).Rect;
        var (a, b) = (Transform.PointToWorld(new(rect.Position, 0)), Transform.PointToWorld(new(rect.XMax, rect.YMax, 0)));
        var (min, max) = (new Vector2(a.X, a.Y), new Vector2(b.X, b.Y));
        if (outer is { } limits)
            (min, max) = (Vector2.Max(min, limits.Position), Vector2.Min(max, limits.Position + limits.Size));
        max = Vector2.Max(min, max);
        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
