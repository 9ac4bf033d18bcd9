/*
 * Fills the texts of actions that enhance, draw or add dice with values that the face alone does
 * not hold, such as a final value, a tier or a percentage. Each class passes its values to FillRaw
 * in the order of the places in the action's own text, so the two must be changed together.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Tells the new value too, for dice are not all enhanced to the same.</summary>
public sealed class EnhanceCustomDescription : CustomBattleActionDescription<EnhanceAction>
{
    protected override string Describe(Amount amount, EnhanceAction action) =>
        FillRaw(action, amount.BaseInText, action.GetFinalValueWithoutLunarAnomalyOmen());
}

public sealed class EnhanceWithNewActionCustomDescription : CustomBattleActionDescription<EnhanceWithNewActionAction>
{
    /// <summary>
    /// The pattern also fails for an action of another type, which then gets the base key instead
    /// of a cast error.
    /// </summary>
    protected override string GetKey(BattleAction battleAction) =>
        battleAction is EnhanceWithNewActionAction { AnyDice: true } ? "EnhanceWithNewActionAnyDice" : base.GetKey(battleAction);

    /// <summary>
    /// In Japanese, and only for actions that ask for it, transparent text is added at the end. It
    /// is part of the returned string, so anything that joins or trims the result has to reckon
    /// with it.
    /// </summary>
    protected override string Describe(Amount amount, EnhanceWithNewActionAction action) =>
        FillRaw(action, amount.BaseInText, action.NewBattleAction.GetActionName(), action.NewActionValue)
        + (
            action.AddJapaneseVisualBugFix && LanguagesIndexes.CurrentLanguageIndex == LanguagesIndexes.JAPANESE_INDEX
                ? "<alpha=#00>JPVisualBugFix"
                : ""
        );
}

/// <summary>Tells how likely an epic die is.</summary>
public sealed class ChaoticCustomDescription : CustomBattleActionDescription<ChaoticAction>
{
    /// <summary>
    /// The face's amount is left out; the text gets only the percentage.
    /// </summary>
    protected override string Describe(Amount amount, ChaoticAction action) => FillRaw(action, action.StartingEpicPercentage);
}

public sealed class DrawSpecificTierCustomDescription : CustomBattleActionDescription<DrawAction>
{
    protected override string Describe(Amount amount, DrawAction action) =>
        FillRaw(action, amount.TotalInText, action.DiceSpecificTier!.GetLocalizedDiceTier());
}
