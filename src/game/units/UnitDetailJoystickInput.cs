namespace Ondrel;

/// <summary>
/// Leads keys or a pad through something that a unit shows besides its effects, such as the orbs of a character. Whoever leads
/// through the effects hands over the focus above their first row.
/// </summary>
public class UnitDetailJoystickInput : DataAsset
{
    /// <summary>What has the focus, or would get it.</summary>
    public virtual ZoomableInstance? Current => null;

    /// <summary>There is something to lead to at the moment.</summary>
    public virtual bool HasAny => true;

    /// <summary>This direction, left or right, leads to another part of it.</summary>
    public virtual bool HasNeighbour(Arrow side) => false;

    public virtual void AxisLeftInput() { }

    public virtual void AxisRightInput() { }

    public virtual void AxisUpInput() { }

    public virtual void AxisDownInput() { }

    public virtual void GoToCharacterDetail() => Current?.BeginHover();

    public void DisableCharacterDetail() => Current?.EndHover();
}

/// <summary>Leads round Duzuv's ring of orbs. Left follows the ring as it was built, and right goes back.</summary>
public sealed class DuzuvUnitDetailJoystickInput : UnitDetailJoystickInput
{
    private int currentIndex;

    public IReadOnlyList<ZoomableInstance> ZoomableInstances { get; private set; } = [];

    public override ZoomableInstance? Current => ZoomableInstances.ElementAtOrDefault(currentIndex).OrNull();

    public override bool HasNeighbour(Arrow side) => ZoomableInstances.Count > 1;

    public void InitializeZoomableInstance(IReadOnlyList<ZoomableInstance> orbs) => ZoomableInstances = orbs;

    public override void GoToCharacterDetail()
    {
        currentIndex = 0;
        base.GoToCharacterDetail();
    }

    public override void AxisLeftInput() => Turn(1);

    public override void AxisRightInput() => Turn(-1);

    private void Turn(int way)
    {
        if (ZoomableInstances.Count == 0)
            return;
        Current?.EndHover();
        currentIndex = (currentIndex + way + ZoomableInstances.Count) % ZoomableInstances.Count;
        Current?.BeginHover();
    }
}

/// <summary>Leads to Ravavi's brazier.</summary>
public sealed class RavaviUnitDetailJoystickInput : UnitDetailJoystickInput
{
    public ZoomableInstanceReference SoulHeatZoomableInstanceReference { get; } = new();

    public override ZoomableInstance? Current => SoulHeatZoomableInstanceReference.Value.OrNull();
}

/// <summary>Leads along things that lie beside each other, such as the unit's dice.</summary>
/// <param name="find">Finds them from left to right.</param>
public sealed class RowUnitDetailJoystickInput(Func<IEnumerable<ZoomableInstance?>> find) : UnitDetailJoystickInput
{
    private int currentIndex;

    public override ZoomableInstance? Current => Row.ElementAtOrDefault(currentIndex);

    public override bool HasAny => Row.Any();

    private IEnumerable<ZoomableInstance> Row => find().OfType<ZoomableInstance>().Where(InputManager.IsInReach);

    public override bool HasNeighbour(Arrow side) => side == Arrow.Left ? currentIndex > 0 : currentIndex < Row.Count() - 1;

    public override void GoToCharacterDetail()
    {
        currentIndex = 0;
        base.GoToCharacterDetail();
    }

    public override void AxisLeftInput() => GoOn(-1);

    public override void AxisRightInput() => GoOn(1);

    private void GoOn(int way)
    {
        Current?.EndHover();
        currentIndex += way;
        Current?.BeginHover();
    }
}
