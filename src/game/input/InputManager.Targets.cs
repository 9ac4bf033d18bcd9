namespace Ondrel;

/// <summary>Aiming with keys or a pad: the units that may be chosen stand in one row, and what is cast hangs over one of them.</summary>
public sealed partial class InputManager
{
    private readonly List<TargetInstance> horizontalTargetInstanceList = [];

    /// <summary>From a unit's middle to what is aimed at it: face and gauge have to be seen.</summary>
    public float DiceYAdjustmentJoystick { get; init; } = -.35f;

    /// <summary>At which unit the pad aims.</summary>
    public TargetInstance? CurrentTargetInstance => horizontalTargetInstanceList.ElementAtOrDefault(HorizontalIndex).OrNull();

    /// <summary>Empties the row of units at which a pad aims.</summary>
    public void ClearTargetInstanceVerticalList()
    {
        CurrentTargetInstance?.FadeTooltipName(value: false, withDelay: false);
        horizontalTargetInstanceList.Clear();
        HorizontalIndex = 0;
    }

    /// <summary>The row goes from left to right, as the units stand, and begins with the likeliest target.</summary>
    public void PopulateTargetInstanceLists(IEnumerable<TargetInstance> targets)
    {
        horizontalTargetInstanceList.AddRange(targets.OrderBy(static target => target.Transform.Position.X));
        var likeliest = horizontalTargetInstanceList.FindIndex(static target => target.TargetEnum == TargetEnum.COMPANIONFAINTED);
        if (likeliest < 0 && CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals is [var enemy, ..])
            likeliest = horizontalTargetInstanceList.FindIndex(target => target.Object == enemy);
        HorizontalIndex = Math.Max(0, likeliest);
    }

    /// <summary>Names the unit at which is aimed now, and brings the held thing there.</summary>
    public void GoToFirstTargetInstance()
    {
        if (CurrentTargetInstance is not { } target)
            return;
        target.FadeTooltipName(value: true, withDelay: true);
        MoveActionInstance(GetActionInstanceConvertedPositionJoystick(target.Transform.Position), null);
    }

    /// <summary>One unit to the side for each press.</summary>
    public void TargetInstanceInput()
    {
        var way =
            GetHorizontalAxisRight() ? 1
            : GetHorizontalAxisLeft() ? -1
            : 0;
        if (way == 0 || horizontalTargetInstanceList.ElementAtOrDefault(HorizontalIndex + way) is null)
            return;
        CurrentTargetInstance?.FadeTooltipName(value: false, withDelay: false);
        HorizontalIndex += way;
        GoToFirstTargetInstance();
    }

    private Vector3 GetActionInstanceConvertedPositionJoystick(Vector3 unit) =>
        (World.Get<View>().StageToTable(unit) + new Vector3(0, DiceYAdjustmentJoystick, 0)) with
        {
            Z = CarryingZPosition,
        };
}
