/*
 * Casts Empower on the owner in the strength of this effect's amount, with no source, and leaves
 * that amount as it was. The second line of the description is TormentEffect's own text for the
 * same amount, so rewording Torment changes this one too.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The owner takes that much more from every blow, and gains Empower by it.</summary>
public sealed class VendettaEffect : Effect
{
    public DefaultEffectAction EmpowerAction { get; init; } = null!;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        ApplyEmpower(owner, effectAmount);
        return UNCHANGED;
    }

    public void ApplyEmpower(SceneObject owner, int amount) => EmpowerAction.CastTargetAmount(owner, amount, source: null);

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(Texts.GetLocalizedEffectOwnerReceiveEffectFormatted(EmpowerAction.Effect, amount))
        + "\n"
        + EffectsList.Instance.TormentEffect.GetEffectDescription(amount, owner);
}
