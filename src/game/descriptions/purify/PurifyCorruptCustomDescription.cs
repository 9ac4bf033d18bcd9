using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What purifies or corrupts, and whom.</summary>
public sealed class PurifyCorruptCustomDescription : CustomBattleActionDescription<BattleAction>
{
    /// <summary>Says whom the action hits, around the sentence that says what it does.</summary>
    public static string GetTargetCorruptPurifyLocalized(BattleAction battleAction) =>
        Localized(battleAction.TargetData?.TargetCorruptPurifyID ?? "AnyCP");

    /// <summary>One of several blows, without the stop.</summary>
    public static string DescribeBlow(bool isPurifying, Amount amount, BattleAction battleAction, bool inFutureTense = false)
    {
        var key = (isPurifying ? "Purify_D" : "Corrupt_D") + (inFutureTense ? FutureLatinLanguages : "");
        return SmartText.Format(GetTargetCorruptPurifyLocalized(battleAction).RemoveLast(), Texts.Format(key, amount.InText));
    }

    /// <summary>Takes the amount out of a sentence, with the word that joins it to the rest.</summary>
    public static string ReplacePreposition(string text) =>
        LanguagesIndexes.CurrentLanguageIndex switch
        {
            LanguagesIndexes.PT_BR_INDEX or LanguagesIndexes.SPANISH_INDEX => Without(text, " {0} de"),
            LanguagesIndexes.FRENCH_INDEX => text.Replace("{0} de", "de la"),
            LanguagesIndexes.RUSSIAN_INDEX => Without(text, " ×{0}", "\u00A0×{0}"),
            _ => Without(text, "{0}点", "{0}點", " {0}", "{0}"),
        };

    public override void CheckPair(AssetCheck check, BattleAction battleAction)
    {
        base.CheckPair(check, battleAction);
        check.HasText(GetKey(battleAction) + FutureLatinLanguages, nameof(BaseBattleActionData));
    }

    protected override string Describe(Amount amount, BattleAction action)
    {
        var sentence = amount.Base switch
        {
            Amount.Open => ReplacePreposition(GetRawLocalizedDescription(action)),
            Amount.Future => ReplacePreposition(Localized(GetKey(action) + FutureLatinLanguages)),
            _ => FillRaw(action, amount.InText),
        };
        return SmartText.Format(GetTargetCorruptPurifyLocalized(action), sentence);
    }
}
