/*
 * Joins a screen's one button and the row above it in a single index: place 0 is the button, and
 * the row starts at 1. Initialize fills the list and starts on the button; AxisInput then moves
 * along the row, down to the button and back up. The place left in the row is remembered for that
 * way back.
 */
namespace Ondrel;

/// <summary>Leads along a row of things above the one button of a screen, and from the button back to the thing that was left.</summary>
public abstract class RowAboveButtonJoystickInput : RewardJoystickInput
{
    private const int ButtonPlace = 0,
        FirstInRow = 1;

    private int lastIndexOnZoomable;

    protected bool IsButton => CurrentIndex == ButtonPlace;

    protected bool HasRow => ZoomableInstances.Count > FirstInRow;

    public override bool IsShuffleButtonActive() => true;

    /// <summary>
    /// Asking for the index also notes the place in the row, so a later ExitButton returns there.
    /// </summary>
    public override int GetSkipOrLeaveButtonIndex()
    {
        if (!IsButton)
            lastIndexOnZoomable = CurrentIndex;
        return ButtonPlace;
    }

    public override void ConfirmButtonInput()
    {
        if (IsButton)
            NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: false);
        else
            World.Focus.Refuse();
    }

    public void GoToButton(int currentIndex)
    {
        lastIndexOnZoomable = currentIndex;
        CurrentIndex = ButtonPlace;
    }

    public void ExitButton() => CurrentIndex = lastIndexOnZoomable;

    public override bool AxisInput()
    {
        if (IsButton)
        {
            if (HasRow && IsPushed(Arrow.Up))
                ExitButton();
        }
        else if (IsPushed(Arrow.Down))
            GoToButton(CurrentIndex);
        else if (IsPushed(Arrow.Right))
            CurrentIndex = Math.Min(CurrentIndex + 1, ZoomableInstances.Count - 1);
        else if (IsPushed(Arrow.Left))
            CurrentIndex = Math.Max(CurrentIndex - 1, FirstInRow);
        return false;
    }

    protected void Initialize(ZoomableInstance button, IEnumerable<ZoomableInstance> row, bool hasUpperBar)
    {
        ZoomableInstances.Clear();
        ZoomableInstances.Add(button);
        ZoomableInstances.AddRange(row);
        // HasRow counts the list, so this must follow the filling.
        lastIndexOnZoomable = HasRow ? FirstInRow : ButtonPlace;
        CurrentIndex = ButtonPlace;
        DefaultInitialize(hasUpperBar);
    }
}
