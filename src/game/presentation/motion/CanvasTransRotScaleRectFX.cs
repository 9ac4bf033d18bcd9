/*
 * Moves, turns and scales a canvas element as one value, so that the three parts share one tween,
 * one duration and one ease. The inherited play takes both ends from Way, swaps them for the
 * reverse, and writes each mixed place back through Set. Left at its defaults, it grows the
 * element from nothing.
 */
namespace Ondrel;

public sealed class CanvasTransRotScaleRectFX : EvenTweenedFX<RectTransform, CanvasPlace>
{
    public Vector2 PositionStart { get; init; }

    public Vector2 PositionEnd { get; init; }

    public Quaternion RotationStart { get; init; } = Quaternion.Identity;

    public Quaternion RotationEnd { get; init; } = Quaternion.Identity;

    public Vector3 ScaleStart { get; init; }

    public Vector3 ScaleEnd { get; init; } = Vector3.One;

    protected override (CanvasPlace, CanvasPlace) Way =>
        (new(PositionStart, RotationStart, ScaleStart), new(PositionEnd, RotationEnd, ScaleEnd));

    protected override CanvasPlace Get(RectTransform target) => new(target.AnchoredPosition, target.Rotation, target.LocalScale);

    protected override void Set(RectTransform target, CanvasPlace value)
    {
        target.AnchoredPosition = value.Position;
        target.Rotation = value.Rotation;
        target.LocalScale = value.Scale;
    }

    /// <summary>
    /// Slerp takes the shorter arc: from 0 to 270 degrees it turns 90 the other way.
    /// </summary>
    protected override CanvasPlace Mix(CanvasPlace from, CanvasPlace to, float progress) =>
        new(
            Vector2.Lerp(from.Position, to.Position, progress),
            Quaternion.Slerp(from.Rotation, to.Rotation, progress),
            Vector3.Lerp(from.Scale, to.Scale, progress)
        );
}
