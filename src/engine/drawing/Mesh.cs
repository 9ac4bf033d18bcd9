using System.Numerics;

namespace Ondrel.Engine;

public readonly record struct MeshVertex(Vector3 Position, Vector3 Normal);

/// <summary>Four vertices, clockwise for whoever looks at it from outside; a triangle names its last one twice.</summary>
public readonly record struct MeshQuad(int A, int B, int C, int D);

/// <summary>
/// A convex body, such as a die. Being convex it needs no depth buffer: what faces the viewer never covers itself, and
/// its outline can be inked with soft edges.
/// </summary>
public sealed class Mesh(MeshVertex[] vertices, MeshQuad[] quads)
{
    public ReadOnlySpan<MeshVertex> Vertices => vertices;

    public ReadOnlySpan<MeshQuad> Quads => quads;
}

/// <summary>The colours of a body in light, in between and in shade, and the line round it, measured like the mesh.</summary>
public readonly record struct Tones(Color Light, Color Body, Color Deep, Color Ink, float InkWidth);
