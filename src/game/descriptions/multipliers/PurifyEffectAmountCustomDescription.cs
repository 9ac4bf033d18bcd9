using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What the player gains, the blow for each point of the effect, and what the player loses of it.</summary>
public sealed class PurifyEffectAmountCustomDescription : PurifyCorruptWithMultiplierCustomDescription<PurifyEffectAmountAction>
{
    private const string CountAndSpend = "EffectYouHaveThenDecreaseEffect";

    public override bool HasOwnText => false;

    /// <summary>These languages name the count first, so the loss can't hang on it: their text is the whole sentence.</summary>
    private static bool IsCountToldFirst => LanguagesIndexes.IsLanguageWithoutSpacing;

    protected override string Describe(Amount amount, PurifyEffectAmountAction action)
    {
        var gain = LineAbove(action.GainEffectAction, action.GainEffectAmount);
        if (!action.SpendEffect || !IsCountToldFirst)
            return gain + base.Describe(amount, action);
        var blow = action.PurifyCorruptAction.GetActionDescription(GetPurifyMultiplier(amount, action));
        return gain + Texts.Format(CountAndSpend, action.Effect.GetEffectName(), blow + Localized("Space") + Loss(action));
    }

    protected override string Counted(PurifyEffectAmountAction action) =>
        action.SpendEffect
            ? Texts.Format(CountAndSpend, action.Effect.GetEffectName(), Loss(action).RemoveLast())
            : Texts.Format("EffectYouHave", action.Effect.GetEffectName());

    protected override IEnumerable<Effect> EffectsOf(PurifyEffectAmountAction action) =>
        [action.Effect, .. action.GainEffectAction?.GetEffects() ?? []];

    private static string Loss(PurifyEffectAmountAction action) =>
        Texts.GetLocalizedThenDecreaseEffect(action.Effect, action.SpendEffectAmount);
}
