/*
 * Steers the victory panel through one list, with the button at index 0 and the rewards from index
 * 1 on. Initialize fills the list and decides whether AxisInput uses the reward rules or the plain
 * ones. lastIndexOnZoomable remembers the reward that was left for the button, so that Up returns
 * to it. AxisInput answers true when the push led to the upper bar and false otherwise.
 */
namespace Ondrel;

/// <summary>Leads through the victory panel: the button that goes on, and above it the icons of what is waiting.</summary>
public sealed class BattleVictoryJoystickInput : RewardJoystickInput
{
    private bool hasReward;
    private int lastIndexOnZoomable,
        maxIndexToGoLeftUpper;

    private bool IsButton => CurrentIndex == 0;

    public void Initialize(BattleVictoryPanel panel, bool hasReward)
    {
        var rewards = panel.RewardHolder.GetAllZoomableInstances();
        // A promised reward without any icon counts as none, so Up never looks for an entry past
        // the button.
        this.hasReward = hasReward && rewards.Count > 0;
        ZoomableInstances.Clear();
        ZoomableInstances.Add(ZoomOf(panel.CurrentButton));
        ZoomableInstances.AddRange(rewards);
        // With 5 rewards this is 2: indices 1 and 2 lead up to the left part of the bar, 3 to 5 to
        // the right. A single reward gives 0 and leads right.
        maxIndexToGoLeftUpper = rewards.Count / 2;
        lastIndexOnZoomable = this.hasReward ? 1 : 0;
        CurrentIndex = 0;
        DefaultInitialize(enableUpperHUDJoystickInput: true);
    }

    public override bool IsShuffleButtonActive() => true;

    public override int GetSkipOrLeaveButtonIndex()
    {
        // The place is noted here too, since a jump to the button by this way does not pass
        // through GoToButton.
        if (!IsButton)
            lastIndexOnZoomable = CurrentIndex;
        return 0;
    }

    public override void ConfirmButtonInput()
    {
        if (IsButton)
            NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: false);
    }

    public void GoToButton(int currentIndex)
    {
        lastIndexOnZoomable = currentIndex;
        CurrentIndex = 0;
    }

    public void ExitButton() => CurrentIndex = lastIndexOnZoomable;

    public override bool AxisInput() => hasReward ? AxisInputReward() : AxisInputNoReward();

    public bool AxisInputNoReward()
    {
        if (!IsPushed(Arrow.Up))
            return false;
        UpperBar.GoToUpperHUDRightFirstItem();
        return true;
    }

    public bool AxisInputReward()
    {
        if (IsButton)
        {
            if (IsPushed(Arrow.Up))
                ExitButton();
        }
        else if (IsPushed(Arrow.Up))
        {
            if (CurrentIndex > maxIndexToGoLeftUpper)
                UpperBar.GoToUpperHUDRightFirstItem();
            else
                UpperBar.TryGoToUpperHUDLeftFirstItemIfNotGoUpperHUDRight();
            return true;
        }
        else if (IsPushed(Arrow.Down))
            GoToButton(CurrentIndex);
        else if (IsPushed(Arrow.Right))
            CurrentIndex = Math.Min(CurrentIndex + 1, ZoomableInstances.Count - 1);
        else if (IsPushed(Arrow.Left))
            CurrentIndex = Math.Max(CurrentIndex - 1, 1);
        // Moves within the panel end here, and so does a step without any push.
        return false;
    }
}
