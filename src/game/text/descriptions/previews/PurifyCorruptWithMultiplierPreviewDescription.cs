/*
 * Gives its base class the two figures of a preview, strength and number of times, by asking the
 * action itself with the flag for checks and previews set.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class PurifyCorruptWithMultiplierPreviewDescription : PreviewDescription<PurifyCorruptWithMultiplierActions>
{
    /// <summary>A code in place of the face's value multiplies nothing.</summary>
    protected override int AmountOf(Amount amount, PurifyCorruptWithMultiplierActions action) =>
        action.PurifyAmount(Math.Max(0, amount.Total), checkConditionToBeCastedOrPreview: true);

    /// <summary>
    /// The face's amount has no part in the count.
    /// </summary>
    protected override int TimesOf(Amount amount, PurifyCorruptWithMultiplierActions action) =>
        action.PurifyCounter(checkConditionToBeCastedOrPreview: true);
}
