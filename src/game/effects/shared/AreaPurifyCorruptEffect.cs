/*
 * Hits the currently active units with one burst, which corrupts or purifies. Activations queue
 * AreaPurifyCorruptRoutine, but a wave that an action sets off goes through Crash, which hits at
 * once. The routine removes the effect itself, so the activation methods report UNCHANGED. Waves
 * also share the WaveActivated flag on their owner's effects: CheckWaveTrigger sets it,
 * ActivateEffect heeds it and the routine clears it, which keeps a wave that broke early from
 * being queued again.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Breaks out over everybody: a sentinel's bomb when it breaks, an enemy's when it is freed, and the wave.</summary>
public sealed class AreaPurifyCorruptEffect : Effect
{
    /// <summary>The burst corrupts; otherwise it purifies.</summary>
    public bool CorruptEffect { get; init; }

    /// <summary>Goes off only on a sentinel that is broken or recycled.</summary>
    public bool RadiantBomb { get; init; }

    /// <summary>Also breaks as soon as its enemy has no more corruption than the amount.</summary>
    public bool Wave { get; init; }

    /// <summary>Lends the burst its words and its sound.</summary>
    public BattleAction BattleAction { get; init; } = null!;

    /// <summary>Says how hard a wave hits that is made to break early, and what it loses by it.</summary>
    public TriggerEffectAction? WaveCrasherAction { get; init; }

    public bool UseSecondVFXOnActivation { get; init; }

    /// <summary>
    /// Waited only when the burst is seen, unlike DelayToDealCorruptPurify, which always passes
    /// before the hits.
    /// </summary>
    public float DelayToVFX { get; init; } = .2f;

    public float DelayToDealCorruptPurify { get; init; } = 1;

    /// <summary>Without a text of its own, the effect is told as a bomb of an enemy.</summary>
    protected override bool HasOwnText => Wave || RadiantBomb || CustomEffectDescriptionID is not null;

    private static AchievementData WaveBenderAchievementData => AssetsReference.Asset<AchievementData>();

    /// <summary>
    /// Has to ask about the same visual that ShowBurst spawns.
    /// </summary>
    private bool IsBurstSeen => UseSecondVFXOnActivation ? IsSecondVFXEnabled() : IsVFXEnabled();

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        EffectIncreased(effectAmount, owner, source);

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        if (Wave)
            CheckWaveTrigger(effectAmount, owner);
    }

    public void CheckWaveTrigger(int effectAmount, SceneObject owner)
    {
        // Equality is enough: a wave of 5 breaks at 5 corruption or less, but not at 6. Owners
        // with another type of effects, or with a wave already under way, are passed over.
        if (
            owner.Effects is not CorruptedAnimalEffects { WaveActivated: false } effects
            || owner.Corruption.CurrentCorruption > effectAmount
        )
            return;
        // Set before queueing, because the routine runs later and another check could come in
        // between.
        effects.WaveActivated = true;
        EnqueueAreaPurifyCorruptRoutine(effectAmount, owner);
    }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // The pattern fails for owners with another type of effects, so their waves are queued
        // here.
        if (!Wave || owner.Effects is not CorruptedAnimalEffects { WaveActivated: true })
            EnqueueAreaPurifyCorruptRoutine(effectAmount, owner);
        return UNCHANGED;
    }

    /// <summary>An action sets the effect off before its time.</summary>
    public override int OptionalActivateEffect(int effectAmount, SceneObject owner)
    {
        if (Wave)
            Crash(effectAmount, owner);
        else
            EnqueueAreaPurifyCorruptRoutine(effectAmount, owner);
        return UNCHANGED;
    }

    public void EnqueueAreaPurifyCorruptRoutine(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueCompanionAndEnemyDefeatAction(AreaPurifyCorruptRoutine(effectAmount, owner));
    }

    public void ActivateTamedRemorasOmen(int effectAmount, SceneObject owner)
    {
        // The routine calls this after the hits, so a defeat by the burst itself counts.
        if (owner.Corruption.IsDefeated())
            VizuvodadOmensHandler.Instance.TamedRemorasOmenAction.Call(effectAmount);
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var burst = BattleAction.GetActionDescription(ForAction(amount));
        // The wave's sentence is shortened so that the loss of the effect can follow it.
        return Wave ? Describe(burst.RemoveLast(), Texts.GetLocalizedThenEnemyLoseAllEffect(this), InText(amount))
            : HasOwnText ? Describe(burst)
            : Texts.Format("WhenEnemyDefeatedBase", burst);
    }

    private IEnumerator AreaPurifyCorruptRoutine(int amount, SceneObject owner)
    {
        var effects = owner.Effects;
        // A radiant bomb is a dud while its owner is neither defeated nor just recycled. It is
        // shown, but the routine ends before the removal, so the effect stays.
        var isDud = RadiantBomb && !owner.Corruption.IsDefeated() && effects is not CompanionEffects { JustRecycled: true };
        effects.ShowEffect(this);
        if (isDud)
            yield break;
        if (IsBurstSeen)
        {
            yield return Wait.Seconds(DelayToVFX);
            ShowBurst(owner);
        }
        // Gone from the owner before the burst lands; the hits use the amount that was passed in.
        effects.RemoveEffect(this, activateFeedback: false);
        yield return Wait.Seconds(DelayToDealCorruptPurify);
        foreach (var unit in CurrentActiveUnits.Instance.GetCurrentActiveUnits())
            Hit(unit, amount);
        BattleAction.PlaySFX();
        yield return Wait.Seconds(RadiantBomb ? .7 : .5);
        if (!Wave)
            yield break;
        (effects as CorruptedAnimalEffects)?.WaveActivated = false;
        // Only waves get this far. Their flag is cleared just before, or later waves on this owner
        // would be ignored.
        ActivateTamedRemorasOmen(amount, owner);
    }

    private void Hit(SceneObject unit, int amount)
    {
        var stats = unit.Corruption;
        // Only a corrupting burst passes over defeated enemies; a purifying one still reaches
        // them.
        if (CorruptEffect && stats is CorruptedAnimalCorruptionStats && stats.IsDefeated())
            return;
        // Asked before the hit, which would change the corruption that is compared.
        if (Wave && unit == BattleHandler.Instance.PlayerSceneObject && stats.CurrentCorruption >= stats.MaxCorruption)
            WaveBenderAchievementData.Unlock();
        CorruptOrPurify(unit, amount, CorruptEffect);
    }

    private void Crash(int amount, SceneObject owner)
    {
        PopUp(owner);
        if (IsBurstSeen)
            ShowBurst(owner);
        // Half is rounded up: 5 gives 3, 4 gives 2, and 1 stays 1. Without a crasher action the
        // full amount hits.
        var hit = WaveCrasherAction is { UseHalfOfTheEffect: true } ? (amount + 1) / 2 : amount;
        foreach (var unit in CurrentActiveUnits.Instance.GetCurrentActiveUnits())
            unit.Corruption.Purify(hit);
        BattleAction.PlaySFX();
        // A crash doesn't remove the effect; it costs only what the crasher action states, if
        // anything.
        if (WaveCrasherAction is { DecreaseEffect: true } crasher)
            owner.Effects.DecreaseEffect(this, crasher.DecreaseEffectAmount);
    }

    private void ShowBurst(SceneObject owner)
    {
        PlayEffectActivationSFX();
        if (UseSecondVFXOnActivation)
            SpawnSecondVFXOn(owner);
        else
            SpawnVFXOn(owner);
    }
}
