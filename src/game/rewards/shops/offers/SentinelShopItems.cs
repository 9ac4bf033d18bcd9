namespace Ondrel;

/// <summary>
/// A new sentinel, priced by its level. Unless some still lie in an open shop, that is the level at which they are offered next.
/// </summary>
public sealed class SentinelShopItem : ShopItem
{
    public IReadOnlyList<int> SentinelCosts { get; init; } = [];

    public int GetCost(int companionLevel) => GetCostWithDiscountsAndPriceIncreaseCheck(SentinelCosts[companionLevel]);

    public override int GetCostWithModifications() =>
        SentinelCosts[SentinelShopPanel.LevelInOpenShop ?? CompanionReward.Instance.GetCompanionRewardLevel()];

    protected override void Check(AssetCheck check) =>
        check.That(SentinelCosts.Count == CompanionData.MaxLevel + 1, "Each level has a price", nameof(SentinelCosts));
}

/// <summary>An upgrade costs what a new sentinel of the new level would.</summary>
public sealed class SentinelUpgradeShopItem : ShopItem
{
    public required SentinelShopItem SentinelShopItem { get; init; }

    public int GetCost(int companionLevel) =>
        GetCostWithDiscountsAndPriceIncreaseCheck(SentinelShopItem.SentinelCosts[Math.Min(companionLevel, CompanionData.MaxLevel)]);

    public override bool CheckCondition() => CurrentCompanions.Instance.RuntimeCompanions.Exists(static sentinel => !sentinel.IsOnMaxLevel);
}
