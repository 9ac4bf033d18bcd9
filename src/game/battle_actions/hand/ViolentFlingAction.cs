namespace Ondrel.BattleActions;

/// <summary>Dice are flung at a random enemy, and do not come back.</summary>
public sealed class ViolentFlingAction : GiveUpDiceAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    protected override bool LocksQueue => true;

    public override bool CheckConditionToBeCasted(bool playerHand, DiceOwnerEnum diceOwnerEnum) => Hand.Count > 1;

    public override void CastAmount(int amount, SceneObject? source)
    {
        var enemies = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;
        if (enemies.Count > 0)
        {
            DestroyChosenDice("DESTROY HAND DICE: Destroyed dice {0}");
            PurifyAction.CastTargetAmount(enemies.PickRandom(seeded: true), amount, source);
        }
        else
            foreach (var die in DiceList)
                die.GoBackToOriginalPositionAnimation(returningToHandAfterDrag: false, null);
        EndCast();
    }
}
