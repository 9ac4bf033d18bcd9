/*
 * Moves the focus over an offer of sentinel cards and the buttons below by a single table of
 * FocusMove. Initialize takes the cards' zoom items from the panel and lets the base class lay out
 * the places. The panel's switch between dice and companions serves two inputs: the play button
 * presses it, and the detail view is told which side is showing.
 */
using static Ondrel.Engine.Arrow;

namespace Ondrel;

/// <summary>Leads through an offer of sentinels, whose cards can be turned to their dice.</summary>
public sealed class CompanionRewardJoystickInput : OfferJoystickInput
{
    private readonly ShopRewardCompanionPreviewJoystickInput shopRewardCompanionPreviewJoystickInput =
        ShopRewardCompanionPreviewJoystickInput.Instance;
    private CompanionRewardPanel companionRewardPanel = null!;

    /// <summary>
    /// No entry remembers its start, so Up from Shuffle aims at card 0 whichever card the focus
    /// came from. Up from Confirm aims at card 2 while the shuffle is usable, and otherwise at 1 or
    /// 0.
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
        // Set before the base call, which enables the input that reads it.
        companionRewardPanel = panel;
        Initialize([.. panel.Cards.Select(static card => card.Zoom)], panel.Buttons);
    }

    public override bool DetailButtonInput() =>
        shopRewardCompanionPreviewJoystickInput.DetailButtonInput(
            GetCurrentZoomableInstance(),
            companionRewardPanel.SwitchBetweenDiceCompanionButton.ShowingCompanion,
            compendium: false
        );

    public override void PlayButtonInput() => companionRewardPanel.SwitchBetweenDiceCompanionButton.PressButton();

    public override bool AxisInput() => Follow(Moves);
}
