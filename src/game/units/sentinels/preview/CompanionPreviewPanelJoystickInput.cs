/*
 * Leads keys and pads over the panel's cards and its confirm button. Initialize runs at each
 * opening, builds the list of places that can take the focus, and enables the input a frame later.
 * From then on Step handles one input at a time, moving the focus, pressing the focused item or
 * leaving. DisableJoystickInput hands the focus back, and comes before any click that may close or
 * reopen the panel.
 */
using static Ondrel.Engine.Arrow;

namespace Ondrel;

/// <summary>Leads through the run's own sentinels: their cards, and the button that confirms where one of them is to be chosen.</summary>
public sealed class CompanionPreviewPanelJoystickInput : BaseJoystickInput
{
    /// <summary>
    /// The confirm button comes after the places of all cards, so its index is the same however
    /// many sentinels are shown.
    /// </summary>
    private const int ConfirmButtonIndex = CurrentCompanions.MaxCompanions;

    /// <summary>
    /// Place, arrow, and where the focus goes. FocusMove.Back is no place itself; PlaceOf turns it
    /// into the card that was last pressed.
    /// </summary>
    private static readonly FocusMove[] Moves =
    [
        new(0, Right, 1),
        new(0, Down, ConfirmButtonIndex),
        new(1, Left, 0),
        new(1, Down, ConfirmButtonIndex),
        new(ConfirmButtonIndex, Up, FocusMove.Back, 0),
    ];

    private readonly ShopRewardCompanionPreviewJoystickInput shopRewardCompanionPreviewJoystickInput =
        ShopRewardCompanionPreviewJoystickInput.Instance;
    /// <summary>
    /// The index is the place that Moves speaks of; null marks a place without a card.
    /// </summary>
    private readonly List<ZoomableInstance?> zoomableInstances = [];
    private CompanionPreviewPanel companionPreviewPanel = null!;
    /// <summary>
    /// previewCurrentIndex changes only when a press on a card sends the focus on to the confirm
    /// button, and is 0 at each opening.
    /// </summary>
    private int currentIndex,
        previewCurrentIndex;
    private bool isPreviewCompanion,
        disableBackButton;

    public bool IsOnBattle => UpperBar.IsOnBattle;

    private static UpperHUDJoystickInput UpperBar => InputManager.UpperHUDJoystickInput;

    private SwitchBetweenDiceCompanionButton Switch => companionPreviewPanel.SwitchBetweenDiceCompanionButton;

    /// <param name="isPreviewCompanion">The sentinels are only looked at.</param>
    /// <param name="disableBackButton">The player has to choose one.</param>
    public void Initialize(CompanionPreviewPanel companionPreviewPanel, bool isPreviewCompanion, bool disableBackButton)
    {
        this.companionPreviewPanel = companionPreviewPanel;
        this.isPreviewCompanion = isPreviewCompanion;
        this.disableBackButton = disableBackButton;
        // While this input leads, the cancel button does the work of the back button, through
        // Leave.
        companionPreviewPanel.BackButton.Object.SetActive(false);
        UpperBar.SetCompanionPreviewOn(value: true);
        var cards = companionPreviewPanel.CompanionRewardInstances.Select(static card => card.Zoom).ToArray();
        zoomableInstances.Clear();
        zoomableInstances.AddRange(cards);
        // Fills up the places of missing cards, so that the confirm button lands on
        // ConfirmButtonIndex. The cards must not outnumber MaxCompanions, or the array length
        // would be negative and throw.
        zoomableInstances.AddRange(new ZoomableInstance?[ConfirmButtonIndex - cards.Length]);
        zoomableInstances.Add(ZoomOf(companionPreviewPanel.ConfirmButton));
        currentIndex = 0;
        previewCurrentIndex = 0;
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
        this.InvokeAfterFrame(() =>
        {
            TellPrompts();
            InputManager.IgnoreHastyPresses();
            Enabled = true;
        });
    }

    public void DisableJoystickInput()
    {
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        Enabled = false;
        UpperBar.SetCompanionPreviewOn(value: false);
        // In battle the item that is current there is hovered again; elsewhere the upper bar takes
        // the focus.
        if (IsOnBattle)
            InputManager.CurrentZoomableInstance?.BeginHover();
        else
            UpperBar.TakeFocusBack();
    }

    public override ZoomableInstance? GetCurrentZoomableInstance() => zoomableInstances.ElementAtOrDefault(currentIndex).OrNull();

    public override void OnAfterOptionPressed() => CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);

    public override void OnAfterResumePressed() => CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);

    public bool DetailButtonInput() =>
        shopRewardCompanionPreviewJoystickInput.DetailButtonInput(GetCurrentZoomableInstance(), Switch.ShowingCompanion, compendium: false);

    public void ConfirmButtonInput()
    {
        if (GetCurrentZoomableInstance() is not { } item)
            return;
        if (item.Object.Get<RewardButton>() is { } card)
        {
            card.Press();
            // While the sentinels are only looked at, the confirm button is hidden and the focus
            // stays on the card.
            if (!IsConfirmButtonActive())
                return;
            previewCurrentIndex = currentIndex;
            MoveTo(ConfirmButtonIndex);
            InputManager.IgnoreHastyPresses();
        }
        else if (item.Object.Get<Button>() is { IsUsable: true } button)
        {
            // Must come before the click: confirming an upgrade can open the panel again and call
            // Initialize at once, and disabling afterwards would undo part of that.
            DisableJoystickInput();
            World.Sounds.Play(button.UseSound);
            button.Click();
        }
    }

    public void AxisInput()
    {
        if (FindMove(Moves, currentIndex, CanFocus) is var (_, place))
            MoveTo(PlaceOf(place));
    }

    public bool IsConfirmButtonActive() => companionPreviewPanel.ConfirmButton.IsActive;

    /// <summary>
    /// The first branch that applies ends the step, so the order is the priority. The panel can
    /// also be closed by an event from elsewhere, which is why that is checked before any button.
    /// </summary>
    protected override void Step()
    {
        if (!IsLeading)
            return;
        if (!companionPreviewPanel.IsOpened)
            DisableJoystickInput();
        else if (DetailButtonInput())
            return;
        else if (InputManager.GetPlayButtonUp())
            Switch.PressButton();
        else if (InputManager.GetCancelButtonUp() || isPreviewCompanion && InputManager.GetAnyPanelButtonUp())
            Leave();
        else if (InputManager.GetSelectButtonUp())
            ConfirmButtonInput();
        else if (InputManager.GetAxisInput())
            AxisInput();
        else
            KeepFocus();
    }

    private int PlaceOf(int place) => place == FocusMove.Back ? previewCurrentIndex : place;

    /// <summary>
    /// Rules out places without a card and a hidden confirm button. With one sentinel shown, Right
    /// from place 0 finds null at place 1 and is refused.
    /// </summary>
    private bool CanFocus(int place) => zoomableInstances.ElementAtOrDefault(PlaceOf(place)).OrNull() is { Object.IsActive: true };

    private void MoveTo(int place)
    {
        // The old item loses its hover before the index changes, since the hover call works on
        // whatever item is current.
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        currentIndex = place;
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
        TellPrompts();
    }

    private void Leave()
    {
        // Cancel does nothing while the player has to choose.
        if (disableBackButton)
            return;
        // First, for what the panel was opened from may take the focus back.
        DisableJoystickInput();
        // A look is simply hidden. Backing out of a choice goes through the back button, whose
        // event also deselects the cards.
        if (isPreviewCompanion)
            CompanionChannels.Current.OnHideCompanionPreviewPanel.Raise();
        else
            companionPreviewPanel.BackButton.Click();
    }

    private void TellPrompts()
    {
        if (GetCurrentZoomableInstance() is { } item)
            PromptChannels.Current.OnMovedToNewZoomableInstanceCompanionPreview.Raise(item);
    }
}
