using System.Numerics;
using System.Runtime.CompilerServices;

namespace Ondrel.Engine;

/// <summary>What is left of a quad inside the rectangle of a mask. Masks cost no draw calls that way.</summary>
internal ref struct Cut
{
    /// <summary>Four corners, and one more for each edge of the mask.</summary>
    [InlineArray(8)]
    private struct Corners
    {
        private Vertex first;
    }

    private Corners corners,
        former;
    private int count;

    public Cut(Rect limits, in Vertex a, in Vertex b, in Vertex c, in Vertex d)
    {
        (corners[0], corners[1], corners[2], corners[3], count) = (a, b, c, d, 4);
        Keep(Vector2.UnitX, limits.X);
        Keep(-Vector2.UnitX, -limits.XMax);
        Keep(Vector2.UnitY, limits.Y);
        Keep(-Vector2.UnitY, -limits.YMax);
    }

    /// <summary>Quads that make up the rest; the last may be a triangle.</summary>
    public readonly int Quads => count < 3 ? 0 : (count - 1) / 2;

    public readonly (Vertex A, Vertex B, Vertex C, Vertex D) this[int quad]
    {
        get
        {
            var second = 1 + 2 * quad;
            return (corners[0], corners[second], corners[second + 1], corners[Math.Min(second + 2, count - 1)]);
        }
    }

    /// <summary>Cuts off what lies behind an edge.</summary>
    private void Keep(Vector2 inwards, float edge)
    {
        former = corners;
        var all = count;
        count = 0;
        for (var i = 0; i < all; i++)
        {
            var from = former[i];
            var to = former[(i + 1) % all];
            var before = Vector2.Dot(from.Position, inwards) - edge;
            var after = Vector2.Dot(to.Position, inwards) - edge;
            if (before >= 0)
                corners[count++] = from;
            if (before >= 0 != after >= 0)
                corners[count++] = Between(from, to, before / (before - after));
        }
    }

    private static Vertex Between(in Vertex start, in Vertex end, float part) =>
        start with
        {
            Position = Vector2.Lerp(start.Position, end.Position, part),
            U = float.Lerp(start.U, end.U, part),
            V = float.Lerp(start.V, end.V, part),
        };
}
