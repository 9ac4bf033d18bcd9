namespace Ondrel;

/// <summary>A sentinel's effects.</summary>
public sealed class CompanionEffects : UnitEffects
{
    /// <summary>Off for a sentinel on a card.</summary>
    public bool CompanionForBattle { get; set; } = true;

    protected override bool IsOnCard => !CompanionForBattle;

    public int IsDischargeActiveGetCorruptionIncreaseAmount()
    {
        var discharge = CompanionEffectsList.Instance.DischargeEffect;
        return IsEffectActive(discharge) ? discharge.GetCorruptionIncreaseAmount(IsEffectActiveGetAmount(discharge)) : 0;
    }

    public int IsBoostLinkEffectActiveGetAmount() => 0;
}
