namespace Ondrel.GameStates;

/// <summary>
/// Keys or a pad choose dice: the hand lies below the slots, and the dice of sentinels and enemies above them. Select brings a
/// die to a slot and back, and once all slots are taken it casts the action. Play does that at any time, and Cancel calls it off.
/// </summary>
public sealed class ChooseDiceStateJoystickAction : Action
{
    /// <summary>Seconds until a die that was chosen or taken back lies in its new place.</summary>
    private const float SecondsOfFlight = .27f;

    /// <summary>Until then a die is on its way, and nothing is read.</summary>
    private double frozenUntil;

    /// <summary>The action is cast as soon as the die that was chosen for it lies on its slot.</summary>
    private bool isInHaste;

    private static DiceTargetCastSpacePanel Panel => DiceTargetCastSpacePanel.Instance;

    private static DiceInstance? Focus => InputManager.CurrentZoomableInstance as DiceInstance;

    private static double Now => World.Current.Clock.Seconds;

    public override void OnStartState()
    {
        base.OnStartState();
        frozenUntil = 0;
        isInHaste = false;
        ShowRows(focus: null);
    }

    public override void OnEndState()
    {
        InputManager.OnMouseRightClickPreviewDice.TryTurnOffDicePreview();
        InputManager.CurrentZoomableInstance?.EndHover();
        base.OnEndState();
    }

    public override void Execute(float d)
    {
        if (!InputManager.IsBattleInputEnabled)
            return;
        if (InputManager.OnMouseRightClickPreviewDice.DicePreviewOn)
        {
            if (InputManager.GetConfirmCanceInspectOrPlayButtonUp())
                InputManager.TurnOffDicePreview(tutorialDicePreview: false);
        }
        else if (Now >= frozenUntil)
            Lead();
        else
        {
            // The focus has gone on to another die, which may look the same: a press that has not seen that doesn't mean it.
            if (Focus is not null)
                InputManager.ForgetPress(InputConsts.Action.Select);
            InputManager.KeepPresses();
        }
    }

    private void Lead()
    {
        if (isInHaste)
        {
            isInHaste = false;
            Panel.OnCastActionButtonPressedJoystick();
        }
        else if (InputManager.GetInspectButtonUp())
            InputManager.TurnOnDicePreview();
        else if (InputManager.GetPlayButtonUp())
            Use();
        else if (InputManager.GetCancelButtonUp())
            Panel.CancelActionButtonPressed();
        else if (InputManager.ZoomableInstanceInput(hasUpperHUD: false))
            PromptChannels.Current.OnMovedToDiceInstanceChooseDiceState.Raise();
        else if (InputManager.TakeSelect(isEarlyMeant: Focus is null))
            Select();
        else
            InputManager.CurrentZoomableInstance?.BeginHover();
    }

    private void Select()
    {
        if (Focus is not { } die)
            Use();
        else if (die.DiceTargetCastSpaceInstance is null)
            Choose(die);
        else
            TakeBack(die);
    }

    /// <summary>As long as no die is chosen, the one under the focus is meant.</summary>
    private void Use()
    {
        if (Panel.CanCast)
            Panel.OnCastActionButtonPressedJoystick();
        else if (Focus is { } die)
        {
            Choose(die);
            isInHaste = Panel.CanCast;
        }
    }

    /// <summary>The focus stays in the row as long as that has other dice and a slot is free.</summary>
    private void Choose(DiceInstance die)
    {
        if (!Panel.TryChoose(die))
            return;
        frozenUntil = Now + SecondsOfFlight;
        ShowRows(Panel.FirstFreeSlot is null ? Panel.CastZoom : FindDice().Find(other => IsInHand(other) == IsInHand(die)) ?? die);
    }

    private void TakeBack(DiceInstance die)
    {
        Panel.TakeBack(die);
        frozenUntil = Now + SecondsOfFlight;
        ShowRows(die);
    }

    private static bool IsInHand(DiceInstance die) => die.DiceOwnerEnum == DiceOwnerEnum.PLAYER;

    /// <summary>What can still be chosen, the hand first.</summary>
    private static List<DiceInstance> FindDice()
    {
        var token = BattleReferences.Instance.ChooseDiceActionInstance.Value;
        return token?.GetDiceActionLogic() is DiceActionLogic_ChooseDice logic
            ? [.. logic.GetDice().Where(die => die.DiceTargetCastSpaceInstance is null && logic.Takes(die, token))]
            : [];
    }

    /// <param name="focus">Else it is on the first die of the first row that the action improves.</param>
    private static void ShowRows(ZoomableInstance? focus)
    {
        var dice = FindDice();
        InputManager.ClearZoomableInstanceVerticalList();
        AddRow(dice.Where(IsInHand));
        InputManager.AddToVerticalList(Panel.CanCast ? [.. Panel.Chosen, Panel.CastZoom] : [.. Panel.Chosen]);
        AddRow(dice.Where(static die => !IsInHand(die)));
        if ((focus ?? dice.Find(IsLikely) ?? dice.FirstOrDefault()) is { } item)
            InputManager.GoToZoomableInstance(item);
        PromptChannels.Current.OnMovedToDiceInstanceChooseDiceState.Raise();

        bool IsLikely(DiceInstance die) => IsInHand(die) == IsInHand(dice[0]) && Panel.ChooseDiceAction?.Improves(die) == true;
    }

    private static void AddRow(IEnumerable<DiceInstance> dice)
    {
        List<ZoomableInstance> row = [.. dice];
        if (row.Count > 0)
            InputManager.AddToVerticalList(row);
    }
}
