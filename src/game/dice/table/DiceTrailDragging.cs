namespace Ondrel;

/// <summary>The trail of a die or virtue that the player carries.</summary>
public sealed class DiceTrailDragging : StarTrail
{
    private Color color;

    public static Template Template { get; } = Create(nameof(DiceTrailDragging), Color.Hex("#FFD877"));

    /// <summary>For dice that have to be used.</summary>
    public static Template MustUseTemplate { get; } = Create("MustUseDiceTrail", Colors.BlightLight);

    public void Initialize(Transform target) => Follow(target, color);

    /// <summary>The die flies by itself from now on.</summary>
    public void StopFollowingMouseParticlesEmissionRate()
    {
        foreach (var spring in Stars.Particles)
            Stars.ChangeSpecificParticleEmissionRate(spring, spring.Recipe.Rate * .6f);
    }

    protected override void Stop()
    {
        base.Stop();
        SetActiveGlow(on: false);
    }

    private static Template Create(string name, Color color) => Create<DiceTrailDragging>(name, 3.4f, trail => trail.color = color);
}
