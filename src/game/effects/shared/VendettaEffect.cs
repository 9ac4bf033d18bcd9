using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The owner takes blows harder, and grows stronger by each.</summary>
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
