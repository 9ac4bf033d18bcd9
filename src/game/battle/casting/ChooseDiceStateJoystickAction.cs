using Ondrel.BattleActions;

namespace Ondrel.GameStates;

/// <summary>
/// Keys or a pad choose dice: the hand lies below the slots, and the dice of sentinels and enemies above them. Select brings a
/// die to a slot and back, Play casts the action, and Cancel calls it off.
/// </summary>
public sealed class ChooseDiceStateJoystickAction : Action
{
    /// <summary>Seconds until a die that was chosen or taken back lies in its new place.</summary>
    private const float SecondsOfFlight = .27f;

    /// <summary>Until then a die is on its way, and nothing is read.</summary>
    private double frozenUntil;

    private static DiceTargetCastSpacePanel Panel => DiceTargetCastSpacePanel.Instance;

    private static DiceInstance? Focus => InputManager.CurrentZoomableInstance as DiceInstance;

    private static double Now => World.Current.Clock.Seconds;

    public override void OnStartState()
    {
        base.OnStartState();
        frozenUntil = 0;
        ShowRows(focus: null);
    }

    public override void OnEndState()
    {
        InputManager.OnMouseRightClickPreviewDice.TryTurnOffDicePreview();
        Focus?.EndHover();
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
    }

    private void Lead()
    {
        if (InputManager.GetInspectButtonUp())
            InputManager.TurnOnDicePreview();
        else if (InputManager.GetPlayButtonUp())
            Panel.OnCastActionButtonPressedJoystick();
        else if (InputManager.GetCancelButtonUp())
            Panel.CancelActionButtonPressed();
        else if (InputManager.ZoomableInstanceInput(hasUpperHUD: false))
            PromptChannels.Current.OnMovedToDiceInstanceChooseDiceState.Raise();
        else if (InputManager.GetSelectButtonUp() && Focus is { } die)
        {
            if (die.DiceTargetCastSpaceInstance is null)
                Choose(die);
            else
                TakeBack(die);
        }
        else
            Focus?.BeginHover();
    }

    /// <summary>The focus stays in the row as long as that has other dice.</summary>
    private void Choose(DiceInstance die)
    {
        if (Panel.FirstFreeSlot is not { } slot)
        {
            die.PlayCantUseActionFeedback();
            return;
        }
        if (!die.JoystickActionSelected())
            return;
        Panel.Choose(die, slot);
        frozenUntil = Now + SecondsOfFlight;
        ShowRows(FindDice().FirstOrDefault(other => IsInHand(other) == IsInHand(die)) ?? die);
    }

    private void TakeBack(DiceInstance die)
    {
        die.EndHover();
        die.DiceRemovedFromDiceTargetCastSpaceInstance();
        die.GoBackToOriginalPositionAnimation(returningToHandAfterDrag: false, null);
        PlayerDiceManager.Instance.UpdateDiceInHandPosition(null);
        frozenUntil = Now + SecondsOfFlight;
        ShowRows(die);
    }

    private static bool IsInHand(DiceInstance die) => die.DiceOwnerEnum == DiceOwnerEnum.PLAYER;

    /// <summary>What can still be chosen, the hand first.</summary>
    private static List<DiceInstance> FindDice()
    {
        var token = BattleReferences.Instance.ChooseDiceActionInstance.Value;
        return token?.GetDiceActionLogic() is DiceActionLogic_ChooseDice logic && token.ActionFace.BattleAction is ChooseDiceAction action
            ? [.. logic.GetDice().Where(die => die != token && die.DiceTargetCastSpaceInstance is null && action.CheckCondition(die))]
            : [];
    }

    /// <param name="focus">Else it is on the first die that can be chosen.</param>
    private static void ShowRows(DiceInstance? focus)
    {
        var dice = FindDice();
        InputManager.ClearZoomableInstanceVerticalList();
        AddRow(dice.Where(IsInHand));
        InputManager.AddToVerticalList([.. Panel.Chosen]);
        AddRow(dice.Where(static die => !IsInHand(die)));
        if ((focus ?? dice.FirstOrDefault()) is { } die)
            InputManager.GoToZoomableInstance(die);
        PromptChannels.Current.OnMovedToDiceInstanceChooseDiceState.Raise();
    }

    private static void AddRow(IEnumerable<DiceInstance> dice)
    {
        List<ZoomableInstance> row = [.. dice];
        if (row.Count > 0)
            InputManager.AddToVerticalList(row);
    }
}
