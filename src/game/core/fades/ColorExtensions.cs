using System.Collections;

namespace Ondrel;

/// <summary>Shows, fades and blinks images, texts and sprites through the alpha of their colour.</summary>
public static class ColorExtensions
{
    extension(IColored renderer)
    {
        public float Alpha => renderer.Color.A;

        public void SetAlpha(float alpha) => renderer.Color = renderer.Color.WithAlpha(alpha);

        /// <summary>From the alpha it has now, not when the routine starts.</summary>
        public IEnumerator FadeSprite(
            float targetAlpha,
            float duration,
            Curve? curve = null,
            Action? endAction = null,
            bool isRealtime = false
        ) => Fades.Fade(renderer.Alpha, targetAlpha, renderer.SetAlpha, duration, curve, endAction, isRealtime);

        /// <summary>To the target and back, from the given alpha or the one it has when the routine starts.</summary>
        public IEnumerator BlinkSprite(
            float targetAlpha,
            float duration,
            int cycles,
            float? startingAlpha = null,
            Action? endAction = null,
            bool isRealtime = false
        ) =>
            Fades.Blink(
                () => startingAlpha ?? renderer.Alpha,
                targetAlpha,
                renderer.SetAlpha,
                duration,
                cycles,
                null,
                endAction,
                isRealtime
            );

        public IEnumerator BlinkSpriteColor(Color startingColor, Color targetColor, float duration, int cycles, Action? endAction = null) =>
            Fades.Blink(startingColor, targetColor, color => renderer.Color = color, duration, cycles, endAction: endAction);
    }

    extension(Image image)
    {
        /// <summary>Shows a picture at a whole multiple of its own size.</summary>
        public void SetSprite(Sprite sprite, int ratio)
        {
            image.Sprite = sprite;
            image.Rect.SizeDelta = sprite.Size * ratio;
        }
    }

    extension(Color)
    {
        public static Color RandomColor(float alpha)
        {
            var looks = World.Current.Random.Looks;
            return new(looks.Float(0, 1), looks.Float(0, 1), looks.Float(0, 1), alpha);
        }
    }
}
