/*
 * Lets the base class tween or set each sprite's alpha through its own colour.
 */
namespace Ondrel;

public sealed class SpriteRendererTweenAnimation : SpriteTweenAnimation
{
    protected override float Get(SpriteRenderer sprite) => sprite.Color.A;

    protected override void Set(SpriteRenderer sprite, float value) => sprite.SetAlpha(value);
}
