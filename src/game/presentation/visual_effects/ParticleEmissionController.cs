namespace Ondrel;

/// <summary>Opens and closes the springs of a visual effect as one; what already flies goes on to its end.</summary>
public sealed class ParticleEmissionController : Component
{
    /// <summary>Particles may be so far behind the game when a great blow has held the picture.</summary>
    private const float Lag = .2f;

    public IReadOnlyList<ParticleSystem> Particles { get; set; } = [];

    /// <summary>What else fades when the springs close.</summary>
    public IReadOnlyList<DisableVFXAnimation> DisableVFXAnimations { get; set; } = [];

    /// <summary>Also those of parts with a controller of their own.</summary>
    private List<ParticleSystem> Springs => field ??= Object.AllBelow<ParticleSystem>(withInactive: true);

    public void SetActive(bool on)
    {
        foreach (var spring in Particles)
            (spring.Rate, spring.BurstCount) = on ? (spring.Recipe.Rate, spring.Recipe.Burst.Count) : (0, 0);
        if (on)
            return;
        foreach (var ending in DisableVFXAnimations)
            ending.DisableVFX();
    }

    /// <summary>Goes back to the pool by itself, once the last particle is gone.</summary>
    public void StoreOnceSeen()
    {
        var end = Springs.Max(static spring => spring.Recipe.End);
        if (float.IsFinite(end))
            StoreLater(end);
        else
            Debug.LogMistake($"{Object.Name} has no end, so somebody has to stop it");
    }

    /// <summary>Gives no new particles, and goes back to the pool once the last one is gone.</summary>
    public void StopAndStore()
    {
        DisableParticles();
        StoreLater(Springs.Max(static spring => spring.Recipe.Seconds.MaxValue));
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

    /// <summary>The time ends with this use of the effect: whoever stores it sooner can give it away again at once.</summary>
    private void StoreLater(float seconds) => this.Invoke(seconds + Lag, () => PoolHandler.Instance.StoreObject(Object));
}
