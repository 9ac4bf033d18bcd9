/*
 * Describes an action that applies an effect and draws dice, one line each: the face's value goes
 * to the effect, and the number of dice comes from the action.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class ApplyEffectDrawDieCustomDescription : CustomBattleActionDescription<ApplyEffectDrawDieAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, ApplyEffectDrawDieAction action) =>
        action.EffectAction.GetActionDescription(amount.Base) + "\n" + action.DrawAction.GetActionDescription(action.DrawDiceAmount);

    protected override IEnumerable<Effect> EffectsOf(ApplyEffectDrawDieAction action) => action.EffectAction.GetEffects();
}
