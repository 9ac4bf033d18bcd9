using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Distances from the four sides of a rectangle.</summary>
public readonly record struct Edges(float Left, float Bottom, float Right, float Top)
{
    public Edges(float all)
        : this(all, all, all, all) { }

    public Edges Inverse => new(-Left, -Bottom, -Right, -Top);

    public Vector2 Size => new(Left + Right, Bottom + Top);

    /// <summary>What is left of a rectangle inside these edges.</summary>
    public Rect Inside(Rect rect) => new(rect.X + Left, rect.Y + Bottom, rect.Width - Left - Right, rect.Height - Bottom - Top);

    /// <summary>A record prints all its properties, and would follow <see cref="Inverse"/> without end.</summary>
    public override string ToString() => $"({Left}, {Bottom}, {Right}, {Top})";
}
