using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// A movement of a figure, by the names of its bones: bones that a figure lacks are left out, so one clip serves many.
/// </summary>
[Kind("clips")]
public sealed class Clip : DataAsset
{
    private readonly Dictionary<Figure, BoneMove?[]> moves = [];

    [Range(.01)]
    public float Seconds { get; init; } = 1;

    /// <summary>How long a figure takes to pass into the clip from whatever came before.</summary>
    [Range(0)]
    public float MixSeconds { get; init; } = .12f;

    /// <summary>From when to when the eyes are shut, in seconds. Past the end, they stay shut while the clip is held.</summary>
    public Vector2 EyesShut { get; init; }

    public IReadOnlyList<BoneMove> Moves { get; init; } = [];

    internal bool AreEyesShutAt(float time) => time >= EyesShut.X && time < EyesShut.Y;

    /// <summary>What each bone of a figure does, in their order.</summary>
    internal BoneMove?[] MovesOf(Figure figure)
    {
        if (moves.TryGetValue(figure, out var known))
            return known;
        return moves[figure] = [.. figure.Bones.Select(bone => Moves.LastOrDefault(move => move.Bones.Contains(bone.Name)))];
    }
}

/// <summary>
/// How bones leave their rest and come back, over the seconds of the clip. It is told as the figure feels it, so it
/// holds whichever way the figure looks: angles in degrees lean back, ways in canvas pixels lead forward and up.
/// </summary>
public sealed class BoneMove
{
    public IReadOnlyList<string> Bones { get; init; } = [];

    public Curve? Turn { get; init; }

    public Curve? Forward { get; init; }

    public Curve? Up { get; init; }

    /// <summary>1 is the usual size.</summary>
    public Curve? Width { get; init; }

    public Curve? Height { get; init; }

    internal Pose At(float time) =>
        new(
            Turn?.Evaluate(time) ?? 0,
            new(Forward?.Evaluate(time) ?? 0, Up?.Evaluate(time) ?? 0),
            new(Width?.Evaluate(time) ?? 1, Height?.Evaluate(time) ?? 1)
        );
}

/// <summary>Where a bone is beside its rest.</summary>
internal readonly record struct Pose(float Turn, Vector2 Way, Vector2 Size)
{
    public static Pose Rest { get; } = new(0, default, Vector2.One);

    public static Pose Mix(in Pose from, in Pose to, float t) =>
        new(float.Lerp(from.Turn, to.Turn, t), Vector2.Lerp(from.Way, to.Way, t), Vector2.Lerp(from.Size, to.Size, t));
}
