namespace Ondrel;

/// <summary>Ends the player's turn, but only once it has been held until its ring is full: nobody does that by mistake.</summary>
public sealed class EndTurnButton : Component, IPointerPress
{
    private const double SecondsOfHint = 1.5;

    private bool isHolding,
        enableOnEndTurnButtonPressed;
    private double hintedUntil;

    public Button Button { get; set; } = null!;

    public MouseOverButtons MouseOverButtons { get; set; } = null!;

    /// <summary>The ring that shows how long it has been held.</summary>
    public Image SkipConfirmFilling { get; set; } = null!;

    /// <summary>Tells a player who only clicks that the button has to be held.</summary>
    public LocalizedLabel Text { get; set; } = null!;

    /// <summary>Shines as the dice do that can be used, or as those that have to be before the turn can end.</summary>
    public Image EndTurnButtonShader { get; set; } = null!;

    /// <summary>The prompts of both shoulder buttons.</summary>
    public SceneObject ShoulderGlyphs { get; set; } = null!;

    /// <summary>Rings a second.</summary>
    public float SpeedTimeBySecond { get; set; } = 1;

    /// <summary>A lesson answers a click and a full ring in the button's place, and may pass them on.</summary>
    public System.Action? PressAction { get; set; }

    private static GameStateManager States => GameStateManager.Instance;

    public void OnNoCorruptionOnPlayersHand(bool value)
    {
        States.ChooseActionState.SetEndTurnAvailable(value);
        LetHover(value: true);
        EndTurnButtonShader.Color = value ? Outlines.Usable.WithAlpha(.5f) : Outlines.MustUse;
        // The news comes a moment late, when the player's choice may be over already.
        EndTurnButtonShader.Object.SetActive(States.CurrentState == States.ChooseActionState);
        SkipConfirmFilling.Object.SetActive(value);
        SetUsable(value);
        MouseOverButtons.ResetButton();
    }

    /// <summary>Only a full ring gets through here: a plain click ends nothing.</summary>
    public void OnEndTurnButtonPressed()
    {
        if (!enableOnEndTurnButtonPressed)
            return;
        SetUsable(value: false);
        MouseOverButtons.ResetButton();
        if (InputManager.Instance.IsJoystickBeingUsed)
            InputManager.Instance.FadeHighlight();
        States.SetState(States.EndPlayerTurnState);
    }

    /// <summary>The ring is full, or both shoulder buttons of a pad were pressed together.</summary>
    public void PressFully()
    {
        enableOnEndTurnButtonPressed = true;
        Press();
        enableOnEndTurnButtonPressed = false;
    }

    /// <summary>A button that is gone hears neither its key nor the battle, and comes back at rest.</summary>
    public void Show(bool isShown)
    {
        if (!isShown)
        {
            isHolding = false;
            SkipConfirmFilling.FillAmount = 0;
            SetUsable(value: false);
            LetHover(value: false);
            MouseOverButtons.ResetScale();
            HideHighlight();
        }
        Object.SetActive(isShown);
    }

    /// <summary>Whoever holds it needs no tooltip, which would open just before the turn ends.</summary>
    public void OnPointerDown(PointerEvent pointer)
    {
        isHolding = Button.IsUsable;
        if (isHolding)
            MouseOverButtons.EndHoverTooltipOnly();
    }

    public void OnPointerUp(PointerEvent pointer) => isHolding = false;

    protected override void Wake()
    {
        States.ChooseActionState.EndTurnButtonZoomableInstanceReference.SetValue(MouseOverButtons);
        LetHover(value: false);
        Object
            .When(Button.OnClick, Press)
            .When(States.ChooseActionState.OnNoCorruptionOnPlayersHand, OnNoCorruptionOnPlayersHand)
            .When(States.ChooseActionState.OnEndStateEvent, HideHighlight)
            .When(States.ChooseActionState.OnEndStateEvent, () => LetHover(value: false))
            .When(States.EndPlayerTurnState.OnStateChangeVoid, () => SetUsable(value: false))
            .When(States.DiceTargetCastState.OnStateChangeVoid, () => SetUsable(value: false))
            .When(States.ChooseDiceOnPoolState.OnStateChangeVoid, () => SetUsable(value: false))
            .When(States.DeathState.OnStateChangeVoid, () => SetUsable(value: false));
    }

    protected override void Step()
    {
        if (InputManager.Instance.IsJoystickBeingUsed)
            FollowSelect();
        var isHeld =
            Button.IsUsable
            && !States.DisableCurrentStateInput
            && States.CurrentState == States.ChooseActionState
            && (isHolding || InputManager.Instance.GetEndTurnButtonHeld());
        if (isHeld)
            hintedUntil = World.Clock.Seconds + SecondsOfHint;
        Text.Key = Button.Interactable && World.Clock.Seconds < hintedUntil ? "KeepHolding" : "EndTurn";
        SkipConfirmFilling.FillAmount += (isHeld ? 1 : -1) * SpeedTimeBySecond * World.Clock.Delta;
        if (SkipConfirmFilling.FillAmount < 1)
            return;
        PressFully();
        isHolding = false;
        InputManager.Instance.ForgetPress(InputConsts.Action.EndTurn);
        SkipConfirmFilling.FillAmount = 0;
    }

    /// <summary>Keys and pads hold it as the mouse does: from a press on it on.</summary>
    private void FollowSelect()
    {
        var input = InputManager.Instance;
        var hasFocus =
            MouseOverButtons.MouseOver
            && input.CurrentZoomableInstance == MouseOverButtons
            && input.IsBattleInputEnabled
            && !DialogueInputCanvas.IsAnyOpen;
        isHolding = hasFocus && (input.GetSelectButtonDown() || isHolding && input.GetSelectButtonHeld());
    }

    /// <summary>The shoulder buttons are shown only as long as they end the turn.</summary>
    private void SetUsable(bool value)
    {
        Button.Interactable = value;
        ShoulderGlyphs.SetActive(value && InputManager.Instance.IsJoystickBeingUsed);
    }

    private void Press() => (PressAction ?? OnEndTurnButtonPressed)();

    private void HideHighlight() => EndTurnButtonShader.Object.SetActive(false);

    /// <summary>The button's tooltip tells how things are now: it never stays when they change.</summary>
    private void LetHover(bool value)
    {
        MouseOverButtons.EndHover();
        MouseOverButtons.Enabled = value;
    }
}
