namespace Ondrel.GameStates;

/// <summary>Lets what can be inspected know when the mouse is over it.</summary>
public sealed class MouseOverDetection : Action
{
    private ZoomableInstance? previouslyRaycastResult;

    public override void Execute(float d)
    {
        var current = World.Current.Pointer.FindPointed(previouslyRaycastResult);
        // A unit answers the pointer by itself.
        if (current is TargetUnitZoomableInstance or { IsActive: false })
            current = null;
        if (previouslyRaycastResult != current)
            previouslyRaycastResult.OrNull()?.EndHover();
        previouslyRaycastResult = current;
        current?.BeginHover();
    }
}
