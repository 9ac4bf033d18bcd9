namespace Ondrel;

/// <summary>An event that turns out to be a gift.</summary>
public sealed class RewardCustomEventSetup : CustomEventSetup
{
    public required ClearingReward EventClearingReward { get; init; }

    public override void SetupScene()
    {
        MapHandler.Instance.SetClearingReward(EventClearingReward, goToEndOfBattleState: false);
        MapHandler.Instance.RewardSetup.SetupScene();
    }
}
