namespace Ondrel;

/// <summary>
/// Lays a copy of the run's pool open and asks for a pick. The pool itself changes only when the player confirms. A reward
/// can be skipped, a purchase can be taken back; neither costs anything.
/// </summary>
public abstract class DestroyDuplicateForgeDicePoolPanel : DicePoolPanel
{
    private readonly PlayerDiceInventoryData playerAllDiceTemporary = new();
    private Action? onAfterConfirming;
    private bool isShowingPanel,
        isAlreadyShowingPanel,
        canUseBackButton;

    protected DestroyDuplicateForgeDicePoolPanel() => CheckForCancelButtonUp = false;

    public bool IsFromEventPanel { get; private set; }

    /// <summary>A confirmation lies over the panel, and Escape is meant for that.</summary>
    public bool IsAnyOtherPanelOpened { get; protected set; }

    protected static PoolEditChannels Channels => PoolEditChannels.Current;

    protected static PlayerDiceInventoryData PlayerAllDice => AssetsReference.Instance.DicePool;

    protected static MapHandler Map => MapHandler.Instance;

    protected bool DisableSkipRewardButtonOnShowPoolCanvas { get; set; }

    /// <summary>Left of the button that skips.</summary>
    protected override float PromptsX => 400;

    protected abstract PlayerDiceInventoryDataEvent OnShowChannel { get; }

    protected abstract VoidEvent OnHideChannel { get; }

    /// <summary>Runs once, after a confirmed change. A shop takes its price here.</summary>
    public void SetOnAfterConfirmingAction(Action? action) => onAfterConfirming = action;

    public override void OnShowPoolCanvas(PlayerDiceInventoryData inventory)
    {
        var input = InputManager.Instance;
        if (CanGoBack)
        {
            canUseBackButton = true;
            BackButton.Object.SetActive(false);
        }
        isAlreadyShowingPanel = isShowingPanel;
        // With nothing to pick, skipping is the only way on.
        if (inventory.GetDicesAmount() == 0)
            SkipRewardButton!.Enable();
        else if (DisableSkipRewardButtonOnShowPoolCanvas)
            SkipRewardButton!.Disable();
        else if (!isAlreadyShowingPanel)
            SkipRewardButton!.Enable();
        if (!isAlreadyShowingPanel)
            TakeConfirmCanvas();
        isShowingPanel = true;
        IsAnyOtherPanelOpened = false;
        base.OnShowPoolCanvas(inventory);
        if (input.IsJoystickBeingUsed)
            DisableJoystickGoBackFunction();
    }

    public override void OnHideAllDicePanel()
    {
        DisableJoystickGoBackExternal = false;
        IsFromEventPanel = false;
        isShowingPanel = false;
        base.OnHideAllDicePanel();
    }

    public override void OnEscapePress()
    {
        if (!IsAnyOtherPanelOpened)
            base.OnEscapePress();
    }

    public virtual void OnEventButtonClick() => IsFromEventPanel = true;

    public void DisableJoystickGoBackFunction()
    {
        DisableJoystickGoBackExternal = true;
        DicePanelJoystickKeyboardGlyphPanel.SetDisableGoBack(value: true);
        DicePanelJoystickKeyboardGlyphPanel.PopulateSelectInspectString();
    }

    public void EnableJoystickGoBack()
    {
        DisableJoystickGoBackExternal = false;
        DicePanelJoystickKeyboardGlyphPanel.SetDisableGoBack(value: false);
        DicePanelJoystickKeyboardGlyphPanel.PopulateSelectInspectBackString();
    }

    public void OnAfterConfirmPurchaseButtonPressed()
    {
        SkipRewardButton!.Disable();
        if (!isAlreadyShowingPanel)
            OfferWayBack();
    }

    public void OnShowBackButtonHideSkipButtonDiceReward()
    {
        SkipRewardButton!.Disable();
        OfferWayBack();
    }

    /// <summary>Leaves without a change, and ends the reward.</summary>
    public virtual void SkipPanel()
    {
        BackPanel();
        if (!Map.IsShopSetup)
            EndReward();
    }

    /// <summary>Leaves without a change, to whatever opened the panel.</summary>
    public virtual void BackPanel()
    {
        onAfterConfirming = null;
        OnHideChannel.Raise();
        StoreConfirmCanvas();
    }

    public void OnDiceChosen() => IsAnyOtherPanelOpened = true;

    /// <summary>The press of Escape that has cancelled must not close the panel as well.</summary>
    public void OnConfirmationCancelled() => InvokeAlternatives.InvokeAfterFrame(RoutineHost.Instance, () => IsAnyOtherPanelOpened = false);

    protected static void EndReward() => GameStateManager.Instance.SetEndOfBattleStateWithQueueLockFalse();

    protected override Action<DicePreview> GetJoystickConfirmButtonAction() => static card => ((DicePreviewChooseDice)card).DiceChosen();

    protected override Action AfterFadeAction() =>
        () =>
        {
            StoreConfirmCanvas();
            PoolHandler.Instance.StoreObject(Object.Parent);
        };

    protected void ShowPool(DiceTier? without = null)
    {
        playerAllDiceTemporary.SetInventoryItems(PlayerAllDice.InventoryItems.FindAll(item => item.Dice.DiceTier != without));
        OnShowChannel.Raise(playerAllDiceTemporary);
    }

    /// <summary>The pool has changed. This comes before the reward ends, for the next one may open this very panel.</summary>
    protected void ReportChange()
    {
        canUseBackButton = false;
        var report = onAfterConfirming;
        onAfterConfirming = null;
        report?.Invoke();
        ShopChannels.Current.OnUpdateCosts.Raise();
    }

    protected override void Wake()
    {
        base.Wake();
        SkipRewardButton = SkipRewardButton.AddTo(AddButton("Skip", SkipPanel));
        DicePanelJoystickKeyboardGlyphPanel.SkipButton = SkipRewardButton.Object;
        Object
            .When(OnShowChannel, OnShowPoolCanvas)
            .When(OnHideChannel, OnHideAllDicePanel)
            .When(OnBack, OnBackButtonPressed)
            .When(Channels.OnEventButtonClick, OnEventButtonClick)
            .When(Channels.OnAfterConfirmPurchaseButtonPressed, OnAfterConfirmPurchaseButtonPressed)
            .When(Channels.OnShowBackButtonHideSkipButtonDiceReward, OnShowBackButtonHideSkipButtonDiceReward);
    }

    private void OnBackButtonPressed()
    {
        if (!canUseBackButton)
            return;
        var wasFromEvent = IsFromEventPanel;
        BackPanel();
        if (wasFromEvent)
            Channels.OnBackToEventButtonPressed.Raise();
    }

    private void OfferWayBack()
    {
        if (!CanGoBack || !IsOpened)
            return;
        if (InputManager.Instance.IsJoystickBeingUsed)
        {
            EnableJoystickGoBack();
            return;
        }
        BackButton.Object.SetActive(true);
    }
}
