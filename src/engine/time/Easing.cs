/*
 * Shapes linear progress for animations: Apply splits an Ease into a family and a form, and
 * derives the "out" and "in-out" forms from the family's "in" curve by mirroring it.
 */
namespace Ondrel.Engine;

public static class Easing
{
    /// <summary>Progress from 0 to 1, shaped. Every family is written once, as its "in" form.</summary>
    public static float Apply(this Ease ease, float t)
    {
        // The ends are answered here because not all curves meet them: family 5 would give 2^-10,
        // about .001, at 0.
        if (ease == Ease.Linear || t <= 0 || t >= 1)
            return Math.Clamp(t, 0, 1);
        // After 1 is taken off, three values in a row form a family: in, out, in-out. Value 5
        // gives family 1, remainder 1: t squared, mirrored.
        var family = ((int)ease - 1) / 3;
        return (((int)ease - 1) % 3) switch
        {
            0 => In(family, t),
            1 => 1 - In(family, 1 - t),
            _ => t < .5f ? In(family, 2 * t) / 2 : 1 - In(family, 2 - 2 * t) / 2,
        };
    }

    private static float In(int family, float t) =>
        family switch
        {
            0 => 1 - MathF.Cos(t * MathF.PI / 2),
            <= 4 => MathF.Pow(t, family + 1),
            5 => MathF.Pow(2, 10 * (t - 1)),
            6 => 1 - MathF.Sqrt(1 - t * t),
            7 => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / .3f),
            8 => t * t * (2.70158f * t - 1.70158f),
            _ => 1 - Bounce(1 - t),
        };

    private static float Bounce(float t)
    {
        const float strength = 7.5625f;
        return t switch
        {
            < 1 / 2.75f => strength * t * t,
            < 2 / 2.75f => strength * (t -= 1.5f / 2.75f) * t + .75f,
            < 2.5f / 2.75f => strength * (t -= 2.25f / 2.75f) * t + .9375f,
            _ => strength * (t -= 2.625f / 2.75f) * t + .984375f,
        };
    }
}
