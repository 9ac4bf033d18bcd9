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

    public static Tween TweenAlpha(this Graphic graphic, float alpha, float seconds) =>
        World.Current.Tweens.To(graphic, () => graphic.Color.A, now => graphic.SetAlpha(now), alpha, seconds);
}
