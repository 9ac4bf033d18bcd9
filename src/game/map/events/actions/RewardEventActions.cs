namespace Ondrel;

/// <summary>Gives rewards, after which the map comes.</summary>
public class RewardEventAction : EventAction
{
    public required ClearingReward ClearingReward { get; init; }

    /// <summary>The stage stays hidden while the page fades.</summary>
    public bool RaiseBackgroundPurpleForTransitionIgnoreParentGroups { get; init; }

    public bool AddDotAtTheEnd { get; init; }

    public override void ExecuteAction(EventButton eventButton)
    {
        if (RaiseBackgroundPurpleForTransitionIgnoreParentGroups)
            eventButton.EventsPanel.ToggleBackgroundPurpleForTransitionIgnoreParentGroups(value: true);
        SeedNode();
        Give(ClearingReward);
    }

    public override string GetEventButtonResultText(string resultTextID) => ListRewards(ClearingReward, AddDotAtTheEnd);

    /// <summary>Shows the faces of the one die that the option gives.</summary>
    public override void InitializeActionDescriptionPanel(ActionDescriptionPanel actionDescriptionPanel) =>
        actionDescriptionPanel.InitializeDice([ClearingReward.GetRewards().OfType<GainSpecificDieReward>().Single().Die!]);
}

/// <summary>A prayer for star shards. Prayers end without a stop.</summary>
public sealed class GoldRewardShrineEventAction : RewardEventAction
{
    public override string GetEventButtonResultText(string resultTextID) => base.GetEventButtonResultText(resultTextID).RemoveLast();
}

public sealed class GainMultipleEpicDieRewardEventAction : RewardEventAction
{
    [Range(1)]
    public int EpicDieAmount { get; init; } = 1;

    public static string GetEventButtonResultText(int epicDieAmount) => WithDot(Format("GainEpicDieMultiple", epicDieAmount));

    public override string GetEventButtonResultText(string resultTextID) => GetEventButtonResultText(EpicDieAmount);
}

public sealed class GainMultipleStarBlessingsRewardEventAction : RewardEventAction
{
    [Range(1)]
    public int StarBlessingAmount { get; init; } = 1;

    public bool RandomStarBlessing { get; init; }

    public override string GetEventButtonResultText(string resultTextID)
    {
        var text = GetLocalizedString(RandomStarBlessing ? "GainStarBlessingMultipleRandom" : "GainStarBlessingMultiple");
        return WithDot(SmartText.Format(text, StarBlessingAmount, OmenReward.StarBlessing.OfferedTier));
    }
}

/// <summary>Only for a player who has lost a heart.</summary>
public sealed class GainHeartEventAction : RewardEventAction
{
    public override string? Obstacle => FullHearts;
}

/// <summary>Only for a player who has a die that can be copied.</summary>
public sealed class DuplicateDieEventAction : RewardEventAction
{
    public override string? Obstacle =>
        ClearingReward
            .GetRewards()
            .OfType<DuplicateDiceReward>()
            .Select(static reward => reward.Obstacle)
            .FirstOrDefault(static obstacle => obstacle is not null);
}
