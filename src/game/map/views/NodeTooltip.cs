namespace Ondrel;

/// <summary>Explains a place on the map.</summary>
public sealed class NodeTooltip : MouseOverButtons
{
    protected override bool TooltipSparesNeighbours => true;

    protected override bool TooltipIsOnTower => true;
}
