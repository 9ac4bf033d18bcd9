namespace Ondrel.BattleActions;

/// <summary>An action that is paid for with other dice of the hand.</summary>
public abstract class GiveUpDiceAction : ChooseDiceAction
{
    /// <summary>The action strikes at random: no step of the battle runs from the start of its choice to the end of its cast.</summary>
    protected virtual bool LocksQueue => false;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        HasAnotherDie(playerHand);

    public override void ActionSelected(int amount)
    {
        base.ActionSelected(amount);
        if (LocksQueue)
            States.SetActionQueueLock(true);
    }

    public override void ActionCanceled()
    {
        if (!LocksQueue)
            return;
        States.SetActionQueueLock(false);
        // What came in the meantime has waited for the end of the choice.
        if (States.ActionsQueueState.IsAnyActionOnQueuesOrAnyActionsExecuting())
            States.SetActionsQueueState();
    }

    /// <summary>Even a die that lasts for one use goes onto the pile.</summary>
    protected void DiscardChosenDice()
    {
        ShowFarewell();
        DiceChannels.Current.OnDiscardUsedDicesWithoutExhaust.Raise([.. DiceList]);
    }

    /// <summary>The dice are out of play until the battle ends.</summary>
    protected void DestroyChosenDice(string logLine)
    {
        ShowFarewell();
        foreach (var die in DiceList)
        {
            Debug.LogFormat(logLine, die.Dice.DiceName);
            die.DestroyDiceDisposeAction();
        }
    }

    /// <summary>No die has to come home, so only what the action has set off is waited for.</summary>
    protected void EndCast()
    {
        ResetVariables();
        if (LocksQueue)
            CastWithPossibleRandomPurifyAsSecondAction();
        else
            EndAction();
    }

    private void ShowFarewell()
    {
        PlaySFX();
        foreach (var die in DiceList)
            SpawnSecondVFX(die.Transform.Position);
    }
}
