namespace Ondrel;

/// <summary>An offer of a shop: what it gives, and how its price comes about.</summary>
[Kind("shop_items")]
public class ShopItem : DataAsset
{
    /// <summary>None where a card gives the goods itself.</summary>
    public Reward? Reward { get; init; }

    /// <summary>In star shards, before anything changes it. For a face it also marks the tier.</summary>
    [Range(0)]
    public int Cost { get; init; }

    public bool OneUseOnly { get; init; }

    /// <summary>Priced as the forge shop's wares are.</summary>
    public bool VeduzuGift { get; init; }

    /// <summary>Priced as the sentinel shop's wares are. With neither gift, as the epic shop's.</summary>
    public bool ZavezGift { get; init; }

    public bool VeduzuOrZavezGift => VeduzuGift || ZavezGift;

    /// <summary>What the player pays.</summary>
    public virtual int GetCost() => GetCostWithDiscountsAndPriceIncreaseCheck(GetCostWithModifications());

    /// <summary>The price before blessings and run modifiers have their say.</summary>
    public virtual int GetCostWithModifications() => Cost;

    /// <summary>What the next purchase adds to the price that the player pays.</summary>
    /// <param name="increase">What it adds to the price before blessings and run modifiers.</param>
    public int GetRise(int increase) => GetCostWithDiscountsAndPriceIncreaseCheck(GetCostWithModifications() + increase) - GetCost();

    /// <summary>What keeps the player from taking it, however many star shards they have. The keeper says it.</summary>
    public virtual string? Obstacle => null;

    public virtual bool CheckCondition() => Obstacle is null;

    public int GetCostWithDiscountsAndPriceIncreaseCheck(int cost)
    {
        var modifiers = RunModifiersManager.Instance;
        if (!VeduzuOrZavezGift)
            return modifiers.GetEpicShopShopsAreMoreExpensiveRunModifierModifiedCost(cost);
        return VeduzuGift
            ? GetCostWithVeduzuDiscount(modifiers.GetForgeShopShopsAreMoreExpensiveRunModifierModifiedCost(cost))
            : GetCostWithZavezDiscount(modifiers.GetSentinelShopShopsAreMoreExpensiveRunModifierModifiedCost(cost));
    }

    public static int GetCostWithVeduzuDiscount(int cost) => (int)MathF.Floor(MiscOmensHandler.Instance.GetVeduzusDiscountAmount() * cost);

    public static int GetCostWithZavezDiscount(int cost) => (int)MathF.Floor(MiscOmensHandler.Instance.GetZavezsDiscountAmount() * cost);
}
