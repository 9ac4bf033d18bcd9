/*
 * Describes actions that need, spend or give astrium. Two classes build on
 * BattleActionWithMinimumAstriumActionCustomDescription and extend or replace its text; the others
 * compose theirs from nested actions and shared strings. The Astrium properties read
 * PlayerEffectsList.Instance at each use, so that list must exist before a text that names the
 * effect is built.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class KarmicExchangeActionCustomDescription : BattleActionWithMinimumAstriumActionCustomDescription
{
    protected override string Describe(Amount amount, BattleActionWithMinimumAstriumAction action)
    {
        // The cast throws for another type of action, so this class may only be paired with a
        // KarmicExchangeAction.
        var exchange = (KarmicExchangeAction)action;
        return base.Describe(amount, action) + "\n" + exchange.StarAbility.GetLocalizedActivation(exchange.KarmicOrbActivationAmount);
    }
}

/// <summary>The action's own text, which begins with the loss of all astrium.</summary>
public sealed class AstriumSingularityCustomDescription : BattleActionWithMinimumAstriumActionCustomDescription
{
    public override bool HasOwnText => true;

    /// <summary>
    /// The base class's Describe isn't called, so its lines for the nested action, the cost and the
    /// gain don't appear; only the minimum is shared.
    /// </summary>
    protected override string Describe(Amount amount, BattleActionWithMinimumAstriumAction action) =>
        GetMinimumAstriumDescription(action, amount) + "\n" + FillRaw(action, Astrium.GetEffectName());
}

public sealed class AlchemicalRevelationCustomDescription : CustomBattleActionDescription<DrawAction>
{
    private static Effect Astrium => PlayerEffectsList.Instance.AstriumEffect;

    /// <summary>
    /// The amount isn't shown, because the draw depends on an effect: the text gets the divider and
    /// then the sentence about the decrease.
    /// </summary>
    protected override string Describe(Amount amount, DrawAction action) =>
        FillRaw(action, action.DrawAmountBasedOnEffectDivider, Texts.GetLocalizedThenDecreaseEffect(Astrium, action.DecreaseEffectAmount));

    protected override IEnumerable<Effect> EffectsOf(DrawAction action) => [Astrium];
}

public sealed class GainEffectBasedOnAstriumCustomDescription : CustomBattleActionDescription<GainEffectBasedOnAstriumAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The amount isn't used: the first sentence takes AstriumEffect.Full and 1, and the second
    /// tells the gain as X, with the rounding named in its explanation.
    /// </summary>
    protected override string Describe(Amount amount, GainEffectBasedOnAstriumAction action) =>
        Texts.Format("SynthetizationGainAstriumIfLessThanXAstrium", AstriumEffect.Full, 1)
        + "\n"
        + WhereX(action.GainEffectAction, Texts.Format("SynthetizationBase", Localized("RoundedUp")));

    protected override IEnumerable<Effect> EffectsOf(GainEffectBasedOnAstriumAction action) =>
        [action.GainAstriumAction.Effect, action.GainEffectAction.Effect];
}

public sealed class MagistralReplicationActionCustomDescription : CustomBattleActionDescription<MagistralReplicationAction>
{
    public override bool HasOwnText => false;

    private static Effect Astrium => PlayerEffectsList.Instance.AstriumEffect;

    protected override string Describe(Amount amount, MagistralReplicationAction action) =>
        action.MagistralReplicationLogicAction.GetActionDescription(amount)
        + "\n"
        + Texts.GetLocalizedDecreaseEffect(Astrium, action.DecreaseAstriumAmount, playerEffect: true);

    /// <summary>
    /// Reports the effect that is spent, not those of the nested action.
    /// </summary>
    protected override IEnumerable<Effect> EffectsOf(MagistralReplicationAction action) => [Astrium];
}

public sealed class PrecisionExchangeActionCustomDescription : CustomBattleActionDescription<PrecisionExchangeAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The text and the effects both come from the nested action, so a change to its description
    /// shows here too.
    /// </summary>
    protected override string Describe(Amount amount, PrecisionExchangeAction action) =>
        action.PrecisionExchangeLogicAction.GetActionDescription(amount);

    protected override IEnumerable<Effect> EffectsOf(PrecisionExchangeAction action) => action.PrecisionExchangeLogicAction.GetEffects();
}
