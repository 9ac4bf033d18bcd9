/*
 * Joins the sentences of an action that has an astrium minimum, one to a line. The minimum and the
 * nested action's text are always there; cost and gain depend on the action's fields. Subclasses
 * extend Describe or take just the first line from GetMinimumAstriumDescription.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The astrium that the action needs, what it does, what it costs and what it gives.</summary>
public class BattleActionWithMinimumAstriumActionCustomDescription : CustomBattleActionDescription<BattleActionWithMinimumAstriumAction>
{
    public override bool HasOwnText => false;

    protected static Effect Astrium => PlayerEffectsList.Instance.AstriumEffect;

    /// <summary>
    /// With VariableMinimumAstriumAmount the face's value is the minimum itself.
    /// </summary>
    public static string GetMinimumAstriumDescription(BattleActionWithMinimumAstriumAction action, Amount amount) =>
        Texts.Format("MinAstrium", action.VariableMinimumAstriumAmount ? amount.BaseInText : action.MinimumAstriumAmount);

    protected override string Describe(Amount amount, BattleActionWithMinimumAstriumAction action)
    {
        // A FixedActionValue above 0 replaces the amount; at 0 or less the amount is passed on.
        var text =
            GetMinimumAstriumDescription(action, amount)
            + "\n"
            + action.BattleAction.GetActionDescription(action.FixedActionValue > 0 ? action.FixedActionValue : amount);
        if (action is { AstriumCost: > 0, DisableAstriumCostDescription: false })
            text += "\n" + Texts.GetLocalizedDecreaseEffect(Astrium, action.AstriumCost);
        if (action.GainAstriumEffectAction is { } gain)
            text += "\n" + gain.GetActionDescription(action.GainAstriumAmount);
        return text;
    }

    protected override IEnumerable<Effect> EffectsOf(BattleActionWithMinimumAstriumAction action) =>
        [Astrium, .. action.BattleAction.GetEffects()];
}
