/*
 * Gives an offer six fixed places: cards at 0 to 2, then the three buttons. Derived classes call
 * Initialize with their cards and write their moves against these numbers. Confirming on a card
 * selects it and moves the focus to Confirm; on a usable button it clicks that button.
 */
namespace Ondrel;

/// <summary>Leads through an offer: up to three cards, and below them the buttons that shuffle, confirm and skip.</summary>
public abstract class OfferJoystickInput : RewardJoystickInput
{
    protected const int Shuffle = 3,
        Confirm = 4,
        Skip = 5;

    private RewardButtons buttons = null!;
    private bool canSkip;

    public override bool IsShuffleButtonActive() => buttons.IsShuffleButtonActive();

    /// <summary>
    /// With -1, a released Cancel leaves the focus where it is.
    /// </summary>
    public override int GetSkipOrLeaveButtonIndex() => canSkip ? Skip : -1;

    public override void ConfirmButtonInput()
    {
        if (GetCurrentZoomableInstance()?.Object.Get<RewardButton>() is { } card)
            Choose(card, Confirm);
        else
            NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: false);
    }

    /// <param name="first">The card that has the focus.</param>
    protected void Initialize(ZoomableInstance[] cards, RewardButtons buttons, int first = 0)
    {
        this.buttons = buttons;
        ZoomableInstances.Clear();
        ZoomableInstances.AddRange(cards);
        // Empty places keep the buttons at 3 to 5: a single card is followed by two nulls. More
        // than three cards would make the length negative and throw.
        ZoomableInstances.AddRange(new ZoomableInstance?[Shuffle - cards.Length]);
        ZoomableInstances.AddRange([ZoomOf(buttons.Shuffle), ZoomOf(buttons.Confirm), ZoomOf(buttons.Skip)]);
        canSkip = buttons.Skip.Object.IsSwitchedOn;
        SkipButtonJoystickKeyboardGlyph = canSkip ? buttons.SkipRewardButton.SkipButtonJoystickKeyboardGlyph : null;
        CurrentIndex = first;
        PreviewCurrentIndex = 0;
        DefaultInitialize(enableUpperHUDJoystickInput: true);
    }
}
