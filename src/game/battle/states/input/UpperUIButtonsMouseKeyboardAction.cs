namespace Ondrel.GameStates;

/// <summary>Keys press the buttons of the upper bar, unless the bar is gone or the player is choosing something else.</summary>
public sealed class UpperUIButtonsMouseKeyboardAction : Action
{
    public override void Execute(float d)
    {
        if (
            World.Current.Devices.AreKeysAndPadsAtRest
            || States.IsOnPlayerUnlockablesState
            || PlayerLoseVictoryPanel.IsEndingShown
            || States.CurrentState == States.PrecisionActionState
            || States.CurrentState == States.ChooseActionStateInspectOnly
            || World.Current.Scenes.FindFirst<UpperHUDCanvas>() is { IsAway: true }
        )
            return;
        InputManager.GetUIShortcutInput(InputManager.GetDicePoolButtonUp(), static () => Click(BattleReferences.Instance.DicePoolButton));
        InputManager.GetUIShortcutInput(InputManager.GetSentinelsButtonUp(), static () =>
            Click(BattleReferences.Instance.CompanionPreviewButton)
        );
        if (States.CurrentState != States.ChooseDiceOnPoolState)
            InputManager.GetUIShortcutInput(InputManager.GetCorruptionMeterButtonUp(), static () =>
                BattleReferences.Instance.HeartPreviewButton.Value?.Object.Get<HeartPreviewIcon>()?.TryOpenCorruptionMeterPanel()
            );
        if (!InputManager.GetMapButtonUp() || SpokenLesson.IsPlayerHeld)
            return;
        InputManager.OnMouseRightClickPreviewDice.TryTurnOffDicePreview();
        Click(BattleReferences.Instance.MapButton);
    }

    private static void Click(TransformReference button) => button.Value?.Object.Get<Button>()?.Click();
}
