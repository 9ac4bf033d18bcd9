/*
 * Words a blow for each point of an effect that the targets have, then adds at most one more line.
 * The order of the tests matters: a conflagration is told as such even if PlatinumStar is set too.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Only a conflagration has a text of its own: what it does to the soul heat.</summary>
public sealed class AreaPurifyEffectBasedCustomDescription : CustomBattleActionDescription<AreaPurifyEffectBasedAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, AreaPurifyEffectBasedAction action)
    {
        var text =
            LineAbove(action.EffectAction)
            + ForEach(action.PurifyAction.GetActionDescription(amount), Texts.Format("EffectTheyHave", action.Effect.GetEffectName()));
        if (action.CleansingConflagration)
            return text + "\n" + GetRawLocalizedDescription(action);
        if (action.PlatinumStar)
            return text;
        var counted = Texts.GetLocalizedEffectSentinelsHaveFormatted(action.Effect);
        // Reached only when both flags are off, and then SecondaryPurifyAction must be set.
        return text + "\n" + ForEach(action.SecondaryPurifyAction!.GetActionDescription(amount), counted);
    }

    protected override IEnumerable<Effect> EffectsOf(AreaPurifyEffectBasedAction action) => [action.Effect];
}
