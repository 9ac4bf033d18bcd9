/*
 * Fills in the button texts of the two offers whose price grows with purchases. Both classes ask
 * their shop item for amounts after discounts and run modifiers, so the text agrees with what the
 * player is charged.
 */
namespace Ondrel;

/// <summary>Tells by how much destroying becomes dearer.</summary>
public sealed class DestroyDieShopItemCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public required DestroyDieShopItem DestroyDieShopItem { get; init; }

    public override string GetLocalizedDescription(string id) =>
        LocalizationManager.Instance.Format(id, DestroyDieShopItem.GetRise(DestroyDieShopItem.CostIncreasePerLevel));
}

/// <summary>Tells each area's price for duplicating, and ends with the same line about rising prices as the offer to destroy.</summary>
public sealed class DuplicateDiceShopItemCustomButtonDescriptionData : CustomButtonDescriptionData
{
    private const string DuplicateShopItemNonDemoLevelsID = "DuplicateShopItemNonDemoLevels_D",
        DuplicateShopItemOndrelsLevelID = "DuplicateShopItemOndrelsLevel_D",
        DestroyShopItemID = "DestroyShopItem_D";

    public required DuplicateShopItem DuplicateShopItem { get; init; }

    public override string GetLocalizedDescription(string id)
    {
        var texts = LocalizationManager.Instance;
        var format = $"{texts.GetLocalizedString(id)}\n{texts.GetLocalizedString(DuplicateShopItemNonDemoLevelsID)}";
        if (MapHandler.Instance.IsOnOndrelsHeart)
            format += "\n" + texts.GetLocalizedString(DuplicateShopItemOndrelsLevelID);
        var offer = DuplicateShopItem;
        // Indexes above 2 are capped to the last price, so the third and fourth arguments are
        // equal.
        var prices = SmartText.Format(format, offer.GetCost(0), offer.GetCost(1), offer.GetCost(2), offer.GetCost(3));
        // Only the last line of the destroy text is taken. It is formatted on its own, because its
        // argument is the rise and not an area's price.
        var rise = texts.GetLocalizedString(DestroyShopItemID).Split('\n')[^1];
        return $"{prices}\n{SmartText.Format(rise, offer.GetRise(offer.CostIncreasePerLevel))}";
    }
}
