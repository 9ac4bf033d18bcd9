using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Of everything below, only what lies inside this rectangle is seen and hit.</summary>
public sealed class Mask : Component
{
    internal override Sought SoughtAs => Sought.Surrounding;

    /// <summary>This rectangle in the scene, cut to the one around it.</summary>
    internal Rect Within(Rect? outer)
    {
        var rect = ((RectTransform)Transform).Rect;
        var a = Transform.PointToWorld(new(rect.Position, 0));
        var b = Transform.PointToWorld(new(rect.XMax, rect.YMax, 0));
        var min = new Vector2(a.X, a.Y);
        var max = new Vector2(b.X, b.Y);
        if (outer is { } limits)
        {
            min = Vector2.Max(min, limits.Position);
            max = Vector2.Min(max, limits.Position + limits.Size);
        }
        max = Vector2.Max(min, max);
        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
