namespace Ondrel;

/// <summary>Selects a die's card, and takes its die on the confirm.</summary>
public sealed class DieRewardButton : RewardButton
{
    public DiceRewardInstance DiceRewardInstance { get; set; } = null!;

    private ShopItemInstance? ShopItemInstance => DiceRewardInstance.ShopItemInstance;

    protected override bool CanBeSelected => ShopItemInstance is null || !DiceRewardInstance.DicePicked;

    protected override void Take()
    {
        DiceRewardInstance.ConfirmRewardButtonPressed();
        ShopItemInstance?.ConfirmShopItemButtonPressed();
    }
}
