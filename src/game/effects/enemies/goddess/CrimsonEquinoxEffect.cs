/*
 * Lowers its count by the purification that the owner takes and, when the count is used up, queues
 * the owner's dice and a closing routine. DiceActivation plays the effects and then runs the cast
 * that it was given. The closing routine fills the count again if the owner and the goddess's
 * state allow it, and reopens the counting. Until then alreadyActivated keeps further purification
 * from counting.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The goddess as the moon: she counts the purification that she takes, and casts her dice whenever it has been enough.</summary>
public sealed class CrimsonEquinoxEffect : EnemyEffect
{
    private bool alreadyActivated;

    public float DelayToVFXSpawn { get; init; }

    public float DelayToDiceActivation { get; init; }

    /// <summary>
    /// German takes the base text; other languages build the sentence from the starting amount and
    /// drop its last character before setting it into the description.
    /// </summary>
    public override string GetEffectDescription(int amount, SceneObject? owner) =>
        LanguagesIndexes.IsCurrentLanguageGerman
            ? base.GetEffectDescription(amount, owner)
            : Describe(
                Texts.GetLocalizedEffectOwnerReceiveFormatted(purify: true, InText(StartingAmountOf(owner, EffectsValues.NO_VALUE)))[..^1]
            );

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => alreadyActivated = false;

    public override int ActivateEffectWithPurifyAmountAndSource(int effectAmount, SceneObject owner, int purifyAmount, SceneObject? source)
    {
        // What was dodged comes as a negative amount.
        if (alreadyActivated || purifyAmount <= 0)
            return UNCHANGED;
        var icon = owner.Effects.IsEffectActiveGetEffectInstance(this)!;
        // No more is taken than is left. With 10 left, a purification of 4 leaves 6 and ends here;
        // one of 14 takes 10, starts the dice, and the other 4 are not carried over.
        owner.Effects.DecreaseEffect(icon, Math.Min(purifyAmount, effectAmount), removeOnZero: false);
        if (purifyAmount < effectAmount)
            return UNCHANGED;
        alreadyActivated = true;
        var dice = owner.EnemyActivation;

        Queue.SetAfterCrimsomEquinoxDiceActivationAction(AfterCrimsomEquinoxDiceActivationRoutine(owner));
        Queue.EnqueueAction(DiceActivation(owner, dice.BasicDiceActivation(AnimationType.Attack)));
        if (dice.IsBoosted)
            Queue.EnqueueAction(DiceActivation(owner, dice.BoostDiceActivation(AnimationType.Attack)));
        return UNCHANGED;
    }

    private IEnumerator DiceActivation(SceneObject owner, IEnumerator cast)
    {
        yield return Wait.Seconds(IsVFXEnabled() ? .5 : .2);
        if (!owner.IsActive)
            yield break;
        PopUp(owner);
        if (IsVFXEnabled())
        {
            yield return Wait.Seconds(DelayToVFXSpawn);
            ShowActivation(owner);
            yield return Wait.Seconds(DelayToDiceActivation);
        }
        // The cast was handed over as an enumerator and is stepped only here, after the waits, so
        // an owner that is inactive by then never gets this far.
        yield return cast;
        yield return Wait.Seconds(.3);
    }

    private IEnumerator AfterCrimsomEquinoxDiceActivationRoutine(SceneObject owner)
    {
        yield return Wait.Frames(3);
        // The starting amount is read from the icon before the effect is removed, since the new
        // one is added with it.
        if (
            owner.IsActive
            && owner.Effects.IsEffectActiveGetEffectInstance(this) is { StartingAmount: var startingAmount }
            && CorruptedAnimalEffectsList.Instance.SingularityGoddessEffect is { StateOne: false, ChangingOndrelState: false }
        )
        {
            owner.Effects.RemoveEffect(this, activateFeedback: false);
            owner.Effects.AddEffect(this, startingAmount, gain: EffectGain.Renewed);
        }
        // This stands outside the condition, so counting opens again even when nothing was
        // refilled.
        alreadyActivated = false;
    }
}
