/*
 * Moves the focus over an offer of blessings by tables of FocusMove, one for three cards and one
 * for a single card. Initialize puts the panel's cards and buttons into their places, AxisInput
 * follows the table for the layout the panel has at that moment, and a shuffle runs Initialize
 * again on the same panel.
 */
using static Ondrel.Engine.Arrow;

namespace Ondrel;

/// <summary>Leads through the telescope's view: three blessings, of which the second stands above the others, or a single one.</summary>
public sealed class BlessingRewardJoystickInput : OfferJoystickInput
{
    private OmenRewardPanel omenRewardPanel = null!;

    /// <summary>
    /// Going up from place 2 remembers 2, so Down from 1 leads back to 2; right after Initialize
    /// the remembered place is 0. The table is built on first use, as the condition on Confirm
    /// needs the instance.
    /// </summary>
    private FocusMove[] ThreeOmens =>
        field ??= [
            new(0, Up, 1) { Remembers = true },
            new(0, Right, 2),
            new(0, Down, Shuffle, Confirm) { Remembers = true },
            new(1, Up, FocusMove.UpperBarRight),
            new(1, Right, 2),
            new(1, Left, 0),
            new(1, Down, FocusMove.Back, 0),
            new(2, Up, 1) { Remembers = true },
            new(2, Left, 0),
            new(2, Down, Confirm) { Remembers = true },
            new(Shuffle, Up, 0),
            new(Shuffle, Right, Confirm),
            new(Confirm, Up, 2) { When = IsShuffleButtonActive },
            new(Confirm, Up, FocusMove.Back, 0),
            new(Confirm, Left, Shuffle),
            new(Skip, Up, 0),
            new(Skip, Left, Confirm),
        ];

    private FocusMove[] OneOmen =>
        field ??= [
            new(0, Up, FocusMove.UpperBarRight),
            new(0, Down, Shuffle, Confirm),
            new(Shuffle, Up, 0),
            new(Shuffle, Right, Confirm),
            new(Confirm, Up, 0),
            new(Confirm, Left, Shuffle),
            new(Skip, Up, 0),
            new(Skip, Left, Confirm),
        ];

    /// <summary>
    /// The places of three cards run left, top, right, so the dealt cards 0, 1 and 2 go to places
    /// 1, 2 and 0, and the focus starts on the top one.
    /// </summary>
    public void Initialize(OmenRewardPanel panel)
    {
        omenRewardPanel = panel;
        ZoomableInstance[] cards = [.. panel.Cards.Select(static card => card.Zoomable)];
        // The cards are dealt clockwise from the top.
        if (panel.IsThreeOmensOptions)
            Initialize([cards[2], cards[0], cards[1]], panel.Buttons, first: 1);
        else
            Initialize(cards, panel.Buttons);
    }

    public override void ConfirmButtonInput()
    {
        if (CurrentIndex == Shuffle)
            ConfirmOnShuffleButton();
        else
            base.ConfirmButtonInput();
    }

    /// <summary>The next offer may lie in the other layout.</summary>
    public void ConfirmOnShuffleButton()
    {
        // True keeps this input enabled through the press; the panel is read again only
        // afterwards.
        NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: true);
        Initialize(omenRewardPanel);
    }

    public override bool AxisInput() => omenRewardPanel.IsThreeOmensOptions ? ThreeOmensInput() : OneOmenInput();

    public bool ThreeOmensInput() => Follow(ThreeOmens);

    public bool OneOmenInput() => Follow(OneOmen);
}
