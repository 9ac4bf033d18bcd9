/*
 * Offers reroll and cancel as the two gamepad answers, and lets Cancel put them aside for an
 * inspect-only state. Initialize must run first, since it fetches the two buttons that the other
 * methods click. Cancel disables this input and leaves Unhide with the InputManager as the way
 * back, which restores the earlier state and enables the input again.
 */
namespace Ondrel;

/// <summary>Leads between the answers to whether the hand is thrown again. Cancel puts the question aside to see the battle.</summary>
public sealed class BottledAuroraOmenJoystickInput : AnswersJoystickInput
{
    private Button hideButton = null!,
        unhideButton = null!;

    private static GameStateManager States => GameStateManager.Instance;

    public void Initialize(BottledAuroraOmenCanvas bottledAuroraOmenCanvas)
    {
        hideButton = bottledAuroraOmenCanvas.HideButton;
        unhideButton = bottledAuroraOmenCanvas.UnhideButton;
        hideButton.Object.SetActive(false);
        unhideButton.Object.SetActive(false);
        Ask([ZoomOf(bottledAuroraOmenCanvas.RerollButton), ZoomOf(bottledAuroraOmenCanvas.CancelButton)], first: 0);
    }

    protected override void Cancel()
    {
        // While the battle is already being inspected, a further cancel must not register Unhide
        // or click the hide button again.
        if (States.CurrentState == States.ChooseActionStateInspectOnly)
            return;
        InputManager.OnUnhideAction = Unhide;
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        States.SetState(States.ChooseActionStateInspectOnly);
        hideButton.Click();
        Enabled = false;
    }

    private void Unhide()
    {
        InputManager.CurrentZoomableInstance?.EndHover();
        States.SetState(States.PreviouslyGameState, skipOnStart: true);
        unhideButton.Click();
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
        Enabled = true;
    }
}
