using static Ondrel.Engine.Arrow;

namespace Ondrel;

/// <summary>Leads over the six faces of a die's card. Where a face is to be chosen, a press hands it to whoever asks.</summary>
public sealed class DicePreviewJoystickInput : BaseJoystickInput
{
    private const int UpperMiddle = 1,
        LowerMiddle = 4;

    /// <summary>Two rows of three, clockwise from the upper left. Up and down go round as well.</summary>
    private static readonly FocusMove[] Moves =
    [
        new(0, Left, 2),
        new(0, Up, 1),
        new(0, Right, 1),
        new(0, Down, 5),
        new(1, Left, 0),
        new(1, Right, 2),
        new(1, Up, 4),
        new(1, Down, 4),
        new(2, Right, 0),
        new(2, Up, 1),
        new(2, Left, 1),
        new(2, Down, 3),
        new(3, Right, 5),
        new(3, Down, 4),
        new(3, Left, 4),
        new(3, Up, 2),
        new(4, Left, 5),
        new(4, Right, 3),
        new(4, Up, 1),
        new(4, Down, 1),
        new(5, Left, 3),
        new(5, Down, 4),
        new(5, Right, 4),
        new(5, Up, 0),
    ];

    private DicePreview? dicePreview;
    private int currentDiceFaceInstanceIndex;
    private Func<DiceFaceInstance2D, bool>? confirmButtonUpAction;
    private UnitEffectsJoystickInput? unitEffects;
    private Button? hideButton,
        unhideButton;

    /// <summary>The player is to choose a face.</summary>
    public bool CheckForConfirmButtonUp => confirmButtonUpAction is not null;

    public DiceFaceInstance2D? CurrentDiceFaceInstance =>
        dicePreview.OrNull()?.DiceFaceInstance2Ds.ElementAtOrDefault(currentDiceFaceInstanceIndex);

    private static GameStateManager States => GameStateManager.Instance;

    /// <summary>The way round leads through the effects.</summary>
    private bool LeadsToEffects =>
        currentDiceFaceInstanceIndex switch
        {
            UpperMiddle => IsPushed(Up),
            LowerMiddle => IsPushed(Down),
            _ => false,
        };

    public override ZoomableInstance? GetCurrentZoomableInstance() => CurrentDiceFaceInstance;

    public int SelectedDiceFaceIndex() => currentDiceFaceInstanceIndex;

    /// <param name="diceReward">The card is one that is offered: the first face comes first.</param>
    /// <param name="confirmButtonUpAction">Gets the face that was pressed, and says whether it will do.</param>
    /// <param name="unitEffects">The effects of the sentinel whose card it is. They stand above the faces, if it has any.</param>
    /// <param name="hideButton">The mouse puts the card aside with it. Keys and pads have Cancel.</param>
    public void Initialize(
        DicePreview dicePreview,
        bool diceReward,
        Func<DiceFaceInstance2D, bool>? confirmButtonUpAction = null,
        UnitEffectsJoystickInput? unitEffects = null,
        Button? hideButton = null,
        Button? unhideButton = null
    )
    {
        CurrentDiceFaceInstance?.EndHover();
        this.dicePreview = dicePreview;
        currentDiceFaceInstanceIndex = diceReward ? 0 : 1;
        CurrentDiceFaceInstance?.BeginHover();
        this.confirmButtonUpAction = confirmButtonUpAction;
        this.unitEffects = unitEffects;
        this.hideButton = hideButton;
        this.unhideButton = unhideButton;
        hideButton?.Object.SetActive(false);
        unhideButton?.Object.SetActive(false);
        if (CheckForConfirmButtonUp)
            InputManager.IgnoreHastyPresses();
        Enabled = true;
    }

    public void DisableDicePreviewJoystickInput()
    {
        confirmButtonUpAction = null;
        CurrentDiceFaceInstance?.EndHover();
        Enabled = false;
    }

    /// <summary>Gives the focus away for a while, or takes it back.</summary>
    public void ToggleUpdateDicePreviewJoystickInput(bool toggle)
    {
        if (toggle)
            CurrentDiceFaceInstance?.BeginHover();
        else
            CurrentDiceFaceInstance?.EndHover();
        Enabled = toggle;
    }

    public override void OnAfterOptionPressed() => CurrentDiceFaceInstance?.EndHover();

    public override void OnAfterResumePressed() => CurrentDiceFaceInstance?.BeginHover();

    protected override void Step()
    {
        if (!IsLeading || CurrentDiceFaceInstance is not { } face)
            return;
        if (confirmButtonUpAction is { } choose && InputManager.GetSelectButtonUp())
        {
            var isAccepted = choose(face);
            // The caller ends the choice, or goes on with it once the player has thought better of this face.
            if (isAccepted)
                ToggleUpdateDicePreviewJoystickInput(toggle: false);
        }
        else if (CheckForConfirmButtonUp && InputManager.GetCancelButtonUp() && States.CurrentState == States.PrecisionActionState)
            PutAside();
        else if (InputManager.GetAxisInput())
            Move();
        else
            KeepFocus();
    }

    private void Move()
    {
        if (LeadsToEffects && unitEffects is { UnitHasDetail: true })
        {
            ToggleUpdateDicePreviewJoystickInput(toggle: false);
            unitEffects.EnableInput(this);
            return;
        }
        if (FindMove(Moves, currentDiceFaceInstanceIndex, static _ => true) is not var (_, place))
            return;
        CurrentDiceFaceInstance?.EndHover();
        currentDiceFaceInstanceIndex = place;
        CurrentDiceFaceInstance?.BeginHover();
    }

    /// <summary>
    /// The lifted die leaves the hand meanwhile, so that the focus of the battle can't come to it. Other cards may be opened until
    /// the player is back at this one.
    /// </summary>
    private void PutAside()
    {
        var (card, choose, hide, unhide) = (dicePreview, confirmButtonUpAction, hideButton, unhideButton);
        var lifted = (card as DicePreviewPrecisionActionCanvas)?.DiceInstance is { DiceOwnerEnum: DiceOwnerEnum.PLAYER } die ? die : null;
        InputManager.OnUnhideAction = Unhide;
        if (lifted is not null)
            PlayerDiceManager.Instance.RemoveDiceInstanceFromHand(lifted);
        CurrentDiceFaceInstance?.EndHover();
        States.SetState(States.ChooseActionStateInspectOnly);
        hide?.Click();
        Enabled = false;

        void Unhide()
        {
            InputManager.CurrentZoomableInstance?.EndHover();
            States.SetState(States.PreviouslyGameState, skipOnStart: true);
            unhide?.Click();
            if (lifted is not null)
                PlayerDiceManager.Instance.AddDiceInstanceToHand(lifted, lifted.Dice);
            Initialize(card!, diceReward: false, choose, hideButton: hide, unhideButton: unhide);
        }
    }
}
