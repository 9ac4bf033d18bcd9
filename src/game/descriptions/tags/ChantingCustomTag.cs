/*
 * Joins four lines into the rule of a verse: what it purifies, what each point of the effect adds,
 * what it gains and how that is lost.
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
        var eachPoint = Texts.Format("EffectYouHave", chanting.GetEffectName());
        // The bonus and the gain are both worded for 1, whatever a unit has now.
        return string.Join(
            '\n',
            Texts.AsSentence(Texts.Format("Purify_D", ChantingAction.GainChantingEffectAmount)),
            Texts.Format("AdditionalPurify", 1, eachPoint, ""),
            ChantingAction.GainChantingEffectAction.GetActionDescription(1),
            chanting.IfYouDealPurifyNotChantingLoseLocalized
        );
    }
}
