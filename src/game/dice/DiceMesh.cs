namespace Ondrel;

/// <summary>A cube with bevelled edges: the body of a die, as it is seen and as it collides.</summary>
[Kind("diceMeshes")]
public sealed class DiceMesh : DataAsset
{
    /// <summary>The edge of a die on the table, in units.</summary>
    public const float Size = 1;

    /// <summary>The angles that turn a model so that it shows each of its faces to the viewer, upright.</summary>
    public static IReadOnlyList<Vector3> DiceFaceRotation { get; } =
        [new(0, 0, 0), new(180, 0, 180), new(90, 180, 0), new(90, 0, 0), new(0, 270, 0), new(0, 90, 0)];

    /// <summary>How much of an edge is bevelled away at each end.</summary>
    [Range(0, .3)]
    public float Bevel { get; init; } = .12f;

    public RoundedBox Collider => new(new(Size), Bevel);
}
