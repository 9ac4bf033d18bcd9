using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// A cut-out part that turns about its pivot and takes its children along. Every sprite stands with its own pivot on
/// the bone's. What is missing shows nothing.
/// </summary>
public sealed class Bone
{
    public required string Name { get; init; }

    /// <summary>The parent's number in the figure's list, where parents come first.</summary>
    public required int? Parent { get; init; }

    /// <summary>In canvas pixels from the feet of the figure, y up.</summary>
    public required Vector2 Pivot { get; init; }

    /// <summary>Degrees by which the blight turns it.</summary>
    public float BlightedTurn { get; init; }

    /// <summary>How much the bone stays behind when its parent moves.</summary>
    public float Loose { get; init; }

    /// <summary>Behind everything, when the figure has an outline of light.</summary>
    public Sprite? Halo { get; init; }

    public Sprite? Ink { get; init; }

    public Sprite? Paint { get; init; }

    /// <summary>Over the paint, only on the pure: it fades in while the blight fades out.</summary>
    public Sprite? Pure { get; init; }

    /// <summary>Over the paint, only under the blight.</summary>
    public Sprite? Blight { get; init; }

    /// <summary>Over all of it, for the moment of a blink.</summary>
    public Sprite? Blink { get; init; }

    /// <summary>Over the blight, for the moment in which burning eyes feel a blow.</summary>
    public Sprite? Squint { get; init; }

    /// <summary>What is loose carries no weight.</summary>
    private bool IsOnGround => Parent is not null && Loose == 0 && Paint is { } paint && Pivot.Y + paint.Rect.Y < 12;

    /// <summary>A snail's foot or a coil: it lies on the ground, however far the rest leans.</summary>
    internal bool IsFlat => IsOnGround && Paint!.Size.X > Paint.Size.Y * 2.5f;

    /// <summary>Heel and toe, from the pivot, of what the figure stands on.</summary>
    internal IEnumerable<Vector2> Soles
    {
        get
        {
            if (!IsOnGround || IsFlat)
                return [];
            var rect = Paint!.Rect;
            var edge = rect.Width * .1f;
            return [new(rect.X + edge, rect.Y), new(rect.XMax - edge, rect.Y)];
        }
    }
}
