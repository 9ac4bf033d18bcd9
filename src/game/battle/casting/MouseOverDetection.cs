using System.Numerics;

namespace Ondrel.GameStates;

/// <summary>
/// Lets what can be inspected know when the mouse is over it. What comes to lie under a resting mouse, such as the next die of a
/// hand that closes up or a button that can be used again, was not asked for: it hears of the mouse only once that moves or clicks.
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
        if (current is TargetUnitZoomableInstance or { IsActive: false })
            current = null;
        var devices = World.Current.Devices;
        var isUsed = place != devices.MousePosition || devices.WasPressed(MouseButton.Left);
        place = devices.MousePosition;
        if (previouslyRaycastResult != current)
        {
            previouslyRaycastResult.OrNull()?.EndHover();
            previouslyRaycastResult = current;
            isAsked = false;
        }
        isAsked |= isUsed;
        if (isAsked)
            current?.BeginHover();
    }
}
