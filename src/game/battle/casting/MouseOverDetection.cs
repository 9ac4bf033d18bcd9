namespace Ondrel.GameStates;

/// <summary>Lets what can be inspected know when the mouse is over it.</summary>
public sealed class MouseOverDetection : Action
{
    private ZoomableInstance? previouslyRaycastResult;

    public override void Execute(float d)
    {
        var current = World.Current.Pointer.Hits is [var first, ..] ? first.GetAbove<ZoomableInstance>() : null;
        // A unit answers the pointer by itself.
        if (current is TargetUnitZoomableInstance)
            current = null;
        if (previouslyRaycastResult != current)
        {
            previouslyRaycastResult.OrNull()?.EndHover();
            previouslyRaycastResult = current;
        }
        current?.BeginHover();
    }
}
