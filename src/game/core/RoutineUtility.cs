using System.Collections;

namespace Ondrel;

/// <summary>Movements, fades and pulses: time runs from 0 to 1 and a curve shapes it.</summary>
public static class RoutineUtility
{
    private static readonly Curve Linear = Curve.Smooth((0, 0), (1, 1));
    private static readonly Curve DefaultArc = new(new(0, 0, 0, 5), new(.5f, 1, 0, 0), new(1, 0, -5, 0));
    private static readonly Curve FadingShake = new(new(0, 1, 0, 0), new(1, 0, -2.3f, 0));

    public static Curve LinearCurve() => Linear;

    public static Curve GetDefaultArcCurve() => DefaultArc;

    public static Curve GetDefaultShakeCurve() => FadingShake;

    /// <summary>Those that a shake is moving, each with the place where it will rest again.</summary>
    private static Dictionary<Transform, Vector3> ShakingTransforms => World.Current.Get<Dictionary<Transform, Vector3>>();

    /// <summary>
    /// Calls <paramref name="midAction"/> with the time and the curve's value there, at once and then once a step. The
    /// step nearest to the duration gets exactly 1; <paramref name="endAction"/> follows one step later.
    /// </summary>
    public static IEnumerator CurveRoutine(
        float duration,
        Curve curve,
        Action<float, float>? midAction,
        Action? endAction = null,
        bool isRealtime = false,
        Action? startAction = null
    )
    {
        startAction?.Invoke();
        var clock = World.Current.Clock;
        var passed = 0.0;
        float t;
        do
        {
            var delta = isRealtime ? clock.UnscaledDelta : clock.Delta;
            passed += delta;
            t = duration - passed <= 0 || duration - passed < delta / 2 ? 1 : (float)(passed / duration);
            midAction?.Invoke(t, curve.Evaluate(t));
            yield return Wait.EndOfStep;
        } while (t < 1);
        endAction?.Invoke();
    }

    public static IEnumerator CurveRoutine(
        float duration,
        Action<float, float>? midAction,
        Action? endAction = null,
        bool isRealtime = false
    ) => CurveRoutine(duration, Linear, midAction, endAction, isRealtime);

    /// <summary>The curve shapes the way along the line, the arc the height above it.</summary>
    public static IEnumerator MoveRoutineWithArc(
        float duration,
        Curve curve,
        Action? startAction,
        Transform transform,
        Vector3 startPosition,
        Vector3 targetPosition,
        float arcHeight,
        Action? endAction = null,
        Curve? arcCurve = null
    ) =>
        CurveRoutine(
            duration,
            curve,
            (t, value) =>
                transform.Position =
                    Vector3.Lerp(startPosition, targetPosition, Math.Clamp(value, 0, 1))
                    + Vector3.UnitY * arcHeight * (arcCurve ?? DefaultArc).Evaluate(t),
            endAction,
            startAction: startAction
        );

    /// <summary>One that is shaking already is left alone.</summary>
    public static void ShakeRoutine(
        Component owner,
        Transform transformToShake,
        float shakeDuration = .5f,
        float shakePower = 6,
        Curve? shakeCurve = null,
        Action? afterShakeAction = null
    )
    {
        if (!ShakingTransforms.ContainsKey(transformToShake))
            owner.Run(Shake(transformToShake, shakeDuration, shakePower, shakeCurve ?? FadingShake, afterShakeAction));
    }

    /// <summary>For a caller who wants to wait for the shake, or to stop it.</summary>
    public static IEnumerator ShakeRoutineEnumerator(
        Transform transformToShake,
        float shakeDuration,
        float shakePower,
        Action? afterShakeAction = null
    ) => Shake(transformToShake, shakeDuration, shakePower, FadingShake, afterShakeAction);

    /// <summary>Asks once a step; then the delay passes, which takes a step even when it is 0.</summary>
    public static Routine WaitUntil(this Component owner, Func<bool> func, float delay, Action? action)
    {
        return owner.Run(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Until(func);
            yield return Wait.Seconds(delay);
            action?.Invoke();
        }
    }

    public static Routine WaitUntil(this Component owner, Func<bool> func, Action? action) => owner.WaitUntil(func, 0, action);

    /// <summary>However the shaking ends, the object rests where it was: many of them are used again.</summary>
    private static IEnumerator Shake(Transform transform, float duration, float power, Curve curve, Action? afterShakeAction)
    {
        var shaking = ShakingTransforms;
        var looks = World.Current.Random.Looks;
        if (!shaking.TryGetValue(transform, out var rest))
            shaking[transform] = rest = transform.LocalPosition;
        try
        {
            yield return CurveRoutine(duration, curve, (_, value) =>
            {
                var offset = new Vector2(looks.Float(-1, 1), looks.Float(-1, 1));
                offset /= Math.Max(1, offset.Length());
                transform.LocalPosition = rest + new Vector3(offset * power * value, 0);
            });
        }
        finally
        {
            transform.LocalPosition = rest;
            shaking.Remove(transform);
        }
        afterShakeAction?.Invoke();
    }
}
