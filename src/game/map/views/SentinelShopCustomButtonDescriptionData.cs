namespace Ondrel;

/// <summary>The same for the sentinel shop: a new sentinel or an upgrade, whichever is cheaper.</summary>
public sealed class SentinelShopCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public required SentinelShopItem SentinelShopItem { get; init; }

    public required SentinelUpgradeShopItem SentinelUpgradeShopItem { get; init; }

    public override string GetLocalizedDescription(string id) =>
        EpicForgeShopCustomButtonDescriptionData.GetMinimumStarShardsCostLocalizedDescription(
            id,
            CurrentCompanions
                .Instance.RuntimeCompanions.Select(sentinel => SentinelUpgradeShopItem.GetCost(sentinel.CompanionLevel + 1))
                .Append(SentinelShopItem.GetCost())
                .Min()
        );
}
