namespace Ondrel;

/// <summary>Aiming with keys or a pad: the units that may be chosen stand in one row, and what is cast hangs over one of them.</summary>
public sealed partial class InputManager
{
    /// <summary>So high what is cast still hangs below the upper bar.</summary>
    private const float HighestY = 3.1f;

    /// <summary>So far above a head what is cast leaves the name in sight.</summary>
    private const float RoomForName = .95f;

    /// <summary>So far above the ground what is cast leaves the unit's own dice in sight.</summary>
    private const float RoomForDice = .78f;

    private readonly List<TargetInstance> horizontalTargetInstanceList = [];
    private TargetInstance? namedTarget;

    /// <summary>From a unit's head to what hangs over it, with the unit's name and mark between them.</summary>
    public float DiceYAdjustmentJoystick { get; init; } = 1.45f;

    /// <summary>At which unit the pad aims.</summary>
    public TargetInstance? CurrentTargetInstance => horizontalTargetInstanceList.ElementAtOrDefault(HorizontalIndex).OrNull();

    /// <summary>Empties the row of units at which a pad aims.</summary>
    public void ClearTargetInstanceVerticalList()
    {
        ShowName(null);
        horizontalTargetInstanceList.Clear();
        HorizontalIndex = 0;
    }

    /// <summary>The row goes from left to right, as the units stand, and begins with a broken sentinel, else with the first enemy.</summary>
    public void PopulateTargetInstanceLists(IEnumerable<TargetInstance> targets)
    {
        horizontalTargetInstanceList.AddRange(targets.OrderBy(static target => target.Transform.Position.X));
        var enemy = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.FirstOrDefault();
        var first = horizontalTargetInstanceList.Find(static target => target.TargetEnum == TargetEnum.COMPANIONFAINTED)
            ?? horizontalTargetInstanceList.Find(target => target.Object == enemy);
        HorizontalIndex = first is null ? 0 : horizontalTargetInstanceList.IndexOf(first);
    }

    /// <summary>Names the unit at which is aimed now, and brings the held thing there.</summary>
    public void GoToFirstTargetInstance()
    {
        if (CurrentTargetInstance is not { } target)
            return;
        ShowName(target);
        MoveActionInstance(GetActionInstanceConvertedPositionJoystick(target), null);
    }

    /// <returns>To the right if both sides have somebody else at whom the pad can aim.</returns>
    public Arrow? FindWayToOtherTarget() =>
        HorizontalIndex + 1 < horizontalTargetInstanceList.Count ? Arrow.Right
        : HorizontalIndex > 0 ? Arrow.Left
        : null;

    /// <summary>One unit to the side for each press.</summary>
    /// <returns>Whether somebody else is aimed at now.</returns>
    public bool TargetInstanceInput()
    {
        var way = TakeMove() switch
        {
            Arrow.Right => 1,
            Arrow.Left => -1,
            _ => 0,
        };
        if (way == 0 || horizontalTargetInstanceList.ElementAtOrDefault(HorizontalIndex + way) is null)
            return false;
        HorizontalIndex += way;
        GoToFirstTargetInstance();
        return true;
    }

    private void ShowName(TargetInstance? target)
    {
        namedTarget.OrNull()?.FadeTooltipName(value: false);
        namedTarget = target;
        target?.FadeTooltipName(value: true, withDelay: true);
    }

    private Vector3 GetActionInstanceConvertedPositionJoystick(TargetInstance target)
    {
        var unit = World.Get<View>().StageToTable(target.Transform.Position);
        var head = unit.Y + target.SpriteControl.Top * UnitTemplates.PixelSize;
        var overHead = Math.Min(head + DiceYAdjustmentJoystick, HighestY);
        // Before the feet of a tall unit it hides neither the face nor the name.
        var place = overHead < head + RoomForName ? unit.Y + UnitTemplates.Feet.Y + RoomForDice : overHead;
        return new(unit.X, place, CarryingZPosition);
    }
}
