namespace Ondrel;

/// <summary>Only for a player with a sentinel that can still grow.</summary>
public class SentinelUpgradeRewardEventAction : RewardEventAction
{
    public override string? Obstacle =>
        NoSentinels
        ?? (CompanionPanel.Instance.IsAnyCompanionAndCompanionNotMaxLevel() ? null : GetLocalizedString("OptionSentinelsAtTop"));
}

/// <summary>A heart, for which one sentinel rises to the top.</summary>
public sealed class LoseHeartCompanionMaxUpgradeRewardEventAction : SentinelUpgradeRewardEventAction
{
    public override void ExecuteAction(EventButton eventButton)
    {
        TurnPageAfterReward(eventButton, buttonIndex: 0);
        ShowStage(eventButton.EventsPanel, () => base.ExecuteAction(eventButton));
    }

    public override string? Obstacle => LastHeart ?? base.Obstacle;
}
