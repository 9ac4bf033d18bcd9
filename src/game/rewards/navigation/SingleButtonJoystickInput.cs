namespace Ondrel;

/// <summary>Keeps the focus on the one button of a screen.</summary>
public abstract class SingleButtonJoystickInput : RewardJoystickInput
{
    /// <summary>The upper bar can be reached from here.</summary>
    protected virtual bool HasUpperBar => true;

    public override bool IsShuffleButtonActive() => true;

    public override int GetSkipOrLeaveButtonIndex() => 0;

    public override void ConfirmButtonInput() => NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: false);

    public override bool AxisInput()
    {
        if (!HasUpperBar || !IsPushed(Arrow.Up))
            return false;
        UpperBar.GoToUpperHUDRightFirstItem();
        return true;
    }

    protected void Initialize(ZoomableInstance button)
    {
        ZoomableInstances.Clear();
        ZoomableInstances.Add(button);
        CurrentIndex = 0;
        DefaultInitialize(HasUpperBar);
    }
}
