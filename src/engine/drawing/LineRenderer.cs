using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Colours and, on keys of their own, alphas along a line or a lifetime from 0 to 1.</summary>
public sealed class Gradient
{
    public List<(float At, Color Color)> ColorKeys { get; init; } = [(0, Color.White)];

    public List<(float At, float Alpha)> AlphaKeys { get; init; } = [(0, 1)];
}

/// <summary>A line through points in the object's own space.</summary>
public sealed class LineRenderer : Renderable
{
    public List<Vector3> Points { get; } = [];

    public float Width { get; set; } = .05f;

    public Gradient Gradient { get; set; } = new();

    public override void Draw(DrawList list) { }
}
