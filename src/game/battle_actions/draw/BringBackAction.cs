/*
 * Moves one picked die from the pool it was chosen from into the draw pool, as a queued coroutine
 * with a flight that starts at the discard button.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>The picked die goes back into the bag.</summary>
public sealed class BringBackAction : SearchDiceOnPoolAction
{
    private const float SecondsOfFlight = .65f;

    protected override void Take(Dice dice)
    {
        // Calling the iterator runs none of its body yet, so the die stays in its pool until the
        // queue starts the coroutine.
        Queue.EnqueueOnBeforeAllActionsAction(SendDiceToBagAnimation(dice));
    }

    private IEnumerator SendDiceToBagAnimation(Dice dice)
    {
        var bag = PlayerDiceHolder.Instance.DrawPool;
        var start = BattleReferences.Instance.DiscardPoolButton.Value?.Position ?? default;
        var flight = PoolHandler.Instance.GetObject(ReceiveDiceAnimation.Template).Get<ReceiveDiceAnimation>()!;
        flight.Transform.Position = start with { Z = DiceTable.Instance.DiceRollingZPosition.Value };
        bag.IncreaseDiceAmount(dice, 1, insertAsFirst: false, updateDicePoolText: false);
        flight.Initialize(BagEnum.DrawPool, dice, bag, 1, CompendiumItemState.Discovered);
        flight.StartAnimation(reshuffling: false);
        PoolToChooseFrom.DecreaseDiceAmount(dice, 1, updateDicePoolText: true);
        // Both pools are already changed here; the wait only keeps the coroutine going for .65
        // seconds.
        yield return Wait.Seconds(SecondsOfFlight);
    }
}
