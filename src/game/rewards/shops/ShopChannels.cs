namespace Ondrel;

/// <summary>What only shops hear.</summary>
public sealed class ShopChannels
{
    public static ShopChannels Current => World.Current.Get<ShopChannels>();

    /// <summary>Star shards may have been paid, and prices may have risen.</summary>
    public VoidEvent OnUpdateCosts { get; } = new();

    public VoidEvent OnSwitchBetweenSentinelUpgradeAndNewSentinelButtonPressed { get; } = new();
}
