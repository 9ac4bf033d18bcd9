/*
 * Shows a gained blessing in two steps. Initialize picks picture, particles and sound by the
 * blessing's tier and lets the picture grow; RiseTo later moves it to its icon, which stays hidden
 * meanwhile. The template's Build must have made the children first. The hidden icon is kept in a
 * field, so that both the end of the rise and a deactivation can show it again.
 */
using System.Collections;

namespace Ondrel;

/// <summary>A blessing that was just gained shines in the middle of the picture until it rises to its icon in the upper bar.</summary>
public sealed class GainingBlessingVFX : Component
{
    private const float SecondsToGrow = .4f,
        SecondsToRise = .5f;

    /// <summary>In the scene's units.</summary>
    private const float Size = 3.2f;

    private static readonly Vector3 Middle = new(0, .4f, 0);

    private SpriteRenderer blessingSpriteRenderer = null!;
    private SceneObject starBlessingParticles = null!,
        blackHoleBlessingParticles = null!,
        eventBlessingParticles = null!;
    /// <summary>
    /// Set only while a rise keeps this icon hidden; null when there is nothing to show again.
    /// </summary>
    private OmenInstance? awaitedIcon;

    public static Template Template { get; } = new(nameof(GainingBlessingVFX), static thing => thing.Add<GainingBlessingVFX>().Build());

    public void Initialize(OmenData blessing)
    {
        blessingSpriteRenderer.Sprite = blessing.OmenLargeSprite ?? blessing.OmenSprite;
        var isBlackHole = blessing.OmenTier == OmenTier.BlackHole;
        var isStar = blessing.OmenTier == OmenTier.Star;
        blackHoleBlessingParticles.SetActive(isBlackHole);
        starBlessingParticles.SetActive(isStar);
        // Every tier but the two above lands here, starter blessings included, though their sound
        // is the star's.
        eventBlessingParticles.SetActive(!isBlackHole && !isStar);
        SFXHandler.InstanceOrNull?.PlaySFX(
            isBlackHole
                ? AssetsReference.Asset<SoundEvent>("BlackHoleBlessingGained")
                : AssetsReference.Asset<SoundEvent>("StarBlessingGained")
        );
        Run(Grow());
    }

    /// <summary>The icon is seen once the picture has arrived.</summary>
    public void RiseTo(OmenInstance icon) => Run(Rise(icon));

    /// <summary>
    /// A rise that is cut short does not reach its own ShowIcon, and the icon would stay hidden in
    /// the bar.
    /// </summary>
    protected override void OnDeactivated() => ShowIcon();

    private IEnumerator Grow()
    {
        var picture = blessingSpriteRenderer.Transform;
        // Evens out sprite sizes: a height of 320 gives scale 1, a height of 160 gives 2.
        var scale = Size * 100 / (blessingSpriteRenderer.Sprite?.Size.Y ?? 100);
        picture.LocalPosition = Middle;
        picture.LocalScale = default;
        yield return RoutineUtility.CurveRoutine(SecondsToGrow, (time, _) => picture.LocalScale = new(scale * Ease.OutBack.Apply(time)));
    }

    private IEnumerator Rise(OmenInstance icon)
    {
        awaitedIcon = icon;
        icon.Object.IsHidden = true;
        var picture = blessingSpriteRenderer.Transform;
        var scale = picture.LocalScale;
        yield return RoutineUtility.CurveRoutine(SecondsToRise, (time, _) =>
        {
            // Squared time starts slowly: at half time the picture is a quarter of the way and has
            // three quarters of its scale. The icon's centre is read anew in each step, so the
            // picture still meets an icon that moves.
            picture.LocalPosition = Vector3.Lerp(Middle, new(icon.Object.GetOutline().Center, 0), time * time);
            picture.LocalScale = scale * (1 - time * time);
        });
        picture.LocalScale = default;
        ShowIcon();
        icon.PlayOmenShakeFeedback();
    }

    /// <summary>
    /// Clearing the field makes a second call harmless: a deactivation after the rise leaves the
    /// icon as it is.
    /// </summary>
    private void ShowIcon()
    {
        if (awaitedIcon is { } icon)
            icon.Object.IsHidden = false;
        awaitedIcon = null;
    }

    private void Build()
    {
        starBlessingParticles = AddParticles(AssetsReference.Asset<VisualEffect>("StarBlessingShine"));
        blackHoleBlessingParticles = AddParticles(AssetsReference.Asset<VisualEffect>("BlackHoleBlessingShine"));
        eventBlessingParticles = AddParticles(AssetsReference.Asset<VisualEffect>("EventBlessingShine"));
        Object.Add<Canvas>(Layers.Banner.ApplyTo);
        blessingSpriteRenderer = Object.NewChild("Blessing").Add<SpriteRenderer>();
    }

    private SceneObject AddParticles(VisualEffect effect)
    {
        var particles = Object.NewChild(effect.Name);
        particles.Transform.LocalPosition = Middle;
        // All systems of an effect sit on one object, so Initialize can switch them together.
        foreach (var recipe in effect.Particles)
            particles.Add<ParticleSystem>(spring => spring.Recipe = recipe);
        return particles;
    }
}
