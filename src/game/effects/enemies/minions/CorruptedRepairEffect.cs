/*
 * Refills the places beside the corruption source. ActivateEffect queues a routine that notes
 * which sides are empty, raises their welding totals and asks the minion channels to spawn. A
 * second queued routine then welds the new minions, which it finds by their place. The totals are
 * kept until Initialize, so a later repair of the same side welds more.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Rebuilds the missing minions when the enemies' turn begins. The more often a side is rebuilt, the tougher its minion.</summary>
public sealed class CorruptedRepairEffect : EnemyEffect
{
    /// <summary>
    /// Indexes into the active enemies when both sides are filled, with the source between them at
    /// 1.
    /// </summary>
    private const int Left = 0,
        Right = 2;

    /// <summary>
    /// Sums of welding, not counts of repairs: with 5 added each time, a side's second repair gives
    /// its minion 10.
    /// </summary>
    private int timesRepairedMinionLeft,
        timesRepairedMinionRight;

    public CorruptedWeldingEffect CorruptedWeldingEffect { get; init; } = null!;

    /// <summary>What each repair of a side adds to its welding.</summary>
    public int CorruptedWeldingEffectToAddAmount { get; init; }

    public float OverrideSpawnMinionsFinalDelay { get; init; }

    public float OverrideSpawnMinionDelayWithVFX { get; init; }

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        timesRepairedMinionLeft = 0;
        timesRepairedMinionRight = 0;
    }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        if (!Enemies.HasFreePlace)
            return UNCHANGED;
        Queue.EnqueueAfterAction(CorruptedRepairRoutine(owner));
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(Texts.GetLocalizedString("AtTheStartOfEnemiesTurn"), CorruptedWeldingEffectToAddAmount);

    /// <summary>
    /// With one minion standing, the source's other kinds are left: of A and B, with A standing,
    /// only B is listed.
    /// </summary>
    private static List<CorruptedAnimalData> MissingMinions(SceneObject source)
    {
        var standing = Enemies.GetCorruptedAnimalsNotCorruptionSource();
        return standing.Count == 0
            ? source.EnemyData.GetAllMinions()
            :
            [
                .. source
                    .EnemyData.Minions.Select(static minion => minion.MinionData)
                    .Where(kind => standing.Exists(other => other.EnemyData != kind)),
            ];
    }

    private IEnumerator CorruptedRepairRoutine(SceneObject owner)
    {
        // Tested again, since actions that ran after the queuing may have removed the source or
        // filled the places.
        if (Enemies.GetCorruptionSource() is not { } source || !Enemies.HasFreePlace)
            yield break;
        // A source in first position has nobody to its left, one in last position nobody to its
        // right; alone it is both, and both sides count. This has to be read before the spawn
        // changes the list.
        var isLeftMissing = Enemies.ActiveCorruptedAnimals[0] == source;
        var isRightMissing = Enemies.ActiveCorruptedAnimals[^1] == source;
        if (isLeftMissing)
            timesRepairedMinionLeft += CorruptedWeldingEffectToAddAmount;
        if (isRightMissing)
            timesRepairedMinionRight += CorruptedWeldingEffectToAddAmount;
        PopUp(owner);
        yield return Wait.Seconds(1);
        var channels = MinionChannels.Current;
        channels.OnOverrideSpawnMinionDelayWithVFX.Raise(OverrideSpawnMinionDelayWithVFX);
        channels.OnOverrideSpawnMinionsFinalDelay.Raise(OverrideSpawnMinionsFinalDelay);
        if (IsVFXEnabled())
            channels.OnSpawnMinionVFX.Raise(VfxTemplate!);
        channels.OnSpawnMinionsUsingMinionsListWithoutModifications.Raise(MissingMinions(source));
        yield return Wait.Frames(3);
        Queue.EnqueueAfterAction(AddAugmentedWeldingRoutine(isLeftMissing, isRightMissing));
    }

    private IEnumerator AddAugmentedWeldingRoutine(bool left, bool right)
    {
        yield return Wait.Frames(1);
        if (left)
            Weld(Left, timesRepairedMinionLeft);
        if (right)
            Weld(Right, timesRepairedMinionRight);
        if (left || right)
            yield return Wait.Seconds(1);
    }

    /// <summary>The place is still empty if the source's list had nobody to put there.</summary>
    private void Weld(int place, int amount)
    {
        // A place past the end gives null. If the left side stayed empty, the source itself stands
        // at 0, and the CorruptionSource test keeps the welding off it.
        if (Enemies.ActiveCorruptedAnimals.ElementAtOrDefault(place) is { EnemyData.CorruptionSource: false } minion)
            minion.Effects.AddEffect(CorruptedWeldingEffect, amount);
    }
}
