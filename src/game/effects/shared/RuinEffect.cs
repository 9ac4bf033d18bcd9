/*
 * Queues a routine that corrupts the owner by the amount held at activation and then takes 1 off
 * the effect. ActivateEffect returns before any of this has happened, and it reports the amount as
 * unchanged because the routine does the lowering itself.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Corrupts its owner as the owner's turn begins, each time a little less.</summary>
public sealed class RuinEffect : Effect
{
    protected override bool HasOwnText => false;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueNefariousPulseDischargeRuinAction(RuinRoutine(effectAmount, owner));
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Texts.GetLocalizedConditionActivationThenDecreaseFormatFormatted(
            Texts.GetLocalizedString("AtTheStartOfItsTurn"),
            Texts.GetLocalizedEffectOwnerReceiveFormatted(purify: false, InText(amount))[..^1],
            this,
            1
        );

    private IEnumerator RuinRoutine(int amount, SceneObject owner)
    {
        // Checked only when the queue reaches the routine: with no enemy left, the owner is
        // neither corrupted nor relieved of a point.
        if (!Enemies.IsAnyEnemyActive())
            yield break;
        var effects = owner.Effects;
        effects.ShowEffect(this);
        ShowActivation(owner);
        yield return Wait.Seconds(.7);
        owner.Corruption.Corrupt(amount);
        yield return Wait.Seconds(.3);
        // Lowered after the corruption, so an amount of 3 corrupts by 3 and leaves 2.
        effects.IsEffectActiveAndDecreaseEffect(this, 1);
        yield return Wait.Seconds(.6);
    }
}
