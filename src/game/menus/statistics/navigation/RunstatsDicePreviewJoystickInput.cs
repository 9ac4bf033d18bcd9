/*
 * Handles input while a die's preview lies over the run's page. It keeps the shoulder buttons and
 * the way out for itself and leaves the faces to the shared DicePreviewJoystickInput, which
 * Initialize starts and Disable stops. On leaving, the place of the die shown last goes to
 * RunstatsJoystickInput, so the list goes on from there.
 */
namespace Ondrel;

/// <summary>
/// Leads keys or a pad over the faces of a die that was opened from a list. The shoulder buttons turn to the list's other dice, and
/// any other press leads back to the list.
/// </summary>
public sealed class RunstatsDicePreviewJoystickInput : BaseJoystickInput
{
    private RunStatsDicePreviewCanvas runStatsDicePreviewCanvas = null!;

    private static DicePreviewJoystickInput Faces => InputManager.Navigation<DicePreviewJoystickInput>();

    public void Initialize(RunStatsDicePreviewCanvas runStatsDicePreviewCanvas)
    {
        this.runStatsDicePreviewCanvas = runStatsDicePreviewCanvas;
        runStatsDicePreviewCanvas.Object.Get<Screen>()!.LendsFocus = true;
        runStatsDicePreviewCanvas.Arrows.FadeGlyphs(value: true);
        Enabled = true;
        LookAtFaces();
    }

    public void Disable()
    {
        // RunstatsJoystickInput calls this whenever it closes, with or without an open die, so a
        // needless call must do nothing.
        if (!Enabled)
            return;
        Enabled = false;
        Faces.DisableDicePreviewJoystickInput();
        runStatsDicePreviewCanvas.Arrows.FadeGlyphs(value: false);
        runStatsDicePreviewCanvas.Object.Get<Screen>()!.LendsFocus = false;
        if (runStatsDicePreviewCanvas.CurrentDiceItem is { } item)
            InputManager.Navigation<RunstatsJoystickInput>().SetSelectedElementIndex(item.LineIndex, item.ElementIndex);
        runStatsDicePreviewCanvas.HideIfShown();
    }

    protected override void Step()
    {
        if (!IsLeading)
            return;
        if (InputManager.GetLeftShoulderButtonUp())
            TurnPage(runStatsDicePreviewCanvas.OnPreviousButtonFakeClick);
        else if (InputManager.GetRightShoulderButtonUp())
            TurnPage(runStatsDicePreviewCanvas.OnNextButtonFakeClick);
        else if (InputManager.GetConfirmCanceInspectOrPlayButtonUp() || InputManager.GetStartButtonUp())
            Disable();
    }

    private void TurnPage(Action turn)
    {
        // The faces belong to the die shown now, so their navigation stops before the turn and
        // starts again on the new CurrentPreview.
        Faces.DisableDicePreviewJoystickInput();
        turn();
        LookAtFaces();
    }

    private void LookAtFaces()
    {
        if (runStatsDicePreviewCanvas.CurrentPreview is { } die)
            Faces.Initialize(die, diceReward: true);
    }
}
