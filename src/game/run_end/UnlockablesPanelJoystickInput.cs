namespace Ondrel;

/// <summary>Leads through what a run has unlocked: the cards in a row, and below them the button that goes on.</summary>
public sealed class UnlockablesPanelJoystickInput : RowAboveButtonJoystickInput
{
    public void Initialize(UnlockablesPanel unlockablesPanel) =>
        Initialize(
            unlockablesPanel.ContinueButton.ZoomableInstance,
            unlockablesPanel.UnlockablesInstances.Select(static card => card.Get<UnlockableCard>()!.ZoomableInstance),
            hasUpperBar: false
        );
}
