/*
 * Steers a question with two answers, reroll and cancel. Initialize must come first, since it
 * fills the answers and turns stepping on; after that Step turns each press into a move, an answer
 * or a putting aside. Answering ends the steering, while putting aside leaves Unhide with
 * InputManager as the way back. The hover has to follow currentIndex, so it is taken off before
 * the index changes and put on again afterwards.
 */
namespace Ondrel;

/// <summary>Leads between the answers to whether the hand is thrown again. Cancel puts the question aside to see the battle.</summary>
public sealed class BottledAuroraOmenJoystickInput : BaseJoystickInput
{
    private ZoomableInstance[] answers = [];
    private Button hideButton = null!,
        unhideButton = null!;
    private int currentIndex;

    private static GameStateManager States => GameStateManager.Instance;

    public void Initialize(BottledAuroraOmenCanvas bottledAuroraOmenCanvas)
    {
        answers = [ZoomOf(bottledAuroraOmenCanvas.RerollButton), ZoomOf(bottledAuroraOmenCanvas.CancelButton)];
        hideButton = bottledAuroraOmenCanvas.HideButton;
        unhideButton = bottledAuroraOmenCanvas.UnhideButton;
        hideButton.Object.SetActive(false);
        unhideButton.Object.SetActive(false);
        currentIndex = 0;
        CurrentZoomableInstanceOnMouseOverExit(value: true);
        Enabled = true;
    }

    public void DisableInput() => Enabled = false;

    /// <summary>
    /// Before Initialize the array is empty, and the lookup then gives null instead of throwing.
    /// </summary>
    public override ZoomableInstance? GetCurrentZoomableInstance() => answers.ElementAtOrDefault(currentIndex).OrNull();

    public override void OnAfterOptionPressed() => CurrentZoomableInstanceOnMouseOverExit(value: false);

    public override void OnAfterResumePressed() => CurrentZoomableInstanceOnMouseOverExit(value: true);

    protected override void Step()
    {
        if (!IsLeading)
            return;
        if (InputManager.GetSelectButtonUp())
            Answer();
        else if (InputManager.GetCancelButtonUp())
            PutAside();
        else if (IsPushed(Arrow.Left))
            MoveTo(Math.Max(currentIndex - 1, 0));
        else if (IsPushed(Arrow.Right))
            MoveTo(Math.Min(currentIndex + 1, answers.Length - 1));
    }

    private void MoveTo(int index)
    {
        // At either end the index is clamped, so Left on index 0 gives Math.Max(-1, 0) = 0 and the
        // same answer merely loses and regains its hover.
        CurrentZoomableInstanceOnMouseOverExit(value: false);
        currentIndex = index;
        CurrentZoomableInstanceOnMouseOverExit(value: true);
    }

    private void Answer()
    {
        // Without a usable button nothing happens at all: the hover stays and the question goes on
        // being steered.
        if (GetCurrentZoomableInstance()?.Object.Get<Button>() is not { IsUsable: true } button)
            return;
        CurrentZoomableInstanceOnMouseOverExit(value: false);
        Enabled = false;
        World.Sounds.Play(button.UseSound);
        button.Click();
    }

    private void PutAside()
    {
        // A question already put aside must not be put aside again, for Unhide relies on the
        // previous state to find its way back.
        if (States.CurrentState == States.ChooseActionStateInspectOnly)
            return;
        InputManager.OnUnhideAction = Unhide;
        CurrentZoomableInstanceOnMouseOverExit(value: false);
        States.SetState(States.ChooseActionStateInspectOnly);
        hideButton.Click();
        Enabled = false;
    }

    private void Unhide()
    {
        InputManager.CurrentZoomableInstance?.EndHover();
        States.SetState(States.PreviouslyGameState, skipOnStart: true);
        unhideButton.Click();
        // currentIndex was left alone in the meantime, so the hover returns to the answer it was
        // taken from.
        CurrentZoomableInstanceOnMouseOverExit(value: true);
        Enabled = true;
    }
}
