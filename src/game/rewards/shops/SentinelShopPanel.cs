namespace Ondrel;

/// <summary>The shop that sells sentinels and their upgrades.</summary>
public sealed class SentinelShopPanel : Component
{
    public void NewCompanionBought(Action afterBuying) => CompanionChannels.Current.OnSetBuyingSentinel.Raise(afterBuying);
}
