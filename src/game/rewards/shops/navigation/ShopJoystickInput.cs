namespace Ondrel;

/// <summary>Leads through a shop, past what is sold. A chosen offer leads on to the keeper's button, which buys it.</summary>
public abstract class ShopJoystickInput : RewardJoystickInput
{
    /// <summary>The keeper's bubble still has to open around its button.</summary>
    private const float SecondsToOpenBubble = .2f;

    protected ShopPanel ShopPanel { get; private set; } = null!;

    /// <summary>The last press on an offer was on the shuffle.</summary>
    protected bool ShuffleButtonPressed { get; set; }

    public override bool IsShuffleButtonActive() => ShopPanel.ShuffleShopItemInstance.IsShopItemInstanceActive;

    public abstract int GetShuffleButtonIndex();

    public abstract int GetConfirmButtonIndex();

    public virtual void Initialize(ShopPanel shopPanel)
    {
        ShopPanel = shopPanel;
        ZoomableInstances.Clear();
        SkipButtonJoystickKeyboardGlyph = shopPanel.LeaveButtonZoomableInstance.Object.GetBelow<SkipButtonJoystickKeyboardGlyph>(
            withInactive: true
        );
        PreviewCurrentIndex = -1;
    }

    public bool IsConfirmButtonActive() => ShopPanel.ConfirmButtonZoomableInstance.IsActive;

    public bool WasConfirmButtonPressed() => GetCurrentZoomableInstance() == ShopPanel.ConfirmButtonZoomableInstance;

    /// <summary>The shop has the focus again after a panel that lay over it.</summary>
    public void EnableShopJoystickInput()
    {
        if (ShopPanel.OrNull() is { Screen.IsOpen: true })
            Initialize(ShopPanel);
    }

    /// <summary>An offer is on sale as long as its price is seen.</summary>
    protected override bool CanFocus(int index) =>
        base.CanFocus(index) && ZoomableInstances[index]!.Object.GetAbove<ShopItemInstance>() is null or { IsShopItemInstanceActive: true };

    /// <summary>Selects the offer that has the focus, if there is one, and goes on to the keeper's button if the player can pay.</summary>
    protected bool TryChooseOffer()
    {
        if (GetCurrentZoomableInstance()?.Object.GetAbove<RewardButton>() is not { } offer)
            return false;
        if (!offer.Button.IsUsable)
        {
            World.Focus.Refuse();
            return true;
        }
        offer.Press();
        ShuffleButtonPressed = offer.Transform == ShopPanel.ShuffleButtonTransform;
        if (IsConfirmButtonActive())
        {
            PreviewCurrentIndex = CurrentIndex;
            ShopPanel.ConfirmButtonZoomableInstance.DelayHighlight = SecondsToOpenBubble;
            JumpTo(GetConfirmButtonIndex());
            InputManager.IgnoreHastyPresses();
        }
        return true;
    }

    /// <summary>By a move, the frame comes to the keeper's button at once.</summary>
    protected bool FollowToShopButtons(IReadOnlyList<FocusMove> moves)
    {
        ShopPanel.ConfirmButtonZoomableInstance.DelayHighlight = 0;
        return Follow(moves);
    }
}
