/*
 * Scales a start-of-battle effect by the dice in the player's pool. The cast and the preview in
 * the description both take their number from GetEffectAmount, so they follow the same rule.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Gives its effect once for every few dice of a tier that the player owns.</summary>
public sealed class GainEffectPerAmountDiceTierOmenData : OnStartOfBattleOmenData
{
    public DiceTier DiceTier { get; init; } = null!;

    /// <summary>
    /// The division comes first and drops incomplete groups: 7 dice, with TriggerAmount 3 and
    /// ActionValue 2, give 7 / 3 * 2 = 4. A tier missing from the count gives 0. TriggerAmount must
    /// not be zero.
    /// </summary>
    public int GetEffectAmount() =>
        PlayerDiceHolder.Instance.GetDiceByTypeAmount(onlyFromDicePool: true).GetValueOrDefault(DiceTier.Name)
        / TriggerAmount
        * ActionValue;

    public override string OmenConvertedDescription()
    {
        // The cast relies on the rule that Check enforces.
        var effect = ((DefaultEffectAction)BattleAction!).Effect;
        var description = Join(
            GetStartOfBattleLocalizedDescription(),
            Texts.Format("ApplyEffectForEachXDiePlayerOwn", ActionValue, effect.GetEffectName(), TriggerAmount, DiceTier.GetDieInSentence())
        );
        return BattleHandler.InstanceOrNull is null
            ? description
            : Lines(description, Texts.Format("PreviewDescription", BattleAction.GetActionDescription(GetEffectAmount()).RemoveLast()));
    }

    protected override void StartOfBattleOmenAction()
    {
        // Fixed before the delay, so dice gained or lost during it don't alter the cast.
        var amount = GetEffectAmount();
        if (amount <= 0)
            return;
        Icon?.ActivateOmenFeedback();
        After(FiringDelay, () => ActivateOmenWithoutCounter(amount, target: null));
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(BattleAction is DefaultEffectAction, "The action must give an effect", nameof(BattleAction));
    }
}
