namespace Ondrel;

/// <summary>Lerps to a second texture, for all that share the sprites' materials.</summary>
public sealed class LerpTextureTweenAnimation : SpriteTweenAnimation
{
    protected override float Get(SpriteRenderer sprite) => sprite.Material?.GetFloat("_TextTween") ?? 0;

    protected override void Set(SpriteRenderer sprite, float value) => sprite.Material?.SetFloat("_TextTween", value);
}
