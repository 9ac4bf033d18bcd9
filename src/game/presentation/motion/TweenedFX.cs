/*
 * Turns a pair of end values into a motion that can be played both ways. Play and PlayReverse go
 * through Move, which takes the ends from Way and the timing from SettingsFor, then hands the
 * world's tweens a getter, a setter and Mix; the tween runs on after the routine has finished.
 * Subclasses supply what the value is and how to read, write and blend it. Nothing about a single
 * play is kept in fields, so one effect can move several targets at once.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Takes a value of its target from a start to an end, and back.</summary>
public abstract class TweenedFX<T, TValue> : AbstractReversibleMotionFX<T>
    where T : class
{
    protected abstract (TValue Start, TValue End) Way { get; }

    public sealed override IEnumerator Play(T target, Response? onComplete) => Move(target, isForward: true, onComplete);

    public sealed override IEnumerator PlayReverse(T target, Response? onComplete) => Move(target, isForward: false, onComplete);

    protected abstract TValue Get(T target);

    protected abstract void Set(T target, TValue value);

    protected abstract TValue Mix(TValue from, TValue to, float progress);

    /// <summary>Resetting, the movement begins at the start and not where the target is.</summary>
    protected abstract (float Duration, Ease Ease, bool IsReset) SettingsFor(bool isForward);

    private IEnumerator Move(T target, bool isForward, Response? onComplete)
    {
        var (duration, ease, isReset) = SettingsFor(isForward);
        // Backwards the ends change places: a fade from 1 to 0 becomes one from 0 to 1.
        var (from, to) = isForward ? Way : (Way.End, Way.Start);
        // This comes before the tween is made, so that the target shows its first value in this
        // very step. Without a reset, the first value goes unused: a target at alpha .5 fades from
        // there to 0, and still takes the full duration.
        if (isReset)
            Set(target, from);
        World
            .Current.Tweens.To(target, () => Get(target), value => Set(target, value), to, duration, Mix)
            .Eased(ease)
            .OnComplete(() => onComplete?.Invoke());
        yield return Wait.EndOfStep;
    }
}

/// <summary>Both ways take the same time.</summary>
public abstract class EvenTweenedFX<T, TValue> : TweenedFX<T, TValue>
    where T : class
{
    public float Duration { get; init; } = 1;

    public Ease EasingForward { get; init; } = Ease.OutQuad;

    public Ease EasingReverse { get; init; } = Ease.OutQuad;

    public bool ResetTween { get; init; } = true;

    protected sealed override (float, Ease, bool) SettingsFor(bool isForward) =>
        (Duration, isForward ? EasingForward : EasingReverse, ResetTween);
}

public sealed class CanvasTranslateFX : EvenTweenedFX<RectTransform, Vector2>
{
    public Vector2 PositionStart { get; init; }

    public Vector2 PositionEnd { get; init; }

    protected override (Vector2, Vector2) Way => (PositionStart, PositionEnd);

    protected override Vector2 Get(RectTransform target) => target.AnchoredPosition;

    protected override void Set(RectTransform target, Vector2 value) => target.AnchoredPosition = value;

    protected override Vector2 Mix(Vector2 from, Vector2 to, float progress) => Vector2.Lerp(from, to, progress);
}

/// <summary>How something stands on its canvas.</summary>
public readonly record struct CanvasPlace(Vector2 Position, Quaternion Rotation, Vector3 Scale);

/// <summary>For whatever has a colour; only its alpha changes.</summary>
public abstract class AlphaFX<T> : EvenTweenedFX<T, float>
    where T : class, IColored
{
    /// <summary>
    /// With these defaults Play fades out and PlayReverse fades in.
    /// </summary>
    public float OpacityStart { get; init; } = 1;

    public float OpacityEnd { get; init; }

    protected override (float, float) Way => (OpacityStart, OpacityEnd);

    protected override float Get(T target) => target.Color.A;

    /// <summary>
    /// The other channels are read from the target at each write, so a tint changed during the fade
    /// is kept.
    /// </summary>
    protected override void Set(T target, float value) => target.Color = target.Color.WithAlpha(value);

    protected override float Mix(float from, float to, float progress) => float.Lerp(from, to, progress);
}

public sealed class FadeImageFX : AlphaFX<Image>;

public sealed class TextFadeFX : AlphaFX<Label>;

public sealed class RotateFX : EvenTweenedFX<Transform, Quaternion>
{
    public Quaternion RotationStart { get; init; } = Quaternion.Identity;

    public Quaternion RotationEnd { get; init; } = Quaternion.Identity;

    protected override (Quaternion, Quaternion) Way => (RotationStart, RotationEnd);

    protected override Quaternion Get(Transform target) => target.Rotation;

    protected override void Set(Transform target, Quaternion value) => target.Rotation = value;

    /// <summary>
    /// Slerp takes the shorter arc, and ends a full turn apart are the same rotation, so this
    /// cannot show a whole spin.
    /// </summary>
    protected override Quaternion Mix(Quaternion from, Quaternion to, float progress) => Quaternion.Slerp(from, to, progress);
}
