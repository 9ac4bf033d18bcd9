/*
 * Moves the focus through the epic shop and turns presses into choices and purchases. Initialize
 * lists the items in the order of the index constants and picks the first focus. AxisInput then
 * follows the table of moves, and ConfirmButtonInput either chooses the offer in focus or presses
 * the button there. After a press on the keeper's button the list and focus are built again, so
 * that they fit what is still on sale.
 */
using static Ondrel.Engine.Arrow;

namespace Ondrel;

/// <summary>Leads through the epic shop: the dice in a row, and below them the blessings and the shuffle.</summary>
public sealed class EpicShopJoystickInput : ShopJoystickInput
{
    /// <summary>
    /// Places in ZoomableInstances. They hold only while Initialize adds two dice, two blessings,
    /// the leave button, one fixed offer and the confirm button, in this order.
    /// </summary>
    private const int LeftDie = 0,
        RightDie = 1,
        LeftBlessing = 2,
        RightBlessing = 3,
        Leave = 4,
        Shuffle = 5,
        Confirm = 6;

    private readonly ShopRewardDicePreviewJoystickInput shopRewardDicePreviewJoystickInput = ShopRewardDicePreviewJoystickInput.Instance;

    /// <summary>
    /// Made on first use and kept. No row leads to Leave, whose index is handed out by
    /// GetSkipOrLeaveButtonIndex.
    /// </summary>
    private FocusMove[] Moves =>
        field ??= [
            new(LeftDie, Up, FocusMove.UpperBarLeft),
            new(LeftDie, Right, RightDie, Confirm, LeftBlessing, Shuffle, RightBlessing),
            new(LeftDie, Down, LeftBlessing, RightBlessing, Shuffle) { Remembers = true },
            new(RightDie, Up, FocusMove.UpperBarLeft),
            new(RightDie, Left, LeftDie),
            new(RightDie, Right, Confirm, LeftBlessing, Shuffle, RightBlessing),
            new(RightDie, Down, Shuffle, RightBlessing, LeftBlessing) { Remembers = true },
            new(LeftBlessing, Up, LeftDie, RightDie, FocusMove.UpperBarRight),
            new(LeftBlessing, Right, RightBlessing, Shuffle, Confirm) { Remembers = true },
            new(RightBlessing, Up, LeftDie, RightDie, FocusMove.UpperBarRight),
            new(RightBlessing, Left, LeftBlessing),
            new(RightBlessing, Right, Shuffle, Confirm) { Remembers = true },
            new(Shuffle, Up, RightDie, LeftDie, FocusMove.UpperBarRight),
            new(Shuffle, Left, RightBlessing, LeftBlessing),
            new(Shuffle, Right, Confirm) { Remembers = true },
            new(Confirm, Up, FocusMove.UpperBarRight),
            new(Confirm, Left, FocusMove.BackOnce, RightDie, LeftDie, Shuffle, RightBlessing, LeftBlessing),
            new(Confirm, Down, FocusMove.BackOnce, Shuffle, RightBlessing, LeftBlessing),
        ];

    public override void Initialize(ShopPanel shopPanel)
    {
        base.Initialize(shopPanel);
        var epic = (EpicShopPanel)shopPanel;
        ZoomableInstances.AddRange(epic.DiceRewardInstances.Select(static card => card.Object.Get<RewardZoomableInstance>()));
        ZoomableInstances.AddRange(epic.OmenRewardInstances.Select(static blessing => blessing.Zoomable));
        ZoomableInstances.Add(epic.LeaveButtonZoomableInstance);
        ZoomableInstances.AddRange(epic.FixedShopItems.Select(static offer => offer.ShopItemInstance.Object.Get<ZoomableInstance>()));
        ZoomableInstances.Add(epic.ConfirmButtonZoomableInstance);
        // Needs the full list, as CanFocus looks into it. Places 0 to 3 are tried, then the
        // shuffle at 5: with both dice sold and the left blessing on sale it starts at 2, and with
        // nothing on sale at Leave.
        CurrentIndex = Enumerable.Range(0, Leave).Append(Shuffle).FirstOrDefault(CanFocus, Leave);
        DefaultInitialize(enableUpperHUDJoystickInput: true);
    }

    public override bool DetailButtonInput() => shopRewardDicePreviewJoystickInput.DetailButtonInput(GetCurrentZoomableInstance());

    public override int GetSkipOrLeaveButtonIndex() => Leave;

    public override int GetShuffleButtonIndex() => Shuffle;

    public override int GetConfirmButtonIndex() => Confirm;

    public override void ConfirmButtonInput()
    {
        if (TryChooseOffer())
            return;
        // Asked before the press is handled, since handling it may move the focus.
        var isBought = WasConfirmButtonPressed();
        NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: false);
        if (isBought)
            EnableShopJoystickInput();
    }

    public override bool AxisInput() => FollowToShopButtons(Moves);
}
