namespace Ondrel;

/// <summary>Selects a die's card, and takes its die on the confirm.</summary>
public sealed class DieRewardButton : RewardButton
{
    public DiceRewardInstance DiceRewardInstance { get; set; } = null!;

    private ShopItemInstance? ShopItemInstance => DiceRewardInstance.ShopItemInstance;

    private bool IsSoldOut => ShopItemInstance is not null && DiceRewardInstance.DicePicked;

    public override void Press()
    {
        if (!IsSoldOut)
            base.Press();
    }

    public override void OnConfirmRewardButtonPressed()
    {
        if (IsSoldOut)
            return;
        var isChosen = Selected;
        Deselect();
        if (isChosen)
        {
            DiceRewardInstance.ConfirmRewardButtonPressed();
            ShopItemInstance?.ConfirmShopItemButtonPressed();
        }
        ShopItemInstance?.ConfirmShopItemButtonPressedUpdateCosts();
    }
}
