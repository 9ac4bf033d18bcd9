namespace Ondrel;

/// <summary>The trail of a die that is thrown, in the light of its material.</summary>
public sealed class DiceTrail : StarTrail
{
    public static Template Template { get; } = Create<DiceTrail>(nameof(DiceTrail), Color.White, 3.4f);

    public void Initialize(Transform target, Color color)
    {
        (Glow.Color, MotesPerUnit) = (color, 2.5f);
        Follow(target);
    }

    public void StopGlow() => SetActiveGlow(false);
}
