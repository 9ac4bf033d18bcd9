namespace Ondrel;

/// <summary>The offer to raise a sentinel by one level.</summary>
public sealed class SentinelUpgradeShopItemInstance : ShopItemInstance
{
    public void ToggleSceneObjectToHideWhenBought(bool value) { }

    public void CompanionUpgradedUpdateValue() { }
}
