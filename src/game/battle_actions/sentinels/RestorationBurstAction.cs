/*
 * Purifies one sentinel by the corruption it has, then casts another action whose value grows with
 * the points healed. The cast itself only queues a coroutine, which shows the effect, purifies and
 * activates the omen in that order, pausing in between only while visual effects are on. The
 * checks keep the face from being cast while no active companion is corrupted, and refuse a target
 * without corruption.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Purifies a sentinel completely. Another action follows, with the value once for each point that was healed.</summary>
public sealed class RestorationBurstAction : SentinelAction
{
    public BattleAction BattleAction { get; init; } = null!;

    /// <summary>Finds the targets of <see cref="BattleAction"/>.</summary>
    public OmenLogic OmenLogic { get; init; } = null!;

    public float VfxDelay { get; init; }

    public float PurifyDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new RestorationBurstCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => BattleAction.Deals(kind);

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        Companions.ActiveCompanions.Exists(IsCorrupted);

    public override bool CheckCondition(SceneObject target, int actionValue) => IsCorrupted(target);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        Queue.EnqueueAction(RestorationBurstRoutine(target, amount, source));

    private static bool IsCorrupted(SceneObject sentinel) => sentinel.Corruption.CurrentCorruption > 0;

    private IEnumerator RestorationBurstRoutine(SceneObject target, int amount, SceneObject? source)
    {
        ShowOn(target);
        if (IsVFXEnabled())
            yield return Wait.Seconds(VfxDelay);
        // Read before purifying, because the omen's value depends on it afterwards. The cast to
        // int drops any fraction: 7 points healed with a face value of 2 give the omen 14.
        var healed = (int)target.Corruption.CurrentCorruption;
        target.Corruption.Purify(healed, source, CorruptionPurifyModifierEnum.PIERCE);
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        if (IsVFXEnabled())
            yield return Wait.Seconds(PurifyDelay);
        OmenLogic.ActivateOmen(BattleAction, amount * healed, target, source);
    }
}
