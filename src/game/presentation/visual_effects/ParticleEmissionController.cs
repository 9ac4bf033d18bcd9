namespace Ondrel;

/// <summary>Opens and closes the springs of a visual effect as one; what already flies goes on to its end.</summary>
public sealed class ParticleEmissionController : Component
{
    public IReadOnlyList<ParticleSystem> Particles { get; set; } = [];

    /// <summary>What else fades when the springs close.</summary>
    public IReadOnlyList<DisableVFXAnimation> DisableVFXAnimations { get; set; } = [];

    public void SetActive(bool on)
    {
        foreach (var spring in Particles)
            (spring.Rate, spring.BurstCount) = on ? (spring.Recipe.Rate, spring.Recipe.Burst.Count) : (0, 0);
        if (on)
            return;
        foreach (var ending in DisableVFXAnimations)
            ending.DisableVFX();
    }

    public void EnableParticles() => SetActive(true);

    public void DisableParticles() => SetActive(false);

    public void SetActiveSpecificParticle(ParticleSystem spring, bool on) =>
        spring.Rate = on && Particles.Contains(spring) ? spring.Recipe.Rate : 0;

    public void ChangeSpecificParticleEmissionRate(ParticleSystem spring, float rate)
    {
        if (Particles.Contains(spring))
            spring.Rate = rate;
    }

    /// <summary>From the start, and from where the effect is now.</summary>
    public void RewindParticles()
    {
        foreach (var spring in Particles)
            spring.Play();
    }

    public void PauseEmission(bool paused)
    {
        foreach (var spring in Particles)
            spring.IsPaused = paused;
    }

    public void KillCurrentParticles()
    {
        foreach (var spring in Particles)
            spring.Clear();
    }

    public void SetActiveEmissionModule(bool on)
    {
        foreach (var spring in Particles)
            spring.IsOpen = on;
    }

    /// <summary>Tints the whole effect.</summary>
    public void SetLight(Color light)
    {
        foreach (var spring in Particles)
            spring.Color = light;
    }
}
