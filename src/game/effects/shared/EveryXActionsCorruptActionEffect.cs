/*
 * Uses the effect's own amount as a countdown. ActivateEffect takes a point for each cast that
 * counts, and at 1 RunOut restores the starting amount and corrupts through OmenLogic. These
 * changes go through the owner's effects, so ActivateEffect itself reports UNCHANGED. AnomalyLevel
 * separates two kinds, which differ in text, in the modifier of the corruption and in when the
 * count may restart.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Counts down the player's dice and virtues, corrupts when the count runs out, and begins anew.</summary>
public sealed class EveryXActionsCorruptActionEffect : Effect
{
    public int CorruptAmount { get; init; }

    /// <summary>Whom the corruption hits.</summary>
    public OmenLogic OmenLogic { get; init; } = null!;

    /// <summary>A rule of the anomaly's ladder. The other kind is the goddess's, while she is the sun.</summary>
    public bool AnomalyLevel { get; init; }

    /// <summary>Only describes the corruption.</summary>
    public BattleAction? CorruptAction { get; init; }

    /// <summary>The level that the name shows.</summary>
    public int AnomalyLevelValue { get; init; }

    protected override bool HasOwnText => !AnomalyLevel;

    public override string GetEffectName() =>
        AnomalyLevel ? Texts.Format("AnomalyLevelEveryXActionsName", AnomalyLevelValue) : base.GetEffectName();

    public override string GetEffectDescription(int amount, SceneObject? owner) =>
        AnomalyLevel
            ? GetAnomalyRule(StartingAmountOf(owner, EffectsValues.NO_VALUE), "\n")
                + "\n"
                + Texts.Format("AnomalyLevelXActionsRemaining", InText(amount))
            : Describe(CorruptAmount, InText(StartingAmountOf(owner, EffectsValues.NO_VALUE)), InText(amount));

    /// <summary>What happens after how many casts, and that nothing changes the amount.</summary>
    public string GetAnomalyRule(int trigger, string separator)
    {
        // Needs CorruptAction, which Check demands of the anomaly's kind only.
        var corruption = LanguagesIndexes.RemoveLastIfNotJapaneseNorKorean(
            CorruptAction!.GetActionDescription(CorruptAmount).UppercaseFirst()
        );
        return Texts.Format("AnomalyLevelXEveryXActionsBase", corruption, InText(trigger))
            + separator
            + Texts.GetLocalizedString("ReceiveCorruptionAnomalyLevelNonModified");
    }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // Casts by dice that aren't the player's don't count. With no current action the pattern
        // fails, and the activation counts.
        if (BattleHandler.Instance.LateCurrentActionInstance is { DiceOwnerEnum: not DiceOwnerEnum.PLAYER })
            return UNCHANGED;
        // A count of 3 goes to 2, then to 1, and the next cast runs it out. The blink at 2 warns
        // that one cast is left.
        if (effectAmount == 1)
            RunOut(owner);
        else
        {
            owner.Effects.DecreaseEffect(this, 1);
            if (effectAmount == 2)
                owner.Effects.IsEffectActiveGetEffectInstance(this)?.PlayBlinkingFeedback();
        }
        return UNCHANGED;
    }

    protected override void Check(AssetCheck check)
    {
        if (!AnomalyLevel)
            base.Check(check);
        check.That(!AnomalyLevel || CorruptAction is not null, "An action has to describe the corruption", nameof(AnomalyLevel));
    }

    private void RunOut(SceneObject owner)
    {
        SpawnVFXOn(owner);
        PlayEffectActivationSFX();
        // The anomaly's kind always restarts. The other does so only in the goddess's first state
        // and not during a change; otherwise its amount is left alone here.
        if (AnomalyLevel || CorruptedAnimalEffectsList.Instance.SingularityGoddessEffect is { StateOne: true, ChangingOndrelState: false })
        {
            // Read before the removal, because it is looked up through the owner.
            var startingAmount = StartingAmountOf(owner, EffectsValues.NO_VALUE);
            owner.Effects.RemoveEffect(this, activateFeedback: false);
            owner.Effects.AddEffect(this, startingAmount);
        }
        var modifier = AnomalyLevel ? CorruptionPurifyModifierEnum.ANOMALY : CorruptionPurifyModifierEnum.NONE;
        // Comes after the restart, so whatever the corruption sets off meets the renewed count.
        OmenLogic.ActivateOmen(battleAction: null, CorruptAmount, target: null, owner, modifier);
    }
}
