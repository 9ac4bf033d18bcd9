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

    public int GetGuiltEffectAmount(bool activateFeedback = false) => GetPlayersAmount(GuiltEffect, activateFeedback);

    public int GetForgivenessEffectAmount(bool activateFeedback = false) => GetPlayersAmount(ForgivenessEffect, activateFeedback);

    public string GetKarmaTriggerModifierText() => Lowered(AmountToTriggerKarma, GetGuiltEffectAmount(activateFeedback: true));

    public string GetKarmaCorruptionModifierText() => Lowered(CorruptionAmount, GetForgivenessEffectAmount(activateFeedback: true));

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        var debt = Math.Max(1, AmountToTriggerKarma - GetGuiltEffectAmount());
        if (effectAmount < debt)
        {
            ShowGathering(owner);
            return;
        }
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
        check.That(
            GuiltEffect?.MaxEffectAmount is > 0 and var most && most < AmountToTriggerKarma,
            "Guilt needs a maximum that leaves a debt of at least 1",
            nameof(GuiltEffect)
        );
    }

    private static string Lowered(int amount, int by) => by > 0 ? $"{amount - by}({amount}-{by})" : $"{amount}";

    private int GetPlayersAmount(Effect effect, bool activateFeedback) =>
        CorruptedKarma ? 0 : BattleHandler.InstanceOrNull?.PlayerEffects?.IsEffectActiveGetAmount(effect, activateFeedback) ?? 0;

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
        var corruption = CorruptionAmount - GetForgivenessEffectAmount();
        owner.Corruption.Corrupt(corruption, null, CorruptionPurifyModifierEnum.CANTBEINCREASEDCORRUPTION, playSFX: false);
        ActivateAll(EffectsToActivateOnDebtTriggered, owner);
    }
}
