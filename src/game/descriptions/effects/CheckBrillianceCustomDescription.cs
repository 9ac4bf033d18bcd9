/*
 * Fills the brilliance effect's two-way text with the descriptions of two other actions, each with
 * its first letter lowercased because it lands inside a sentence.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class CheckBrillianceCustomDescription : CustomBattleActionDescription<CheckBrillianceAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The applied effect follows the face's total, while the critical part is described with a
    /// fixed amount of 1.
    /// </summary>
    protected override string Describe(Amount amount, CheckBrillianceAction action) =>
        Texts.GetLocalizedIfHaveLessThanOtherwiseFormatted(
            PlayerEffectsList.Instance.BrillianceEffect,
            action.ApplyEffectAction.GetActionDescription(amount.Total).LowercaseFirst(),
            action.CriticalConfuseMultiplierEffectAction.GetActionDescription(1).LowercaseFirst()
        );

    protected override IEnumerable<Effect> EffectsOf(CheckBrillianceAction action) =>
        [
            PlayerEffectsList.Instance.BrillianceEffect,
            .. action.ApplyEffectAction.GetEffects(),
            .. action.CriticalConfuseMultiplierEffectAction.GetEffects(),
        ];
}
