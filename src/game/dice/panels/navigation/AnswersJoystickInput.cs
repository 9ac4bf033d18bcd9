/*
 * Moves the focus along a row of answers and clicks the one that is chosen. A subclass calls Ask
 * with the answers and the index to start from, which switches the lead on; Step then moves,
 * answers or calls the subclass's Cancel. Answer switches the lead off, so another question needs
 * another Ask.
 */
namespace Ondrel;

/// <summary>Leads between the answers to a question, which stand side by side.</summary>
public abstract class AnswersJoystickInput : BaseJoystickInput
{
    private ZoomableInstance[] answers = [];
    private int currentIndex;

    public override ZoomableInstance? GetCurrentZoomableInstance() => answers.ElementAtOrDefault(currentIndex).OrNull();

    public override void OnAfterOptionPressed() => CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);

    public override void OnAfterResumePressed() => CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);

    protected void Ask(ZoomableInstance[] answers, int first)
    {
        this.answers = answers;
        currentIndex = first;
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
        InputManager.IgnoreHastyPresses();
        Enabled = true;
    }

    protected void MoveTo(int index)
    {
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        // The ends don't wrap: of three answers, a push to the right at 2 asks for 3 and stays at
        // 2. There must be at least one answer, for Clamp throws when its upper bound is -1.
        currentIndex = Math.Clamp(index, 0, answers.Length - 1);
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
    }

    /// <summary>Presses the answer that has the focus.</summary>
    protected void Answer()
    {
        // An answer without a usable button is refused, and the lead stays on so that the player
        // can pick another.
        if (GetCurrentZoomableInstance()?.Object.Get<Button>() is not { IsUsable: true } button)
        {
            World.Focus.Refuse();
            return;
        }
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        InputManager.FadeHighlight();
        // First, for the answer may bring the next question.
        Enabled = false;
        World.Sounds.Play(button.UseSound);
        button.Click();
    }

    protected abstract void Cancel();

    protected override void Step()
    {
        if (!IsLeading)
            return;
        if (InputManager.GetSelectButtonUp())
            Answer();
        else if (InputManager.GetCancelButtonUp())
            Cancel();
        else if (IsPushed(Arrow.Right))
            MoveTo(currentIndex + 1);
        else if (IsPushed(Arrow.Left))
            MoveTo(currentIndex - 1);
    }
}
