/*
 * Describes an action with one result for even and one for odd soul heat, and marks the line that
 * holds now. Both results are told first, extended where they also raise soul heat, then set into
 * one localized template.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class EvenOddSoulHeatCustomDescription : MultipleActionCustomDescription<EvenOddSoulHeatAction>
{
    protected override string Describe(Amount amount, EvenOddSoulHeatAction action)
    {
        var even = action.EvenAction.GetActionDescription(amount.Base);
        var odd = action.OddAction.GetActionDescription(amount.Base);
        var andRaises = Localized("Space") + Localized("AndIncreasesSoulHeat");
        if (action.EclipseBlastCorruptionIncreaseSoulHeat)
            even = (LanguagesIndexes.IsCurrentLanguageKorean ? even : even.RemoveLast()) + andRaises;
        if (action.SandshapingIncreaseSoulHeat)
            odd = odd.RemoveLast() + andRaises;

        // The template is split before it is filled, so line breaks inside the two results can't
        // shift the index that is compared with now.
        var lines = Localized("EvenOddSoulHeat").Split('\n').Select(line => SmartText.Format(line, even, odd));
        var now = IsAddHighlight() && action.IsOdd ? 1 : 0;
        return string.Join('\n', lines.Select((line, index) => Marked(line, holdsNow: index == now)));
    }

    protected override IEnumerable<Effect> EffectsOf(EvenOddSoulHeatAction action) =>
        action.EvenAction.GetEffects().Union(action.OddAction.GetEffects());
}
