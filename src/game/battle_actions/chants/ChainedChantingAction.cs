/*
 * Repeats another chant on one target from a queued iterator, with a delay after each. The chants
 * grow because each CastTarget adds to the chanting effect that the next one reads. Soul heat sets
 * their number and, with ResetSoulHeat, is spent after the last.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>One chant for every two points of soul heat, each stronger than the last.</summary>
public sealed class ChainedChantingAction : BattleAction
{
    public ChantingAction ChantingAction { get; init; } = null!;

    public float DelayBetweenCorruptPurify { get; init; } = LightningAction.SharedDelay;

    public bool ResetSoulHeat { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new ChainedChantingCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => ChantingAction.Deals(kind);

    /// <summary>
    /// Whole pairs only: 5 points give two chants, and 1 point gives none, so the action can't be
    /// cast.
    /// </summary>
    public static int GetTimesAmount() => SoulHeat.Instance.SoulHeatCounter / 2;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) => GetTimesAmount() > 0;

    public override void CastTarget(SceneObject target, SceneObject? source) => Queue.EnqueueAction(SingleTargetCast(target, source));

    private IEnumerator SingleTargetCast(SceneObject target, SceneObject? source)
    {
        yield return Wait.EndOfStep;
        for (var left = GetTimesAmount(); left > 0; left--)
        {
            ChantingAction.CastTarget(target, source);
            yield return Wait.Seconds(DelayBetweenCorruptPurify);
        }
        if (ResetSoulHeat)
            SoulHeat.Instance.Spend();
    }
}
