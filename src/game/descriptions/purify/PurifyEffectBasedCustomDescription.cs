using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The base, and more for each of what the action's own text names.</summary>
public sealed class PurifyEffectBasedCustomDescription : CustomBattleActionDescription<PurifyEffectBasedAction>
{
    protected override string Describe(Amount amount, PurifyEffectBasedAction action) =>
        action.PurifyAction.GetActionDescription(action.BasePurifyAmount) + "\n" + MoreForEach(amount, GetRawLocalizedDescription(action));

    protected override IEnumerable<Effect> EffectsOf(PurifyEffectBasedAction action) => [action.Effect];
}
