using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The action's own text, with places for a refresh of the virtues and for the amount.</summary>
public sealed class IndigoSoulCustomDescription : CustomBattleActionDescription<BattleAction>
{
    public RefreshAction RefreshAction { get; init; } = null!;

    protected override string Describe(Amount amount, BattleAction action) =>
        FillRaw(action, RefreshAction.GetActionDescription(amount.Total).RemoveLast(), amount.BaseInText);
}
