/*
 * Raises a flag on the shared CriticalEffect, whose GetPurifyAmount then counts as critical
 * whatever its roll says.
 */
namespace Ondrel;

/// <summary>The player's confusing casts have fixed odds, and are critical.</summary>
public sealed class IridescentLightEffect : Effect
{
    [Range(1, 100)]
    public int PurifyPercentage { get; init; }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // The flag stays up until something lowers it, as CriticalEffect.Initialize does.
        PlayerEffectsList.Instance.CriticalEffect.CriticalIridescentLight = true;
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) => Describe(PurifyPercentage, InText(amount));
}
