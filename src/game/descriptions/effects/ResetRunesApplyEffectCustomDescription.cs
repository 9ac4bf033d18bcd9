/*
 * Puts the applied effect's sentence, at the face's total, above that of the refresh, which is
 * asked for with NO_VALUE instead of an amount. Only the applied effect's action adds to the
 * listed effects.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class ResetRunesApplyEffectCustomDescription : CustomBattleActionDescription<ResetRunesApplyEffectAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, ResetRunesApplyEffectAction action) =>
        action.EffectAction.GetActionDescription(amount.Total) + "\n" + action.RefreshAction.GetActionDescription(EffectsValues.NO_VALUE);

    protected override IEnumerable<Effect> EffectsOf(ResetRunesApplyEffectAction action) => action.EffectAction.GetEffects();
}
