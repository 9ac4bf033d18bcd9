/*
 * Each activation takes the effect's amount of KarmaEffect from the owner and keeps its own
 * amount, while the description puts the same loss into the inscription sentence.
 */
namespace Ondrel;

/// <summary>Takes karma away when its orb enters the star.</summary>
public sealed class RedemptionInscriptionEffect : Effect
{
    public KarmaEffect KarmaEffect { get; init; } = null!;

    /// <summary>
    /// Read by the description alone; the activation doesn't ask which ability set it off.
    /// </summary>
    public StarAbility ActivateStarAbility { get; init; } = null!;

    protected override bool HasOwnText => false;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        owner.Effects.IsEffectActiveAndDecreaseEffect(KarmaEffect, effectAmount);
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        GainOtherEffectEffect.GetInscriptionBaseDescription(
            ActivateStarAbility,
            Texts.Format("DecreaseEffect", KarmaEffect.GetEffectName(), InText(amount)).LowercaseFirst()
        );
}
