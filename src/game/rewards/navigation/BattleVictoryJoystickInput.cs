/*
 * Adds the way to the upper bar to what its base class does for a row above a button. Initialize
 * collects the reward icons and the panel's current button; AxisInput then picks the rule by
 * whether there is a row.
 */
namespace Ondrel;

/// <summary>Leads through the victory panel: the button that goes on, and above it the icons of what is waiting.</summary>
public sealed class BattleVictoryJoystickInput : RowAboveButtonJoystickInput
{
    private int maxIndexToGoLeftUpper;

    public void Initialize(BattleVictoryPanel panel, bool hasReward)
    {
        var rewards = hasReward ? panel.RewardHolder.GetAllZoomableInstances() : [];
        // Splits the row between the bar's two sides: with 5 icons the limit is 2, so Up from
        // index 2 tries the left and from index 3 goes right.
        maxIndexToGoLeftUpper = rewards.Count / 2;
        Initialize(ZoomOf(panel.CurrentButton), rewards, hasUpperBar: true);
    }

    public override bool AxisInput() => HasRow ? AxisInputReward() : AxisInputNoReward();

    public bool AxisInputNoReward()
    {
        if (!IsPushed(Arrow.Up))
            return false;
        UpperBar.GoToUpperHUDRightFirstItem();
        return true;
    }

    public bool AxisInputReward()
    {
        if (IsButton || !IsPushed(Arrow.Up))
            return base.AxisInput();
        if (CurrentIndex > maxIndexToGoLeftUpper)
            UpperBar.GoToUpperHUDRightFirstItem();
        else
            UpperBar.TryGoToUpperHUDLeftFirstItemIfNotGoUpperHUDRight();
        return true;
    }
}
