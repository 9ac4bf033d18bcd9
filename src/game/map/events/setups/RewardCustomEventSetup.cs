namespace Ondrel;

/// <summary>An event that turns out to be a gift.</summary>
public sealed class RewardCustomEventSetup : CustomEventSetup
{
    public required ClearingReward EventClearingReward { get; init; }

    public override void SetupScene()
    {
        // A modifier that takes the hearts out of the shrines leaves none in a shrine that is met as an event.
        var reward =
            EventClearingReward is ShrineClearingReward && RunModifiersManager.Instance.HeartModificationRunModifier is { } hearts
                ? hearts.BrokenShrineClearingReward
                : EventClearingReward;
        MapHandler.Instance.SetClearingReward(reward, goToEndOfBattleState: false);
        MapHandler.Instance.RewardSetup.SetupScene();
    }
}
