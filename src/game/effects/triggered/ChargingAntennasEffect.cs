using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Units that a meteor strikes gain Dodge.</summary>
public sealed class ChargingAntennasEffect : Effect
{
    /// <summary>Only quoted in the description.</summary>
    public DefaultEffectAction DodgeAction { get; init; } = null!;

    public void ApplyDodge(int effectAmount, SceneObject target) =>
        target.Effects.AddEffect(EffectsList.Instance.DodgeEffect, effectAmount);

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) => Describe(Clause(DodgeAction, amount));
}
