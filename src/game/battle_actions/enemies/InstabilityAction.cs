/*
 * Queues a short death scene for an enemy and defeats it at the end.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>An enemy falls apart by itself, which counts as being freed.</summary>
public sealed class InstabilityAction : BattleAction
{
    public override void CastTarget(SceneObject target, SceneObject? source) => Queue.EnqueueAction(InstabilityAnimationRoutine(target));

    private IEnumerator InstabilityAnimationRoutine(SceneObject target)
    {
        target.SpriteControl.PlayAnimationForced(AnimationType.DieIdle, AnimationChangeType.StayInTheNewAnimationLooping);
        // The pause lets the looping death animation be seen before the enemy is defeated. The
        // visual effect and the sound come after the defeat.
        yield return Wait.Seconds(.5);
        target.EnemyCorruption.InstantlyDefeatEnemy(minionDefeatedByBossDefeat: false);
        SpawnVFXOn(target);
        PlaySFX();
    }
}
