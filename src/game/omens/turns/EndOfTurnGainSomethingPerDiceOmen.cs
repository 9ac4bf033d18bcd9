/*
 * Multiplies the omen's value by the dice left in the hand and fires once with the product; the
 * base class queues this at the end of the turn only if a die is left.
 */
namespace Ondrel;

/// <summary>Acts for each die that the player has left in the hand.</summary>
public class EndOfTurnGainSomethingPerDiceOmen : EndOfTurnOmenData
{
    protected override bool ActsThisTurn => DiceInHand > 0;

    protected virtual CorruptionPurifyModifierEnum Modifier => CorruptionPurifyModifierEnum.NONE;

    private static int DiceInHand => PlayerDiceManager.Instance.GetDiceInHandAmount();

    public override string OmenConvertedDescription() =>
        Texts.Format(
            "EndTurnRemainDiceChant",
            GetEndOfPlayerTurnLocalizedDescription(),
            LanguagesIndexes.RemoveLastIfNotJapaneseNorKoreanNorTraditionalChinese(GetBaseDescription())
        );

    protected override void OmenAction()
    {
        PopUp();
        // The hand is counted again here, when the queued action runs, not when it was queued.
        // Three dice and a value of 2 give 6.
        OmenLogic!.ActivateOmen(BattleAction, DiceInHand * ActionValue, modifier: Modifier);
    }
}

public sealed class AnomalyTenOmenData : EndOfTurnGainSomethingPerDiceOmen;
