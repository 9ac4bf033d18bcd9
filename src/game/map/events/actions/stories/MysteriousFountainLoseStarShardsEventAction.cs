/*
 * Runs a button that can be pressed again after each miss until the list of chances is used up.
 * The counter of misses ties it together: it picks the chance for the next throw and tells whether
 * one is left. A miss costs shards, moves the counter and redraws the button in place, while a hit
 * costs nothing and brings the next buttons. FirstInitialize must come before the first click, as
 * it sets the counter back to zero.
 */
namespace Ondrel;

/// <summary>A few throws for a star blessing, each likelier than the last. The fountain keeps only the shards that miss.</summary>
public sealed class MysteriousFountainLoseStarShardsEventAction : EventAction
{
    private readonly OfferDraws draws = new();
    private int starShardsAttemptsCounter;

    /// <summary>In percent, one for each throw.</summary>
    public required IReadOnlyList<int> GainStarBlessingChances { get; init; }

    public required GoldReward LoseStarShardsReward { get; init; }

    /// <summary>
    /// GoldAmount is held as a negative number, so -50 reads as 50 here.
    /// </summary>
    public int LoseStarShardsAmount => -LoseStarShardsReward.GoldAmount;

    /// <summary>
    /// With three chances the counter may be 0, 1 or 2; the third miss makes it 3 and ends the
    /// throws.
    /// </summary>
    private bool HasThrowsLeft => starShardsAttemptsCounter < GainStarBlessingChances.Count;

    public override void FirstInitialize(EventButton eventButton)
    {
        starShardsAttemptsCounter = 0;
        UseResultTextOnLoreTextAndDisableResultText = false;
    }

    public override void ExecuteAction(EventButton eventButton)
    {
        var panel = eventButton.EventsPanel;
        var index = eventButton.ButtonIndex;
        if (Throw())
        {
            var success = AfterThrow(panel.GetButtonPressedEventDescriptionSuccess(index));
            panel.EventButtonPressedUpdateEventDescriptionAndButtons(index, CustomEventButtonOnUpdate, success, useLoreSuccess: true);
            return;
        }
        LoseStarShardsReward.GetReward();
        // Counted before the lines below, since HasThrowsLeft and the button's new text both read
        // the counter.
        starShardsAttemptsCounter++;
        UseResultTextOnLoreTextAndDisableResultText = !HasThrowsLeft;
        panel.EventButtonPressedUpdateEventDescriptionFailure(AfterThrow(panel.GetButtonPressedEventDescriptionFailure(index)));
        eventButton.FadeCanvasGroupFadeOut(() =>
        {
            eventButton.FadeCanvasGroupFadeIn();
            eventButton.UpdateEventButtonText();
            eventButton.UpdateIsEventButtonEnabled();
            eventButton.StartShowingButtonTexts();
        });
    }

    public override string? Obstacle => HasThrowsLeft ? TooFewShards(LoseStarShardsAmount) : "";

    public override string GetEventButtonResultText(string resultTextID) =>
        HasThrowsLeft
            ? Format(
                resultTextID,
                LoseStarShardsAmount,
                GainStarBlessingChances[starShardsAttemptsCounter],
                OmenReward.StarBlessing.OfferedTier
            )
            : GetLocalizedString("MysteriousFountainLoseStarShardsEventActionNoMoreChances");

    private static string AfterThrow(string outcome) => Format("MysteriousFountainOption1EventDescriptionBase", outcome);

    /// <summary>
    /// Seeds only while no throw has missed, and later throws go on with the same draws instead of
    /// starting over. The counter must be below the number of chances, or the index fails.
    /// </summary>
    private bool Throw()
    {
        if (starShardsAttemptsCounter == 0)
            draws.Seed(MapHandler.Instance.GetSeedWithCurrentMapPlayerTracker());
        var isHit = false;
        draws.Draw(() => isHit = RandomUtilities.RandomChanceWithSeed(GainStarBlessingChances[starShardsAttemptsCounter]));
        return isHit;
    }
}
