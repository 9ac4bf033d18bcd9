using System.Numerics;

namespace Ondrel.Engine;

public readonly record struct MeshVertex(Vector3 Position, Vector3 Normal);

/// <summary>Four vertices, clockwise for whoever looks at it from outside; a triangle names its last one twice.</summary>
public readonly record struct MeshQuad(int A, int B, int C, int D);

/// <summary>Where a picture lies on a mesh: from its lower left corner along its width and its height.</summary>
public readonly record struct MeshFace(Vector3 Corner, Vector3 Width, Vector3 Height);

/// <summary>
/// A convex body, such as a die. Being convex it needs no depth buffer: what faces the viewer never covers itself, and
/// its outline can be inked with soft edges.
/// </summary>
public sealed class Mesh(MeshVertex[] vertices, MeshQuad[] quads, MeshFace[] faces)
{
    public ReadOnlySpan<MeshVertex> Vertices => vertices;

    public ReadOnlySpan<MeshQuad> Quads => quads;

    public ReadOnlySpan<MeshFace> Faces => faces;
}

/// <summary>The colours of a body in light, in between and in shade.</summary>
public readonly record struct Tones(Color Light, Color Body, Color Deep);
