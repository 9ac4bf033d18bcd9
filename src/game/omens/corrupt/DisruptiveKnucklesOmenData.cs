/*
 * Makes a corrupted enemy attack the player with corrupted lightning. ActivateOmen only queues the
 * routine; the routine waits for the corruption to settle, drops out if the enemy can no longer
 * strike, plays the attack and then casts BattleAction on the player.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The corrupted enemy strikes back at the player, who may have something that answers blows.</summary>
public sealed class DisruptiveKnucklesOmenData : OnPlayerCorruptEnemyOmenData
{
    private const float SecondsBeforeAttack = .7f;

    public override void ActivateOmen(SceneObject? target) =>
        GameStateManager.Instance.ActionsQueueState.EnqueueBeforeMainActionAction(EnemyAnimationRoutine(target!));

    public override string OmenConvertedDescription() =>
        Join(GetOnCorruptEnemyDescription(), Texts.Format(OmenIDDescription, ActionClause));

    /// <summary>
    /// EnemyAnimationRoutine casts BattleAction to this type without a test and would throw on
    /// another.
    /// </summary>
    protected override void CheckCast(AssetCheck check) =>
        check.That(BattleAction is CorruptedLightningAction, "The enemy strikes with corrupted lightning", nameof(BattleAction));

    private IEnumerator EnemyAnimationRoutine(SceneObject enemy)
    {
        // One frame longer than the corruption update takes, so that the defeat check below reads
        // the new state.
        yield return Wait.Frames(BattleHandler.FramesToWaitToUpdateCorruption + 1);
        var body = enemy.EnemySpriteControl;
        if (enemy.Corruption.IsDefeated() || body.AnimationData!.CollapsedOndrel)
            yield break;
        yield return Wait.Seconds(SecondsBeforeAttack);
        yield return RoutineHost.Instance.Run(body.PlayAttackAnimation(AnimationType.Attack, null, overCorruption: false));
        var lightning = (CorruptedLightningAction)BattleAction!;
        // The enemy is passed as the source, with a modifier that marks this corruption as not to
        // be increased.
        yield return lightning.SingleTargetCast(
            Player,
            ActionValue,
            lightning.CorruptPurifyAmountWithModifier,
            enemy,
            CorruptionPurifyModifierEnum.CANTBEINCREASEDCORRUPTION
        );
    }
}
