using System.Globalization;

namespace Ondrel;

/// <summary>Tells on the map how many star shards a visit to the shop needs at least.</summary>
public sealed class EpicForgeShopCustomButtonDescriptionData : CustomButtonDescriptionData
{
    private const string MinimumStarShardsCostID = "MinimunStarShards";

    public required ShopItem ShopItem { get; init; }

    /// <summary>Only for the forge shop, whose first destroying is its cheapest offer.</summary>
    public DestroyDieShopItem? DestroyDieShopItem { get; init; }

    public static string GetMinimumStarShardsCostLocalizedDescription(string id, int cost)
    {
        var price = cost.ToString(CultureInfo.InvariantCulture);
        if (PlayerData.Instance.CurrentGold < cost)
            price = ShopItemInstance.TooDear.GetSpriteText() + TintWordHandler.GetTintedCorruptionColorDescription(price, price);
        // The epic shop names the kind of its blessings.
        var wares = Texts.Format(id, OmenReward.StarBlessing.OfferedTier);
        return $"{wares}\n{Texts.Format(MinimumStarShardsCostID, price)}";
    }

    public override string GetLocalizedDescription(string id) =>
        GetMinimumStarShardsCostLocalizedDescription(
            id,
            DestroyDieShopItem is { } destroy && PlayerData.Instance.DestroyDiceShopItemBoughtCounter == 0
                ? destroy.GetCost()
                : ShopItem.GetCost()
        );
}
