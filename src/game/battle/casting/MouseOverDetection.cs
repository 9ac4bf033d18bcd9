using System.Numerics;

namespace Ondrel.GameStates;

/// <summary>
/// Lets what can be inspected know when the mouse is over it. What comes to lie under a resting mouse, such as the next die of a
/// hand that closes up, was not asked for: it hears of the mouse only once that moves.
/// </summary>
public sealed class MouseOverDetection : Action
{
    private ZoomableInstance? previouslyRaycastResult;
    private Vector2 place;
    private bool isAsked;

    public override void Execute(float d)
    {
        var current = World.Current.Pointer.Hits is [var first, ..] ? first.GetAbove<ZoomableInstance>() : null;
        // A unit answers the pointer by itself.
        if (current is TargetUnitZoomableInstance)
            current = null;
        var hasMoved = place != World.Current.Devices.MousePosition;
        place = World.Current.Devices.MousePosition;
        if (previouslyRaycastResult != current)
        {
            previouslyRaycastResult.OrNull()?.EndHover();
            previouslyRaycastResult = current;
            isAsked = false;
        }
        isAsked |= hasMoved;
        if (isAsked)
            current?.BeginHover();
    }
}
