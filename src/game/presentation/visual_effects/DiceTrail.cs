namespace Ondrel;

/// <summary>The trail of a die that is thrown, in the light of its material.</summary>
public sealed class DiceTrail : StarTrail
{
    public static Template Template { get; } = Create<DiceTrail>(nameof(DiceTrail), 3.4f);

    public void Initialize(Transform target, Color color) => Follow(target, color);

    public void StopGlow() => SetActiveGlow(false);
}
