namespace Ondrel;

/// <summary>A cube with bevelled edges: the body of the dice of one tier, how it is seen and how it collides.</summary>
[Kind("dice_meshes")]
public sealed class DiceMesh : DataAsset
{
    /// <summary>The edge of a die on the table, in units.</summary>
    public const float Size = 1.12f;

    /// <summary>Flat pieces from one face of the cube to the next.</summary>
    private const int Steps = 4;

    private Mesh? mesh;

    /// <summary>The angles that turn a model so that it shows each of its faces to the viewer, upright.</summary>
    public static IReadOnlyList<Vector3> DiceFaceRotation { get; } =
    [new(0, 0, 0), new(180, 0, 180), new(90, 180, 0), new(90, 0, 0), new(0, 270, 0), new(0, 90, 0)];

    /// <summary>The radius of its edges and corners.</summary>
    [Range(0, .3)]
    public float Bevel { get; init; } = .12f;

    /// <summary>Dice that lie small beside a unit carry a number larger than their face would make it.</summary>
    public float NumberScale { get; init; } = 1;

    public Color Light { get; init; } = Color.White;

    public Color Body { get; init; } = Color.White;

    public Color Deep { get; init; } = Color.White;

    /// <summary>What the picture of a face lies on.</summary>
    public Sprite Plate { get; init; } = null!;

    /// <summary>The same for faces that nobody wants.</summary>
    public Sprite BadPlate { get; init; } = null!;

    /// <summary>The whole die at rest, without its face.</summary>
    public Sprite Painted { get; init; } = null!;

    /// <summary>What glimmers in the body of a die at rest, in red. Only the dice of enemies have it.</summary>
    public Sprite? Galaxy { get; init; }

    /// <summary>The die's silhouette, white and a little larger.</summary>
    public Sprite Outline { get; init; } = null!;

    /// <summary>How the die sounds when it meets the table or another die.</summary>
    public SoundEvent? Knock { get; init; }

    public RoundedBox Collider => new(new(Size), Bevel * Size);

    public Tones Tones => new(Light, Body, Deep, Colors.Ink, .05f);

    /// <summary>Made when the die is first seen; the edge is 1.</summary>
    public Mesh Mesh => mesh ??= Build();

    /// <summary>Each face is a grid: its middle is flat, its rim goes half round the edges and corners.</summary>
    private Mesh Build()
    {
        const int Lines = Steps + 2;
        var vertices = new List<MeshVertex>();
        var quads = new List<MeshQuad>();
        foreach (var toViewer in DiceFaceRotation)
        {
            var turn = Quaternion.Inverse(Transform.FromAngles(toViewer));
            var first = vertices.Count;
            for (var row = 0; row < Lines; row++)
            {
                for (var column = 0; column < Lines; column++)
                {
                    var (x, right) = Line(column);
                    var (y, up) = Line(row);
                    var normal = Vector3.Normalize(new(right, up, -1));
                    vertices.Add(
                        new(Vector3.Transform(new Vector3(x, y, Bevel - .5f) + normal * Bevel, turn), Vector3.Transform(normal, turn))
                    );
                }
            }
            for (var row = 0; row < Lines - 1; row++)
            {
                for (var column = 0; column < Lines - 1; column++)
                {
                    var corner = first + row * Lines + column;
                    quads.Add(new(corner, corner + Lines, corner + Lines + 1, corner + 1));
                }
            }
        }
        return new([.. vertices], [.. quads]);

        // Where the bevel's middle lies for a line of the grid, and the slope there: none over the flat part, 45 degrees at the rim.
        (float Middle, float Slope) Line(int index)
        {
            var fromRim = Math.Min(index, Lines - 1 - index);
            var side = index < Lines / 2 ? -1 : 1;
            return (side * (.5f - Bevel), side * MathF.Tan(MathF.PI / 4 * (1 - fromRim * 2f / Steps)));
        }
    }
}
