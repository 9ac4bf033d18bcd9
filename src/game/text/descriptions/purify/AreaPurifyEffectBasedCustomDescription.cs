using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Only a conflagration has a text of its own: what it does to the soul heat.</summary>
public sealed class AreaPurifyEffectBasedCustomDescription : CustomBattleActionDescription<AreaPurifyEffectBasedAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, AreaPurifyEffectBasedAction action)
    {
        var text =
            LineAbove(action.EffectAction, action.EffectAmount)
            + ForEach(action.PurifyAction.GetActionDescription(amount), Texts.Format("EffectTheyHave", action.Effect.GetEffectName()));
        if (action.PlatinumStar)
            return text;
        var followUp = action.CleansingConflagration
            ? GetRawLocalizedDescription(action)
            : ForEach(
                action.SecondaryPurifyAction!.GetActionDescription(amount),
                Texts.GetLocalizedEffectSentinelsHaveFormatted(action.Effect)
            );
        return text + "\n" + followUp;
    }

    protected override IEnumerable<Effect> EffectsOf(AreaPurifyEffectBasedAction action) => [action.Effect];
}
