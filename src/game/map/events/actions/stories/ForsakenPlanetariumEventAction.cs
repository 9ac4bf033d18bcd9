namespace Ondrel;

/// <summary>Takes one blessing, the same whenever the node is entered. The next page gives new ones.</summary>
public sealed class ForsakenPlanetariumEventAction : EventAction
{
    public required LoseRandomOmenReward LoseRandomOmenReward { get; init; }

    public required GainMultipleStarBlessingsRewardEventAction GainMultipleStarBlessingsRewardEventAction { get; init; }

    public override void ExecuteAction(EventButton eventButton)
    {
        SeedNode();
        LoseRandomOmenReward.GetReward();
    }

    public override string? Obstacle => PlayerCurrentOmens.Instance.ActiveOmens.Count > 0 ? null : GetLocalizedString("OptionNoBlessings");

    public override string GetEventButtonResultText(string resultTextID) =>
        Format(resultTextID, GainMultipleStarBlessingsRewardEventAction.GetEventButtonResultText(resultTextID));
}
