/*
 * Opens the bag or the discard pile for the player to pick one die from, and leaves to subclasses
 * what becomes of it. Cast enqueues a first iterator that only waits and then enqueues the second,
 * which refills an empty bag, checks whether a panel makes sense and raises the event that shows
 * it. The action stores itself in BattleReferences for the time of the choice, and DiceChosen
 * takes the picked die. Subclasses that change a pile beforehand have to undo it on the ways out
 * without a panel too.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Lays a pile open, and the player picks one die. Whatever else was cast along with it happens first.</summary>
public abstract class SearchDiceOnPoolAction : BattleAction
{
    private const float SecondsBeforePanel = .4f;

    /// <summary>It searches the discard pile, not the bag.</summary>
    public bool FromDiscard { get; init; }

    protected PlayerDiceInventoryData PoolToChooseFrom => FromDiscard ? Discard : PlayerDiceHolder.Instance.DrawPool;

    private static PlayerDiceInventoryData Discard => PlayerDiceHolder.Instance.Discard;

    /// <summary>An empty bag can still be filled.</summary>
    public override bool CheckConditionToBeCasted(bool playerHand, DiceOwnerEnum diceOwnerEnum) => PoolToChooseFrom.GetDicesAmount() + Discard.GetDicesAmount() > 0;

    public override void Cast(SceneObject? source)
    {
        if (CheckConditionToBeCasted(false, DiceOwnerEnum.PLAYER)) EnqueueAction(BeforeSearchDiceOnPoolActionRoutine());
    }

    /// <summary>The player has picked it.</summary>
    public abstract void DiceChosen(Dice dice);

    /// <summary>Whether there is still anything to pick, and a reason to.</summary>
    protected virtual bool BeforeShowSearchDicePanelCheck() => true;

    protected virtual void EndWithoutPanel() { }

    private IEnumerator BeforeSearchDiceOnPoolActionRoutine()
    {
        // Enqueueing the search only after this wait puts it behind whatever the other actions of
        // the cast have enqueued by then. Enqueued directly, it could open the panel before them.
        yield return Wait.Frames(BattleHandler.FramesToWaitToUpdateCorruption + 1);
        EnqueueAction(SearchDiceOnPoolActionRoutine());
    }

    private IEnumerator SearchDiceOnPoolActionRoutine()
    {
        yield return Wait.EndOfStep;
        // An empty bag is filled from the discard pile first, and BeforeShowSearchDicePanelCheck
        // isn't asked in that case. Otherwise a false from it ends the search here, so an override
        // must clean up before it returns false.
        if (!FromDiscard && PoolToChooseFrom.GetDicesAmount() == 0) yield return ReshuffleDiscardedDicesHandler.Instance.ReshuffleDices(duringBattle: true);
        else if (!BeforeShowSearchDicePanelCheck()) yield break;
        yield return Wait.Seconds(SecondsBeforePanel);
        // Counted again after the waits, since the pile may have changed or the reshuffle may have
        // brought nothing.
        if (PoolToChooseFrom.GetDicesAmount() == 0)
        {
            EndWithoutPanel();
            States.TryEnterChooseActionState(WaitForFramesType.NoFrame);
            yield break;
        }
        States.SetState(States.ChooseDiceOnPoolState);
        // Set before the event is raised, so that listeners already find the action the choice
        // belongs to.
        BattleReferences.Instance.SearchDiceOnPoolAction = this;
        DiceChannels.Current.OnShowChooseDiceOnPoolCanvas.Raise(PoolToChooseFrom);
    }
}

/// <summary>The picked die comes into the hand. One that searches the discard pile never offers the die that cast it.</summary>
public sealed class SearchDiceOnPoolDrawAction : SearchDiceOnPoolAction
{
    /// <summary>
    /// The die taken out of the pile for the time of the search, or null if none was. Whoever puts
    /// it back clears the field, so a second return adds no second copy.
    /// </summary>
    private Dice? voidSeekDice;

    public override void Cast(SceneObject? source)
    {
        // The played die may reach the discard pile only after the cast, so its removal waits two
        // frames. It must come before the panel, or the die could pick itself.
        if (FromDiscard) InvokeAlternatives.InvokeAfterMultipleFrames(RoutineHost.Instance, 2, RemoveLastFromPoolPlayedDiceIfVoidSeek);
        base.Cast(source);
    }

    public override void DiceChosen(Dice dice)
    {
        // First the hidden die goes back, then the picked one leaves the pile, so the discard pile
        // ends up short of just the die that is drawn.
        ReturnToPoolLastPlayedDiceIfVoidSeek();
        PoolToChooseFrom.DecreaseDiceAmount(dice, 1, updateDicePoolText: true);
        States.DrawDiceState.DrawSpecificDice([dice], FromDiscard, sagesCardDraw: false);
        DiceChannels.Current.OnHideSearchDiceOnPoolCanvas.Raise();
    }

    protected override bool BeforeShowSearchDicePanelCheck()
    {
        // If the played die was alone in the discard pile, its removal leaves 0 here: no panel
        // opens, and the die is put back. The same happens when no enemy is active any more.
        if (PoolToChooseFrom.GetDicesAmount() > 0 && CurrentCorruptedAnimals.Instance.IsAnyEnemyActive()) return true;
        ReturnToPoolLastPlayedDiceIfVoidSeek();
        return false;
    }

    protected override void EndWithoutPanel() => ReturnToPoolLastPlayedDiceIfVoidSeek();

    private void RemoveLastFromPoolPlayedDiceIfVoidSeek()
    {
        voidSeekDice = null;
        // Only a player's die that is being discarded and lies in this pile is taken out. With any
        // other, the field stays null and nothing is returned later.
        if (BattleHandler.Instance.LateCurrentActionInstance is not DiceInstance { DiceOwnerEnum: DiceOwnerEnum.PLAYER, Discarding: true } used || !PoolToChooseFrom.HasDice(used.OriginalDice)) return;
        voidSeekDice = used.OriginalDice;
        PoolToChooseFrom.DecreaseDiceAmount(voidSeekDice, 1, updateDicePoolText: false);
    }

    private void ReturnToPoolLastPlayedDiceIfVoidSeek()
    {
        if (voidSeekDice is { } dice) PoolToChooseFrom.IncreaseDiceAmount(dice, 1, insertAsFirst: false, updateDicePoolText: true);
        voidSeekDice = null;
    }
}

/// <summary>The picked die goes back into the bag.</summary>
public sealed class BringBackAction : SearchDiceOnPoolAction
{
    private const float SecondsOfFlight = .65f;

    public override void DiceChosen(Dice dice)
    {
        DiceChannels.Current.OnHideSearchDiceOnPoolCanvas.Raise();
        RoutineHost.Instance.Run(SendDiceToBagAnimation(dice));
    }

    private IEnumerator SendDiceToBagAnimation(Dice dice)
    {
        var (bag, start) = (PlayerDiceHolder.Instance.DrawPool, BattleReferences.Instance.DiscardPoolButton.Value?.Position ?? default);
        var flight = PoolHandler.Instance.GetObject(ReceiveDiceAnimation.Template).Get<ReceiveDiceAnimation>()!;
        flight.Transform.Position = start with { Z = DiceTable.Instance.DiceRollingZPosition.Value };
        // The die is in the bag before the flight starts, so the count doesn't depend on the
        // animation; the text isn't updated at this point.
        bag.IncreaseDiceAmount(dice, 1, insertAsFirst: false, updateDicePoolText: false);
        flight.Initialize(BagEnum.DrawPool, dice, bag, 1, CompendiumItemState.Discovered);
        flight.StartAnimation(reshuffling: false);
        PoolToChooseFrom.DecreaseDiceAmount(dice, 1, updateDicePoolText: true);
        yield return Wait.Seconds(SecondsOfFlight);
        // Choosing an action comes back only once the flight has had its time.
        States.SetChooseActionState();
    }
}
