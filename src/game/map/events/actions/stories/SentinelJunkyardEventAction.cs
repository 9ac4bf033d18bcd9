/*
 * Trades all sentinels for epic dice over two clicks, handled by two instances of the same class.
 * The first prepares the reward, sets the next page and has SentinelRecyclerEvent empty the
 * companion lists and write the number of dice into the second instance, whose button text needs
 * it. A routine then plays the departures and raises the event that updates the panel. The second
 * click clears the page and sends the game on to the end-of-battle state.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The first click scraps all sentinels, the second takes the epic dice that are made of them.</summary>
public sealed class SentinelJunkyardEventAction : EventAction
{
    private const float SecondsBeforeSentinelsLeave = .3f;

    /// <summary>
    /// Counts dice, not sentinels: 3 sentinels at 2 dice each give 6. The first click's instance
    /// writes it on the second's.
    /// </summary>
    private int sentinelDiscardedAmount;

    public bool FirstClick { get; init; }

    public required ClearingReward OneEpicClearingReward { get; init; }

    public required ClearingReward TwoEpicsClearingReward { get; init; }

    [Range(1)]
    public int EpicDiePerSentinelAmount { get; init; } = 1;

    /// <summary>Named where there is a single die to take.</summary>
    public required DiceReward EpicDieReward { get; init; }

    public override void ExecuteAction(EventButton eventButton)
    {
        var panel = eventButton.EventsPanel;
        if (!FirstClick)
        {
            panel.CleanEventDescriptionAndButtonsWithFade();
            var states = GameStateManager.Instance;
            states.SetEndOfBattleStateWithQueueLockFalse();
            states.EndOfBattleState.GoToMapRoutineWithoutDelays = true;
            return;
        }
        // Chosen before SentinelRecyclerEvent clears the lists, while the sentinels can still be
        // counted.
        Prepare(SentinelsOnBoard == 1 ? OneEpicClearingReward : TwoEpicsClearingReward);
        TurnPageAfterReward(eventButton, buttonIndex: 0);
        MakeWay(panel, SentinelRecyclerEvent);
    }

    public override string? Obstacle => FirstClick ? NoSentinels : null;

    public override string GetEventButtonResultText(string resultTextID) =>
        FirstClick ? Format(resultTextID, EpicDiePerSentinelAmount)
        : sentinelDiscardedAmount == 1 ? WithDot(EpicDieReward.GetRewardName())
        : GainMultipleEpicDieRewardEventAction.GetEventButtonResultText(sentinelDiscardedAmount);

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(
            !FirstClick || CustomEventButtonOnUpdate?.EventAction is SentinelJunkyardEventAction { FirstClick: false },
            "The first click leads to the second",
            nameof(CustomEventButtonOnUpdate)
        );
    }

    /// <summary>
    /// The animations start together without waiting for one another, and the one for the last
    /// entry raises the event. The list needs at least one entry, or nothing raises it.
    /// </summary>
    private static IEnumerator OnDiscardAllCompanionsRoutine(List<SceneObject> discarded)
    {
        yield return Wait.Seconds(SecondsBeforeSentinelsLeave);
        foreach (var sentinel in discarded)
            CompanionPanel.Instance.RemoveCompanionAnimation(sentinel, () =>
            {
                if (sentinel == discarded[^1])
                    MapChannels.Current.OnAfterRewardFadeInCanvasAndUpdateEventsPanel.Raise();
            });
    }

    private void SentinelRecyclerEvent()
    {
        var current = CurrentCompanions.Instance;
        // A copy, because the clearing below would otherwise empty the list that the routine goes
        // through later.
        List<SceneObject> discarded = [.. Enumerable.Reverse(current.ActiveCompanions)];
        current.ActiveCompanions.Clear();
        current.RuntimeCompanions.Clear();
        // The cast relies on Check, which demands this type as the follow-up of a first click.
        var secondClick = (SentinelJunkyardEventAction)CustomEventButtonOnUpdate!.EventAction;
        secondClick.sentinelDiscardedAmount = EpicDiePerSentinelAmount * discarded.Count;
        RoutineHost.Instance.Run(OnDiscardAllCompanionsRoutine(discarded));
    }
}
