/*
 * Builds the text of blows that grow with a count. Describe is the shared path: it words the blow,
 * then joins it to what Counted returns, which is the action's raw text unless a subclass says
 * otherwise. The sealed classes change only the text key or Counted, so an edit to Describe
 * reaches them all.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A blow "for each" of what the action's own text names, or a base and more "for each".</summary>
public abstract class PurifyCorruptWithMultiplierCustomDescription<T> : CustomBattleActionDescription<T>
    where T : PurifyCorruptWithMultiplierActions
{
    /// <summary>What each one counted is worth.</summary>
    protected static Amount GetPurifyMultiplier(Amount amount, T action) => action.PurifyMultiplier ?? amount;

    protected override string Describe(Amount amount, T action)
    {
        var multiplier = GetPurifyMultiplier(amount, action);
        // With a base of 5 and a multiplier of 2, the blow says 5 and the line below adds 2 for
        // each. With no base, the blow itself says 2.
        var blow = action.PurifyCorruptAction.GetActionDescription(action.BasePurifyAmount ?? multiplier);
        // Here the counted text is a line of its own with a place for the amount. This is tested
        // first, so it also holds when there is a base.
        if (action.IgnoreForEachOnDescription)
            return blow + "\n" + SmartText.Format(Counted(action), amount.InText);
        return action.BasePurifyAmount is null
            ? ForEach(blow, Counted(action), severalTimes: action.PurifyCorruptAction is LightningAction)
            : blow + "\n" + MoreForEach(multiplier, Counted(action));
    }

    /// <summary>The words for one of the things that the action counts.</summary>
    protected virtual string Counted(T action) => GetRawLocalizedDescription(action);
}

public sealed class PurifyCorruptWithMultiplierCustomDescription
    : PurifyCorruptWithMultiplierCustomDescription<PurifyCorruptWithMultiplierActions>;

public sealed class ScorchingSandsCustomDescription : PurifyCorruptWithMultiplierCustomDescription<PurifyCorruptWithMultiplierActions>
{
    /// <summary>
    /// The key doesn't depend on the action, so actions described by this class share one text.
    /// </summary>
    protected override string GetKey(BattleAction battleAction) => "SoulHeatBasedActionMultiplier";
}

public sealed class PurifyCorruptDiceAmountBasedCustomDescription
    : PurifyCorruptWithMultiplierCustomDescription<PurifyCorruptDiceAmountBasedAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The outer text says where the dice are counted, and the die's words fill its place.
    /// ExactNameID must be set whenever ExactName is true.
    /// </summary>
    protected override string Counted(PurifyCorruptDiceAmountBasedAction action) =>
        SmartText.Format(
            action.GetDiceAmountOnlyFromHand
                ? Texts.GetLocalizedInYourHand(removeDotIfJapaneseOrTraditionalChinese: true)
                : Texts.GetLocalizedDieYouOwn(isTheAmountOf: false),
            action.ExactName ? Localized(action.ExactNameID!) : action.DiceTier.GetDieInSentence()
        );
}
