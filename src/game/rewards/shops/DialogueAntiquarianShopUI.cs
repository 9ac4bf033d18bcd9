namespace Ondrel;

/// <summary>The keeper's answer to a selected offer. The confirm button lives in it, and only for what the player can buy.</summary>
public sealed class DialogueAntiquarianShopUI : Component
{
    private ShopItemInstance? selected;

    public UnitDialogue UnitDialogue { get; set; } = null!;

    public Label DialogueText { get; set; } = null!;

    public SceneObject ConfirmButtonHolder { get; set; } = null!;

    public LocalizedLabel ConfirmButtonText { get; set; } = null!;

    /// <summary>Beside the button: what it buys, and for how much.</summary>
    public Label BillText { get; set; } = null!;

    private static DialogueData AntiquarianShopUIConfirmDialogueData => AssetsReference.Asset<DialogueData>();

    private static DialogueData AntiquarianShopUINoMoneyDialogueData => AssetsReference.Asset<DialogueData>();

    public void OnShopItemInstanceRewardButtonPressed(SceneObject pressed)
    {
        selected = pressed.Get<ShopItemInstance>();
        if (selected is null)
            return;
        var isForSale = selected.CanBeBought;
        UnitDialogue.Initialize(isForSale ? AntiquarianShopUIConfirmDialogueData : AntiquarianShopUINoMoneyDialogueData);
        DialogueText.Align = isForSale ? TextAlign.Center : TextAlign.Left;
        ConfirmButtonHolder.SetActive(isForSale);
        ConfirmButtonText.Key = selected.ConfirmKey;
        BillText.Text = isForSale ? $"{selected.WareName()}\n{"icons/shard".GetSpriteText()}{selected.GetCost()}" : "";
        if (selected.ShopItem?.Obstacle is { } obstacle)
            UnitDialogue.ShowDialogueBoxThenHide(obstacle, warningDialogueBox: false);
        else
            UnitDialogue.ShowDialogueBoxRandomDialogue(DialogueTypeEnum.DIALOGUE, showThenHide: !isForSale);
        foreach (var ware in pressed.AllBelow<ZoomableInstance>())
            ware.MoveTooltip();
    }

    /// <summary>Every purchase passes here, and is checked once more before any card gives its goods.</summary>
    public void ConfirmButtonPressed()
    {
        if (selected is not { CanBeBought: true })
            return;
        RewardChannels.Current.OnConfirmRewardButtonPressed.Raise();
        // Only a panel that the purchase has just opened is there to hear this.
        PoolEditChannels.Current.OnAfterConfirmPurchaseButtonPressed.Raise();
    }

    public void OnConfirmRewardButtonPressed() => Withdraw();

    public void OnCloseShopButtonPressed() => Withdraw();

    protected override void Wake()
    {
        var channels = RewardChannels.Current;
        Object
            .When(channels.OnRewardButtonPressed, OnShopItemInstanceRewardButtonPressed)
            .When(channels.OnConfirmRewardButtonPressed, OnConfirmRewardButtonPressed)
            .When(channels.OnCloseShopButtonPressed, OnCloseShopButtonPressed)
            .When(ShopChannels.Current.OnSwitchBetweenSentinelUpgradeAndNewSentinelButtonPressed, Withdraw);
    }

    /// <summary>The panel may have gone before the bubble had closed.</summary>
    protected override void OnActivated() => UnitDialogue.DialogueBoxSceneObject!.SetActive(false);

    private void Withdraw()
    {
        selected = null;
        ConfirmButtonHolder.SetActive(false);
        UnitDialogue.HideDialogueBox();
    }
}
