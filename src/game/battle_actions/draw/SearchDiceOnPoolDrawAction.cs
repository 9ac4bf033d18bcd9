/*
 * Adds the hand and the set-aside die to the shared pile search. A search of the discard pile
 * first takes out the die that has just cast it, keeps it in a field while the panel is open, and
 * puts it back on whichever way the search ends.
 */
namespace Ondrel.BattleActions;

/// <summary>The picked die comes into the hand. One that searches the discard pile never offers the die that cast it.</summary>
public sealed class SearchDiceOnPoolDrawAction : SearchDiceOnPoolAction
{
    /// <summary>
    /// Holds the die that is out of the pile during a search, or null. While it is set, the pile
    /// counts one die fewer than it should.
    /// </summary>
    private Dice? voidSeekDice;

    protected override void Take(Dice dice)
    {
        // The held die goes back before the picked one leaves, so the pile ends one lower. With
        // five dice, the offer shows four, the return makes five again and the pick leaves four.
        ReturnToPoolLastPlayedDiceIfVoidSeek();
        PoolToChooseFrom.DecreaseDiceAmount(dice, 1, updateDicePoolText: true);
        States.DrawDiceState.DrawSpecificDice([dice], FromDiscard, sagesCardDraw: false);
    }

    protected override void AfterCheckConditionToBeCasted()
    {
        if (FromDiscard)
            RoutineHost.Instance.InvokeAfterMultipleFrames(2, RemoveLastFromPoolPlayedDiceIfVoidSeek);
        base.AfterCheckConditionToBeCasted();
    }

    protected override bool BeforeShowSearchDicePanelCheck()
    {
        // A pile that held only the casting die counts zero here. The die is then returned and
        // false ends the search without a panel.
        if (PoolToChooseFrom.GetDicesAmount() > 0 && CurrentCorruptedAnimals.Instance.IsAnyEnemyActive())
            return true;
        ReturnToPoolLastPlayedDiceIfVoidSeek();
        return false;
    }

    protected override void ReturnToPoolLastPlayedDiceIfVoidSeek()
    {
        if (voidSeekDice is { } dice)
            PoolToChooseFrom.IncreaseDiceAmount(dice, 1, insertAsFirst: false, updateDicePoolText: true);
        // Cleared so that a second call cannot add the same die twice.
        voidSeekDice = null;
    }

    private void RemoveLastFromPoolPlayedDiceIfVoidSeek()
    {
        // Cleared before the early exits, so that none of them leaves a die from an earlier cast
        // behind.
        voidSeekDice = null;
        var battle = BattleHandler.Instance;
        var isCastByPlayersDie = battle.LateCurrentActionInstance is DiceInstance die && battle.IsSourcePlayer(die.ActionOwner);
        if (!isCastByPlayersDie || PlayerEffectsList.Instance.SandsOfTimeEffect.SandsOfTimeTriggered)
            return;
        // Only a die that really lies on the pile may be taken out, since the return later adds
        // one unconditionally.
        if (battle.JustDiscardedDice is not { } discarded || !PoolToChooseFrom.HasDice(discarded))
            return;
        voidSeekDice = discarded;
        PoolToChooseFrom.DecreaseDiceAmount(voidSeekDice, 1, updateDicePoolText: false);
    }
}
