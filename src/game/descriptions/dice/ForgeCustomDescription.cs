/*
 * Tells which action a forged face gets and with what value, and adds the description of an extra
 * action on a new line if there is one.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What a face becomes. A forge without a value gives it none either.</summary>
public sealed class ForgeCustomDescription : CustomBattleActionDescription<ForgeAction>
{
    protected override string Describe(Amount amount, ForgeAction action)
    {
        var text = GetRawLocalizedDescription(action);
        // The place for the value has to go before formatting, while "{1}" can still be found in
        // the text; the longer pattern takes the space before it along.
        if (amount.Base == EffectsValues.NO_VALUE)
            text = Without(text, " {1}", "{1}");
        text = SmartText.Format(text, action.ActionToTransmute.GetActionName(), amount.InText);
        return action.ExtraBattleAction is { } extra ? text + "\n" + extra.GetActionDescription() : text;
    }

    protected override IEnumerable<Effect> EffectsOf(ForgeAction action) => action.ExtraBattleAction?.GetEffects() ?? [];
}
