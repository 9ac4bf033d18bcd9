/*
 * Describes actions that set dice to a new value and those that purify along with it. The text's
 * places are filled with the final value and, where needed, with an inner purification sentence
 * wrapped in ForEach.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>An action without a value takes the whole hand, and its text has no place for a number of dice.</summary>
public sealed class ReductionCustomDescription : CustomBattleActionDescription<ReductionAction>
{
    protected override string Describe(Amount amount, ReductionAction action)
    {
        // The total decides which logic the action would use, and so the number of places. When
        // dice are chosen, the final value is place 1 after the number of dice; otherwise it is
        // place 0.
        var reduction =
            action.GetDiceActionLogic(amount.Total) is DiceActionLogic_ChooseDice
                ? FillRaw(action, amount.TotalInText, action.FinalValue)
                : FillRaw(action, action.FinalValue);
        // Either way the multiplier is told and not the face's value, because the purification is
        // counted by the corruption taken away.
        var purify = action.UseOnEnemiesAndCompanions
            ? Texts.Format("DealXPurificationOwnerOfTheDie", action.PurificationMultiplier)
            : action.PurifyAction.GetActionDescription(action.PurificationMultiplier).UppercaseFirst();
        return reduction + "\n" + ForEach(purify, Localized("AmountOfCorruptionDecreased"));
    }
}

public sealed class LunarAlignmentCustomDescription : CustomBattleActionDescription<LunarAlignmentAction>
{
    /// <summary>
    /// The face's value is the purification for each counted thing, and the value that dice are set
    /// to comes second.
    /// </summary>
    protected override string Describe(Amount amount, LunarAlignmentAction action) =>
        FillRaw(action, ForEach(action.PurifyAction.GetActionDescription(amount.Total)), action.FinalValue);
}

public sealed class CosmicWisdomCustomDescription : CustomBattleActionDescription<CosmicWisdomAction>
{
    /// <summary>
    /// The amount is not shown; the new value is a member of the action's class, the same for each
    /// such action.
    /// </summary>
    protected override string Describe(Amount amount, CosmicWisdomAction action) =>
        FillRaw(action, action.PurifyAction.GetActionName(), CosmicWisdomAction.NewValue);
}
