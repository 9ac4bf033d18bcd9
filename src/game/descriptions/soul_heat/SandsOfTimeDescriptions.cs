/*
 * Describes two actions that give sands of time, both by quoting GainSandsOfTimeEffectAction: one
 * counts the gain by a localized multiplier, the other fills its own text with two different
 * gains.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class BehenianHowlCustomDescription : CustomBattleActionDescription<BehenianHowlAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, BehenianHowlAction action) =>
        ForEach(action.GainSandsOfTimeEffectAction.GetActionDescription(amount.Total), Localized("SoulHeatBasedActionMultiplier"));
}

public sealed class SyphonHourglassCustomDescription : CustomBattleActionDescription<SyphonHourglassAction>
{
    protected override string Describe(Amount amount, SyphonHourglassAction action)
    {
        // forOne is followed by more text and loses its last character; forBoth keeps its ending
        // and loses its capital.
        var forOne = action.GainSandsOfTimeEffectAction.GetActionDescription(action.OneEffectSandsOfTimeAmount).RemoveLast();
        var forBoth = action.GainSandsOfTimeEffectAction.GetActionDescription(amount.Total).LowercaseFirst();
        return FillRaw(action, forOne, forBoth);
    }
}
