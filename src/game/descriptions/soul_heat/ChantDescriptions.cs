/*
 * Describes chanting actions by joining the sentences of their parts, one to a line. Chant
 * supplies the chanting sentence and ByChanting a gain whose X is explained; the subclasses choose
 * which of them to use and what to add from nested actions.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>An action that is told by what it consists of.</summary>
public abstract class ChantCustomDescription<T> : CustomBattleActionDescription<T>
    where T : BattleAction
{
    public override bool HasOwnText => false;

    protected static string Chant(T action) => NonNormalChantingCustomDescription.GetChantingDescriptionLocalized(action);

    /// <summary>What the action gives, "where X is your chanting plus one".</summary>
    protected static string ByChanting(BattleAction giving) => WhereX(giving, Localized("OnePlusChanting"));
}

public sealed class AuspiciousChantingCustomDescription : ChantCustomDescription<AuspiciousChantingAction>
{
    protected override string Describe(Amount amount, AuspiciousChantingAction action) =>
        Chant(action) + "\n" + action.DrawAction.GetActionDescription(amount.Base);
}

public sealed class BlazingChantingCustomDescription : ChantCustomDescription<BlazingChantingAction>
{
    /// <summary>
    /// The face's value goes to the affliction, while the draw has its own count in DrawDiceAmount.
    /// </summary>
    protected override string Describe(Amount amount, BlazingChantingAction action) =>
        string.Join(
            '\n',
            Chant(action),
            action.AfflictionSameTargetAction.GetActionDescription(amount.Base),
            action.DrawAction.GetActionDescription(action.DrawDiceAmount)
        );
}

public sealed class ChainedChantingCustomDescription : ChantCustomDescription<ChainedChantingAction>
{
    /// <summary>
    /// The chanting sentence loses its last character because the number of times follows it. That
    /// number is called X, as y is false.
    /// </summary>
    protected override string Describe(Amount amount, ChainedChantingAction action) =>
        Texts.GetLocalizedWhereXTimes(Chant(action).RemoveLast(), y: false, Localized("HalfOfYourSoulHeat"))
        + (action.ResetSoulHeat ? "\n" + Localized("ResetSoulHeat") : "");
}

public sealed class SearingRitualCustomDescription : ChantCustomDescription<SearingRitualAction>
{
    /// <summary>
    /// The relief is told as X and the chanting as 1, so the amount has no part in this text.
    /// </summary>
    protected override string Describe(Amount amount, SearingRitualAction action) =>
        ByChanting(action.ReliefDefaultEffectAction) + "\n" + action.ChantingAction.GetActionDescription(1);
}

public sealed class QuicksandDanceCustomDescription : ChantCustomDescription<QuicksandDanceAction>
{
    /// <summary>
    /// The face's value belongs to the chanting gained, not to the sands, whose amount is X.
    /// </summary>
    protected override string Describe(Amount amount, QuicksandDanceAction action) =>
        ByChanting(action.GainSandsOfTimeEffectAction) + "\n" + action.GainChantingEffectAction.GetActionDescription(amount.Base);
}
