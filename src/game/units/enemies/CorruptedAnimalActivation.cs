/*
 * Plays an enemy's turn as a chain of coroutines. GetActivations hands out the steps in order:
 * effects at the start, the basic die, the boost die, effects at the end, then the reset of the
 * dice. An earlier step may purify or cocoon the enemy, so each step checks the enemy's state when
 * it begins to run and ends early if there is nothing left to do. A die step lets the enemy speak,
 * then plays the attack animation, whose callback casts the face that was rolled.
 */
using System.Collections;

namespace Ondrel;

/// <summary>What an enemy does in its turn: it casts what its dice have shown all along.</summary>
public sealed class CorruptedAnimalActivation : UnitsDiceActivation
{
    /// <summary>The cast die stays large until its number has been seen on the target.</summary>
    private const float SecondsOfHit = .45f;

    private CorruptedAnimalData data = null!;

    public CorruptionStats CorruptionStats { get; set; } = null!;

    public UnitDialogue UnitDialogue { get; set; } = null!;

    private static CorruptedAnimalEffectsList Own => CorruptedAnimalEffectsList.Instance;

    private CorruptedAnimalSpriteControl Body => (CorruptedAnimalSpriteControl)SpriteControl;

    private CorruptedAnimalEffects Effects => (CorruptedAnimalEffects)UnitEffects;

    /// <summary>The enemy has no dice for now, but its effects go on.</summary>
    private bool IsCocooned =>
        UnitEffects.IsEffectActive(Own.HatchingChrysalisEffect) || UnitEffects.IsEffectActive(Own.CollapsedSunEffect);

    private bool HasBasicDie => BasicDiceInstance is not null;

    private bool IsStanding => Object.IsActive && CorruptionStats.CurrentCorruption > 0;

    public void InitializeCorruptedAnimalData(CorruptedAnimalData corruptedAnimalData) => data = corruptedAnimalData;

    public override Vector3 GetDiceHeightAdjustment() => Vector3.UnitY * (data.UnitsMiscData?.DiceHeightAdjustment ?? 0);

    /// <summary>
    /// The enemy's start, each of its dice, its end, and its dice put aside. Each step looks again at what has become of the enemy.
    /// </summary>
    public IEnumerable<IEnumerator> GetActivations()
    {
        yield return StartTurnActivation();
        // The list is lazy: this is checked when the caller asks for the next step, so a die lost
        // during the start of the turn is noticed if that step was run first.
        if (HasBasicDie)
        {
            yield return BasicDiceActivation(AnimationType.Attack);
            if (BoostDiceInstance is not null)
                yield return BoostDiceActivation(AnimationType.Attack);
        }
        yield return EndOfTurnActivation();
        yield return EndOfTurnResetActivation();
    }

    public override int GetDiceAmount()
    {
        // The single | calls ShowEffect for both effects; with || the second call would be left
        // out whenever the first returned true.
        var isCocooned = UnitEffects.ShowEffect(Own.HatchingChrysalisEffect) | UnitEffects.ShowEffect(Own.CollapsedSunEffect);
        return isCocooned ? 0 : base.GetDiceAmount();
    }

    /// <summary>
    /// The caller's ignoreDisabledActions has no influence: the base method is given false whatever
    /// was asked.
    /// </summary>
    public override List<DiceInstance> GetDiceInstancesToRoll(bool ignoreDisabledActions) =>
        IsCocooned ? [] : base.GetDiceInstancesToRoll(ignoreDisabledActions: false);

    public IEnumerator StartTurnActivation()
    {
        // A cocoon lets the step go on even without a die, for its effects still need their calls
        // at the start of the turn.
        if ((!Object.IsActive || !HasBasicDie) && !IsCocooned)
            yield break;
        if (IsDiceFaceHidden)
        {
            // The animation tells its own length; if it gives zero or less, .6 seconds are waited
            // instead.
            var seconds = Effects.IsHiddenActiveDecreaseAndLeaveHiddenAnimation();
            HideDiceFace(hideDiceFace: false);
            yield return Wait.Seconds(seconds > 0 ? seconds : .6);
        }
        UnitEffects.OnStartTurnEffects();
        UnitEffects.OnStartTurnDecreaseEffects();
    }

    public IEnumerator BasicDiceActivation(AnimationType type)
    {
        // IsFrozen comes last because asking it also gives feedback, which is wanted only for a
        // die that would otherwise be cast.
        if (!IsStanding || IsCocooned || BasicDiceInstance is not { } die || IsFrozen())
            yield break;
        yield return Speak();
        yield return ActivateDice(die, type);
        yield return Wait.Seconds(.1);
    }

    public IEnumerator BoostDiceActivation(AnimationType type)
    {
        if (!IsStanding || IsCocooned || !IsBoosted || BoostDiceInstance is not { } die || IsFrozen())
            yield break;
        yield return Speak();
        // The spoken line can take 2.5 seconds, so the enemy is looked at again before the die is
        // cast.
        if (!IsStanding)
            yield break;
        yield return ActivateDice(die, type);
        yield return Wait.Seconds(.1);
    }

    public IEnumerator EndOfTurnActivation()
    {
        if (!(IsStanding && HasBasicDie) && !IsCocooned)
            yield break;
        if (UnitEffects.OnEndTurnEffects())
            yield return Wait.Seconds(.3);
    }

    public IEnumerator EndOfTurnResetActivation()
    {
        yield return Wait.Frames(1);
        // The dice of a cocooned enemy may be gone, yet it still reaches the decrease of its
        // effects below; without dice and cocoon the step ends here.
        if (CorruptionStats.CurrentCorruption > 0 && HasBasicDie)
            ResetDice();
        else if (!IsCocooned)
            yield break;
        yield return Wait.Frames(1);
        UnitEffects.OnEndTurnDecreaseEffects();
    }

    /// <summary>A face whose first action no enemy can cast does nothing at all.</summary>
    private void ExecuteDiceEffect(ActionFace face)
    {
        if (face.BattleAction is not { EnemyActionLogic: { } logic } action)
        {
            Debug.Log("No enemyActionLogic on this battle action");
            return;
        }
        logic.ActivateAction(action, face.ModifiedActionValue, Object);
        if (face.ActiveSecondAction is { EnemyActionLogic: { } secondLogic } second)
            secondLogic.ActivateAction(second, face.SecondModifiedActionValue, Object);
    }

    private IEnumerator ActivateDice(DiceInstance die, AnimationType type)
    {
        // The face is read before the animation starts, so the callback casts this one even if the
        // die shows another by then.
        var rolledDiceFace = die.ActionFace;
        // The longer of the two durations counts: with 1 and .8 seconds the die stays large for 1
        // + .45 = 1.45.
        die.DiceVisuals.DiceWeight?.Swell(Math.Max(Body.GetAnimationDuration(type), AttackAnimationDuration) + SecondsOfHit);
        return Body.PlayAttackAnimation(type, () => ExecuteDiceEffect(rolledDiceFace), overCorruption: false);
    }

    /// <summary>
    /// The call both looks for a line and shows it; its answer only sets the wait.
    /// </summary>
    private Wait Speak() => Wait.Seconds(UnitDialogue.HasDialogueTypeShowDialogueBoxRandomDialogue(DialogueTypeEnum.ACTIVATION) ? 2.5 : .1);

    private bool IsFrozen() => UnitEffects.IsEffectActiveWithActivation(Own.FreezeEnemyEffect, activateFeedback: true);
}
