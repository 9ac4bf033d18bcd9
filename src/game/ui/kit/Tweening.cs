/*
 * Hands the current world's tweens a getter, a setter, an end value and a length in seconds for
 * the thing at hand. Scale and position are local, so they are measured against the parent.
 * Callers get the tween back and can chain on it.
 */
namespace Ondrel;

/// <summary>The tweens that screens use most. Each starts from where the thing stands.</summary>
public static class Tweening
{
    extension(Transform thing)
    {
        public Tween TweenScale(Vector3 scale, float seconds) =>
            World.Current.Tweens.To(thing, () => thing.LocalScale, now => thing.LocalScale = now, scale, seconds);

        public Tween TweenPosition(Vector3 place, float seconds) =>
            World.Current.Tweens.To(thing, () => thing.LocalPosition, now => thing.LocalPosition = now, place, seconds);
    }

    extension(Graphic graphic)
    {
        public Tween TweenAlpha(float alpha, float seconds) =>
            World.Current.Tweens.To(graphic, () => graphic.Color.A, now => graphic.SetAlpha(now), alpha, seconds);

        // The end colour brings its own alpha, so a TweenAlpha running on the same graphic would
        // write to the same value.
        public Tween TweenColor(Color color, float seconds) =>
            World.Current.Tweens.To(graphic, () => graphic.Color, now => graphic.Color = now, color, seconds);
    }

    /// <summary>Scrolls, also while the game is paused.</summary>
    public static Tween TweenPosition(this ScrollView view, float position, float seconds) =>
        World.Current.Tweens.To(view, () => view.Position, now => view.Position = now, position, seconds).Realtime();
}
