/*
 * Describes an action whose result depends on the soul heat at hand. Describe works out two
 * thresholds, and its local TierLine joins a threshold's label, the tier's text and, where asked,
 * the cost, then marks the tier that holds. SpreadEssenceCustomDescription changes just the text
 * of a first tier that has no action.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A line for each tier, the hottest first, and what the action costs.</summary>
public class MultipleSoulHeatTierCustomDescription : MultipleActionCustomDescription<MultipleSoulHeatTierAction>
{
    protected virtual string CustomFirstActionDescription(MultipleSoulHeatTierAction action) => "";

    private static string RaisesHeat(int amount) => Texts.GetLocalizedIncreasesSoulHeatHeatID(amount).UppercaseFirst();

    protected override string Describe(Amount amount, MultipleSoulHeatTierAction action)
    {
        // Without highlighting heat is null, and a comparison with null is false, so no tier
        // counts as current.
        int? heat = IsAddHighlight() ? action.GetSoulHeatAmountToUse() : null;
        var first = action.EnableVariableActionSoulHeatAmountToUse ? amount.Total : SoulHeat.MaxSoulHeat;
        var second = action.SecondActionSoulHeatAmountToUse;
        var bothSpend = action.SpendingTiers == SpendingTiers.FirstAndSecond;
        // Under SpendingTiers.All no line carries the cost; it is told once, below the whole list.
        var firstSpends = action.SpendingTiers != SpendingTiers.All;

        // The tiers meet without overlap, but a heat of exactly first - 1 returns the second line
        // without Marked. With thresholds 6 and 3, a heat of 6 marks the first line, 3 or 4 the
        // second, 5 none, and 2 the third if there is one.
        List<string> lines =
        [
            TierLine(first, FirstTier(amount, action), isNow: heat >= first, firstSpends),
            TierLine(second, SecondTier(action), isNow: heat >= second && heat < first, bothSpend, isPlain: heat == first - 1),
        ];
        if (action.ThirdBattleAction is not null)
            lines.Add(TierLine(0, ThirdTier(action), isNow: heat < second, spends: false));
        if (!firstSpends && Cost(action) is { } cost)
            lines.Add("\n" + cost);
        return string.Join('\n', lines);

        string TierLine(int threshold, string body, bool isNow, bool spends, bool isPlain = false)
        {
            // French sets a blank before its colon.
            var label = action.GetMinimumSoulHeatLocalized(threshold).RemoveLast().TrimEnd();
            var line = SmartText.PlainFormat(Localized("ActionTopicFormat"), label, body);
            if (spends && Cost(action) is { } own)
                line += "\n" + own;
            return isNow && isPlain ? line : Marked(line, isNow);
        }
    }

    protected override IEnumerable<Effect> EffectsOf(MultipleSoulHeatTierAction action) =>
        new[] { action.BattleAction, action.SecondBattleAction, action.ThirdBattleAction }
            .SelectMany(static tier => tier?.GetEffects() ?? [])
            .Distinct();

    /// <summary>
    /// A reset wins over a decrease when both are set; null means that there is no cost to tell.
    /// </summary>
    private static string? Cost(MultipleSoulHeatTierAction action) =>
        action.ResetSoulHeatAfterUse ? Localized("ResetSoulHeat")
        : action.DecreaseSoulHeat ? action.GetDecreaseSoulHeatLocalized()
        : null;

    /// <summary>
    /// A null BattleAction falls through to CustomFirstActionDescription, which is empty unless
    /// overridden.
    /// </summary>
    private string FirstTier(Amount amount, MultipleSoulHeatTierAction action) =>
        action.BattleAction?.GetActionDescription(action.VariableActionValue ? amount.Total : action.ActionValue)
        ?? CustomFirstActionDescription(action);

    /// <summary>
    /// SecondBattleAction must be set unless IncreaseSoulHeatOnSecondAction is, in which case the
    /// tier is only a rise in heat.
    /// </summary>
    private static string SecondTier(MultipleSoulHeatTierAction action) =>
        action.IncreaseSoulHeatOnSecondAction
            ? RaisesHeat(action.SecondActionValue)
            : action.SecondBattleAction!.GetActionDescription(action.SecondActionValue);

    /// <summary>
    /// Call it only after checking ThirdBattleAction for null, as Describe does.
    /// </summary>
    private static string ThirdTier(MultipleSoulHeatTierAction action) =>
        action.ThirdBattleAction!.GetActionDescription(action.ThirdActionValue)
        + (action.SoulHeatIncreaseFixedAmountOnThirdAction > 0 ? "\n" + RaisesHeat(action.SoulHeatIncreaseFixedAmountOnThirdAction) : "");
}

public sealed class SpreadEssenceCustomDescription : MultipleSoulHeatTierCustomDescription
{
    public override bool HasOwnText => true;

    protected override string CustomFirstActionDescription(MultipleSoulHeatTierAction action) => GetRawLocalizedDescription(action);
}
