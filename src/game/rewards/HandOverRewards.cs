namespace Ondrel;

// Rewards that only set something else going. Whoever takes over also decides when the reward is over.

/// <summary>Opens an event.</summary>
public sealed class EventReward : Reward
{
    public required CustomEventSetup CustomEventSetup { get; init; }

    public override void GetReward()
    {
        GameStateManager.Instance.SetPlayerRewardStateState();
        MapHandler.Instance.EventSetup.SetupEvent(CustomEventSetup);
    }
}

/// <summary>Stands for a shrine, whose prayers give the real rewards.</summary>
public sealed class ShrineReward : Reward
{
    public override void GetReward()
    {
        RewardChannels.Current.OnPlayShrineBGM.Raise();
        GameStateManager.Instance.SetPlayerRewardStateState();
    }
}

/// <summary>The player loses one of the blessings held, and the event that asked for it goes on.</summary>
public sealed class LoseRandomOmenReward : Reward
{
    public override void GetReward() => OmenChannels.Current.OnDestroyRandomOmen.Raise();
}

/// <summary>The open shop draws its stock again.</summary>
public sealed class ShuffleReward : Reward
{
    public override void GetReward() => RewardChannels.Current.OnShuffleRandomShopItems.Raise();
}
