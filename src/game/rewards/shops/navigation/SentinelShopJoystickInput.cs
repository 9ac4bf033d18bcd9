/*
 * Moves the focus through both pages of the sentinel shop and handles its presses. Initialize
 * lists the cards of both pages together, so indices stay the same when the page turns, and
 * CanFocus decides which of them can be reached. Confirming on a card or the shuffle chooses it,
 * and confirming on the keeper's button buys it. What was chosen is kept in companionPressed
 * between these two presses, because only a shuffle rebuilds the list at once.
 */
using static Ondrel.Engine.Arrow;

namespace Ondrel;

/// <summary>
/// Leads through the sentinel shop: the cards of the open page in a row, and below them the shuffle and the button that turns the page.
/// </summary>
public sealed class SentinelShopJoystickInput : ShopJoystickInput
{
    /// <summary>
    /// Places in ZoomableInstances, filled by Initialize in this order. They need two cards on each
    /// page and a single fixed offer, the shuffle. Cards must stay below Leave, since
    /// ConfirmButtonInput tells a sentinel by that.
    /// </summary>
    private const int LeftNew = 0,
        RightNew = 1,
        LeftUpgrade = 2,
        RightUpgrade = 3,
        Leave = 4,
        PageSwitch = 5,
        Shuffle = 6,
        Confirm = 7;

    private readonly ShopRewardCompanionPreviewJoystickInput shopRewardCompanionPreviewJoystickInput =
        ShopRewardCompanionPreviewJoystickInput.Instance;
    /// <summary>
    /// The same panel as ShopPanel, kept under its own type for the cards and the two switch
    /// buttons. It is null until Initialize has run.
    /// </summary>
    private SentinelShopPanel sentinelShopPanel = null!;

    /// <summary>The last thing that was pressed is a sentinel.</summary>
    private bool companionPressed;

    /// <summary>Cards of the page that is not open can't have the focus, so one table serves both.</summary>
    private FocusMove[] Moves =>
        field ??= [
            new(LeftNew, Up, FocusMove.UpperBarLeft),
            new(LeftNew, Right, RightNew, Confirm, FocusMove.BackOnce, PageSwitch),
            new(LeftNew, Down, Shuffle, PageSwitch),
            new(RightNew, Up, FocusMove.UpperBarLeft),
            new(RightNew, Left, LeftNew),
            new(RightNew, Right, Confirm, FocusMove.BackOnce, PageSwitch),
            new(RightNew, Down, Shuffle, PageSwitch),
            new(LeftUpgrade, Up, FocusMove.UpperBarLeft),
            new(LeftUpgrade, Right, RightUpgrade, Confirm, FocusMove.BackOnce, PageSwitch),
            new(LeftUpgrade, Down, PageSwitch),
            new(RightUpgrade, Up, FocusMove.UpperBarLeft),
            new(RightUpgrade, Left, LeftUpgrade),
            new(RightUpgrade, Right, Confirm, FocusMove.BackOnce, PageSwitch),
            new(RightUpgrade, Down, PageSwitch),
            new(PageSwitch, Up, Shuffle, LeftUpgrade, RightUpgrade, LeftNew, RightNew, FocusMove.UpperBarRight),
            new(PageSwitch, Left, RightNew, LeftNew, RightUpgrade, LeftUpgrade) { Remembers = true },
            new(PageSwitch, Right, Confirm) { Remembers = true },
            new(Shuffle, Up, LeftNew, RightNew, FocusMove.UpperBarRight),
            new(Shuffle, Left, RightNew, LeftNew) { Remembers = true },
            new(Shuffle, Right, Confirm) { Remembers = true },
            new(Shuffle, Down, PageSwitch),
            new(Confirm, Up, FocusMove.UpperBarRight),
            new(Confirm, Left, FocusMove.BackOnce, RightNew, LeftNew, RightUpgrade, LeftUpgrade, PageSwitch),
            new(Confirm, Down, Shuffle, PageSwitch),
        ];

    public override void Initialize(ShopPanel shopPanel)
    {
        base.Initialize(shopPanel);
        sentinelShopPanel = (SentinelShopPanel)shopPanel;
        ZoomableInstances.AddRange(sentinelShopPanel.NewCompanionRewardInstances.Select(static card => card.Zoom));
        ZoomableInstances.AddRange(sentinelShopPanel.CompanionUpgradeRewardInstances.Select(static card => card.Zoom));
        ZoomableInstances.Add(sentinelShopPanel.LeaveButtonZoomableInstance);
        ZoomableInstances.Add(sentinelShopPanel.SwitchBetweenSentinelUpgradeAndNewSentinelButton.Object.Get<ZoomableInstance>());
        ZoomableInstances.AddRange(
            sentinelShopPanel.FixedShopItems.Select(static offer => offer.ShopItemInstance.Object.Get<ZoomableInstance>())
        );
        ZoomableInstances.Add(sentinelShopPanel.ConfirmButtonZoomableInstance);
        // Tries places 0 to 3. With the upgrade page open the new sentinels are passed over and it
        // starts at 2 if that card is on sale; with no card to be had it rests on the page button.
        CurrentIndex = Enumerable.Range(0, Leave).FirstOrDefault(CanFocus, PageSwitch);
        DefaultInitialize(enableUpperHUDJoystickInput: true);
    }

    /// <summary>
    /// Turns the cards between sentinels and dice from anywhere in the shop, without moving the
    /// focus there. Turning the page is another button, at PageSwitch.
    /// </summary>
    public override void PlayButtonInput() => sentinelShopPanel.SwitchBetweenDiceCompanionButton.PressButton();

    public override bool DetailButtonInput() =>
        shopRewardCompanionPreviewJoystickInput.DetailButtonInput(
            GetCurrentZoomableInstance(),
            sentinelShopPanel.SwitchBetweenDiceCompanionButton.ShowingCompanion,
            compendium: false
        );

    public override int GetSkipOrLeaveButtonIndex() => Leave;

    public override int GetShuffleButtonIndex() => Shuffle;

    public override int GetConfirmButtonIndex() => Confirm;

    /// <summary>For a sentinel that joins or rises the shop makes room, and takes the focus when it comes back.</summary>
    public override void ConfirmButtonInput()
    {
        // Taken before TryChooseOffer, which may jump to the keeper's button. A card at 1 would
        // then be read as 7 and no longer count as a sentinel.
        var isCompanion = CurrentIndex < Leave;
        if (TryChooseOffer())
        {
            companionPressed = isCompanion;
            return;
        }
        // The shuffle is the one offer here that is not a sentinel, so a press on the keeper's
        // button after any other choice means a shuffle. After card 1 this is false and the list
        // is not rebuilt here; after the shuffle at 6 it is true.
        var isShuffled = WasConfirmButtonPressed() && !companionPressed;
        // Turning the page stays within the shop, so only then is the shop's input told to remain
        // enabled.
        NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: CurrentIndex == PageSwitch);
        if (isShuffled)
            Initialize(ShopPanel);
    }

    public override bool AxisInput() => FollowToShopButtons(Moves);
}
