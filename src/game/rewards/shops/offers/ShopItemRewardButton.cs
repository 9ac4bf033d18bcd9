namespace Ondrel;

/// <summary>Selects an offer that gives a reward, and buys it on the confirm.</summary>
public class ShopItemRewardButton : RewardButton
{
    public ShopItemInstance ShopItemInstance { get; set; } = null!;

    protected override bool CanBeSelected => !ShopItemInstance.IsSoldOut;

    protected override void Take() => ShopItemInstance.ConfirmShopItemButtonPressed();
}

/// <summary>The socket of a face in the forge shop.</summary>
public sealed class ForgeRewardButton : ShopItemRewardButton
{
    public DiceFaceInstance2DForgeShop DiceFaceInstance2DForgeShop { get; set; } = null!;
}
