/*
 * Words actions that need, spend or build on astrium. The first class stacks its lines in a fixed
 * order: the minimum, the nested action, the cost, the gain. Its subclasses add a line below
 * these, or keep only the minimum and put the action's own text under it. The other classes fill
 * the action's own text or borrow the sentences of nested actions.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The astrium that the action needs, what it does, what it costs and what it gives.</summary>
public class BattleActionWithMinimumAstriumActionCustomDescription : CustomBattleActionDescription<BattleActionWithMinimumAstriumAction>
{
    public override bool HasOwnText => false;

    protected static Effect Astrium => PlayerEffectsList.Instance.AstriumEffect;

    /// <summary>
    /// A variable minimum is the face's base value; the new Amount drops the bonus, so "9(7+2)"
    /// asks for 7, while a code without a number still reads as X.
    /// </summary>
    public static string GetMinimumAstriumDescription(BattleActionWithMinimumAstriumAction action, Amount amount) =>
        Fill("MinAstrium", action.VariableMinimumAstriumAmount ? new Amount(amount.Base).InText : action.MinimumAstriumAmount);

    protected override string Describe(Amount amount, BattleActionWithMinimumAstriumAction action)
    {
        // A FixedActionValue above 0 replaces the face's amount in the nested sentence, bonus and
        // all; otherwise the amount passes through whole.
        var text =
            GetMinimumAstriumDescription(action, amount)
            + "\n"
            + action.BattleAction.GetActionDescription(action.FixedActionValue > 0 ? action.FixedActionValue : amount);
        // The cost line needs a cost above 0, and DisableAstriumCostDescription hides it without
        // touching the cost.
        if (action is { AstriumCost: > 0, DisableAstriumCostDescription: false })
            text += "\n" + Texts.GetLocalizedDecreaseEffect(Astrium, action.AstriumCost);
        if (action.GainAstriumEffectAction is { } gain)
            text += "\n" + gain.GetActionDescription(action.GainAstriumAmount);
        return text;
    }

    protected override IEnumerable<Effect> EffectsOf(BattleActionWithMinimumAstriumAction action) =>
        [Astrium, .. action.BattleAction.GetEffects()];
}

public sealed class KarmicExchangeActionCustomDescription : BattleActionWithMinimumAstriumActionCustomDescription
{
    /// <summary>
    /// The signature takes the wider action class, but the cast throws for anything other than a
    /// KarmicExchangeAction, so this description goes only with that action.
    /// </summary>
    protected override string Describe(Amount amount, BattleActionWithMinimumAstriumAction action)
    {
        var exchange = (KarmicExchangeAction)action;
        return base.Describe(amount, action) + "\n" + exchange.StarAbility.GetLocalizedActivation(exchange.KarmicOrbActivationAmount);
    }
}

/// <summary>The action's own text, which ends with the loss of all astrium.</summary>
public sealed class AstriumSingularityCustomDescription : BattleActionWithMinimumAstriumActionCustomDescription
{
    public override bool HasOwnText => true;

    /// <summary>
    /// It doesn't call the base's Describe, so the lines for nested action, cost and gain are
    /// absent; the loss is a piece within the action's own text, which is why HasOwnText turns back
    /// to true.
    /// </summary>
    protected override string Describe(Amount amount, BattleActionWithMinimumAstriumAction action) =>
        GetMinimumAstriumDescription(action, amount) + "\n" + FillRaw(action, Texts.GetLocalizedThenLoseAllEffect(Astrium));
}

/// <summary>
/// Its ActionType is DrawAction, the same as DrawCustomDescription's, so adding it to the table in
/// ActionDescriptions would make ToDictionary throw.
/// </summary>
public sealed class AlchemicalRevelationCustomDescription : CustomBattleActionDescription<DrawAction>
{
    private static Effect Astrium => PlayerEffectsList.Instance.AstriumEffect;

    /// <summary>
    /// The face's amount goes unused: the divider and the loss both come from the action.
    /// </summary>
    protected override string Describe(Amount amount, DrawAction action) =>
        FillRaw(action, action.DrawAmountBasedOnEffectDivider, Texts.GetLocalizedThenDecreaseEffect(Astrium, action.DecreaseEffectAmount));

    protected override IEnumerable<Effect> EffectsOf(DrawAction action) => [Astrium];
}

public sealed class GainEffectBasedOnAstriumCustomDescription : CustomBattleActionDescription<GainEffectBasedOnAstriumAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The gain is described with UNLOCKABLES_VALUE, which Amount shows as the localized X, and the
    /// clause around it then says what X is. RemoveLast takes off the final stop so that the clause
    /// can go on.
    /// </summary>
    protected override string Describe(Amount amount, GainEffectBasedOnAstriumAction action) =>
        Fill("SynthetizationGainAstriumIfLessThanXAstrium", AstriumEffect.Full, 1)
        + "\n"
        + Texts.GetLocalizedWhereX(
            action.GainEffectAction.GetActionDescription(EffectsValues.UNLOCKABLES_VALUE).RemoveLast(),
            y: false,
            Fill("SynthetizationBase", Texts.GetLocalizedRoundedUp())
        );

    protected override IEnumerable<Effect> EffectsOf(GainEffectBasedOnAstriumAction action) =>
        [action.GainAstriumAction.Effect, action.GainEffectAction.Effect];
}

public sealed class MagistralReplicationActionCustomDescription : CustomBattleActionDescription<MagistralReplicationAction>
{
    public override bool HasOwnText => false;

    private static Effect Astrium => PlayerEffectsList.Instance.AstriumEffect;

    /// <summary>
    /// The nested action gets the amount with its bonus, while the loss of astrium is the action's
    /// own number.
    /// </summary>
    protected override string Describe(Amount amount, MagistralReplicationAction action) =>
        action.MagistralReplicationLogicAction.GetActionDescription(amount)
        + "\n"
        + Texts.GetLocalizedDecreaseEffect(Astrium, action.DecreaseAstriumAmount, playerEffect: true);

    protected override IEnumerable<Effect> EffectsOf(MagistralReplicationAction action) => [Astrium];
}

public sealed class PrecisionExchangeActionCustomDescription : CustomBattleActionDescription<PrecisionExchangeAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The nested action supplies both the text and the effects, so a change of wording belongs in
    /// its description.
    /// </summary>
    protected override string Describe(Amount amount, PrecisionExchangeAction action) =>
        action.PrecisionExchangeLogicAction.GetActionDescription(amount);

    protected override IEnumerable<Effect> EffectsOf(PrecisionExchangeAction action) => action.PrecisionExchangeLogicAction.GetEffects();
}
