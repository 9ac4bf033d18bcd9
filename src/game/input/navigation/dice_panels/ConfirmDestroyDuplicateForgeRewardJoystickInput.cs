/*
 * Steers a question with a cancel answer at index 0 and a confirm answer at index 1. Initialize
 * fills both, hovers the starting one and turns stepping on. Step moves between them or calls
 * SelectCurrentZoomable, which ends the steering and clicks. The cancel press takes that same path
 * after moving to index 0, so both answers end alike.
 */
namespace Ondrel;

/// <summary>Leads between the two answers to whether a die or face is really meant. Cancel gives the careful one at once.</summary>
public sealed class ConfirmDestroyDuplicateForgeRewardJoystickInput : BaseJoystickInput
{
    private ZoomableInstance[] zoomableInstances = [];
    private int currentIndex;

    public void Initialize(ConfirmDestroyDuplicateForgeCanvas confirmDestroyDuplicateForgeCanvas)
    {
        zoomableInstances =
        [
            confirmDestroyDuplicateForgeCanvas.CancelButtonZoomableInstance,
            confirmDestroyDuplicateForgeCanvas.ConfirmButtonZoomableInstance,
        ];
        // The start is on the confirm answer, so a select press without any move confirms.
        currentIndex = 1;
        CurrentZoomableInstanceOnMouseOverExit(value: true);
        Enabled = true;
    }

    public override ZoomableInstance? GetCurrentZoomableInstance() => zoomableInstances.ElementAtOrDefault(currentIndex).OrNull();

    public override void OnAfterOptionPressed() => CurrentZoomableInstanceOnMouseOverExit(value: false);

    public override void OnAfterResumePressed() => CurrentZoomableInstanceOnMouseOverExit(value: true);

    protected override void Step()
    {
        if (!IsLeading)
            return;
        if (InputManager.GetSelectButtonUp())
            SelectCurrentZoomable();
        else if (InputManager.GetCancelButtonUp())
        {
            // SelectCurrentZoomable clicks whatever currentIndex points at, so the move has to
            // come first. If the cancel button is not usable, the hover stays there and the
            // question remains open.
            MoveTo(0);
            SelectCurrentZoomable();
        }
        else if (IsPushed(Arrow.Right))
            MoveTo(1);
        else if (IsPushed(Arrow.Left))
            MoveTo(0);
    }

    private void MoveTo(int index)
    {
        CurrentZoomableInstanceOnMouseOverExit(value: false);
        currentIndex = index;
        CurrentZoomableInstanceOnMouseOverExit(value: true);
    }

    private void SelectCurrentZoomable()
    {
        // This check stands before any change, so a refused press leaves hover, highlight and
        // stepping as they were.
        if (GetCurrentZoomableInstance()?.Object.Get<Button>() is not { IsUsable: true } button)
            return;
        CurrentZoomableInstanceOnMouseOverExit(value: false);
        InputManager.FadeHighlight();
        // First, for the answer may bring the next question.
        Enabled = false;
        World.Sounds.Play(button.UseSound);
        button.Click();
    }
}
