namespace Ondrel;

/// <summary>Leads along the buttons of a screen that has nothing else, of which the last leads out.</summary>
public abstract class ButtonRowJoystickInput : RewardJoystickInput
{
    /// <summary>From the buttons up to this one, the way up leads to the left part of the upper bar.</summary>
    protected virtual int LastOnTheLeft => 0;

    public override bool IsShuffleButtonActive() => true;

    public override int GetSkipOrLeaveButtonIndex() => ZoomableInstances.Count - 1;

    public override void ConfirmButtonInput() => NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: false);

    public override bool AxisInput()
    {
        if (!IsPushed(Arrow.Up))
        {
            FollowLine(Arrow.Left, Arrow.Right);
            return false;
        }
        if (CurrentIndex <= LastOnTheLeft)
            UpperBar.TryGoToUpperHUDLeftFirstItemIfNotGoUpperHUDRight();
        else
            UpperBar.GoToUpperHUDRightFirstItem();
        return true;
    }

    protected void Initialize(IEnumerable<ZoomableInstance> buttons)
    {
        ZoomableInstances.Clear();
        ZoomableInstances.AddRange(buttons.Where(static button => button.Object.IsActive));
        CurrentIndex = 0;
        if (ZoomableInstances.Count > 0)
            DefaultInitialize(enableUpperHUDJoystickInput: true);
    }
}

public sealed class CorruptedChestBattleHandlerJoystickInput : ButtonRowJoystickInput
{
    public void Initialize(CorruptedChestBattleHandler handler) => Initialize(handler.EventButtons);
}

public sealed class VeduzuBattleHandlerJoystickInput : ButtonRowJoystickInput
{
    public void Initialize(VeduzuBattleHandler handler) => Initialize(handler.EventButtons);
}

public sealed class ShrineJoystickInput : ButtonRowJoystickInput
{
    protected override int LastOnTheLeft => 1;

    public void Initialize(ShrineProp shrine) => Initialize(shrine.EventButtons);
}

/// <summary>Leads through the ways out of a run that is over.</summary>
public sealed class TryAgainMainMenuButtonsHolderJoystickInput : ButtonRowJoystickInput
{
    public void Initialize(TryAgainMainMenuButtonsHolder holder) => Initialize(holder.GetAllActiveZoomableInstances());
}
