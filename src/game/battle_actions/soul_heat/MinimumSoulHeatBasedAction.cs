namespace Ondrel.BattleActions;

/// <summary>Asks for soul heat, and may spend it. A distortion hieroglyph stands in for a full fire.</summary>
public abstract class MinimumSoulHeatBasedAction : BattleAction
{
    public bool ResetSoulHeatAfterUse { get; init; }

    /// <summary>Counts only without <see cref="ResetSoulHeatAfterUse"/>.</summary>
    public bool DecreaseSoulHeat => DecreaseSoulHeatAmount > 0;

    [Range(0)]
    public int DecreaseSoulHeatAmount { get; init; }

    protected static SoulHeat SoulHeat => SoulHeat.Instance;

    protected static PlayerEffects? Player => BattleHandler.InstanceOrNull?.PlayerEffects;

    /// <summary>Uses nothing up.</summary>
    public int GetSoulHeatAmountToUse() => Player?.IsDistortionHieroglyphActive() == true ? SoulHeat.MaxSoulHeat : SoulHeat.SoulHeatCounter;

    /// <summary>A hieroglyph is used up only if the soul is colder than what the face asks for.</summary>
    public int GetSoulHeatAmountToUseAndDecreaseEffect(int asked)
    {
        var heat = Math.Min(SoulHeat.MaxSoulHeat, GetSoulHeatAmountToUse());
        IsDistortionHieroglyphActiveDecreaseEffect(asked);
        return heat;
    }

    public void IsDistortionHieroglyphActiveDecreaseEffect(int minimumSoulHeatToCheck)
    {
        if (SoulHeat.SoulHeatCounter < minimumSoulHeatToCheck)
            Player?.IsDistortionHieroglyphActiveAndDecreaseEffect();
    }

    public void CheckDecreaseSoulHeat()
    {
        if (ResetSoulHeatAfterUse)
            SoulHeat.Spend();
        else if (DecreaseSoulHeat)
            SoulHeat.ModifySoulHeat(-DecreaseSoulHeatAmount);
    }

    public string GetDecreaseSoulHeatLocalized() => LocalizationManager.Instance.Format("DecreaseSoulHeat", DecreaseSoulHeatAmount);

    public string GetMinimumSoulHeatLocalized(Amount minimumSoulHeatAmount) =>
        LocalizationManager.Instance.Format("MinimumSoulHeat", minimumSoulHeatAmount.InText);
}
