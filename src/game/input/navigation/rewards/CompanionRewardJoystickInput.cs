/*
 * Steers an offer of companion cards by a table of moves instead of arithmetic on the index.
 * Initialize lists the cards first and then the shuffle, confirm and skip buttons, and the table
 * names its places by those same indices. AxisInput hands the table to Follow, while
 * ConfirmButtonInput tells a card from a button by its component. Initialize must run before the
 * other calls, because they read the panel it stores.
 */
using static Ondrel.Engine.Arrow;

namespace Ondrel;

/// <summary>Leads through an offer of sentinels, whose cards can be turned to their dice.</summary>
public sealed class CompanionRewardJoystickInput : RewardJoystickInput
{
    /// <summary>
    /// These must match the order in which Initialize adds the entries, and the panel must give
    /// exactly Slots cards. With one card fewer, the index Shuffle would hold the confirm button.
    /// </summary>
    private const int Shuffle = CompanionRewardPanel.Slots,
        Confirm = Shuffle + 1,
        Skip = Confirm + 1;

    private readonly ShopRewardCompanionPreviewJoystickInput shopRewardCompanionPreviewJoystickInput =
        ShopRewardCompanionPreviewJoystickInput.Instance;
    private CompanionRewardPanel companionRewardPanel = null!;

    /// <summary>
    /// The table is built once and kept, so the condition is handed over as a method and can be
    /// asked anew, where a stored value would go stale. The conditional way up from Confirm stands
    /// ahead of the general one.
    /// </summary>
    private FocusMove[] Moves =>
        field ??= [
            new(0, Up, FocusMove.UpperBarLeft),
            new(0, Right, 1),
            new(0, Down, Shuffle, Confirm),
            new(1, Up, FocusMove.UpperBarRight),
            new(1, Right, 2),
            new(1, Left, 0),
            new(1, Down, Shuffle, Confirm),
            new(2, Up, FocusMove.UpperBarRight),
            new(2, Left, 1),
            new(2, Down, Confirm),
            new(Shuffle, Up, 0),
            new(Shuffle, Right, Confirm),
            new(Confirm, Up, 2) { When = IsShuffleButtonActive },
            new(Confirm, Up, 1, 0),
            new(Confirm, Left, Shuffle),
            new(Skip, Up, 0),
            new(Skip, Left, Confirm),
        ];

    public void Initialize(CompanionRewardPanel panel)
    {
        // Stored first, since IsShuffleButtonActive reads it and would fail on null.
        companionRewardPanel = panel;
        ZoomableInstances.Clear();
        ZoomableInstances.AddRange(panel.CompanionRewardInstances.Select(static card => card.Zoom));
        ZoomableInstances.AddRange([ZoomOf(panel.Buttons.Shuffle), ZoomOf(panel.Buttons.Confirm), ZoomOf(panel.Buttons.Skip)]);
        SkipButtonJoystickKeyboardGlyph = panel.Buttons.SkipRewardButton.SkipButtonJoystickKeyboardGlyph;
        CurrentIndex = 0;
        PreviewCurrentIndex = 0;
        DefaultInitialize(enableUpperHUDJoystickInput: true);
    }

    public override bool IsShuffleButtonActive() => companionRewardPanel.IsShuffleButtonActive();

    public override bool DetailButtonInput() =>
        shopRewardCompanionPreviewJoystickInput.DetailButtonInput(
            GetCurrentZoomableInstance(),
            companionRewardPanel.SwitchBetweenDiceCompanionButton.ShowingCompanion,
            compendium: false
        );

    public override void PlayButtonInput() => companionRewardPanel.SwitchBetweenDiceCompanionButton.PressButton();

    public override int GetSkipOrLeaveButtonIndex() => Skip;

    public override void ConfirmButtonInput()
    {
        // Only a card carries CompanionRewardButton. Choose also receives the index of the confirm
        // button; any other entry is pressed as a plain button.
        if (GetCurrentZoomableInstance()?.Object.Get<CompanionRewardButton>() is { } card)
            Choose(card, Confirm);
        else
            NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: false);
    }

    public override bool AxisInput() => Follow(Moves);
}
