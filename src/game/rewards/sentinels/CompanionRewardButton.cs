namespace Ondrel;

/// <summary>Selects a sentinel's card, and on the confirm takes, buys or upgrades its sentinel.</summary>
public sealed class CompanionRewardButton : RewardButton
{
    public CompanionRewardInstance CompanionRewardInstance { get; private set; } = null!;

    private ShopItemInstance? ShopItemInstance => CompanionRewardInstance.ShopItemInstance;

    public static CompanionRewardButton AddTo(CompanionRewardInstance card)
    {
        var button = card.Object.Add<CompanionRewardButton>(button => button.CompanionRewardInstance = card);
        card.AddRim(button);
        card.Object.When(CompanionChannels.Current.OnConfirmCompanionPreviewButtonPressed, button.OnConfirmCompanionPreviewButtonPressed);
        return button;
    }

    public override void Press()
    {
        if (!CompanionRewardInstance.IsSoldOut)
            base.Press();
    }

    public override void OnConfirmRewardButtonPressed()
    {
        var isChosen = Selected;
        Deselect();
        if (isChosen)
            Take(CompanionRewardInstance);
        ShopItemInstance?.ConfirmShopItemButtonPressedUpdateCosts();
    }

    /// <summary>A sentinel that replaces another is paid for only now.</summary>
    public void OnConfirmCompanionPreviewButtonPressed() => ShopItemInstance?.ConfirmShopItemButtonPressedUpdateCosts();

    private void Take(CompanionRewardInstance card)
    {
        if (!card.Shop)
            card.CompanionRewardChosen();
        else if (card.NewCompanionShop)
            card.CompanionBought(ShopItemInstance!.ConfirmShopItemButtonPressed);
        else
        {
            ShopItemInstance!.ConfirmShopItemButtonPressed();
            card.UpgradeCompanion();
        }
    }
}
