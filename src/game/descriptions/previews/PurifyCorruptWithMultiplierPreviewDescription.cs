/*
 * Asks the action for both numbers, the size of the blow and the count, with the same condition
 * flag set in both calls. Only the size depends on the face's total.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class PurifyCorruptWithMultiplierPreviewDescription : PreviewDescription<PurifyCorruptWithMultiplierActions>
{
    protected override int AmountOf(Amount amount, PurifyCorruptWithMultiplierActions action) =>
        action.PurifyAmount(amount.Total, checkConditionToBeCastedOrPreview: true);

    protected override int TimesOf(Amount amount, PurifyCorruptWithMultiplierActions action) =>
        action.PurifyCounter(checkConditionToBeCastedOrPreview: true);
}
