/*
 * Brings a fallen body back in two stages. When it falls, its effects are noted in a list that
 * this action keeps. When the action is cast, a queued routine gives the body its new data, and
 * then restores its effects and meters. The noting must come first, or the body returns without
 * its earlier effects.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>One of the goddess's bodies that has fallen to a ball returns, half corrupted and with the effects that it had.</summary>
public sealed class SolarRebirthAction : BattleAction
{
    /// <summary>
    /// Holds at most one entry for each body, and lives as long as this action does.
    /// </summary>
    private readonly List<OndrelReturnPreviewEffects> ondrelReturnPreviewEffectsList = [];

    public float DelayToSpawnVFXAndPlayAttackAnimation { get; init; } = .2f;

    /// <summary>What the ball turns into.</summary>
    [Stored]
    public CorruptedAnimalData OndrelOneCorruptedAnimalData { get; set; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new SolarRebirthCustomDescription();

    private static DifficultyLevel OndrelLevel => DifficultyLevels.Instance.OndrelLevel;

    public override void Cast(SceneObject? source)
    {
        // Runs through the queue's own entry for the ball. The source is the body that returns, so
        // it must not be null.
        Queue.EnqueueOndrelBallAction(OndrelReturnRoutine(source!));
    }

    /// <summary>
    /// Takes the lower end of the starting range and adds the difficulty's share, rounded up. With
    /// 75 and a share of 0.1, 7.5 becomes 8 and the result is 83.
    /// </summary>
    public int GetOndrelOneStartingMaxCorruption()
    {
        var corruption = OndrelOneCorruptedAnimalData
            .GetStartingCorruption(OndrelLevel.GetDifficultyLevelModifyEnemiesHighestIndex(), -1)
            .MinValue;
        return corruption + (int)MathF.Ceiling(OndrelLevel.GetDifficultyLevelIncreaseMaxCorruptionPercentage() * corruption);
    }

    /// <summary>
    /// Null when nothing was noted for this body.
    /// </summary>
    public OndrelReturnPreviewEffects? GetOndrelReturnPreviewEffects(SceneObject ondrel) =>
        ondrelReturnPreviewEffectsList.Find(entry => entry.OndrelSceneObject == ondrel);

    /// <summary>Remembers what a body carried when it fell. What is left from earlier battles is forgotten.</summary>
    public void PopulateOndrelReturnPreviewEffects(SceneObject ondrel, IEnumerable<EffectInstance> activeEffectsListBeforeRemoval)
    {
        // An older entry of the same body goes first. Otherwise Find would keep returning the old
        // one, and the check below would count it.
        ondrelReturnPreviewEffectsList.RemoveAll(entry => entry.OndrelSceneObject == ondrel);
        // If no active enemy has an entry, the rest belongs to bodies that are no longer there. If
        // one has, the list stays, because that body may still return.
        if (!CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Exists(enemy => GetOndrelReturnPreviewEffects(enemy) is not null))
            ondrelReturnPreviewEffectsList.Clear();
        // Effects and amounts are copied into a new list right away, so later changes to the
        // running effects do not alter what is remembered.
        ondrelReturnPreviewEffectsList.Add(
            new(
                [.. activeEffectsListBeforeRemoval.Select(static carried => new StartingEffect(carried.Effect, carried.EffectAmount))],
                ondrel
            )
        );
    }

    private IEnumerator OndrelReturnRoutine(SceneObject ondrel)
    {
        var enemy = ondrel.Enemy;
        yield return Wait.Seconds(DelayToSpawnVFXAndPlayAttackAnimation);
        SpawnVFXOn(ondrel);
        PlaySFX();
        // The new data is set before the attack animation is played, and both come before effects
        // and meters are restored.
        enemy.CorruptedAnimalSpriteControl.SetCorruptedAnimalData(OndrelOneCorruptedAnimalData);
        enemy.CorruptedAnimalSpriteControl.PlayAnimationForced(AnimationType.Attack, AnimationChangeType.ReturnToIdleAnimation);
        yield return Wait.Seconds(.2);
        RestoreEffects(ondrel);
        RestoreMeters(enemy.CorruptedAnimalCorruptionStats);
        enemy.CorruptedAnimalOverCorruption.Initialize(OndrelOneCorruptedAnimalData);
        enemy.InitializeTooltipNameInstance(OndrelOneCorruptedAnimalData);
        yield return Wait.Seconds(.1);
    }

    private void RestoreEffects(SceneObject ondrel)
    {
        // What the ball carries is removed before anything is added; in the other order the
        // restored effects would be lost too.
        ondrel.Effects.RemoveAllEffectsWithCallbacks();
        ondrel.Effects.AddEffect(CorruptedAnimalEffectsList.Instance.OmniSoulEffect, EffectsValues.NO_VALUE);
        // Without an entry the loop is empty, and the body returns with the soul effect alone.
        foreach (var previous in GetOndrelReturnPreviewEffects(ondrel)?.PreviousEffects ?? [])
            ondrel.Effects.AddEffect(previous.Effect!, previous.EffectAmount);
    }

    private void RestoreMeters(CorruptedAnimalCorruptionStats stats)
    {
        var corruption = GetOndrelOneStartingMaxCorruption();
        // Infinite corruption is switched off before the finite maximum is set.
        stats.SetInfinityCorruption(value: false);
        // Half is an integer division, so a maximum of 83 gives 41.
        stats.ModifyMaxCorruption(corruption / 2, corruption, .5f, changingToInfinityCorruption: false);
        // The limit for overcorruption comes from the new data at the current difficulty, and
        // passes through the memento's omen action, which can change it.
        stats.ModifyMaxOverCorruptionExactlyNewAmountAndZero(
            StartBattleStartEndTurnOmensHandler.Instance.CrypticMementoOmenAction.Change(
                OndrelOneCorruptedAnimalData.GetMaxOverCorruption(OndrelLevel.GetDifficultyLevelModifyEnemiesHighestIndex())
            )
        );
    }

    /// <summary>
    /// Ties the noted effects to the body that they are looked up by.
    /// </summary>
    public sealed record OndrelReturnPreviewEffects(IReadOnlyList<StartingEffect> PreviousEffects, SceneObject OndrelSceneObject);
}
