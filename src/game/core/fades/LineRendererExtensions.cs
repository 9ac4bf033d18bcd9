/*
 * Copies the line's alpha keys first and blends from that copy at every step, so that no step
 * builds on the one before. Fades moves only a progress between 0 and 1, which Keys.Show turns
 * into an alpha for each key.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Fades a line as a whole while each of its alpha keys goes its own way.</summary>
public static class LineRendererExtensions
{
    extension(LineRenderer renderer)
    {
        public void SetAlphaKeys(float targetAlpha) => Keys.Of(renderer).Show(targetAlpha, 1);

        public IEnumerator FadeLine(float targetAlpha, float duration, Curve? curve = null)
        {
            // Copied at the call, not when the routine starts, since this method is no iterator.
            var keys = Keys.Of(renderer);
            return Fades.Fade(0, 1, progress => keys.Show(targetAlpha, progress), duration, curve);
        }

        public IEnumerator BlinkLine(float targetAlpha, float duration, int cycles)
        {
            // Copied when the routine first runs, since the yield below makes this an iterator.
            var keys = Keys.Of(renderer);
            yield return Fades.Blink(() => 0, 1, progress => keys.Show(targetAlpha, progress), duration, cycles);
        }
    }

    /// <summary>A line's alphas as they were before the fade.</summary>
    private sealed record Keys(Gradient Gradient, (float At, float Alpha)[] Start)
    {
        public static Keys Of(LineRenderer line) => new(line.Gradient, [.. line.Gradient.AlphaKeys]);

        public void Show(float target, float progress)
        {
            // Halfway to a target of 0, alphas of 1 and 0.5 become 0.5 and 0.25. The smaller count
            // keeps the index valid if the number of keys has changed since the copy.
            for (var i = 0; i < Math.Min(Start.Length, Gradient.AlphaKeys.Count); i++)
                Gradient.AlphaKeys[i] = (Start[i].At, Start[i].Alpha * (1 - progress) + target * progress);
        }
    }
}
