/*
 * Describes an area purification that grows with an effect: the line of the effect action comes
 * first, then the purify sentence "for each" of what is counted, then a conflagration's own text.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Only a conflagration has a text of its own: what it does to the soul heat.</summary>
public sealed class AreaPurifyEffectBasedCustomDescription : CustomBattleActionDescription<AreaPurifyEffectBasedAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, AreaPurifyEffectBasedAction action)
    {
        // HideSecondaryAction selects the phrase whose key leaves out the sentinels.
        var counted = action.HideSecondaryAction ? "EffectTheyHave" : "EffectTheyAndSentinelsHave";
        var text =
            LineAbove(action.EffectAction, action.EffectAmount)
            + ForEach(action.PurifyAction.GetActionDescription(amount), Texts.Format(counted, action.Effect.GetEffectName()));
        return action.CleansingConflagration ? text + "\n" + GetRawLocalizedDescription(action) : text;
    }

    protected override IEnumerable<Effect> EffectsOf(AreaPurifyEffectBasedAction action) => [action.Effect];
}
