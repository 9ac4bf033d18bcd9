namespace Ondrel;

/// <summary>A sentinel's effects.</summary>
public sealed class CompanionEffects : UnitEffects
{
    public int IsBoostLinkEffectActiveGetAmount() => 0;
}
