namespace Ondrel.GameStates;

/// <summary>Keys press the buttons of the upper bar, unless the bar is gone or the player is choosing something else.</summary>
public sealed class UpperUIButtonsMouseKeyboardAction : Action
{
    public override void Execute(float d)
    {
        if (
            World.Current.Devices.AreKeysAndPadsAtRest
            || States.IsOnPlayerUnlockablesState
            || States.IsEndingShown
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
            InputManager.GetUIShortcutInput(InputManager.GetCorruptionMeterButtonUp(), ShowMeter);
        InputManager.GetUIShortcutInput(InputManager.GetMapButtonUp(), static () => Click(BattleReferences.Instance.MapButton));
    }

    /// <summary>In a battle it is in sight, and the virtues that can be used speak up.</summary>
    private static void ShowMeter()
    {
        if (BattleReferences.Instance.HeartPreviewButton.Value?.Object.Get<HeartPreviewIcon>() is { HeartButton.Interactable: true } hearts)
            hearts.TryOpenCorruptionMeterPanel();
        else
            foreach (var virtue in InputManager.RunesPanelInitializer?.Virtues ?? [])
                virtue.ActionInstanceOutlineHandler.OnMouseOverEndTurn();
    }

    private static void Click(TransformReference button) => button.Value?.Object.Get<Button>()?.Click();
}
