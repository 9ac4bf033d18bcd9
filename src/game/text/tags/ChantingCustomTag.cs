/*
 * Composes the explanation of a verse from the chanting action's amount, its effect and the action
 * that grants it. The tag's base description is never read.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Explains a verse.</summary>
public sealed class ChantingCustomTag : Tag
{
    public ChantingAction ChantingAction { get; init; } = null!;

    protected override bool HasOwnText => false;

    public override string GetTagDescription()
    {
        var chanting = ChantingAction.ChantingEffect;
        var eachPoint = SmartText.Format(Texts.GetLocalizedEffectYouHave(), chanting.GetEffectName());
        // The second line nests eachPoint, the phrase built from the effect's name, and the third
        // describes the gain for an amount of 1.
        return string.Join(
            '\n',
            Texts.AsSentence(SmartText.Format(Texts.GetLocalizedString("Purify_D"), ChantingAction.GainChantingEffectAmount)),
            SmartText.Format(Texts.GetLocalizedAdditionalPurify(), 1, eachPoint),
            ChantingAction.GainChantingEffectAction.GetActionDescription(1),
            chanting.IfYouDealPurifyNotChantingLoseLocalized
        );
    }
}
