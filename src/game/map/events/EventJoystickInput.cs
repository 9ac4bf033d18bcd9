namespace Ondrel;

/// <summary>Leads through the options of an event, from the top down.</summary>
public sealed class EventJoystickInput : RewardJoystickInput
{
    public void Initialize(EventsPanel eventsPanel)
    {
        Words = eventsPanel.Object;
        ZoomableInstances.Clear();
        ZoomableInstances.AddRange(eventsPanel.GetEventsButtonZoomableInstance());
        CurrentIndex = 0;
        if (ZoomableInstances.Count > 0)
            DefaultInitialize(enableUpperHUDJoystickInput: true);
    }

    public override bool IsShuffleButtonActive() => true;

    public override int GetSkipOrLeaveButtonIndex() => 0;

    /// <summary>Some options leave the page as it is. A reward that is chosen by its name is no option of an event.</summary>
    public override void ConfirmButtonInput() =>
        NonRewardButtonsConfirmButtonPressed(
            ((EventButton?)GetCurrentZoomableInstance())?.EventButtonData?.EventAction.DontDisableShopRewardJoystickInput == true
        );

    public override bool AxisInput()
    {
        if (IsPushed(Arrow.Up) && CurrentIndex == 0)
        {
            UpperBar.TryGoToUpperHUDLeftFirstItemIfNotGoUpperHUDRight();
            return true;
        }
        FollowLine(Arrow.Up, Arrow.Down);
        return false;
    }
}
