/*
 * Moves the focus over the dice cards that are switched on and the buttons below them. Initialize
 * picks the epic or the plain list, builds a move table for that number of cards, and passes the
 * cards to the base class; AxisInput then follows the table. Table and places must come from the
 * same set of cards.
 */
using static Ondrel.Engine.Arrow;

namespace Ondrel;

/// <summary>Leads through an offer of dice: the cards in a row, and below them the buttons.</summary>
public sealed class DiceRewardJoystickInput : OfferJoystickInput
{
    private readonly ShopRewardDicePreviewJoystickInput shopRewardDicePreviewJoystickInput = ShopRewardDicePreviewJoystickInput.Instance;
    private FocusMove[] moves = [];

    public void Initialize(DiceRewardPanel panel)
    {
        var cards = (panel.EpicDiceReward ? panel.EpicDiceRewards : panel.DiceRewards)
            .OfType<DiceRewardInstance>()
            .Where(static card => card.Object.IsSwitchedOn)
            .Select(static card => card.Object.Get<RewardZoomableInstance>()!)
            .ToArray();
        // The table depends on the card count: 3 cards give last = 2, so Down from card 2 leads to
        // Confirm, while 0 and 1 aim at Shuffle first.
        moves = GetMoves(last: cards.Length - 1);
        Initialize(cards, panel.Buttons);
    }

    public override bool DetailButtonInput() => shopRewardDicePreviewJoystickInput.DetailButtonInput(GetCurrentZoomableInstance());

    /// <summary>
    /// Down remembers the card it left. With 3 cards, Up from Shuffle returns to card 1 if that was
    /// remembered, as 1 &lt; 2; if card 2 was, the condition fails and Up aims at card 0.
    /// </summary>
    public override bool AxisInput() => Follow(moves);

    /// <param name="last">The last card's place. From there the nearest button is the one that confirms.</param>
    private FocusMove[] GetMoves(int last) =>
        [
            new(0, Up, FocusMove.UpperBarLeft),
            new(1, Up, FocusMove.UpperBarRight),
            new(2, Up, FocusMove.UpperBarRight),
            new(1, Left, 0),
            new(2, Left, 1),
            new(0, Right, 1),
            new(1, Right, 2),
            new(last, Down, Confirm) { Remembers = true },
            new(0, Down, Shuffle, Confirm) { Remembers = true },
            new(1, Down, Shuffle, Confirm) { Remembers = true },
            new(Shuffle, Up, FocusMove.Back) { When = () => PreviewCurrentIndex < last },
            new(Shuffle, Up, 0),
            new(Shuffle, Right, Confirm),
            new(Confirm, Up, last) { When = IsShuffleButtonActive },
            new(Confirm, Up, FocusMove.Back),
            new(Confirm, Left, Shuffle),
            new(Skip, Up, last),
            new(Skip, Left, Confirm),
        ];
}
