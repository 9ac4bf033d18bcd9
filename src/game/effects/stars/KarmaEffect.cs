/*
 * Turns gathered karma into corruption. Whenever the amount rises, EffectIncreased works out the
 * price of one debt, pays as many whole debts as the karma covers, then spends their total and
 * keeps the rest. Guilt lowers the price and forgiveness lowers the corruption, both read from the
 * player's effects, while corrupted karma skips both and sends the corruption to the player
 * instead of the owner.
 */
namespace Ondrel;

/// <summary>A debt that is paid in corruption, whenever there is enough of it.</summary>
public sealed class KarmaEffect : ThresholdEffect
{
    public int CorruptionAmount { get; init; }

    [Range(1)]
    public int AmountToTriggerKarma { get; init; }

    /// <summary>An enemy carries it and the player pays. Guilt and forgiveness count for nothing, and no effect answers.</summary>
    public bool CorruptedKarma { get; init; }

    public BaseDecreaseActivationAmountEffect GuiltEffect { get; init; } = null!;

    public BaseDecreaseActivationAmountEffect ForgivenessEffect { get; init; } = null!;

    /// <summary>Those of these effects that the owner carries act after each debt.</summary>
    public IReadOnlyList<Effect> EffectsToActivateOnDebtTriggered { get; init; } = [];

    /// <summary>
    /// Null both for corrupted karma and when there is no battle. The two reductions then count as
    /// 0, and the descriptions show plain numbers.
    /// </summary>
    private UnitEffects? DebtorsEffects => CorruptedKarma ? null : BattleHandler.InstanceOrNull?.PlayerEffects;

    public int GetGuiltEffectAmount() => DebtorsEffects?.IsEffectActiveGetAmount(GuiltEffect) ?? 0;

    public int GetForgivenessEffectAmount() => DebtorsEffects?.IsEffectActiveGetAmount(ForgivenessEffect) ?? 0;

    /// <summary>The effect that lowers a number is shown over the player whenever the number is read.</summary>
    public string GetKarmaTriggerModifierText() => Lowered(AmountToTriggerKarma, GuiltEffect);

    /// <inheritdoc cref="GetKarmaTriggerModifierText"/>
    public string GetKarmaCorruptionModifierText() => Lowered(CorruptionAmount, ForgivenessEffect);

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        // The floor of 1 keeps the division below from dividing by zero if guilt ever equals the
        // threshold.
        var debt = Math.Max(1, AmountToTriggerKarma - GetGuiltEffectAmount());
        if (effectAmount < debt)
        {
            ShowGathering(owner);
            return;
        }
        // With a threshold of 6 and guilt of 2 a debt costs 4, so 11 karma pays two debts, spends
        // 8 and leaves 3.
        var debts = effectAmount / debt;
        for (var i = 0; i < debts; i++)
            Pay(owner);
        Spend(debt * debts, owner);
        ShowGoingOff(owner);
    }

    public override string GetEffectDescription(int amount, SceneObject? owner)
    {
        var payment = Texts.Format("KarmaDebt", GetKarmaCorruptionModifierText());
        var text = DescribeThreshold(GetKarmaTriggerModifierText(), payment);
        return CorruptedKarma ? text : text + "\n" + Texts.GetLocalizedString("CorruptionNotIncreasedByCorruptionModifier");
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        // A missing guilt effect fails as well, since null does not match the pattern. For a
        // threshold of 6 the maximum may be 1 to 5.
        check.That(
            GuiltEffect?.MaxEffectAmount is > 0 and var most && most < AmountToTriggerKarma,
            "Guilt needs a maximum that leaves a debt of at least 1",
            nameof(GuiltEffect)
        );
    }

    /// <summary>
    /// A 6 lowered by 2 reads as 4(6-2), and with nothing to lower it, as 6.
    /// </summary>
    private string Lowered(int amount, Effect lowering) =>
        DebtorsEffects?.ShowEffectGetAmount(lowering) is > 0 and var by ? $"{amount - by}({amount}-{by})" : $"{amount}";

    private void Pay(SceneObject owner)
    {
        if (CorruptedKarma)
        {
            BattleHandler.Instance.PlayerSceneObject!.Corruption.Corrupt(
                CorruptionAmount,
                null,
                CorruptionPurifyModifierEnum.NONE,
                playSFX: true
            );
            return;
        }
        // Read anew for each debt, so forgiveness that changes between two payments counts from
        // the next one.
        var corruption = CorruptionAmount - GetForgivenessEffectAmount();
        owner.Corruption.Corrupt(corruption, null, CorruptionPurifyModifierEnum.CANTBEINCREASEDCORRUPTION, playSFX: false);
        ActivateAll(EffectsToActivateOnDebtTriggered, owner);
    }
}
