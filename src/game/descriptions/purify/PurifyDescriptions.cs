/*
 * Builds the text of three purifying actions: a blow struck several times, a blow with a note on
 * its growth, and a sentence filled with an amount and its increase.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class TwinSmashCustomDescription : CustomBattleActionDescription<PurifyCorruptXTimesAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, PurifyCorruptXTimesAction action)
    {
        // The action purifies when it holds no CorruptedLightningAction. The blow shows
        // amount.Total, while the number of times comes from the action itself.
        var blow = PurifyCorruptCustomDescription.DescribeBlow(isPurifying: action.CorruptedLightningAction is null, amount.Total, action);
        return Texts.GetLocalizedXTimesFormatted(blow, action.GetTimesAmount());
    }
}

/// <summary>The blow, and in the action's own words how it grows.</summary>
public sealed class PurgingAnchorCustomDescription : CustomBattleActionDescription<PurgingAnchorAction>
{
    protected override string Describe(Amount amount, PurgingAnchorAction action) =>
        action.PurifyAction.GetActionDescription(amount) + "\n" + FillRaw(action, action.PurifyAmountToIncrease);
}

public sealed class SeaRequiemCustomDescription : CustomBattleActionDescription<SeaRequiemAction>
{
    protected override string Describe(Amount amount, SeaRequiemAction action) =>
        FillRaw(action, amount.InText, action.SeaRequiemIncreaseAmount);
}
