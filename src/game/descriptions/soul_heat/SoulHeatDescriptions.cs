/*
 * Describes actions tied to soul heat that need no list of tiers. The texts come from nested
 * actions, from the action's own text or from both, with a shared sentence added where something
 * is reset. The three classes that quote nested actions also report the effects of those actions.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Takes the same action type as EvenOddSoulHeatCustomDescription, but sets both results into the
/// action's own text and marks neither.
/// </summary>
public sealed class CorruptedEclipseCustomDescription : CustomBattleActionDescription<EvenOddSoulHeatAction>
{
    protected override string Describe(Amount amount, EvenOddSoulHeatAction action) =>
        FillRaw(action, action.EvenAction.GetActionDescription(amount.Base), action.OddAction.GetActionDescription(amount.Base));

    protected override IEnumerable<Effect> EffectsOf(EvenOddSoulHeatAction action) =>
        action.EvenAction.GetEffects().Union(action.OddAction.GetEffects());
}

public sealed class SoulHeatBasedCustomDescription : CustomBattleActionDescription<SoulHeatBasedAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The evil kind is told for a single unit, so the nested action gets 1 and the amount isn't
    /// used; what it is counted by comes from the action's own text.
    /// </summary>
    protected override string Describe(Amount amount, SoulHeatBasedAction action) =>
        action.IsEvilSoulHeatBased
            ? ForEach(action.BattleAction.GetActionDescription(1), GetRawLocalizedDescription(action))
                + "\n"
                + Localized("ResetCorruptedSoul")
            : ForEach(action.BattleAction.GetActionDescription(amount), Localized("SoulHeatBasedActionMultiplier"));

    protected override IEnumerable<Effect> EffectsOf(SoulHeatBasedAction action) => action.BattleAction.GetEffects();
}

public sealed class MinimumSoulHeatCustomDescription : CustomBattleActionDescription<MinimumSoulHeatAction>
{
    protected override string Describe(Amount amount, MinimumSoulHeatAction action) =>
        action.GetMinimumSoulHeatLocalized(action.MinSoulHeatToUse)
        + "\n"
        + FillRaw(action, amount.InText)
        + (action.ResetSoulHeatAfterUse ? "\n" + Localized("ResetSoulHeat") : "");
}

public sealed class SunnyFlaresCustomDescription : CustomBattleActionDescription<SunnyFlaresAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The relief is fixed, so the amount is the number of times: a FixedRelief of 3 with an amount
    /// of 2 tells of 3 relief, twice.
    /// </summary>
    protected override string Describe(Amount amount, SunnyFlaresAction action) =>
        Texts.GetLocalizedXTimesFormatted(action.ReliefDefaultEffectAction.GetActionDescription(action.FixedRelief).RemoveLast(), amount);

    protected override IEnumerable<Effect> EffectsOf(SunnyFlaresAction action) => action.ReliefDefaultEffectAction.GetEffects();
}
