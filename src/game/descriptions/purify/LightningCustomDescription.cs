using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>How hard each strike is, and how often the lightning strikes.</summary>
public sealed class LightningCustomDescription : CustomBattleActionDescription<LightningAction>
{
    /// <summary>The strikes are still to come, which Portuguese and Spanish say with another tense.</summary>
    public bool CheckForLatinLanguage { get; init; }

    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, LightningAction action)
    {
        var inFutureTense = CheckForLatinLanguage && LanguagesIndexes.IsCurrentLanguageLatinLanguage;
        var strike = PurifyCorruptCustomDescription.DescribeBlow(
            action.IsPurifying,
            action.CorruptPurifyAmountWithModifier,
            action,
            inFutureTense
        );
        var text = Texts.GetLocalizedXTimesFormatted(strike, amount.Base);
        return action is SharkRushAction
            ? text + "\n" + Localized("CorruptionNotIncreasedByCorruptionModifier") + "\n" + Localized("SharkRushEcho")
            : text;
    }
}
