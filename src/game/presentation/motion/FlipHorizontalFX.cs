/*
 * Turns a target by tweening a plain number from 0 to 1 and working out the angle from it. Play
 * and PlayReverse give Flip the two angles in opposite order, each with its own ease; Flip waits
 * out the delay and leaves the rest to the tween.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Spins about the vertical axis, like a coin. The spin never goes past its end, whatever the ease.</summary>
public sealed class FlipHorizontalFX : AbstractReversibleMotionFX<Transform>
{
    public float Duration { get; init; } = 1;

    public float Delay { get; init; }

    public float ExtraDelay { get; set; }

    public Ease EasingForward { get; init; } = Ease.OutQuad;

    public Ease EasingReverse { get; init; } = Ease.OutQuad;

    public float AngleStart { get; init; }

    public float AngleEnd { get; init; } = 360;

    public float TotalDelay => Delay + ExtraDelay;

    public override IEnumerator Play(Transform target, Response? onComplete) =>
        Flip(target, AngleStart, AngleEnd, EasingForward, onComplete);

    public override IEnumerator PlayReverse(Transform target, Response? onComplete) =>
        Flip(target, AngleEnd, AngleStart, EasingReverse, onComplete);

    private IEnumerator Flip(Transform target, float from, float to, Ease ease, Response? onComplete)
    {
        var way = 0f;
        // Set before the wait, so that the target already stands at its first angle during the
        // delay.
        Spin(0);
        if (TotalDelay > 0)
            yield return Wait.Seconds(TotalDelay);
        World.Current.Tweens.To(target, () => way, Spin, 1, Duration).Eased(ease).OnComplete(() => onComplete?.Invoke());
        yield return Wait.EndOfStep;

        void Spin(float value)
        {
            way = value;
            // Halfway from 0 to 360 this gives 180; an ease that overshoots to 1.1 is held at 1.
            target.Angles = new(0, float.Lerp(from, to, Math.Clamp(value, 0, 1)), 0);
        }
    }
}
