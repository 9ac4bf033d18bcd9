namespace Ondrel;

/// <summary>The trail of a die that is thrown, in the light of its material.</summary>
public sealed class DiceTrail : StarTrail
{
    private const float GlowScale = 3.4f;

    private ParticleEmissionController? epicSparks;

    public static Template Template { get; } = Create<DiceTrail>(nameof(DiceTrail), GlowScale);

    /// <summary>An epic die sparkles for as long as it glows, even at rest.</summary>
    public static Template EpicDiceTrail { get; } =
        new(nameof(EpicDiceTrail), static trail =>
            Build<DiceTrail>(trail, nameof(DiceTrail), GlowScale).epicSparks = VisualEffect.EpicSparks.AddTo(trail.NewChild("Sparks"))
        );

    public void Initialize(Transform target, Color color)
    {
        Follow(target, color);
        epicSparks?.EnableParticles();
        epicSparks?.RewindParticles();
    }

    public void ToggleGlowEmission(bool on)
    {
        SetActiveGlow(on);
        epicSparks?.SetActive(on);
    }

    public void StopGlow() => ToggleGlowEmission(on: false);

    /// <summary>For a die on a card: nothing of the trail may stay when the card has gone.</summary>
    public void StoreParticlesPreviews()
    {
        Stop();
        PoolHandler.Instance.StoreObject(Object);
    }
}
