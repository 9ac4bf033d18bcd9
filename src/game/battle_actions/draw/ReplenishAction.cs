using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Fills the bag from the discard pile before it draws.</summary>
public sealed class ReplenishAction : BattleAction
{
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        PlayerDiceHolder.Instance.Discard.GetDicesAmount() > 0;

    /// <summary>
    /// The pile is shuffled at once, before the cast die lies on it. The queue waits, so that nothing gives control back meanwhile.
    /// </summary>
    public override void CastAmount(int amount, SceneObject? source)
    {
        States.TryEnterNoInteractionState();
        var shuffle = RoutineHost.Instance.Run(ReshuffleDiscardedDicesHandler.Instance.ReshuffleDices(duringBattle: true));
        Queue.EnqueueAction(DrawAfter(shuffle, amount));
    }

    private static IEnumerator DrawAfter(Routine shuffle, int amount)
    {
        yield return shuffle;
        yield return Wait.Seconds(.1);
        Debug.Log($"DRAW ACTION: Drawing {amount} dice");
        States.DrawDiceState.DrawActionCast(amount, spectralHarvesterDraw: false);
    }
}
