/*
 * Describes actions whose gain is counted over something, by wrapping the description of an inner
 * action in ForEach. The first two classes put a second purification on a line above and fill the
 * action's text with the counted one. The third uses the action's text as the name of what is
 * counted instead, and builds its sentences from shared texts.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class ClarityWhirlwindCustomDescription : CustomBattleActionDescription<ClarityWhirlwindAction>
{
    protected override string Describe(Amount amount, ClarityWhirlwindAction action) =>
        LineAbove(action.SecondPurifyAction, amount) + FillRaw(action, ForEach(action.PurifyAction.GetActionDescription(amount.Total)));
}

public sealed class DazzlingLightCustomDescription : CustomBattleActionDescription<DazzlingLightAction>
{
    protected override string Describe(Amount amount, DazzlingLightAction action) =>
        LineAbove(action.SecondPurifyAction, amount) + FillRaw(action, ForEach(action.PurifyAction.GetActionDescription(amount.Total)));
}

/// <summary>The action's own text names what is counted.</summary>
public sealed class ShadowMasteryCustomDescription : CustomBattleActionDescription<ShadowMasteryAction>
{
    protected override string Describe(Amount amount, ShadowMasteryAction action)
    {
        // The full stop goes in the languages named because this phrase ends up inside longer
        // sentences, not at the end of its own.
        var inHand = Texts.GetLocalizedInYourHand(removeDotIfJapaneseOrTraditionalChinese: true);
        // The action's raw text becomes place 0 of the hand phrase, and the result serves both the
        // doom line and the purification line below.
        var counted = SmartText.Format(inHand, GetRawLocalizedDescription(action));
        var doom = action.PlayerSelfDoomAction;
        // The line above tells one doom, the next how much more is gained for each counted thing;
        // the face's value appears only there, while the purification uses Multiplier.
        return LineAbove(doom, 1)
            + Texts.Format("GainAdditionalEffectForEach", amount.TotalInText, doom.Effect.GetEffectName(), counted)
            + "\n"
            + ForEach(action.PurifyAction.GetActionDescription(action.Multiplier), counted);
    }

    protected override IEnumerable<Effect> EffectsOf(ShadowMasteryAction action) => action.PlayerSelfDoomAction.GetEffects();
}
