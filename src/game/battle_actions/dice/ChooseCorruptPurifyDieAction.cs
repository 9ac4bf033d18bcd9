namespace Ondrel.BattleActions;

/// <summary>Works on dice that purify, or on those that corrupt, be it with their second action.</summary>
public abstract class ChooseCorruptPurifyDieAction : ChooseDiceAction
{
    /// <summary>The action takes dice that corrupt.</summary>
    public bool InteractWithCorruptAction { get; init; }

    /// <summary>A fitting die of an enemy or a sentinel is reason enough to cast the action.</summary>
    public bool UseOnEnemiesAndCompanions { get; init; } = true;

    /// <summary>The action can be cast though there is nothing for it to work on.</summary>
    public bool IgnoreCheckCondition { get; init; }

    public bool CheckInteraction(DiceInstance diceInstance) => diceInstance.ActionFace.IsPurifyCorruptAction(InteractWithCorruptAction);

    public override bool CheckCondition(DiceInstance diceInstance) => CheckInteraction(diceInstance);

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        IgnoreCheckCondition
        || PlayerDiceHolder.Instance.IsAnyPurifyCorruptAction(InteractWithCorruptAction)
        || UseOnEnemiesAndCompanions && UsableUnitDice.Any(CheckInteraction);
}
