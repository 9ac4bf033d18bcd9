using static Ondrel.InputStringEnum;

namespace Ondrel;

/// <summary>The prompts beside the hand.</summary>
public sealed class BattleJoystickKeyboardGlyphPanel : JoystickKeyboardGlyphPanelBase
{
    private Routine? hiding;
    private IReadOnlyList<InputStringEnum> shown = [];

    public IReadOnlyList<InputStringEnum> DiceInstanceInputStrings { get; } = [Select, Inspect];

    public IReadOnlyList<InputStringEnum> DiceInstanceDisabledInputStrings { get; } = [Inspect];

    public IReadOnlyList<InputStringEnum> ChooseFirstDieInputStrings { get; } = [Select, PlayOnThis, Inspect, Cancel];

    public IReadOnlyList<InputStringEnum> ChooseDiceStateInputStrings { get; } = [Select, Play, Inspect, Cancel];

    public IReadOnlyList<InputStringEnum> ChooseDiceStateDiceDisabledInputStrings { get; } = [Play, Inspect, Cancel];

    public IReadOnlyList<InputStringEnum> ChosenDieInputStrings { get; } = [PutBack, Play, Inspect, Cancel];

    public IReadOnlyList<InputStringEnum> CastButtonInputStrings { get; } = [Use, Cancel];

    public IReadOnlyList<InputStringEnum> SelectCancelInputStrings { get; } = [Use, Cancel];

    public IReadOnlyList<InputStringEnum> InspectUnhideInputStrings { get; } = [Inspect, Unhide];

    public IReadOnlyList<InputStringEnum> SelectUnhideInputStrings { get; } = [Select, Unhide];

    public IReadOnlyList<InputStringEnum> UnhideInputStrings { get; } = [Unhide];

    public IReadOnlyList<InputStringEnum> EndTurnInputStrings { get; } = [HoldSelect];

    public IReadOnlyList<InputStringEnum> HideInputStrings { get; } = [Select, Hide];

    /// <summary>Seconds of game time, so that a short step of the battle doesn't make the row flicker.</summary>
    public float DelayToTryHidingPanel { get; } = .4f;

    private static ZoomableInstance? Focus => InputManager.Instance.CurrentZoomableInstance;

    private static GameStateManager States => GameStateManager.Instance;

    /// <summary>A panel has been put aside, and nothing can be played until it is back.</summary>
    private static bool IsInspectOnly => States.CurrentState == States.ChooseActionStateInspectOnly;

    public void OnMovedToDiceInstance() =>
        ShowWithWayBack(
            Focus is DiceInstance { CanBeCast: true } ? DiceInstanceInputStrings
            : IsInspectOnly ? InspectUnhideInputStrings
            : DiceInstanceDisabledInputStrings
        );

    public void OnMovedToRuneInstance() => ShowWithWayBack(Focus is RuneInstance { CanBeCast: true } ? SelectInputStrings : []);

    public void OnMovedToTargetUnitZoomableInstance() =>
        ShowWithWayBack(
            Focus is not TargetUnitZoomableInstance { UnitHasDetail: true } ? []
            : IsInspectOnly ? InspectUnhideInputStrings
            : InspectInputStrings
        );

    /// <param name="value">The focus goes through the unit's effects.</param>
    public void OnToggleInspectModeBattleTargetUnit(bool value) =>
        PopulateJoystickKeyboardGlyphPanel(value ? InspectCancelInputStrings : shown);

    /// <summary>Blessings count as buttons that only say the way back.</summary>
    public void OnMovedToMouseOverButtons() =>
        ShowWithWayBack(
            Focus is not MouseOverButtons button || !button.IsButtonClickable() ? []
            : IsInspectOnly ? SelectUnhideInputStrings
            : button == States.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value ? EndTurnInputStrings
            : SelectInputStrings
        );

    /// <summary>Until the die is closed, the row says only how.</summary>
    public void OnShowDicePreview() => PopulateJoystickKeyboardGlyphPanel(InspectCancelInputStrings);

    public void OnHideDicePreview() => PopulateJoystickKeyboardGlyphPanel(shown);

    public void OnStartAnyChooseTargetStateJoystick() =>
        Show(
            InputManager.Instance.FindWayToOtherTarget() switch
            {
                Arrow.Left => [.. SelectCancelInputStrings, AimLeft],
                Arrow.Right => [.. SelectCancelInputStrings, AimRight],
                _ => SelectCancelInputStrings,
            }
        );

    public void OnStartNoTargetSelectionCastStateJoystick() => Show(SelectCancelInputStrings);

    public void OnStartActionsQueueState() => TryHidePanelWithDelay();

    public void OnStartNoInteractionState() => TryHidePanelWithDelay();

    public void OnStartChooseDiceOnPoolState() => OnFadeCanvasGroup(toggle: false);

    public void OnStartDrawDiceState() => OnFadeCanvasGroup(toggle: false);

    public void OnStartEndPlayerTurnState() => OnFadeCanvasGroup(toggle: false);

    public void OnStartPrecisionActionState() => OnFadeCanvasGroup(toggle: false);

    public void OnStartRerollingDiceState() => OnFadeCanvasGroup(toggle: false);

    /// <summary>A die that was chosen can be taken back. Before the first is, the button that uses the action is still dark.</summary>
    public void OnMovedToDiceInstanceChooseDiceState() =>
        Show(
            Focus is not DiceInstance die ? CastButtonInputStrings
            : !DiceTargetCastSpacePanel.Instance.CanCast ? ChooseFirstDieInputStrings
            : die.DiceTargetCastSpaceInstance is not null ? ChosenDieInputStrings
            : die.CanDrag() ? ChooseDiceStateInputStrings
            : ChooseDiceStateDiceDisabledInputStrings
        );

    public void OnShowHideGlyphPanel() => Show(HideInputStrings);

    private void TryHidePanelWithDelay() => hiding = this.Invoke(DelayToTryHidingPanel, () =>
        {
            if (!States.IsOnChooseActionState)
                OnFadeCanvasGroup(toggle: false);
        });

    /// <summary>To a panel that was put aside, else to the hand. What can't be used has no other prompt.</summary>
    private void ShowWithWayBack(IReadOnlyList<InputStringEnum> kinds) =>
        Show(
            IsInspectOnly && kinds is [] ? UnhideInputStrings
            : IsInspectOnly || InputManager.Instance.FindWayToHand() is null ? kinds
            : [.. kinds, CancelBack]
        );

    /// <summary>Whoever is quick aims again before the last step would have hidden the row.</summary>
    private void Show(IReadOnlyList<InputStringEnum> kinds)
    {
        hiding?.Stop();
        shown = kinds;
        OnFadeCanvasGroup(toggle: true);
        PopulateJoystickKeyboardGlyphPanel(kinds);
    }
}
