using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Its owner takes blows harder, and grows stronger by each.</summary>
public sealed class VendettaEffect : Effect
{
    public DefaultEffectAction EmpowerAction { get; init; } = null!;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        EmpowerAction.CastTargetAmount(owner, effectAmount, null);
        return effectAmount;
    }
}
