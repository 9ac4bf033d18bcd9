/*
 * Describes a blow followed by something else: a die, a bad effect, a lost heart or a lasting
 * effect. LineAbove puts each earlier part on its own line, so no line break is added between the
 * parts. What changes from class to class is which part gets the face's amount and which a fixed
 * one.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class PurifyGainStatusDiceCustomDescription : CustomBattleActionDescription<PurifyGainStatusDieAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The face's amount goes to the blow; the die is described with a fixed 1.
    /// </summary>
    protected override string Describe(Amount amount, PurifyGainStatusDieAction action) =>
        LineAbove(action.PurifyAction, amount) + action.HexAction.GetActionDescription(1);
}

/// <summary>
/// IsAmountPurify decides which half the face sets, and the other half takes its number from the
/// action. With a face of 3, true gives a blow of 3 and an effect of EffectAmount; false gives a
/// blow of PurifyAmount and an effect of 3.
/// </summary>
public sealed class PurifyWithBadEffectCustomDescription : CustomBattleActionDescription<PurifyWithBadEffectAction>
{
    public override bool HasOwnText => false;

    /// <summary>A bonus goes where the face's value goes.</summary>
    protected override string Describe(Amount amount, PurifyWithBadEffectAction action) =>
        LineAbove(action.PurifyAction, action.IsAmountPurify ? amount : action.PurifyAmount)
        + action.DefaultEffectAction.GetActionDescription(action.IsAmountPurify ? action.EffectAmount : amount.Total);

    protected override IEnumerable<Effect> EffectsOf(PurifyWithBadEffectAction action) => action.DefaultEffectAction.GetEffects();
}

public sealed class AbyssalShatterCustomDescription : CustomBattleActionDescription<AbyssalShatterAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The loss is asked for with NO_VALUE, so the face's amount reaches only the blow.
    /// </summary>
    protected override string Describe(Amount amount, AbyssalShatterAction action) =>
        LineAbove(action.PurifyAction, amount) + action.LoseHeartAction.GetActionDescription(EffectsValues.NO_VALUE);
}

public sealed class SharpenFinCustomDescription : CustomBattleActionDescription<SharpenFinAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// Three parts: the blow, the gain of one SharpenFinEffect, and what that effect says of itself
    /// when asked with 0.
    /// </summary>
    protected override string Describe(Amount amount, SharpenFinAction action) =>
        LineAbove(action.PurifyAction, amount)
        + LineAbove(action.SharpenFinEffectAction, 1)
        + action.SharpenFinEffect.GetEffectDescription(0, null);

    /// <summary>
    /// The effects listed are those of the empower action, not SharpenFinEffect itself.
    /// </summary>
    protected override IEnumerable<Effect> EffectsOf(SharpenFinAction action) => action.EmpowerAction.GetEffects();
}

public sealed class IndigoRiteCustomDescription : CustomBattleActionDescription<IndigoRiteAction>
{
    /// <summary>
    /// The last line is the action's own text, with the localized IndigoRiteBaseID put in its
    /// place.
    /// </summary>
    protected override string Describe(Amount amount, IndigoRiteAction action) =>
        LineAbove(action.PurifyAction, amount)
        + LineAbove(action.IndigoRiteEffectAction, EffectsValues.NO_VALUE)
        + FillRaw(action, Localized(IndigoRiteAction.IndigoRiteBaseID));

    protected override IEnumerable<Effect> EffectsOf(IndigoRiteAction action) => [action.IndigoSoulAction.Effect];
}
