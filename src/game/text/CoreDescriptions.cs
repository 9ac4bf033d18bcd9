using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What purifies or corrupts, and whom.</summary>
public sealed class PurifyCorruptCustomDescription : CustomBattleActionDescription
{
    public static string GetTargetCorruptPurifyLocalized(BattleAction battleAction) => Localized(battleAction.TargetData?.TargetCorruptPurifyID ?? "AnyCP");

    public override string GetActionDescription(Amount amountModified, BattleAction battleAction) =>
        SmartText.Format(GetTargetCorruptPurifyLocalized(battleAction), SmartText.Format(GetRawLocalizedDescription(battleAction), amountModified.InText));
}

/// <summary>Who gains an effect, and how much of it.</summary>
public sealed class EffectCustomDescription : CustomBattleActionDescription
{
    public override string GetActionDescription(Amount amountModified, BattleAction battleAction)
    {
        var (text, name) = (Localized(battleAction.TargetData?.TargetEffectID ?? "AnyEffect"), battleAction.BaseBattleActionData!.GetActionNameForDescription());
        if (amountModified.Total >= EffectsValues.INFINITY) return SmartText.Format(ReplacePreposition(text), Fill("Infinity", name));
        return amountModified.Base == EffectsValues.NO_VALUE ? SmartText.Format(ReplacePreposition(text), name) : SmartText.Format(text, amountModified.InText, name);
    }

    /// <summary>
    /// Leaves one place where a text has an amount and the name of an effect, with the words that join the two. The name,
    /// or a phrase with it, takes the place of the amount.
    /// </summary>
    public static string ReplacePreposition(string text)
    {
        string[] joints = LanguagesIndexes.CurrentLanguageIndex switch
        {
            LanguagesIndexes.PT_BR_INDEX or LanguagesIndexes.SPANISH_INDEX => [" de {1}"],
            LanguagesIndexes.FRENCH_INDEX => ["{1} x\u00A0", " x\u00A0{1}"],
            LanguagesIndexes.RUSSIAN_INDEX => ["{1} ×", "{1}\u00A0×"],
            LanguagesIndexes.CHINESE_TRADITIONAL_INDEX => ["點{1}", "個{1}"],
            _ => [" {1}", "{1}"],
        };
        return joints.Aggregate(text, static (shorter, joint) => shorter.Replace(joint, ""));
    }
}
