/*
 * Joins the descriptions of an action's parts into one text and leaves the wording to those parts.
 * The generic base writes the star requirement, the first effect and the second; the volatile
 * reaction calls that base and adds a third line and its effects.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Two sentences, one for each effect, below the star that the action needs.</summary>
public abstract class GainTwoEffectsCustomDescription<T> : CustomBattleActionDescription<T>
    where T : GainTwoEffectsAction
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, T action)
    {
        var requirement = action.StarRequirementAction is { } star ? star.StarAbilityToUse.GetLocalizedRequirement() + "\n" : "";
        var first = action.FirstEffectAction.GetActionDescription(action.FirstEffectAmountToOverride ?? amount.Base);
        // Only a null override falls back to the face's base amount, so an override of 0 is kept.
        // With a base of 3, no first override and a second of 1, the sentences get 3 and 1.
        var secondAmount = action.SecondEffectAmountToOverride ?? amount.Base;
        var second = action is { UseEffectDescription: true, SecondEffectAction: DefaultEffectAction gain }
            ? gain.Effect.GetEffectDescription(secondAmount, null)
            : action.SecondEffectAction.GetActionDescription(secondAmount);
        return requirement + first + (action.PutFirstAndSecondDescriptionInTheSameLine ? Localized("Space") : "\n") + second;
    }

    /// <summary>
    /// With UseEffectDescription set, the second action's effects are left out of the list.
    /// </summary>
    protected override IEnumerable<Effect> EffectsOf(T action) =>
        [.. action.FirstEffectAction.GetEffects(), .. action.UseEffectDescription ? [] : action.SecondEffectAction.GetEffects()];
}

public sealed class GainTwoEffectsCustomDescription : GainTwoEffectsCustomDescription<GainTwoEffectsAction>;

public sealed class VolatileReactionCustomDescription : GainTwoEffectsCustomDescription<VolatileReactionAction>
{
    /// <summary>
    /// The third effect has no override here: it takes the base amount even where the first two
    /// don't.
    /// </summary>
    protected override string Describe(Amount amount, VolatileReactionAction action) =>
        base.Describe(amount, action) + "\n" + action.ThirdEffectAction.GetActionDescription(amount.Base);

    protected override IEnumerable<Effect> EffectsOf(VolatileReactionAction action) =>
        [.. base.EffectsOf(action), .. action.ThirdEffectAction.GetEffects()];
}
