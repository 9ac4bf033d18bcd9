/*
 * Stands for a reduction of one number belonging to karma or astrium, chosen by the enum. When
 * that number is a threshold, gaining or raising this effect has the owner's effects activate the
 * linked one, so it is checked without waiting for its next gain. KarmaEffect does its own
 * subtraction, reading the amounts of its guilt and forgiveness effects.
 */
namespace Ondrel;

/// <summary>What such an effect lowers.</summary>
public enum BaseDecreaseActivationAmountEffectType
{
    KARMA,
    ASTRIUM,
    KARMACORRUPTION,
}

/// <summary>Guilt makes karma's debts smaller and so more frequent, forgiveness makes them cheaper.</summary>
public sealed class BaseDecreaseActivationAmountEffect : Effect
{
    public BaseDecreaseActivationAmountEffectType BaseDecreaseActivationAmountEffectType { get; init; }

    /// <summary>The karma or astrium that it works on.</summary>
    public Effect Effect { get; init; } = null!;

    protected override bool HasOwnText => !LowersThreshold;

    private bool LowersThreshold => BaseDecreaseActivationAmountEffectType != BaseDecreaseActivationAmountEffectType.KARMACORRUPTION;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        EffectIncreased(effectAmount, owner, source);

    /// <summary>What has gathered already may now be enough.</summary>
    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        if (LowersThreshold)
            owner.Effects.IsEffectActiveWithActivation(Effect);
    }

    public override string GetLocalizedDescription() =>
        LowersThreshold ? Texts.GetLocalizedString("BaseDecreaseActivationAmount") : base.GetLocalizedDescription();

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        if (!LowersThreshold)
            return Describe(InText(amount), 1);
        // Effect must match the enum value, or the cast throws: a KarmaEffect for KARMA, an
        // AstriumEffect otherwise.
        var threshold =
            BaseDecreaseActivationAmountEffectType == BaseDecreaseActivationAmountEffectType.KARMA
                ? ((KarmaEffect)Effect).AmountToTriggerKarma
                : ((AstriumEffect)Effect).AmountToTriggerAstrium;
        // The last number is the lowest that the threshold can reach: 10 with a maximum of 3 gives
        // 7.
        return Describe(Effect.GetEffectName(), InText(amount), threshold - MaxEffectAmount);
    }
}
