/*
 * Holds effects that do their work in ActivateEffect, which receives the current amount and
 * returns an amount. Ruin, Pulse and, while visuals are on, AgonyHammerheadWill only queue a
 * coroutine there and then call SetActionsQueueState, so the battle changes later, when the
 * coroutine runs with the amount it was given at queueing. Vendetta acts within the call itself,
 * and DebuffNextTurn acts after a short delay outside the queue.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Corrupts its owner as his turn begins, each time a little less.</summary>
public sealed class RuinEffect : Effect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        GameStateManager.Instance.ActionsQueueState.EnqueueNefariousPulseDischargeRuinAction(RuinRoutine(effectAmount, owner));
        GameStateManager.Instance.SetActionsQueueState();
        // The amount goes back unchanged because the loss of one point happens at the end of
        // RuinRoutine.
        return effectAmount;
    }

    private IEnumerator RuinRoutine(int amount, SceneObject owner)
    {
        // Asked when the routine runs, not when it is queued. With no enemy left it ends before
        // both the corruption and the decrease, so the owner keeps the full amount.
        if (!CurrentCorruptedAnimals.Instance.IsAnyEnemyActive()) yield break;
        var effects = owner.Get<UnitEffects>()!;
        effects.IsEffectActive(this, true);
        ShowActivation(owner, 3);
        yield return Wait.Seconds(.7);
        owner.Get<CorruptionStats>()!.Corrupt(amount);
        yield return Wait.Seconds(.3);
        // The decrease follows the corruption: an amount of 5 corrupts by 5 and then drops to 4
        // for the next turn.
        effects.IsEffectActiveAndDecreaseEffect(this, 1, true);
        yield return Wait.Seconds(.6);
    }
}

/// <summary>Hits everybody in the battle as its owner's turn begins, him too.</summary>
public sealed class PulseEffect : Effect
{
    /// <summary>It corrupts instead of purifying.</summary>
    public bool CorruptionPulse { get; init; }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        GameStateManager.Instance.ActionsQueueState.EnqueueNefariousPulseDischargeRuinAction(PulseRoutine(effectAmount, owner));
        GameStateManager.Instance.SetActionsQueueState();
        return effectAmount;
    }

    private IEnumerator PulseRoutine(int amount, SceneObject owner)
    {
        yield return Wait.Seconds(.2);
        owner.Get<UnitEffects>()!.IsEffectActive(this, true);
        yield return Wait.Seconds(.5);
        ShowActivation(owner, 5);
        // The units are fetched only here, .7 seconds into the routine, so the hit goes to those
        // active now and not to those active at queueing.
        foreach (var unit in CurrentActiveUnits.Instance.GetCurrentActiveUnits()) CorruptOrPurify(unit, amount, CorruptionPulse);
        yield return Wait.Seconds(.6);
    }
}

/// <summary>Gives its owner more of another effect at the end of every turn.</summary>
public sealed class AgonyHammerheadWillEffect : Effect
{
    public DefaultEffectAction EffectAction { get; init; } = null!;

    public float DelayToApplyDoom { get; init; } = .6f;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // Without visuals there is nothing to wait for, so the other effect is applied before this
        // method returns.
        if (IsVFXEnabled())
        {
            GameStateManager.Instance.ActionsQueueState.EnqueueAction(ApplyEffectRoutine(effectAmount, owner));
            GameStateManager.Instance.SetActionsQueueState();
        }
        else ApplyEffect(owner, effectAmount);
        return effectAmount;
    }

    private void ApplyEffect(SceneObject owner, int amount) => EffectAction.CastTargetAmount(owner, amount, null);

    private IEnumerator ApplyEffectRoutine(int amount, SceneObject owner)
    {
        // The owner may have fallen while the routine stood in the queue, and then gains nothing.
        if (owner.Get<CorruptionStats>()!.IsDefeated()) yield break;
        // With the default of .6 this waits .15 seconds, and the gain comes .75 seconds after the
        // start.
        yield return Wait.Seconds(DelayToApplyDoom * .25);
        owner.Get<UnitEffects>()!.IsEffectActive(this, true);
        ShowActivation(owner, 4);
        yield return Wait.Seconds(DelayToApplyDoom);
        ApplyEffect(owner, amount);
    }
}

/// <summary>Its owner takes blows harder, and grows stronger by each.</summary>
public sealed class VendettaEffect : Effect
{
    public DefaultEffectAction EmpowerAction { get; init; } = null!;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // The strength gained equals this effect's own amount, which stays as it is: 2 points give
        // 2 per activation.
        EmpowerAction.CastTargetAmount(owner, effectAmount, null);
        return effectAmount;
    }
}

/// <summary>Turns into another effect once the next turn begins.</summary>
public sealed class DebuffNextTurnEffect : Effect
{
    public Effect DebuffNextTurn { get; init; } = null!;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        InvokeAlternatives.Invoke(RoutineHost.Instance, .4f, () => owner.Get<UnitEffects>()!.AddEffect(DebuffNextTurn, effectAmount));
        // Returns 0 at once, while the delayed call still adds the full amount, because the lambda
        // has captured effectAmount.
        return 0;
    }
}
