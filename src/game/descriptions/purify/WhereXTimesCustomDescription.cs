using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Says a blow "X times", where the action's own text tells what X is.</summary>
public abstract class WhereXTimesCustomDescription<T> : CustomBattleActionDescription<T>
    where T : BattleAction
{
    /// <summary>Where the blow's amount reads "X" already, the number of times is "Y".</summary>
    protected string GetActionDescription(Amount amount, T battleAction, BattleAction purifyCorruptAction) =>
        Texts.GetLocalizedWhereXTimes(
            purifyCorruptAction.GetActionDescription(amount).RemoveLast(),
            y: amount.IsX,
            GetRawLocalizedDescription(battleAction),
            removeThirdArgument: false
        );
}
