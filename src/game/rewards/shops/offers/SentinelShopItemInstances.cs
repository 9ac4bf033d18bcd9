namespace Ondrel;

/// <summary>The item on a sentinel's card. When it goes, the shade of a previewed level goes with it.</summary>
public class NewSentinelShopItemInstance : ShopItemInstance
{
    public SceneObject NoCurrentLevelShadow { get; set; } = null!;

    public override void ToggleSceneObjectToHideWhenBought(bool value)
    {
        base.ToggleSceneObjectToHideWhenBought(value);
        if (!value)
            NoCurrentLevelShadow.SetActive(false);
    }
}

/// <summary>The offer to raise one of the player's sentinels by a level.</summary>
public sealed class SentinelUpgradeShopItemInstance : NewSentinelShopItemInstance
{
    private RuntimeCompanion runtimeCompanion = null!;

    public void Initialize(SentinelUpgradeShopItem shopItem, RuntimeCompanion sentinel)
    {
        runtimeCompanion = sentinel;
        Initialize(shopItem);
    }

    public override int GetCost() => ((SentinelUpgradeShopItem)ShopItem!).GetCost(runtimeCompanion.CompanionLevel + 1);

    public void CompanionUpgradedUpdateValue() => Initialize(ShopItem!);
}
