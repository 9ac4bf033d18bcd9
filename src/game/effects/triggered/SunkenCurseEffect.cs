/*
 * Each activation lowers EmpowerEffect on the owner and then casts DoomAction on the same owner,
 * both by the effect's amount, which itself stays.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>At the end of each turn, the player loses that much Empower and gains that much Doom.</summary>
public sealed class SunkenCurseEffect : Effect
{
    public Effect EmpowerEffect { get; init; } = null!;

    public DefaultEffectAction DoomAction { get; init; } = null!;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // The result is ignored, so the Doom follows even if there was no Empower to take.
        owner.Effects.IsEffectActiveAndDecreaseEffect(EmpowerEffect, effectAmount);
        DoomAction.CastTargetAmount(owner, effectAmount, source: null);
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(
            Texts.GetLocalizedString("AtTheEndOfYourTurn"),
            Clause(DoomAction, amount).RemoveLast(),
            Texts.Format("DecreaseEffect", EmpowerEffect.GetEffectName(), InText(amount)).LowercaseFirst()
        );
}
