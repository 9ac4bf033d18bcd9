/*
 * Defeats the enemy with the lowest corruption that is not the corruption source, and turns what
 * it had left into the amount of another action. The defeat happens at once in either case. With
 * visual effects the other action waits for them in a routine, otherwise it is cast directly.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>A boss scraps its weakest minion. The value counts once for each point of corruption that the minion had left.</summary>
public sealed class CorruptedScrappingAction : BattleAction
{
    public BattleAction BattleAction { get; init; } = null!;

    /// <summary>Finds the targets of <see cref="BattleAction"/>.</summary>
    public OmenLogic OmenLogic { get; init; } = null!;

    public float StartVfxDelay { get; init; }

    public float ActivateEffectVfxDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new CorruptedScrappingCustomDescription();

    public override void CastAmount(int amount, SceneObject? source)
    {
        // Without such a minion nothing happens, and the other action is not cast either.
        if (CurrentCorruptedAnimals.Instance.GetEnemyWithLowestCorruptionNotCorruptionSource() is not { } minion)
            return;
        var stats = minion.EnemyCorruption;
        // Read before the defeat, while the minion still has its corruption. The fraction is cut
        // off: an amount of 3 and a corruption of 4.8 give 12.
        var gain = amount * (int)stats.CurrentCorruption;
        stats.InstantlyDefeatEnemy(minionDefeatedByBossDefeat: false);
        // The minion's position is taken now and handed over as a value, so the routine does not
        // need the defeated minion.
        if (IsVFXEnabled())
            RoutineHost.Instance.Run(ShowScrapping(GetVFXOwnerPosition(minion), gain, source));
        else
            OmenLogic.ActivateOmen(BattleAction, gain, source: source);
    }

    private IEnumerator ShowScrapping(Vector3 place, int gain, SceneObject? source)
    {
        yield return Wait.Seconds(StartVfxDelay);
        PlaySFX();
        SpawnVFX(place);
        yield return Wait.Seconds(ActivateEffectVfxDelay);
        OmenLogic.ActivateOmen(BattleAction, gain, source: source);
    }
}
