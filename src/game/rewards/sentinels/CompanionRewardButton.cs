/*
 * Lets the player pick a sentinel's card and carry the choice through. AddTo gives the button its
 * card before adding the rim; a press first pages the card back to its offered level, then selects
 * it. Take splits on the card's shop item: none means a free reward, otherwise an upgrade or a
 * purchase.
 */
namespace Ondrel;

/// <summary>Selects a sentinel's card, and on the confirm takes, buys or upgrades its sentinel.</summary>
public sealed class CompanionRewardButton : RewardButton
{
    public CompanionRewardInstance CompanionRewardInstance { get; private set; } = null!;

    protected override bool CanBeSelected => !CompanionRewardInstance.IsSoldOut;

    private ShopItemInstance? ShopItemInstance => CompanionRewardInstance.ShopItemInstance;

    public static CompanionRewardButton AddTo(CompanionRewardInstance card)
    {
        var button = card.Object.Add<CompanionRewardButton>(button => button.CompanionRewardInstance = card);
        card.AddRim(button);
        return button;
    }

    public override void Press()
    {
        CompanionRewardInstance.ShowOfferedLevel();
        base.Press();
    }

    /// <summary>A sentinel that replaces another is paid for only now.</summary>
    public void OnConfirmCompanionPreviewButtonPressed() => ShopItemInstance?.ConfirmShopItemButtonPressedUpdateCosts();

    protected override void Take()
    {
        var card = CompanionRewardInstance;
        switch (ShopItemInstance)
        {
            case null:
                card.CompanionRewardChosen();
                break;
            case SentinelUpgradeShopItemInstance upgrade:
                upgrade.ConfirmShopItemButtonPressed();
                card.UpgradeCompanion();
                break;
            // Payment goes along as a callback, since the player may still back out while choosing
            // whom to replace; the card withdraws just before it runs.
            case var newSentinel:
                card.CompanionBought(newSentinel.ConfirmShopItemButtonPressed);
                break;
        }
    }
}
