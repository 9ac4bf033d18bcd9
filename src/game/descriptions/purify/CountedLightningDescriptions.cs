/*
 * Describes lightning that strikes X times. Each class hands its purify action to the inherited
 * GetActionDescription, which words the strikes and X; a class adds only the lines that come
 * before or after.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class PurgingEruptionCustomDescription : WhereXTimesCustomDescription<PurgingEruptionAction>
{
    /// <summary>
    /// The effect comes first and uses the action's own EffectAmount, so the face's amount goes
    /// only to the strikes.
    /// </summary>
    protected override string Describe(Amount amount, PurgingEruptionAction action) =>
        action.EffectAction.GetActionDescription(action.EffectAmount) + "\n" + GetActionDescription(amount, action, action.PurifyAction);

    protected override IEnumerable<Effect> EffectsOf(PurgingEruptionAction action) => [action.EffectAction.Effect];
}

public sealed class SandstormCustomDescription : WhereXTimesCustomDescription<SandstormAction>
{
    /// <summary>
    /// The line about the reset is added only when this action resets the soul heat.
    /// </summary>
    protected override string Describe(Amount amount, SandstormAction action) =>
        GetActionDescription(amount, action, action.PurifyAction) + (action.ResetSoulHeat ? "\n" + Localized("ResetSoulHeat") : "");
}

public sealed class SharkRuptureCustomDescription : WhereXTimesCustomDescription<SharkRuptureAction>
{
    protected override string Describe(Amount amount, SharkRuptureAction action) =>
        GetActionDescription(amount, action, action.PurifyAction);
}

public sealed class LacertianBeamCustomDescription : WhereXTimesCustomDescription<LacertianBeamAction>
{
    protected override string Describe(Amount amount, LacertianBeamAction action) =>
        GetActionDescription(amount, action, action.PurifyAction);
}
