namespace Ondrel.Engine;

/// <summary>One bone of a figure as it is written down.</summary>
internal sealed class BoneFile
{
    public required string Name { get; init; }

    public string? Parent { get; init; }

    /// <summary>In a figure that is like another: the bone of that one which is drawn over it. Left out, it lies on top.</summary>
    public string? Under { get; init; }

    public float[] At { get; init; } = [0, 0];

    /// <summary>Degrees by which the blight turns it: it forces jaws open.</summary>
    public float Blighted { get; init; }

    /// <summary>How much a bone stays behind when what carries it moves, from 0 to 1.</summary>
    public float Loose { get; init; }

    public Piece[] Pieces { get; init; } = [];
}

/// <summary>
/// A cut-out figure: draw the ink of all bones first, then the paint of all, both in the order of the list, so that no
/// joint shows a seam.
/// </summary>
public sealed class Figure
{
    /// <summary>In canvas pixels.</summary>
    private const float HaloReach = 32;

    private readonly Dictionary<string, Lazy<Picture?>> pictures = [];

    internal Figure(string name, BoneFile[] files, Gallery gallery)
    {
        Name = name;
        var bones = new List<Bone>();
        foreach (var file in files)
            bones.Add(
                new()
                {
                    Name = file.Name,
                    Parent =
                        file.Parent is null ? null
                        : bones.FindIndex(bone => bone.Name == file.Parent) is >= 0 and var parent ? parent
                        : throw new FormatException($"{name}: the bone '{file.Name}' comes before its parent '{file.Parent}'."),
                    Pivot = new(file.At[0], -file.At[1]),
                    BlightedTurn = -file.Blighted,
                    Loose = file.Loose,
                    Halo = Layer(file, "halo", Guise.Always, static (easel, pieces) =>
                        easel.Halo(HaloReach, () => Piece.InkAll(easel, pieces))
                    ),
                    Ink = Layer(file, "ink", Guise.Always, Piece.InkAll),
                    Paint = Layer(file, "paint", Guise.Always, Piece.PaintAll),
                    Pure = Layer(file, "pure", Guise.Pure, Piece.PaintDifference),
                    Blight = Layer(file, "blight", Guise.Blighted, Piece.PaintDifference),
                    Blink = Layer(file, "blink", Guise.Blinking, Piece.PaintDifference),
                    Squint = Layer(file, "squint", Guise.Squinting, Piece.PaintDifference),
                }
            );
        Bones = bones;
        Add(name, Guise.Pure, easel => PaintWhole(easel, files));
        Add($"{name}/blighted", Guise.Blighted, easel => PaintWhole(easel, files));
        Add($"{name}/sign", Guise.Pure, easel => PaintSign(easel, files, isHollow: false));
        Add($"{name}/lines", Guise.Pure, easel => PaintSign(easel, files, isHollow: true));

        Sprite? Layer(BoneFile bone, string layer, Guise guise, Action<Easel, IReadOnlyList<Piece>> paint) =>
            Add($"{name}/{bone.Name}/{layer}", guise, easel =>
            {
                easel.Canvas.Translate(-bone.At[0], -bone.At[1]);
                paint(easel, bone.Pieces);
            }).Value?.Sprite;

        // Measured when it is first wanted; what turns out empty is no picture.
        Lazy<Picture?> Add(string picture, Guise guise, Action<Easel> paint) =>
            pictures[picture] = new(() =>
                Easel.Measure(gallery, guise, paint) is { IsEmpty: false } box ? new(picture, box, default, guise, paint) : null
            );
    }

    /// <summary>The figure as it stands in the sky: a star sign in thin gold.</summary>
    /// <param name="isHollow">The sky behind it is seen through it. Else it has a night of its own.</param>
    private static void PaintSign(Easel easel, BoneFile[] bones, bool isHollow)
    {
        var parts = bones.SelectMany(bone => bone.Pieces).OfType<Part>().ToArray();
        foreach (var part in parts)
            part.PaintSignEdge(easel);
        foreach (var part in parts)
            part.PaintSignBody(easel, isHollow);
    }

    /// <summary>The figure at rest in one piece.</summary>
    private static void PaintWhole(Easel easel, BoneFile[] bones)
    {
        foreach (var bone in bones)
            Place(bone, Piece.InkAll);
        foreach (var bone in bones)
            Place(bone, Piece.PaintAll);

        void Place(BoneFile bone, Action<Easel, IReadOnlyList<Piece>> paint)
        {
            easel.Canvas.Save();
            if (easel.Guise == Guise.Blighted)
                Turn(bone);
            paint(easel, bone.Pieces);
            easel.Canvas.Restore();
        }

        void Turn(BoneFile bone)
        {
            if (Array.Find(bones, other => other.Name == bone.Parent) is { } parent)
                Turn(parent);
            easel.Canvas.RotateDegrees(bone.Blighted, bone.At[0], bone.At[1]);
        }
    }

    public string Name { get; }

    public IReadOnlyList<Bone> Bones { get; }

    public IEnumerable<Picture> Pictures => pictures.Values.Select(picture => picture.Value).OfType<Picture>();

    internal Picture? Picture(string name) => pictures.GetValueOrDefault(name)?.Value;
}
