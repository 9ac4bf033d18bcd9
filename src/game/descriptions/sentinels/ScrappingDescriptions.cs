/*
 * Tells of breaking a sentinel and what follows from it. Both classes shape the nested action's
 * description and pass it to Break, which sets it into the "IfYouDo" sentence. The enduring kind
 * first wraps it in "ForEach" and ends with a line about the next repair.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public class CompanionScrappingCustomDescription : CustomBattleActionDescription<CompanionScrappingAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, CompanionScrappingAction action)
    {
        var followUp = action.BattleAction.GetActionDescription(amount);
        // An energized scrapping keeps the follow-up's capital letter; otherwise it is lowered to
        // continue the sentence.
        return Break(action.EnergizedScrapping ? followUp : followUp.LowercaseFirst()!);
    }

    protected override IEnumerable<Effect> EffectsOf(CompanionScrappingAction action) => action.BattleAction.GetEffects();

    protected static string Break(string followUp) => Localized("BreakASentinel") + "\n" + Texts.Format("IfYouDo", followUp);
}

/// <summary>The action's own text names what the follow-up is counted by.</summary>
public sealed class EnduringScrappingCustomDescription : CompanionScrappingCustomDescription
{
    public override bool HasOwnText => true;

    protected override string Describe(Amount amount, CompanionScrappingAction action)
    {
        // "ForEach" takes the follow-up as a part of its sentence, so the last character has to go
        // first.
        var followUp = action.BattleAction.GetActionDescription(amount).LowercaseFirst()!.RemoveLast();
        return LanguagesIndexes.AddDotIfJapaneseOrKoreanOrTraditionalChinese(
                Break(Texts.Format("ForEach", followUp, GetRawLocalizedDescription(action)))
            )
            + "\n"
            + Localized("NextTimeSentinelRepairedRestorePreviousEffects");
    }
}
