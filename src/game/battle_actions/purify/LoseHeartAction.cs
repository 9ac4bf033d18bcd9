using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Takes one of the player's hearts, whatever the meter says.</summary>
public sealed class LoseHeartAction : BattleAction
{
    /// <summary>Spent by the last of the goddess's strength: it goes when she does.</summary>
    public bool OndrelsWrath { get; init; }

    /// <summary>Seconds in which the visual effect is seen before the heart breaks.</summary>
    public float VFXDelay { get; init; }

    private static bool IsAnyEnemyActive => CurrentCorruptedAnimals.Instance.IsAnyEnemyActive();

    public override void Cast(SceneObject? source)
    {
        if (!IsVFXEnabled())
        {
            if (!OndrelsWrath)
                LoseHeart();
            else
                RoutineHost.Instance.InvokeAfterMultipleFrames(BattleHandler.FramesToWaitToUpdateCorruption + 1, () =>
                {
                    if (IsAnyEnemyActive)
                        LoseHeart();
                });
            return;
        }
        if (OndrelsWrath)
            Queue.SetPlayerLoseHeartRoutine(LoseHeartRoutine(source));
        else
            Queue.EnqueueAction(LoseHeartRoutine(source));
    }

    private static void LoseHeart() => BattleHandler.Instance.PlayerSceneObject?.Get<PlayerCorruptionStats>()?.OnLoseHeartAction();

    private IEnumerator LoseHeartRoutine(SceneObject? source)
    {
        if (OndrelsWrath && !IsAnyEnemyActive)
            yield break;
        PlaySFX();
        if (source is not null)
            SpawnVFXOn(source);
        yield return Wait.Seconds(VFXDelay);
        LoseHeart();
        yield return Wait.EndOfStep;
    }
}
