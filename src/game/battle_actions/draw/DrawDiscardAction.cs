/*
 * Draws random dice from the discard pile into the draw state, and can be cast only while that
 * pile holds at least one die.
 */
namespace Ondrel.BattleActions;

/// <summary>Brings back what was used.</summary>
public sealed class DrawDiscardAction : BattleAction
{
    private static PlayerDiceInventoryData Pile => PlayerDiceHolder.Instance.Discard;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum)
    {
        if (Pile.GetDicesAmount() > 0)
            return true;
        Debug.Log("No dice on discard, cant draw from discard");
        return false;
    }

    public override void CastAmount(int amount, SceneObject? source)
    {
        Debug.Log($"DRAW FROM DISCARD ACTION: Drawing {amount} dice");
        // The whole pile is on offer, whatever the tier or name, and amount limits how many are
        // taken.
        States.DrawDiceState.DrawSpecificDice(Pile.TakeRandomly(Pile.GetAllDices(), amount), drawFromDiscard: true, sagesCardDraw: false);
    }
}
