/*
 * Carries the focus of pads and keys across the dice cards of one open panel. Initialize takes the
 * panel and the callbacks of whoever opened it, and Step then acts on at most one input at a time
 * until DisableAllDicePanelJoystickInput passes the focus on. With a callback for cards, a select
 * press chooses the card; without one it opens the card's faces. While dicePreviewOn is set,
 * DicePreviewJoystickInput leads over those faces, and this class only waits for the press that
 * closes them.
 */
namespace Ondrel;

/// <summary>Leads along the cards of a panel of dice and through its pages, and opens a card to its faces.</summary>
public sealed class AllDicePanelJoystickInput : BaseJoystickInput
{
    private DicePoolPanel? dicePoolPanel;
    /// <summary>
    /// Counts within the panel's list of cards. It may point at a card that is switched off or
    /// missing; CurrentZoomableDicePreview is then null, and the calls on it do nothing.
    /// </summary>
    private int currentZoomableDicePreviewIndex;
    private bool dicePreviewOn,
        checkForCancelButtonUp,
        dontDisableAllDicePanelJoystickInputAfterConfirmButton;
    private Action<DicePreview>? confirmButtonUpAction;
    private Func<DiceFaceInstance2D, bool>? confirmButtonUpActionDicePreview;

    public bool IsOnBattle => UpperBar.IsOnBattle;

    public bool IsOnForgeShop => MapHandler.Instance.IsShopSetup && UpperBar.UpperHUDNavigationRightIndex == -1;

    /// <summary>None in a panel without dice, whose cards are switched off.</summary>
    public ZoomableDicePreview? CurrentZoomableDicePreview =>
        Panel?.ZoomableDicePreviews.ElementAtOrDefault(currentZoomableDicePreviewIndex) is { Object.IsSwitchedOn: true } card ? card : null;

    private DicePoolPanel? Panel => dicePoolPanel.OrNull();

    private bool CheckForConfirmButtonUp => confirmButtonUpAction is not null;

    private static GameStateManager States => GameStateManager.Instance;

    private static UpperHUDJoystickInput UpperBar => InputManager.UpperHUDJoystickInput;

    private static DicePreviewJoystickInput DicePreviewInput => InputManager.Navigation<DicePreviewJoystickInput>();

    private static BoolEvent Prompts => DiceChannels.Current.OnToggleDicePoolPanelJoystickKeyboardGlyph;

    /// <summary>
    /// Serves as the upper bound for the index, so the cards that are switched on have to come
    /// first in the list: with four on, the focus can reach 0 to 3.
    /// </summary>
    private int AmountOfZoomableDicePreviewActive => Panel?.ZoomableDicePreviews.Count(static card => card.Object.IsSwitchedOn) ?? 0;

    public override ZoomableInstance? GetCurrentZoomableInstance() => CurrentZoomableDicePreview;

    /// <param name="checkForCancelButtonUp">Cancel closes the panel, which is only looked at.</param>
    /// <param name="confirmButtonUpAction">Takes the card that was pressed.</param>
    /// <param name="confirmButtonUpActionDicePreview">Takes a face of a card.</param>
    public void Initialize(
        DicePoolPanel dicePoolPanel,
        bool checkForCancelButtonUp,
        Action<DicePreview>? confirmButtonUpAction,
        bool dontDisableAllDicePanelJoystickInputAfterConfirmButton,
        Func<DiceFaceInstance2D, bool>? confirmButtonUpActionDicePreview
    )
    {
        // Must come before the field is replaced, because the current card is looked up through
        // it. Afterwards the card of the former panel would keep its hover.
        CurrentZoomableDicePreview?.OnMouseExitJoystick();
        this.dicePoolPanel = dicePoolPanel;
        this.checkForCancelButtonUp = checkForCancelButtonUp;
        this.confirmButtonUpAction = confirmButtonUpAction;
        this.dontDisableAllDicePanelJoystickInputAfterConfirmButton = dontDisableAllDicePanelJoystickInputAfterConfirmButton;
        this.confirmButtonUpActionDicePreview = confirmButtonUpActionDicePreview;
        dicePreviewOn = false;
        UpperBar.SetDicePoolPanelOn(value: true);
        dicePoolPanel.BackButton.Object.SetActive(false);
        dicePoolPanel.HideButton.Object.SetActive(false);
        // The event is picked by the callbacks, so they have to be stored before this line.
        GetOnToggleInspectDicePanelEvent().Raise(item: false);
        InitializeDicePoolPage();
        InputManager.EnableInteractionJoystick(useDelay: true);
        InputManager.IgnoreHastyPresses();
        Enabled = true;
        Prompts.Raise(item: true);
    }

    /// <summary>
    /// Takes no hover away from the card that had it. Callers do that first, while the old panel or
    /// page can still be reached.
    /// </summary>
    public void InitializeDicePoolPage()
    {
        currentZoomableDicePreviewIndex = 0;
        CurrentZoomableDicePreview?.OnMouseOverJoystick();
    }

    /// <summary>The panel has closed, or is about to.</summary>
    public void DisableAllDicePanelJoystickInput()
    {
        // The panel is cleared further down, so a second call ends here and neither raises the
        // hide event nor moves the focus again.
        if (Panel is null)
            return;
        CurrentZoomableDicePreview?.OnMouseExitJoystick();
        UpperBar.SetDicePoolPanelOn(value: false);
        // Has to be read before the flags are reset below. Only a panel that was merely looked at
        // is hidden this way.
        if (checkForCancelButtonUp)
            DiceChannels.Current.OnHideAllDicePanel.Raise();
        Enabled = false;
        dicePoolPanel = null;
        confirmButtonUpAction = null;
        checkForCancelButtonUp = false;
        dontDisableAllDicePanelJoystickInputAfterConfirmButton = false;
        dicePreviewOn = false;
        // The focus goes back to where the panel was opened from: the battle's current item, the
        // forge shop, or else the upper bar.
        if (IsOnBattle)
            InputManager.CurrentZoomableInstance?.BeginHover();
        else if (IsOnForgeShop)
            InputManager.Lead<ForgeShopJoystickInput>(static lead => lead.EnableShopJoystickInput());
        else
            UpperBar.TakeFocusBack();
    }

    public void DisableUpdate() => Enabled = false;

    public void EnableUpdate()
    {
        // While the faces lead, the hover belongs to one of them, so the card behind gets none.
        if (!DicePreviewInput.Enabled)
            CurrentZoomableDicePreview?.OnMouseOverJoystick();
        Enabled = true;
    }

    /// <summary>
    /// Makes Step wait for the closing press, as after Inspect, but neither initializes
    /// DicePreviewInput nor raises the prompts.
    /// </summary>
    public void SetDicePreviewOnTrue() => dicePreviewOn = true;

    /// <summary>
    /// An index out of range is ignored, not clamped: with four cards on, -1 and 4 both leave the
    /// focus where it was.
    /// </summary>
    public void SetCurrentZoomableDicePreviewIndexWithLengthCheck(int index)
    {
        if (index >= 0 && index < AmountOfZoomableDicePreviewActive)
            currentZoomableDicePreviewIndex = index;
    }

    /// <summary>
    /// No card callback gives the non-reward prompts, a card callback alone the reward prompts, and
    /// both callbacks the forge prompts. A face callback without a card callback changes nothing
    /// here.
    /// </summary>
    public BoolEvent GetOnToggleInspectDicePanelEvent()
    {
        var prompts = PromptChannels.Current;
        return !CheckForConfirmButtonUp ? prompts.OnToggleInspectNonRewardDicePanel
            : confirmButtonUpActionDicePreview is null ? prompts.OnToggleInspectDicePanelReward
            : prompts.OnToggleInspectDicePanelForge;
    }

    public override void OnAfterOptionPressed() => CurrentZoomableDicePreview?.OnMouseExitJoystick();

    public override void OnAfterResumePressed() => CurrentZoomableDicePreview?.OnMouseOverJoystick();

    protected override void Step()
    {
        if (!IsLeading)
            return;
        // The first match wins. The panel's state is asked first, so that no press reaches a panel
        // that was closed or put aside elsewhere; the faces come next, so that presses meant for
        // them don't move or choose cards.
        if (Panel is not { IsOpened: true, IsPutAside: false } panel)
            DisableAllDicePanelJoystickInput();
        else if (dicePreviewOn)
            LookAtFaces();
        else if (checkForCancelButtonUp && InputManager.GetAnyPanelButtonUp())
            DisableAllDicePanelJoystickInput();
        else if (InputManager.GetCancelButtonDown() || InputManager.GetCancelButtonUp() || IsSkipConfirmed(panel))
            Leave(panel);
        else if (CheckForConfirmButtonUp && InputManager.GetSelectButtonUp())
            Choose();
        else if (InputManager.GetInspectButtonUp() || InputManager.GetSelectButtonUp())
            Inspect();
        else if (InputManager.GetLeftShoulderButtonUp() && panel.PreviousButton.Object.IsActive)
            TurnPage(panel.GoToPreviousPage);
        else if (InputManager.GetRightShoulderButtonUp() && panel.NextButton.Object.IsActive)
            TurnPage(panel.GoToNextPage);
        else if (InputManager.GetAxisInput())
            Move();
        else
            KeepFocus();
    }

    /// <summary>
    /// Lets Step enter Leave even if neither check of the Cancel button holds, so that a confirmed
    /// skip isn't missed.
    /// </summary>
    private static bool IsSkipConfirmed(DicePoolPanel panel) =>
        panel.SkipRewardButton is { IsActive: true } skip && skip.SkipButtonJoystickKeyboardGlyph.IsSkipConfirmed();

    /// <summary>The cards stand side by side, and the moves end at the last.</summary>
    private void Move()
    {
        // The hover ends before the index changes, since it is taken from whichever card is
        // current. At the last card a push to the right is refused, and the same card gets its
        // hover back; up and down give a way of 0 and end likewise.
        CurrentZoomableDicePreview?.OnMouseExitJoystick();
        var way =
            IsPushed(Arrow.Right) ? 1
            : IsPushed(Arrow.Left) ? -1
            : 0;
        SetCurrentZoomableDicePreviewIndexWithLengthCheck(currentZoomableDicePreviewIndex + way);
        CurrentZoomableDicePreview?.OnMouseOverJoystick();
    }

    private void TurnPage(Action turn)
    {
        CurrentZoomableDicePreview?.OnMouseExitJoystick();
        turn();
        InitializeDicePoolPage();
    }

    private void Choose()
    {
        if (CurrentZoomableDicePreview is not { } card)
            return;
        card.OnMouseExitJoystick();
        // A press may open the panel anew, for the next die.
        var stays = dontDisableAllDicePanelJoystickInputAfterConfirmButton;
        // Comes before the callback: an Initialize called from there sets Enabled again, and
        // switching it off afterwards would undo that.
        if (!stays)
            Enabled = false;
        // The callback is set here, as Step calls Choose only when CheckForConfirmButtonUp holds.
        confirmButtonUpAction!(card.Object.Get<DicePreview>()!);
        if (stays)
            GetOnToggleInspectDicePanelEvent().Raise(item: true);
    }

    /// <summary>
    /// A look ends at once, a choice is put aside, a reward is skipped only by holding Cancel, and a purchase is taken back.
    /// </summary>
    private void Leave(DicePoolPanel panel)
    {
        // Step comes here on the press as well as on the release. Only the skip ring needs both;
        // the other ways out wait for the release.
        var isReleased = InputManager.GetCancelButtonUp();
        if (checkForCancelButtonUp)
        {
            if (isReleased)
                DisableAllDicePanelJoystickInput();
        }
        else if (panel.DicePreviewSearchDiceAction)
        {
            // In the inspect-only state the panel has been put aside already, so a further release
            // must not do it again.
            if (isReleased && States.CurrentState != States.ChooseActionStateInspectOnly)
                PutAside(panel);
        }
        else if (panel.SkipRewardButton is { IsActive: true } skip)
        {
            var ring = skip.SkipButtonJoystickKeyboardGlyph;
            ring.FollowCancel();
            if (!ring.IsSkipConfirmed())
                return;
            ring.Reset();
            // The ring has been reset by now, so a skip button that can't be used just leaves the
            // panel open.
            if (!skip.SkipButton.IsUsable)
                return;
            // First, for the next reward may open this very panel.
            DisableAllDicePanelJoystickInput();
            skip.SkipButton.Click();
        }
        else if (isReleased && panel.CanGoBack && !panel.DisableJoystickGoBackExternal)
        {
            // Clears the field, but the panel is still at hand as the parameter, so its button can
            // be clicked afterwards.
            DisableAllDicePanelJoystickInput();
            panel.BackButton.Click();
        }
    }

    private void PutAside(DicePoolPanel panel)
    {
        // Runs only when the player comes back, so PreviouslyGameState is read then and not now.
        // It holds on to the panel passed in and doesn't depend on the field, which may have
        // changed meanwhile.
        InputManager.OnUnhideAction = () =>
        {
            InputManager.CurrentZoomableInstance?.EndHover();
            States.SetState(States.PreviouslyGameState, skipOnStart: true);
            panel.UnhideButton?.Click();
        };
        CurrentZoomableDicePreview?.OnMouseExitJoystick();
        States.SetState(States.ChooseActionStateInspectOnly);
        panel.HideButton.Click();
        Enabled = false;
    }

    private void Inspect()
    {
        if (CurrentZoomableDicePreview is not { } card)
            return;
        // Without a face callback the faces are only looked at. As diceReward is false, the focus
        // starts on face 1, the upper middle one.
        DicePreviewInput.Initialize(
            card.Object.Get<DicePreview>()!,
            diceReward: false,
            confirmButtonUpActionDicePreview,
            hideButton: null,
            unhideButton: null
        );
        dicePreviewOn = true;
        Prompts.Raise(item: false);
        GetOnToggleInspectDicePanelEvent().Raise(item: true);
    }

    private void LookAtFaces()
    {
        // Where a face can be chosen, the select press belongs to DicePreviewInput, so only
        // Inspect and Cancel close the card. This must be worked out before DicePreviewInput is
        // disabled, for that clears its callback.
        var isClosed = DicePreviewInput.CheckForConfirmButtonUp
            ? InputManager.GetInspectButtonUp() || InputManager.GetCancelButtonUp()
            : InputManager.GetConfirmCanceInspectOrPlayButtonUp();
        if (!isClosed)
            return;
        Prompts.Raise(item: true);
        DicePreviewInput.DisableDicePreviewJoystickInput();
        dicePreviewOn = false;
        GetOnToggleInspectDicePanelEvent().Raise(item: false);
        if (CurrentZoomableDicePreview is { } card)
            InputManager.MoveToNextZoomableInstance(card);
    }
}
