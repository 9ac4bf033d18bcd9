using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Lays a pile open, and the player picks one die. Whatever else was cast along with it happens first.</summary>
public abstract class SearchDiceOnPoolAction : BattleAction
{
    private const float SecondsBeforePanel = .4f;

    /// <summary>The action searches the discard pile, not the bag.</summary>
    public bool FromDiscard { get; init; }

    protected PlayerDiceInventoryData PoolToChooseFrom => FromDiscard ? Discard : PlayerDiceHolder.Instance.DrawPool;

    private static PlayerDiceInventoryData Discard => PlayerDiceHolder.Instance.Discard;

    /// <summary>An empty bag can still be filled.</summary>
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        PoolToChooseFrom.GetDicesAmount() + Discard.GetDicesAmount() > 0;

    public override void Cast(SceneObject? source)
    {
        if (CheckConditionToBeCasted(EffectsValues.NO_VALUE, playerHand: false, DiceOwnerEnum.PLAYER))
            AfterCheckConditionToBeCasted();
    }

    /// <summary>The player has picked it, and the search is over.</summary>
    public void DiceChosen(Dice dice)
    {
        BattleReferences.Instance.SearchDiceOnPoolAction = null;
        Take(dice);
        DiceChannels.Current.OnHideSearchDiceOnPoolCanvas.Raise();
    }

    protected abstract void Take(Dice dice);

    protected virtual void AfterCheckConditionToBeCasted() => Queue.EnqueueAction(BeforeSearchDiceOnPoolActionRoutine());

    /// <summary>Whether there is still anything to pick, and a reason to.</summary>
    protected virtual bool BeforeShowSearchDicePanelCheck() => true;

    /// <summary>A die that was kept out of the offer goes back onto its pile.</summary>
    protected virtual void ReturnToPoolLastPlayedDiceIfVoidSeek() { }

    private IEnumerator BeforeSearchDiceOnPoolActionRoutine()
    {
        yield return Wait.Frames(BattleHandler.FramesToWaitToUpdateCorruption + 1);
        Queue.EnqueueAction(SearchDiceOnPoolActionRoutine());
    }

    private IEnumerator SearchDiceOnPoolActionRoutine()
    {
        yield return Wait.EndOfStep;
        if (!FromDiscard && PoolToChooseFrom.GetDicesAmount() == 0)
            yield return ReshuffleDiscardedDicesHandler.Instance.ReshuffleDices(duringBattle: true);
        else if (!BeforeShowSearchDicePanelCheck())
            yield break;
        yield return Wait.Seconds(SecondsBeforePanel);
        if (PoolToChooseFrom.GetDicesAmount() == 0 || !CurrentCorruptedAnimals.Instance.IsAnyEnemyActive())
        {
            ReturnToPoolLastPlayedDiceIfVoidSeek();
            States.TryEnterChooseActionState(WaitForFramesType.NoFrame);
            yield break;
        }
        States.SetState(States.ChooseDiceOnPoolState);
        BattleReferences.Instance.SearchDiceOnPoolAction = this;
        DiceChannels.Current.OnShowChooseDiceOnPoolCanvas.Raise(PoolToChooseFrom);
        // A later step, such as a blessing's reroll, would give control back while the pile still lies open.
        yield return Wait.Until(static () => BattleReferences.Instance.SearchDiceOnPoolAction is null);
    }
}
