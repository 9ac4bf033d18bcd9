namespace Ondrel;

/// <summary>Costs more with each purchase of the run.</summary>
public sealed class DestroyDieShopItem : ShopItem
{
    [Range(0)]
    public int CostIncreasePerLevel { get; init; }

    public override int GetCostWithModifications() => Cost + PlayerData.Instance.DestroyDiceShopItemBoughtCounter * CostIncreasePerLevel;
}

/// <summary>Costs more in each area, and with each purchase of the run.</summary>
public sealed class DuplicateShopItem : ShopItem
{
    /// <summary>Ondrel's Heart pays this area's price.</summary>
    private const int LastPricedArea = 2;

    public IReadOnlyList<int> DuplicateCosts { get; init; } = [];

    [Range(0)]
    public int CostIncreasePerLevel { get; init; }

    public override string? Obstacle => (Reward as DuplicateDiceReward)?.Obstacle;

    public override int GetCostWithModifications() => GetCostWithModifications(MapHandler.Instance.CurrentAreaIndex);

    /// <summary>What the player would pay in that area by now.</summary>
    public int GetCost(int area) => GetCostWithDiscountsAndPriceIncreaseCheck(GetCostWithModifications(area));

    protected override void Check(AssetCheck check) =>
        check.That(DuplicateCosts.Count == LastPricedArea + 1, "Each of the three areas has a price", nameof(DuplicateCosts));

    private int GetCostWithModifications(int area) =>
        DuplicateCosts[Math.Min(area, LastPricedArea)] + PlayerData.Instance.DuplicateDiceShopItemBoughtCounter * CostIncreasePerLevel;
}
