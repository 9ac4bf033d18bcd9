/*
 * Tweens the local scale of a transform, with a separate duration, ease and reset for each
 * direction. TweenedFX runs the play and asks SettingsFor which set applies. Left at its defaults,
 * it grows the target from nothing to full size.
 */
namespace Ondrel;

public sealed class ScaleFX : TweenedFX<Transform, Vector3>
{
    public Vector3 ScaleStart { get; init; }

    public Vector3 ScaleEnd { get; init; } = Vector3.One;

    public float DurationForward { get; init; } = 1;

    public Ease EasingForward { get; init; } = Ease.OutQuad;

    public bool ResetTweenForward { get; init; } = true;

    public float DurationReverse { get; init; } = 1;

    public Ease EasingReverse { get; init; } = Ease.OutQuad;

    /// <summary>
    /// When false, the reverse shrinks from the size the target has, say .6, and not from ScaleEnd.
    /// </summary>
    public bool ResetTweenReverse { get; init; } = true;

    protected override (Vector3, Vector3) Way => (ScaleStart, ScaleEnd);

    protected override (float, Ease, bool) SettingsFor(bool isForward) =>
        isForward ? (DurationForward, EasingForward, ResetTweenForward) : (DurationReverse, EasingReverse, ResetTweenReverse);

    protected override Vector3 Get(Transform target) => target.LocalScale;

    protected override void Set(Transform target, Vector3 value) => target.LocalScale = value;

    protected override Vector3 Mix(Vector3 from, Vector3 to, float progress) => Vector3.Lerp(from, to, progress);
}
