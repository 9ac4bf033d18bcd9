/*
 * Fills the confuse sentence with its chances and wraps it in the words for the target. The caster
 * is read from shared battle state, so the owner must be set there before the text is asked for.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Tells the chances too, as they are for this caster.</summary>
public sealed class ConfuseCustomDescription : CustomBattleActionDescription<ConfuseAction>
{
    protected override string Describe(Amount amount, ConfuseAction action)
    {
        var isPlayers = ConfuseAction.IsPlayerConfuse(BattleReferences.Instance.ActionDescriptionActionOwner.Value);
        // The text takes the chance to corrupt, which is what purifying leaves of 100: a purify
        // chance of 70 gives 30.
        var corruptChance = 100 - action.GetPurifyChanceAmount(isPlayers, description: true);
        var sentence = FillRaw(action, action.GetBrillianceModifierText(isPlayers), corruptChance, amount.InText);
        return SmartText.Format(PurifyCorruptCustomDescription.GetTargetCorruptPurifyLocalized(action), sentence);
    }
}
