using System.Numerics;

namespace Ondrel.Engine;

/// <summary>A body's outline: a box whose edges and corners are rounded off by a radius.</summary>
public readonly record struct RoundedBox(Vector3 Size, float Radius = 0);
