namespace Ondrel;

/// <summary>A second chance to dodge. What comes through it hits twice as hard.</summary>
public sealed class SmokeBombEffect : Effect
{
    /// <summary>In percent.</summary>
    [Range(0, 100)]
    public int DodgePercentage { get; init; }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) => Describe(DodgePercentage, InText(amount));
}
