namespace Ondrel;

/// <summary>Finds clearing rewards by the names that maps hold.</summary>
public sealed class ClearingRewardsList
{
    public static ClearingRewardsList Instance => World.Current.Get<ClearingRewardsList>();

    public IReadOnlyList<ClearingReward> ClearingRewards { get; } = World.Current.Assets.All<ClearingReward>();

    public ClearingReward? GetClearingReward(string name) => ClearingRewards.Named(name);
}
