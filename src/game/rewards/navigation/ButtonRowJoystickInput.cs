namespace Ondrel;

/// <summary>
/// Leads along the buttons of a screen that has nothing else, of which the last leads out. They may fill more than one line.
/// </summary>
public abstract class ButtonRowJoystickInput : RewardJoystickInput
{
    /// <summary>From the buttons up to this one, the way up leads to the left part of the upper bar.</summary>
    protected virtual int LastOnTheLeft => 0;

    protected virtual int PerLine => ZoomableInstances.Count;

    public override bool IsShuffleButtonActive() => true;

    public override int GetSkipOrLeaveButtonIndex() => ZoomableInstances.Count - 1;

    public override void ConfirmButtonInput() => NonRewardButtonsConfirmButtonPressed(dontDisableShopRewardJoystickInput: false);

    public override bool AxisInput()
    {
        if (!IsPushed(Arrow.Up) || CurrentIndex >= PerLine)
        {
            CurrentIndex = MoveOnLines();
            return false;
        }
        if (CurrentIndex <= LastOnTheLeft)
            UpperBar.TryGoToUpperHUDLeftFirstItemIfNotGoUpperHUDRight();
        else
            UpperBar.GoToUpperHUDRightFirstItem();
        return true;
    }

    /// <param name="question">What the buttons answer.</param>
    protected void Initialize(IEnumerable<ZoomableInstance> buttons, SceneObject? question = null)
    {
        Words = question;
        ZoomableInstances.Clear();
        ZoomableInstances.AddRange(buttons.Where(static button => button.Object.IsActive));
        CurrentIndex = 0;
        if (ZoomableInstances.Count > 0)
            DefaultInitialize(enableUpperHUDJoystickInput: true);
    }

    private int MoveOnLines()
    {
        var (line, column) = Math.DivRem(CurrentIndex, PerLine);
        var last = ZoomableInstances.Count - 1;
        return GetArrow() switch
        {
            Arrow.Up => CurrentIndex - PerLine,
            Arrow.Down when line < last / PerLine => Math.Min(CurrentIndex + PerLine, last),
            Arrow.Right when column < PerLine - 1 => Math.Min(CurrentIndex + 1, last),
            Arrow.Left when column > 0 => CurrentIndex - 1,
            _ => CurrentIndex,
        };
    }
}

public sealed class ShrineJoystickInput : ButtonRowJoystickInput
{
    protected override int LastOnTheLeft => 1;

    protected override int PerLine => ShrineProp.PrayersPerLine;

    public void Initialize(ShrineProp shrine) => Initialize(shrine.EventButtons, shrine.Question);
}
