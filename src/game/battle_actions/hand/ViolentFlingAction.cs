/*
 * Destroys the chosen dice to purify one randomly picked enemy, with the action queue locked from
 * the choice until EndCast.
 */
namespace Ondrel.BattleActions;

/// <summary>Dice are flung at a random enemy, and do not come back.</summary>
public sealed class ViolentFlingAction : GiveUpDiceAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    protected override bool LocksQueue => true;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) => Hand.Count > 1;

    public override void CastAmount(int amount, SceneObject? source)
    {
        // The enemy is picked before any die is destroyed; with none standing, the dice go home
        // and EndCast still runs for the locked queue.
        if (CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.PickStanding() is { } enemy)
        {
            DestroyChosenDice("DESTROY HAND DICE: Destroyed dice {0}");
            PurifyAction.CastTargetAmount(enemy, amount, source);
        }
        else
            SendHome(DiceList);
        EndCast();
    }
}
