namespace Ondrel;

/// <summary>The item on a sentinel's card. When it goes, the shade of a previewed level goes with it.</summary>
public class NewSentinelShopItemInstance : ShopItemInstance
{
    public SceneObject NoCurrentLevelShadow { get; set; } = null!;

    public override string ConfirmKey => CompanionReward.ConfirmKey;

    protected RuntimeCompanion Sentinel { get; private set; } = null!;

    public void Initialize(ShopItem shopItem, RuntimeCompanion sentinel)
    {
        Sentinel = sentinel;
        Initialize(shopItem);
    }

    /// <summary>A purchase may raise the level of later offers, but not of those that lie here.</summary>
    public override int GetCost() => ((SentinelShopItem)ShopItem!).GetCost(Sentinel.CompanionLevel);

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
    /// <summary>Tells why there is nothing to raise. The card lies over it.</summary>
    public Label GapText { get; set; } = null!;

    public override string ConfirmKey => "Confirm";

    public override int GetCost() => ((SentinelUpgradeShopItem)ShopItem!).GetCost(Sentinel.CompanionLevel + 1);

    public void CompanionUpgradedUpdateValue() => Initialize(ShopItem!);
}
