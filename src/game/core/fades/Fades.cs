using System.Collections;

namespace Ondrel;

/// <summary>
/// What every fade and blink is made of. A fade goes from a start to a target, a blink to the target and back, as often as
/// asked; whatever the curve does, neither goes beyond the two.
/// </summary>
internal static class Fades
{
    private static readonly Curve OutAndBack = Curve.Smooth((0, 0), (.5f, 1), (1, 0));

    public static IEnumerator Fade(
        float from,
        float to,
        Action<float> set,
        float duration,
        Curve? curve,
        Action? endAction = null,
        bool isRealtime = false
    ) => Fade(from, to, Mix, set, duration, curve, endAction, isRealtime);

    public static IEnumerator Fade(Color from, Color to, Action<Color> set, float duration, Curve? curve, Action? endAction = null) =>
        Fade(from, to, Color.Lerp, set, duration, curve, endAction, isRealtime: false);

    /// <summary>The start is read when the blink begins, and the end action follows every cycle.</summary>
    public static IEnumerator Blink(
        Func<float> from,
        float to,
        Action<float> set,
        float duration,
        int cycles,
        Curve? curve = null,
        Action? endAction = null,
        bool isRealtime = false,
        float delay = 0
    ) => Blink(from, to, Mix, set, duration, cycles, curve, endAction, isRealtime, delay);

    public static IEnumerator Blink(
        Color from,
        Color to,
        Action<Color> set,
        float duration,
        int cycles,
        Curve? curve = null,
        Action? endAction = null
    ) => Blink(() => from, to, Color.Lerp, set, duration, cycles, curve, endAction, isRealtime: false, 0);

    private static IEnumerator Fade<T>(
        T from,
        T to,
        Blend<T> blend,
        Action<T> set,
        float duration,
        Curve? curve,
        Action? endAction,
        bool isRealtime
    ) =>
        RoutineUtility.CurveRoutine(
            duration,
            curve ?? RoutineUtility.LinearCurve(),
            (_, value) => set(blend(from, to, Math.Clamp(value, 0, 1))),
            endAction,
            isRealtime
        );

    private static IEnumerator Blink<T>(
        Func<T> from,
        T to,
        Blend<T> blend,
        Action<T> set,
        float duration,
        int cycles,
        Curve? curve,
        Action? endAction,
        bool isRealtime,
        float delay
    )
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        var start = from();
        for (var cycle = 0; cycle < cycles; cycle++)
            yield return Fade(start, to, blend, set, duration, curve ?? OutAndBack, endAction, isRealtime);
    }

    private static float Mix(float from, float to, float progress) => from * (1 - progress) + to * progress;
}
