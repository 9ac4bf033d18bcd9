/*
 * Moves the focus between the forge's five faces, its three fixed offers and the keeper's button.
 * Initialize fills the list that the index constants and the table of moves refer to. Choosing an
 * offer notes whether it was the shuffle, and the later press on the keeper's button uses that
 * note to decide whether to build the list again.
 */
using static Ondrel.Engine.Arrow;

namespace Ondrel;

/// <summary>Leads round the forge's ring of faces, and through the column of what every forge offers.</summary>
public sealed class ForgeShopJoystickInput : ShopJoystickInput
{
    /// <summary>
    /// Places in ZoomableInstances, with the faces running clockwise from the upper left. The panel
    /// must supply five faces, and its fixed offers in the order duplicate, destroy, shuffle, or
    /// the moves lead to the wrong items.
    /// </summary>
    private const int UpperLeft = 0,
        UpperCentre = 1,
        UpperRight = 2,
        LowerRight = 3,
        LowerLeft = 4,
        Leave = 5,
        Duplicate = 6,
        Destroy = 7,
        Shuffle = 8,
        Confirm = 9;

    /// <summary>
    /// Right from UpperRight has two rows. The first applies only while PreviewCurrentIndex is 4 or
    /// more, such as 6 after choosing Duplicate; at -1, its value after Initialize, the way leads
    /// to Destroy. Left from Shuffle is split in three because Remembers belongs to a whole row,
    /// and only UpperRight is to have it.
    /// </summary>
    private FocusMove[] Moves =>
        field ??= [
            new(UpperLeft, Up, UpperCentre, FocusMove.UpperBarLeft),
            new(UpperLeft, Right, UpperCentre, UpperRight, FocusMove.Back, Destroy),
            new(UpperLeft, Down, LowerLeft, LowerRight),
            new(UpperCentre, Up, FocusMove.UpperBarLeft),
            new(UpperCentre, Down, LowerLeft, LowerRight),
            new(UpperCentre, Left, UpperLeft),
            new(UpperCentre, Right, UpperRight, FocusMove.Back, Duplicate),
            new(UpperRight, Up, UpperCentre, FocusMove.UpperBarLeft),
            new(UpperRight, Left, UpperCentre, UpperLeft, LowerLeft),
            new(UpperRight, Down, LowerRight, LowerLeft),
            new(UpperRight, Right, FocusMove.Back) { When = () => PreviewCurrentIndex >= LowerLeft },
            new(UpperRight, Right, Destroy),
            new(LowerRight, Up, UpperRight, UpperCentre, UpperLeft, FocusMove.UpperBarLeft),
            new(LowerRight, Left, LowerLeft, UpperLeft),
            new(LowerRight, Right, Shuffle, Destroy),
            new(LowerLeft, Up, UpperLeft, UpperCentre, FocusMove.UpperBarLeft),
            new(LowerLeft, Right, LowerRight, UpperRight, Shuffle, Destroy),
            new(Duplicate, Up, FocusMove.UpperBarRight),
            new(Duplicate, Down, Destroy),
            new(Duplicate, Left, UpperRight, UpperCentre, UpperLeft, LowerRight, LowerLeft) { Remembers = true },
            new(Duplicate, Right, Confirm) { Remembers = true },
            new(Destroy, Up, Duplicate),
            new(Destroy, Down, Shuffle),
            new(Destroy, Left, UpperRight, UpperCentre, UpperLeft, LowerRight, LowerLeft) { Remembers = true },
            new(Destroy, Right, Confirm) { Remembers = true },
            new(Shuffle, Up, Destroy),
            new(Shuffle, Left, LowerRight),
            new(Shuffle, Left, UpperRight) { Remembers = true },
            new(Shuffle, Left, LowerLeft, UpperCentre, UpperLeft),
            new(Shuffle, Right, Confirm) { Remembers = true },
            new(Confirm, Up, FocusMove.UpperBarRight),
            new(Confirm, Left, FocusMove.Back, Duplicate),
        ];

    public override void Initialize(ShopPanel shopPanel)
    {
        base.Initialize(shopPanel);
        var forge = (ForgeShopPanel)shopPanel;
        ZoomableInstances.AddRange(forge.DiceFaceInstance2DForgeShops);
        ZoomableInstances.Add(forge.LeaveButtonZoomableInstance);
        ZoomableInstances.AddRange(forge.FixedShopItems.Select(static offer => offer.ShopItemInstance.Object.Get<ZoomableInstance>()));
        ZoomableInstances.Add(forge.ConfirmButtonZoomableInstance);
        // The first face on sale, so 1 if only the upper left is gone. With all five gone it is
        // Duplicate, which is not itself checked.
        CurrentIndex = Enumerable.Range(0, Leave).FirstOrDefault(CanFocus, Duplicate);
        DefaultInitialize(enableUpperHUDJoystickInput: true);
    }

    public override int GetSkipOrLeaveButtonIndex() => Leave;

    public override int GetShuffleButtonIndex() => Shuffle;

    public override int GetConfirmButtonIndex() => Confirm;

    /// <summary>A purchase other than the shuffle opens a panel, which gives the focus back when it closes.</summary>
    public override void ConfirmButtonInput()
    {
        if (TryChooseOffer())
            return;
        // Must be read before the press is handled. Choosing the shuffle at 8 sets
        // ShuffleButtonPressed and moves the focus to 9, so the next press makes this true; after
        // Destroy it is false and the list is left alone.
        var isShuffled = WasConfirmButtonPressed() && ShuffleButtonPressed;
        NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: false);
        if (isShuffled)
            Initialize(ShopPanel);
    }

    public override bool AxisInput() => FollowToShopButtons(Moves);
}
