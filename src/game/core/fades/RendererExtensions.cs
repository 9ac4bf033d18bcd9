/*
 * Writes each value into the property block and then applies the block to the renderer, with Fades
 * supplying the values over time. The caller has to pass the same block each time, because it is
 * both the memory from which an alpha start is read and the carrier of the other values set so
 * far. The methods that return an IEnumerator change nothing until it is run.
 */
using System.Collections;

namespace Ondrel;

/// <summary>
/// Fades and blinks what a shader shows for one renderer alone, through a block of values that its owner keeps. Starts are
/// read from the block, never from the material.
/// </summary>
public static class RendererExtensions
{
    extension(PropertyBlock mpb)
    {
        // Tells what was last written to the block, so a block that has not yet been given an
        // alpha does not reflect the material's.
        public float Alpha => mpb.GetFloat("_Alpha");
    }

    extension(Renderable renderer)
    {
        public void SetAlpha(float alpha, PropertyBlock mpb) => renderer.SetRendererFloat(mpb, "_Alpha", alpha);

        public void SetRendererColor(PropertyBlock mpb, Color color)
        {
            mpb.SetColor("_Color", color);
            // Setting the block alone does not reach the renderer; it has to be applied after each
            // change.
            renderer.Apply(mpb);
        }

        // The common way for alphas, numbers and tweens. The whole block is applied, not just the
        // named value, so effects on one renderer should share a block.
        public void SetRendererFloat(PropertyBlock mpb, string propertyName, float value)
        {
            mpb.SetFloat(propertyName, value);
            renderer.Apply(mpb);
        }

        // Stored as a float, which holds whole numbers exactly up to 16,777,216; beyond that
        // neighbouring values can merge.
        public void SetRendererInt(PropertyBlock mpb, string propertyName, int value) =>
            renderer.SetRendererFloat(mpb, propertyName, value);

        // Takes the block's alpha at the call, not when the routine starts. To fade in from
        // nothing, call SetAlpha with 0 first and create the fade afterwards.
        public IEnumerator FadeSprite(
            PropertyBlock mpb,
            float targetAlpha,
            float duration,
            Curve? curve = null,
            Action? endAction = null,
            bool isRealtime = false
        ) => Fades.Fade(mpb.Alpha, targetAlpha, alpha => renderer.SetAlpha(alpha, mpb), duration, curve, endAction, isRealtime);

        /// <summary>From the given alpha or the one the block has when the blinking starts.</summary>
        public IEnumerator BlinkRenderer(
            PropertyBlock mpb,
            float targetAlpha,
            float duration,
            int cycles,
            float? startingAlpha = null,
            Curve? curve = null,
            Action? endAction = null,
            bool isRealtime = false,
            float delay = 0
        ) =>
            Fades.Blink(
                () => startingAlpha ?? mpb.Alpha,
                targetAlpha,
                alpha => renderer.SetAlpha(alpha, mpb),
                duration,
                cycles,
                curve,
                endAction,
                isRealtime,
                delay
            );

        // Without a curve each cycle goes out and back. A given curve replaces that shape: one
        // that ends at 1 leaves the renderer at the target colour, and the next cycle starts again
        // from the starting colour.
        public IEnumerator BlinkRendererColor(
            PropertyBlock mpb,
            Color startingColor,
            Color targetColor,
            float duration,
            int cycles,
            Curve? curve = null,
            Action? endAction = null
        ) => Fades.Blink(startingColor, targetColor, color => renderer.SetRendererColor(mpb, color), duration, cycles, curve, endAction);

        // Linear, since no curve is passed on, and one way only: the target colour stays in the
        // block afterwards.
        public IEnumerator FadeRendererColor(
            PropertyBlock mpb,
            Color startingColor,
            Color targetColor,
            float duration,
            Action? endAction = null
        ) => Fades.Fade(startingColor, targetColor, color => renderer.SetRendererColor(mpb, color), duration, null, endAction);

        // The start is given rather than read, so the value jumps to it if the block holds
        // another.
        public IEnumerator TweenFadeRendererFloat(
            PropertyBlock mpb,
            string propertyName,
            float startingValue,
            float targetValue,
            float duration,
            Curve? curve = null
        ) => Fades.Fade(startingValue, targetValue, value => renderer.SetRendererFloat(mpb, propertyName, value), duration, curve);
    }
}
