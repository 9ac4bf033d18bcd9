namespace Ondrel;

/// <summary>An offer of a shop, with its price.</summary>
public class ShopItemInstance : Component
{
    public void ConfirmShopItemButtonPressed() { }

    public void ConfirmShopItemButtonPressedUpdateCosts() { }
}
