using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Who gains an effect, and how much of it.</summary>
public sealed class EffectCustomDescription : CustomBattleActionDescription<DefaultEffectAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, DefaultEffectAction action)
    {
        var text = Localized(action.TargetData?.TargetEffectID ?? "AnyEffect");
        var name = action.Effect.GetEffectName();
        if (amount.Total >= EffectsValues.INFINITY)
            return SmartText.Format(ReplacePreposition(text), Fill("Infinity", name));
        return amount.Base == EffectsValues.NO_VALUE
            ? SmartText.Format(ReplacePreposition(text), name)
            : SmartText.Format(text, amount.InText, name);
    }

    protected override IEnumerable<Effect> EffectsOf(DefaultEffectAction action) => [action.Effect];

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
            LanguagesIndexes.CHINESE_SIMPLIFIED_INDEX => ["点{1}", "个{1}"],
            LanguagesIndexes.CHINESE_TRADITIONAL_INDEX => ["點{1}", "個{1}"],
            _ => [" {1}", "{1}"],
        };
        return joints.Aggregate(text, static (shorter, joint) => shorter.Replace(joint, ""));
    }
}
