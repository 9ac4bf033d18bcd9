namespace Ondrel;

/// <summary>
/// Leads keys or a pad through what a unit shows besides its effects, such as the orbs of a character. Whoever leads through the
/// effects hands over the focus above their first row.
/// </summary>
public class UnitDetailJoystickInput : DataAsset
{
    /// <summary>Left and right lead to other parts of it.</summary>
    public virtual bool HasNeighbours => false;

    public virtual void AxisLeftInput() { }

    public virtual void AxisRightInput() { }

    public virtual void AxisUpInput() { }

    public virtual void AxisDownInput() { }

    public virtual void GoToCharacterDetail() { }

    public virtual void DisableCharacterDetail() { }
}

/// <summary>Leads round Duzuv's ring of orbs. Left follows the ring as it was built, and right goes back.</summary>
public sealed class DuzuvUnitDetailJoystickInput : UnitDetailJoystickInput
{
    private int currentIndex;

    public IReadOnlyList<ZoomableInstance> ZoomableInstances { get; private set; } = [];

    public override bool HasNeighbours => ZoomableInstances.Count > 1;

    private ZoomableInstance? Current => ZoomableInstances.ElementAtOrDefault(currentIndex).OrNull();

    public void InitializeZoomableInstance(IReadOnlyList<ZoomableInstance> orbs) => ZoomableInstances = orbs;

    public override void GoToCharacterDetail()
    {
        currentIndex = 0;
        Current?.BeginHover();
    }

    public override void DisableCharacterDetail() => Current?.EndHover();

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

/// <summary>Leads to a single thing.</summary>
public abstract class SingleUnitDetailJoystickInput : UnitDetailJoystickInput
{
    protected abstract ZoomableInstance? Detail { get; }

    public override void GoToCharacterDetail() => Detail?.BeginHover();

    public override void DisableCharacterDetail() => Detail?.EndHover();
}

/// <summary>Leads to Ravavi's brazier.</summary>
public sealed class RavaviUnitDetailJoystickInput : SingleUnitDetailJoystickInput
{
    public ZoomableInstanceReference SoulHeatZoomableInstanceReference { get; } = new();

    protected override ZoomableInstance? Detail => SoulHeatZoomableInstanceReference.Value.OrNull();
}

/// <summary>Leads to the gauge of a sentinel or an enemy, or to the player's hearts.</summary>
public sealed class GaugeUnitDetailJoystickInput(SceneObject gauge) : SingleUnitDetailJoystickInput
{
    protected override ZoomableInstance? Detail => gauge.Get<MouseOverButtons>();
}
