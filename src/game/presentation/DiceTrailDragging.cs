namespace Ondrel;

/// <summary>The trail of a die or virtue that the player carries.</summary>
public sealed class DiceTrailDragging : StarTrail
{
    public static Template Template { get; } = Create<DiceTrailDragging>(nameof(DiceTrailDragging), Color.Hex("#FFD877"), 4.5f);

    /// <summary>For dice that have to be used.</summary>
    public static Template MustUseTemplate { get; } = Create<DiceTrailDragging>("MustUseDiceTrail", Colors.BlightLight, 4.5f);

    public void Initialize(Transform target)
    {
        MotesPerUnit = 7;
        Follow(target);
    }

    /// <summary>It flies by itself from now on.</summary>
    public void StopFollowingMouseParticlesEmissionRate() => MotesPerUnit = 4;
}
