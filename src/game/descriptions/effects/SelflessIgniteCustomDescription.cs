using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The effect acts once; then comes what that costs the player.</summary>
public sealed class SelflessIgniteCustomDescription : CustomBattleActionDescription<SelflessIgniteAction>
{
    protected override string Describe(Amount amount, SelflessIgniteAction action) =>
        FillRaw(action, 1) + "\n" + action.AfflictionDefaultEffectAction.GetActionDescription(amount.Total);

    protected override IEnumerable<Effect> EffectsOf(SelflessIgniteAction action) => [action.Effect];
}
