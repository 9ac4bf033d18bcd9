namespace Ondrel;

/// <summary>
/// A prayer that costs a heart, but never the last. What the shrine gives for it is the same whenever the node is entered.
/// </summary>
public sealed class SacrificeHeartShrineEventAction : EventAction
{
    private ClearingReward? currentClearingReward;

    /// <summary>Each begins with the sacrifice.</summary>
    public required IReadOnlyList<ClearingReward> PossibleClearingRewards { get; init; }

    /// <summary>Lends its words for what follows the sacrifice, where that is several star blessings.</summary>
    public GainMultipleStarBlessingsRewardEventAction? GainMultipleStarBlessingsRewardEventAction { get; init; }

    public override void ExecuteAction(EventButton eventButton) => Give(currentClearingReward);

    public override bool IsEventButtonEnabled() => HasHeartToSpare;

    public override string GetEventButtonResultText(string resultTextID)
    {
        SeedNode();
        currentClearingReward = PossibleClearingRewards.PickRandom(seeded: true);
        return GainMultipleStarBlessingsRewardEventAction is { } blessings
            ? $"{currentClearingReward.GetRewards()[0].GetRewardName()}\n{blessings.GetEventButtonResultText(resultTextID).RemoveLast()}"
            : ListRewards(currentClearingReward);
    }
}
