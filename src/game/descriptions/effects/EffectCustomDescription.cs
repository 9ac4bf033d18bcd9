using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Who gains an effect, and how much of it.</summary>
public sealed class EffectCustomDescription : CustomBattleActionDescription<DefaultEffectAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// Leaves one place where a text has an amount and the name of an effect, with the words that join the two. The name,
    /// or a phrase with it, takes the place of the amount.
    /// </summary>
    public static string ReplacePreposition(string text) =>
        LanguagesIndexes.CurrentLanguageIndex switch
        {
            LanguagesIndexes.PT_BR_INDEX or LanguagesIndexes.SPANISH_INDEX or LanguagesIndexes.FRENCH_INDEX => Without(text, " de {1}"),
            LanguagesIndexes.RUSSIAN_INDEX => Without(text, "{1} ×", "{1}\u00A0×"),
            LanguagesIndexes.CHINESE_SIMPLIFIED_INDEX => Without(text, "点{1}", "个{1}"),
            LanguagesIndexes.CHINESE_TRADITIONAL_INDEX => Without(text, "點{1}", "個{1}"),
            LanguagesIndexes.KOREAN_INDEX => Without(text, "{1} "),
            _ => Without(text, " {1}", "{1}"),
        };

    public static string DescribeGain(Amount amount, DefaultEffectAction action)
    {
        var tense = amount.Base == Amount.Future ? FutureLatinLanguages : "";
        var text = Localized(action.TargetData is { } target ? target.TargetEffectID + tense : "AnyEffect");
        var name = action.BaseBattleActionData!.CustomActionIDNameForDescription is null
            ? action.Effect.GetEffectName()
            : action.GetActionNameForDescription();
        return amount.Total switch
        {
            >= EffectsValues.INFINITY => SmartText.Format(ReplacePreposition(text), Texts.Format("Infinity", name)),
            EffectsValues.NO_VALUE or Amount.Future => SmartText.Format(ReplacePreposition(text), name),
            Amount.Open => SmartText.Format(text, "{0}", name),
            _ => SmartText.Format(text, amount.InText, name),
        };
    }

    protected override string Describe(Amount amount, DefaultEffectAction action) => DescribeGain(amount, action);

    protected override IEnumerable<Effect> EffectsOf(DefaultEffectAction action) => [action.Effect];
}
