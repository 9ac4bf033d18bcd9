using System.Collections;

namespace Ondrel;

/// <summary>Shows and hides whole panels. A fade changes only how much is seen, not what can be used.</summary>
public static class CanvasGroupExtensions
{
    private static readonly Curve SlowingDown = new(new(0, 0, 0, 2), new(1, 1, 0, 0));
    private static readonly Curve Even = new(new(0, 0, 0, 0), new(1, 1, 0, 0));

    extension(CanvasGroup canvas)
    {
        /// <summary>Shown and usable, or neither.</summary>
        public void SetActive(bool value)
        {
            canvas.Interactable = value;
            canvas.BlocksPointer = value;
            canvas.Alpha = value ? 1 : 0;
        }

        /// <summary>Whether the group can be used decides, not whether it is seen.</summary>
        public void Toggle() => canvas.SetActive(!canvas.Interactable);

        public Routine LerpAlpha(Component starter, float target, float lerpTime) => starter.Run(canvas.LerpAlphaEffect(target, lerpTime));

        /// <summary>At a constant speed; the last tenth is a jump.</summary>
        public IEnumerator LerpAlphaEffect(float target, float lerpTime)
        {
            var difference = target - canvas.Alpha;
            while ((target - canvas.Alpha) * MathF.Sign(difference) > .1f)
            {
                canvas.Alpha += difference * World.Current.Clock.Delta / lerpTime;
                yield return Wait.EndOfStep;
            }
            canvas.Alpha = target;
        }

        /// <summary>Starts as <paramref name="nature"/> says, shown or hidden, and fades over to the other.</summary>
        public Routine TransitionToggle(Component starter, bool nature, float duration)
        {
            canvas.SetActive(nature);
            return starter.Run(Steps());

            IEnumerator Steps()
            {
                yield return canvas.LerpAlphaEffect(nature ? 0 : 1, duration);
                canvas.SetActive(!nature);
            }
        }

        /// <summary>From the given alpha or the one it has when the routine starts.</summary>
        public IEnumerator FadeCanvasGroupRoutine(
            float duration,
            float targetAlpha,
            Curve curve,
            Action? endAction = null,
            bool isRealtime = false,
            float? startingAlpha = null
        )
        {
            yield return Fades.Fade(
                startingAlpha ?? canvas.Alpha,
                targetAlpha,
                alpha => canvas.Alpha = alpha,
                duration,
                curve,
                endAction,
                isRealtime
            );
        }

        /// <summary>Slows down towards the end, or with <paramref name="linearCurve"/> eases in and out alike.</summary>
        public IEnumerator FadeCanvasGroupRoutine(
            float duration,
            float targetAlpha,
            bool linearCurve,
            Action? endAction = null,
            bool isRealtime = false
        ) => canvas.FadeCanvasGroupRoutine(duration, targetAlpha, linearCurve ? Even : SlowingDown, endAction, isRealtime);
    }
}
