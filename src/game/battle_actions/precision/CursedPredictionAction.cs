/*
 * Queues the gain of hex dice and casts the precision on the chosen die only once that gain has
 * finished.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>The player gains hex dice, and then picks a face.</summary>
public sealed class CursedPredictionAction : PaidPrecisionAction
{
    public HexAction HexAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new CursedPredictionCustomDescription();

    public override void CastAmount(int amount, SceneObject? source)
    {
        // Set at once, because PrecisionAction.Cast sets it again only after the hexes, which
        // would be too late for them.
        PrecisionAction.SetPrecisionActionPlayed();
        HandOverDie();
        Queue.EnqueueAction(HexesThenPrecision(amount, source));
    }

    private IEnumerator HexesThenPrecision(int amount, SceneObject? source)
    {
        yield return HexAction.GainDiceAnimationMultipleTimes(amount, source, afterGainDiceAnimation: null);
        PrecisionAction.Cast(source);
    }
}
