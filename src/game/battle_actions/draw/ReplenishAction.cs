using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Fills the bag from the discard pile before it draws.</summary>
public sealed class ReplenishAction : BattleAction
{
    public override bool CheckConditionToBeCasted(bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        PlayerDiceHolder.Instance.Discard.GetDicesAmount() > 0;

    public override void CastAmount(int amount, SceneObject? source)
    {
        States.TryEnterNoInteractionState();
        RoutineHost.Instance.Run(ShuffleRoutine(amount));
    }

    private static IEnumerator ShuffleRoutine(int amount)
    {
        yield return ReshuffleDiscardedDicesHandler.Instance.ReshuffleDices(duringBattle: true);
        yield return Wait.Seconds(.1);
        Debug.Log($"DRAW ACTION: Drawing {amount} dice");
        States.DrawDiceState.DrawActionCast(amount, spectralHarvesterDraw: false);
    }
}
