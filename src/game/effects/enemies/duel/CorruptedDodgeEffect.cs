namespace Ondrel;

/// <summary>
/// The chance, in percent, that a purifying misses. Every dodge is answered, and wears the chance down until the round ends.
/// </summary>
public sealed class CorruptedDodgeEffect : EnemyEffect
{
    private const int LossPerDodge = 25;

    public CorruptedRiposteEffect CorruptedRiposteEffect { get; init; } = null!;

    public CorruptedCriticalEffect CorruptedCriticalEffect { get; init; } = null!;

    /// <summary>What the owner gains with each dodge.</summary>
    public int CorruptedCriticalEffectAmount { get; init; }

    /// <summary>The loss that the text names. It changes no rule.</summary>
    public int DecreaseCorruptedDodgeAmount { get; init; } = LossPerDodge;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => HideEffectValue = false;

    public bool CheckDodgePurify(int chanceAmount, UnitEffects unitEffects, SceneObject? source)
    {
        if (source is null || BattleHandler.Instance.IsSourceEnemy(source) || !RandomUtilities.RandomChance(chanceAmount))
            return false;
        DodgeTriggered(unitEffects, source);
        if (chanceAmount == LossPerDodge)
            HideEffectValue = true;
        unitEffects.IsEffectActiveAndDecreaseEffect(this, LossPerDodge, removeOnZero: false);
        ShowActivation(unitEffects.Object);
        return true;
    }

    public void DodgeTriggered(UnitEffects unitEffects, SceneObject? source)
    {
        ZaroveOmensHandler.Instance.OnDodgeOmenActions.Call(unitEffects.Object);
        if (unitEffects.Object.Corruption.CurrentCorruption <= 0)
            return;
        unitEffects.AddEffect(CorruptedCriticalEffect, CorruptedCriticalEffectAmount);
        unitEffects.IsEffectActiveWithActivationWithSource(CorruptedRiposteEffect, source);
    }

    /// <summary>The round is over, and the chance is whole again.</summary>
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        HideEffectValue = false;
        var lost = StartingAmountOf(owner, effectAmount) - effectAmount;
        if (lost > 0)
            owner.Effects.AddEffect(this, lost, gain: EffectGain.Unnoticed);
        Debug.Log($"DODGE PURIFY************{owner.Effects.IsEffectActiveGetAmount(this)}");
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(
            InText(amount),
            Texts.GetLocalizedThenDecreaseEffect(this, DecreaseCorruptedDodgeAmount).RemoveLast(),
            CorruptedCriticalEffect.GetEffectName(),
            CorruptedCriticalEffectAmount,
            Texts.GetLocalizedString("AtTheEndOfEnemiesTurn"),
            InText(StartingAmountOf(owner, amount))
        );
}
