/*
 * Dresses a pooled mist for a character, wholly clear at first, and fades it in or out on request.
 */
namespace Ondrel;

/// <summary>The light round a planet, in the colours of that home.</summary>
public sealed class PlanetMist : Component
{
    private const float Enlargement = 8;

    public static Template Template { get; } = new(nameof(PlanetMist), Build) { IsRect = true };

    public Image MistImage { get; private set; } = null!;

    public void Initialize(Character character)
    {
        MistImage.Sprite = character.PlanetMistSprite;
        MistImage.SetAlpha(0);
        Transform.LocalPosition = new(character.PlanetMistSpritePositionAdjustment, 0);
        MistImage.Rect.SetSize(character.PlanetMistSprite!.Size * Enlargement);
    }

    public Tween Fade(float alpha, float seconds, Ease ease)
    {
        // A fade still under way is stopped first, so that a mist sent away early doesn't have two
        // tweens writing the same alpha.
        World.Tweens.Kill(MistImage);
        return MistImage.TweenAlpha(alpha, seconds).Eased(ease);
    }

    private static void Build(SceneObject thing) =>
        thing.Add<PlanetMist>(mist => mist.MistImage = thing.Add<Image>(static image => image.IsPointerTarget = false));
}
