namespace Ondrel;

/// <summary>How the player leaves a panel that edits the pool without changing anything.</summary>
public enum WayOut
{
    /// <summary>A bargain is struck, and the player must go through with it.</summary>
    None,

    /// <summary>The reward is given up, and the next one comes.</summary>
    Skip,

    /// <summary>The shop is still there, and nothing is paid.</summary>
    BackToShop,

    /// <summary>The event begins anew.</summary>
    BackToEvent,
}

/// <summary>
/// Lays a copy of the run's pool open and asks for a pick. The pool itself changes only when the player confirms. A reward
/// can be skipped, a purchase can be taken back; neither costs anything.
/// </summary>
public abstract class DestroyDuplicateForgeDicePoolPanel : DicePoolPanel
{
    private readonly PlayerDiceInventoryData playerAllDiceTemporary = new();
    private Action? onAfterConfirming;

    protected DestroyDuplicateForgeDicePoolPanel() => CheckForCancelButtonUp = false;

    /// <summary>A confirmation lies over the panel, and Escape is meant for that.</summary>
    public bool IsAnyOtherPanelOpened { get; protected set; }

    protected static PoolEditChannels Channels => PoolEditChannels.Current;

    protected static PlayerDiceInventoryData PlayerAllDice => PlayerDiceHolder.Instance.DicePool;

    protected static MapHandler Map => MapHandler.Instance;

    protected WayOut WayOut { get; private set; }

    /// <summary>Left of the button that skips.</summary>
    protected override float PromptsX => 400;

    protected abstract PlayerDiceInventoryDataEvent OnShowChannel { get; }

    protected abstract VoidEvent OnHideChannel { get; }

    private bool LeadsBack => WayOut is WayOut.BackToShop or WayOut.BackToEvent;

    /// <summary>Runs once, after a confirmed change. A shop takes its price here.</summary>
    public void SetOnAfterConfirmingAction(Action? action) => onAfterConfirming = action;

    public override void OnShowPoolCanvas(PlayerDiceInventoryData inventory)
    {
        if (!IsOpened)
            TakeConfirmCanvas();
        IsAnyOtherPanelOpened = false;
        base.OnShowPoolCanvas(inventory);
    }

    public override void OnHideAllDicePanel()
    {
        DisableJoystickGoBackExternal = false;
        base.OnHideAllDicePanel();
    }

    public override void OnEscapePress()
    {
        if (!IsAnyOtherPanelOpened)
            base.OnEscapePress();
    }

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

    public void OnAfterConfirmPurchaseButtonPressed() => OfferWayBack(WayOut.BackToShop);

    public void OnShowBackButtonHideSkipButtonDiceReward() => OfferWayBack(WayOut.BackToEvent);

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
    public void OnConfirmationCancelled() => RoutineHost.Instance.InvokeAfterFrame(() => IsAnyOtherPanelOpened = false);

    protected static void EndReward() => GameStateManager.Instance.SetEndOfBattleStateWithQueueLockFalse();

    protected override Action<DicePreview> GetJoystickConfirmButtonAction() => static card => ((DicePreviewChooseDice)card).DiceChosen();

    protected override Action AfterFadeAction() =>
        () =>
        {
            StoreConfirmCanvas();
            PoolHandler.Instance.StoreObject(Object.Parent);
        };

    protected void ShowPool(WayOut wayOut, DiceTier? without = null)
    {
        playerAllDiceTemporary.SetInventoryItems(PlayerAllDice.InventoryItems.FindAll(item => item.Dice.DiceTier != without));
        OnShowChannel.Raise(playerAllDiceTemporary);
        // With nothing to pick, skipping is the only way on.
        Offer(Dices.Count == 0 ? WayOut.Skip : wayOut);
    }

    /// <summary>The pool has changed. This comes before the reward ends, for the next one may open this very panel.</summary>
    protected void ReportChange()
    {
        WayOut = WayOut.None;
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
            .When(Channels.OnAfterConfirmPurchaseButtonPressed, OnAfterConfirmPurchaseButtonPressed)
            .When(Channels.OnShowBackButtonHideSkipButtonDiceReward, OnShowBackButtonHideSkipButtonDiceReward);
    }

    private void OnBackButtonPressed()
    {
        if (!LeadsBack)
            return;
        BackPanel();
        if (WayOut == WayOut.BackToEvent)
            Channels.OnBackToEventButtonPressed.Raise();
    }

    /// <summary>A panel that is still fading out hears this too, but it is meant for the one that has just opened.</summary>
    private void OfferWayBack(WayOut wayOut)
    {
        if (IsOpened)
            Offer(wayOut);
    }

    private void Offer(WayOut wayOut)
    {
        WayOut = wayOut;
        var usesPad = InputManager.Instance.IsJoystickBeingUsed;
        BackButton.Object.SetActive(LeadsBack && !usesPad);
        if (wayOut == WayOut.Skip)
            SkipRewardButton!.Enable();
        else
            SkipRewardButton!.Disable();
        if (!usesPad)
            return;
        if (LeadsBack)
            EnableJoystickGoBack();
        else
            DisableJoystickGoBackFunction();
    }
}
