namespace Ondrel;

/// <summary>
/// A prayer that costs a heart, but never the last. What the shrine gives for it is the same whenever the node is entered.
/// </summary>
public sealed class SacrificeHeartShrineEventAction : EventAction
{
    /// <summary>Each begins with the sacrifice.</summary>
    public required IReadOnlyList<ClearingReward> PossibleClearingRewards { get; init; }

    /// <summary>Lends its words for what follows the sacrifice, where that is several star blessings.</summary>
    public GainMultipleStarBlessingsRewardEventAction? GainMultipleStarBlessingsRewardEventAction { get; init; }

    /// <summary>Drawn apart from the run's generator: reading the offer must not change what is drawn next.</summary>
    private ClearingReward Offer
    {
        get
        {
            var node = new RandomStream(MapHandler.Instance.GetSeedWithCurrentMapPlayerTracker());
            return PossibleClearingRewards[node.Int(0, PossibleClearingRewards.Count)];
        }
    }

    public override void ExecuteAction(EventButton eventButton) => Give(Offer);

    public override string? Obstacle => LastHeart;

    public override string GetEventButtonResultText(string resultTextID)
    {
        var offer = Offer;
        return GainMultipleStarBlessingsRewardEventAction is { } blessings
            ? $"{offer.GetRewards()[0].GetRewardName()}\n{blessings.GetEventButtonResultText(resultTextID).RemoveLast()}"
            : ListRewards(offer);
    }
}
