/*
 * Composes texts for actions that discard dice and give something in return. The shared base
 * supplies the discard line and the joining, and its two subclasses differ in what the face's
 * value means: the strength of the gain or the number of dice. The last class stands apart and
 * writes three lines from its own action type.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A line for the dice that are discarded, and then what the player gets for them.</summary>
public abstract class DiscardWithActionCustomDescription : CustomBattleActionDescription<DiscardWithActionAction>
{
    /// <summary>
    /// The lines come from a shared text and the inner action, so no text is looked up for this
    /// action itself.
    /// </summary>
    public override bool HasOwnText => false;

    /// <summary>
    /// An action made only for the description wins over the one that is carried out, and the
    /// explained effects follow the same choice, so text and effects agree.
    /// </summary>
    protected static BattleAction Told(DiscardWithActionAction action) => action.BattleActionForDescription ?? action.BattleAction;

    /// <summary>
    /// The gain gets its "if you do" wording unless the action turns that off, in which case it
    /// stands on the second line as it is.
    /// </summary>
    protected static string Join(DiscardWithActionAction action, Amount dice, string gain) =>
        Texts.Format("DiscardDieFromHand", dice.InText) + "\n" + (action.DontAppendIfYouDoToDescription ? gain : IfYouDo(gain));

    protected override IEnumerable<Effect> EffectsOf(DiscardWithActionAction action) => Told(action).GetEffects();
}

/// <summary>The face's value is that of the action.</summary>
public sealed class DiscardDieWithActionCustomDescription : DiscardWithActionCustomDescription
{
    /// <summary>
    /// At least one die is told: a DiceToSelectAmount of 0 reads as 1, and 3 stays 3.
    /// </summary>
    protected override string Describe(Amount amount, DiscardWithActionAction action) =>
        Join(action, Math.Max(1, action.DiceToSelectAmount), Told(action).GetActionDescription(amount));
}

/// <summary>The face's value is the number of dice. Where that reads "X" already, the number of times is "Y".</summary>
public sealed class InventiveActionCustomDescription : DiscardWithActionCustomDescription
{
    protected override string Describe(Amount amount, DiscardWithActionAction action)
    {
        // This is the gain for a single die, from the fixed amount and not the face's value. Its
        // last character is cut because the number of times follows in the same sentence.
        var once = Told(action).GetActionDescription(action.FixedActionAmount).RemoveLast();
        return Join(action, amount, Texts.GetLocalizedWhereXTimes(once, y: amount.IsX, Localized("TheAmountOfDieDiscarded")));
    }
}

public sealed class CleromancyCustomDescription : CustomBattleActionDescription<CleromancyAction>
{
    protected override string GetKey(BattleAction battleAction) => "ForEachDieDiscarded";

    /// <summary>
    /// The shield text loses a closing dot or comma before it goes into the "for each" sentence,
    /// which carries on with its own punctuation. The face's value is told only in the discard
    /// line.
    /// </summary>
    protected override string Describe(Amount amount, CleromancyAction action) =>
        string.Join(
            '\n',
            Texts.Format("DiscardDieFromHand", amount.TotalInText),
            FillRaw(
                action,
                LanguagesIndexes.RemoveLastIfDotOrComma(action.LightShieldAction.GetActionDescription(action.AmountOfLightShieldPerDice))
            ),
            Localized("DrawTheSameAmount")
        );

    protected override IEnumerable<Effect> EffectsOf(CleromancyAction action) => action.LightShieldAction.GetEffects();
}
