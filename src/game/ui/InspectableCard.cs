namespace Ondrel;

/// <summary>Lets the mouse inspect what lies on a card outside a run, where no battle looks out for the pointer.</summary>
public sealed class InspectableCard : Component
{
    private ZoomableInstance? hovered;

    protected override void Step()
    {
        var part = World.Pointer.FindPointed(hovered);
        Hover(part?.Object.Parent?.GetAbove<InspectableCard>() == this ? part : null);
    }

    protected override void OnDeactivated() => Hover(part: null);

    private void Hover(ZoomableInstance? part) => ZoomableInstance.MoveHover(ref hovered, part);
}
