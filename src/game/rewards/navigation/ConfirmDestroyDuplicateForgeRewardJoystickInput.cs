namespace Ondrel;

/// <summary>Leads between the two answers to whether a die or face is really meant. Cancel gives the careful one at once.</summary>
public sealed class ConfirmDestroyDuplicateForgeRewardJoystickInput : AnswersJoystickInput
{
    public void Initialize(ConfirmDestroyDuplicateForgeCanvas confirmDestroyDuplicateForgeCanvas) =>
        Ask(
            [
                confirmDestroyDuplicateForgeCanvas.CancelButtonZoomableInstance,
                confirmDestroyDuplicateForgeCanvas.ConfirmButtonZoomableInstance,
            ],
            first: 1
        );

    protected override void Cancel()
    {
        MoveTo(0);
        Answer();
    }
}
