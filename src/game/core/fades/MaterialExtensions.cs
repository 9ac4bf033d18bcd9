/*
 * Reads and writes shader values of a material by name and hands the setters to Fades, which does
 * the blending over time. The methods return routines that do nothing until somebody runs them.
 * What differs between them is when the start is read: fades and tweens take it at the call, while
 * a blink of the alpha takes it once its delay is over.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Fades and blinks what a shader shows, for everything that is drawn with the same material.</summary>
public static class MaterialExtensions
{
    extension(Material material)
    {
        public float Alpha => material.GetFloat("_Alpha");

        // Writes a value apart from "_Color", so the alpha inside the material's colour stays as
        // it is.
        public void SetAlpha(float alpha) => material.SetFloat("_Alpha", alpha);

        public Color GetMaterialColor() => material.GetColor("_Color");

        public void SetMaterialColor(Color color) => material.SetColor("_Color", color);

        // The present alpha is an argument and so is read at the call. If something changes it
        // before the routine runs, the fade still begins at the old value and the alpha jumps back
        // to it. Without a curve the fade is linear.
        public IEnumerator FadeSprite(
            float targetAlpha,
            float duration,
            Curve? curve = null,
            Action? endAction = null,
            bool isRealtime = false
        ) => Fades.Fade(material.Alpha, targetAlpha, material.SetAlpha, duration, curve, endAction, isRealtime);

        /// <summary>From the given alpha or the one it has when the blinking starts.</summary>
        public IEnumerator BlinkMaterial(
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
                () => startingAlpha ?? material.Alpha,
                targetAlpha,
                material.SetAlpha,
                duration,
                cycles,
                curve,
                endAction,
                isRealtime,
                delay
            );

        // Each cycle gets the full duration and returns to the starting colour, which need not be
        // the one the material has now; GetMaterialColor supplies that. The end action runs once
        // per cycle, so three cycles call it three times.
        public IEnumerator BlinkMaterialColor(
            Color startingColor,
            Color targetColor,
            float duration,
            int cycles,
            Action? endAction = null
        ) => Fades.Blink(startingColor, targetColor, material.SetMaterialColor, duration, cycles, endAction: endAction);

        /// <summary>From the given value or the one it has now.</summary>
        public IEnumerator TweenFloatProperty(
            string property,
            float targetValue,
            float duration,
            Curve? curve = null,
            float? startingValue = null
        ) =>
            Fades.Fade(
                startingValue ?? material.GetFloat(property),
                targetValue,
                value => material.SetFloat(property, value),
                duration,
                curve
            );
    }
}
