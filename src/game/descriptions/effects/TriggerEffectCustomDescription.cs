using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The action's own text, with places for what the effect loses and for how its half is rounded.</summary>
public sealed class TriggerEffectCustomDescription : CustomBattleActionDescription<TriggerEffectAction>
{
    protected override string Describe(Amount amount, TriggerEffectAction action)
    {
        if (!action.DecreaseEffect)
            return GetRawLocalizedDescription(action);
        return action.UseHalfOfTheEffect
            ? FillRaw(action, Localized(action.RoundedUp ? "RoundedUp" : "RoundedDown"), action.DecreaseEffectAmount)
            : FillRaw(action, action.DecreaseEffectAmount);
    }

    protected override IEnumerable<Effect> EffectsOf(TriggerEffectAction action) => [action.Effect];
}
