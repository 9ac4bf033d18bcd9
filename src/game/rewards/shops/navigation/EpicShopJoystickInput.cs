using static Ondrel.Engine.Arrow;

namespace Ondrel;

/// <summary>Leads through the epic shop: the dice in a row, and below them the blessings and the shuffle.</summary>
public sealed class EpicShopJoystickInput : ShopJoystickInput
{
    private const int LeftDie = 0,
        MiddleDie = 1,
        RightDie = 2,
        LeftBlessing = 3,
        RightBlessing = 4,
        Leave = 5,
        Shuffle = 6,
        Confirm = 7;

    private readonly ShopRewardDicePreviewJoystickInput shopRewardDicePreviewJoystickInput = ShopRewardDicePreviewJoystickInput.Instance;

    private FocusMove[] Moves =>
        field ??= [
            new(LeftDie, Up, FocusMove.UpperBarLeft),
            new(LeftDie, Right, MiddleDie, RightDie, Confirm, LeftBlessing, Shuffle, RightBlessing),
            new(LeftDie, Down, LeftBlessing, RightBlessing, Shuffle) { Remembers = true },
            new(MiddleDie, Up, FocusMove.UpperBarLeft),
            new(MiddleDie, Left, LeftDie),
            new(MiddleDie, Right, RightDie, Confirm, LeftBlessing, Shuffle, RightBlessing),
            new(MiddleDie, Down, RightBlessing, LeftBlessing, Shuffle) { Remembers = true },
            new(RightDie, Up, FocusMove.UpperBarLeft),
            new(RightDie, Left, MiddleDie, LeftDie),
            new(RightDie, Right, Confirm, LeftBlessing, Shuffle, RightBlessing),
            new(RightDie, Down, Shuffle, RightBlessing, LeftBlessing) { Remembers = true },
            new(LeftBlessing, Up, LeftDie, MiddleDie, RightDie, FocusMove.UpperBarRight),
            new(LeftBlessing, Right, RightBlessing, Shuffle, Confirm) { Remembers = true },
            new(RightBlessing, Up, MiddleDie, LeftDie, RightDie, FocusMove.UpperBarRight),
            new(RightBlessing, Left, LeftBlessing),
            new(RightBlessing, Right, Shuffle, Confirm) { Remembers = true },
            new(Shuffle, Up, RightDie, MiddleDie, LeftDie, FocusMove.UpperBarRight),
            new(Shuffle, Left, RightBlessing, LeftBlessing),
            new(Shuffle, Right, Confirm) { Remembers = true },
            new(Confirm, Up, FocusMove.UpperBarRight),
            new(Confirm, Left, FocusMove.BackOnce, RightDie, MiddleDie, LeftDie, Shuffle, RightBlessing, LeftBlessing),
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
        var isBought = WasConfirmButtonPressed();
        NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: false);
        if (isBought)
            EnableShopJoystickInput();
    }

    public override bool AxisInput() => FollowToShopButtons(Moves);
}
