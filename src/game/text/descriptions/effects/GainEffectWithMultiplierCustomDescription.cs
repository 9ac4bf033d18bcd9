using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>An effect "for each" of what the action's own text names.</summary>
public sealed class GainEffectWithMultiplierCustomDescription : CustomBattleActionDescription<BattleAction>
{
    /// <summary>The sentence would hold itself without end, so only other descriptions may use this one.</summary>
    public override void CheckPair(AssetCheck check, BattleAction battleAction) =>
        check.That(holds: false, $"A {GetType().Name} is no action's own description", nameof(BaseBattleActionData));

    public string GetActionDescription(Amount amountModified, BattleAction battleAction, BattleAction effectAction) =>
        Texts.Format("ForEach", effectAction.GetActionDescription(amountModified).RemoveLast(), GetRawLocalizedDescription(battleAction));

    protected override string Describe(Amount amount, BattleAction action) =>
        action.Description == this ? GetRawLocalizedDescription(action) : GetActionDescription(amount, action, action);
}
